/*
 * Chooses SVG icons, tabs and document covers by address. Tabs take their icon and colour from the
 * words, while covers use the words as title and the address for their colours.
 */
import { escapeHtml } from '../../service'
import { glyph } from '../glyphs'
import { centred, type Drawings, floating, line, text, wash } from '../parts'
import { svg, tones } from '../svg'

/** A sheet of paper that bears the beginning of its title. */
function documentCover(title: string, address: string) {
  const colours = Object.values(tones)
  // The segment before the last must be a whole number: its remainder by the count of tones picks
  // the colours. Anything else gives an undefined entry and throws.
  const { light, soft, main, deep } = colours[Number(address.split('/').at(-2)) % colours.length]!
  const rules = [300, 336, 372, 408].map(y => `<rect x="190" y="${y}" width="260" height="12" rx="6" fill="${soft}"/>`)
  // The title is cut before it is escaped, so that no entity is split.
  return svg(640, 440, `${wash(640, 440, light, soft, 20)}<rect x="150" y="70" width="340" height="420" rx="22" fill="#fff"/>`
    + glyph('file-text', 320, 146, 80, main) + text(320, 254, 40, deep, escapeHtml(title.split(/[：（]/)[0]!.slice(0, 7)), centred) + rules.join(''))
}

/**
 * "star-off" draws the star in grey, "star" in blue.
 */
const tab = (words: string) => line(words.replace('-off', ''), words.endsWith('-off') ? '#666' : '#137abf')

export default [
  [/headlines\/like\.png/, () => line('thumbs-up')],
  [/headlines\/msg\.png/, () => line('message-circle')],
  [/headlines\/collect\.png/, () => line('star')],
  [/headlines\/list\.png/, () => line('layout-list')],
  [/headlines\/scroll-up\.png/, () => line('chevrons-up', '#a3a9ae')],
  [/headlines\/register\.png/, () => floating('user-plus', '注册')],
  [/\/top-tab\//, tab],
  [/\/top-document\//, documentCover],
] satisfies Drawings
