/** The marks of the headlines, and the emoji of their comments. */
import { escapeHtml } from '../../service'
import { emoji } from '../emoji'
import { glyph } from '../glyphs'
import { loneTile } from '../graphics'
import { centred, type Drawings, floating, line, text, wash } from '../parts'
import { svg, tones } from '../svg'
import { videoMarks } from '../video-marks'

/** A sheet of paper that bears the beginning of its title. */
function documentCover(title: string, address: string) {
  // The order of the keys in tones decides which document gets which colours, so reordering or
  // adding tones recolours the covers.
  const colours = Object.values(tones)
  // Takes the segment before the last as a number: an address ending in "/9/title.png" uses entry
  // 9 % colours.length. A segment that is no number gives NaN, finds no entry and makes the
  // destructuring throw.
  const { light, soft, main, deep } = colours[Number(address.split('/').at(-2)) % colours.length]!
  const rules = [300, 336, 372, 408].map(y => `<rect x="190" y="${y}" width="260" height="12" rx="6" fill="${soft}"/>`)
  // The sheet runs to y 70 + 420 = 490, past the canvas height of 440, so its foot is cut off.
  // Seven characters of size 40 take 280 of its 340 width. Cutting comes before escaping, as an
  // entity cut in half would break the text.
  return svg(640, 440, `${wash(640, 440, light, soft, 20)}<rect x="150" y="70" width="340" height="420" rx="22" fill="#fff"/>`
    + glyph('file-text', 320, 146, 80, main) + text(320, 254, 40, deep, escapeHtml(title.split(/[：（]/)[0]!.slice(0, 7)), centred) + rules.join(''))
}

/**
 * The suffix "-off" is a state and not part of the icon's name: it is removed for the lookup and
 * turns the colour grey.
 */
const tab = (words: string) => line(words.replace('-off', ''), words.endsWith('-off') ? '#666' : '#137abf')

const pictures: Record<string, () => string> = {
  'icon2': () => line('heart'),
  'icon3': () => line('message-circle-more'),
  'icon4': () => line('star'),
  'icon5': () => line('share-2'),
  'like1': videoMarks.like,
  'like2': videoMarks.liked,
  'comment2': videoMarks.comments,
  'collect1': videoMarks.keep,
  'collect2': videoMarks.kept,
  'share2': videoMarks.share,
  'ic-mute': videoMarks.muted,
  'ic-mute1': videoMarks.sounding,
  'emoji_icon': () => emoji(1),
  'expressionicon': () => emoji(1),
}

/**
 * The fixed patterns and those made from pictures share no file name, so the order of the two
 * groups makes no difference.
 */
export default [
  [/headlines\/icon1\.png/, () => line('eye', '#fff')],
  [/headlines\/close\.png/, () => line('eye-off', '#fff')],
  [/headlines\/icon7\.png/, () => line('chevron-up')],
  [/headlines\/icon8\.png/, () => line('chevron-down')],
  [/headlines\/file\.png/, () => loneTile('file-text', tones.sky)],
  [/headlines\/exchange1\.png/, () => loneTile('server', tones.sky)],
  [/headlines\/exchange2\.png/, () => loneTile('cpu', tones.violet)],
  [/headlines\/exchange3\.png/, () => loneTile('handshake', tones.amber)],
  [/headlines\/exchange4\.png/, () => loneTile('wallet', tones.slate)],
  [/headlines\/like\.png/, () => line('thumbs-up')],
  [/headlines\/msg\.png/, () => line('message-circle')],
  [/headlines\/collect\.png/, () => line('star')],
  [/headlines\/list\.png/, () => line('layout-list')],
  [/headlines\/scroll-up\.png/, () => line('chevrons-up', '#a3a9ae')],
  [/headlines\/register\.png/, () => floating('user-plus', '注册')],
  [/\/top-tab\//, tab],
  [/\/top-document\//, documentCover],
  ...Object.entries(pictures).map(([name, draw]): Drawings[number] => [new RegExp(`/image/headlines/${name}\\.png`), draw]),
  [/\/image\/headlines\/emoji\/\d+\.gif/, number => emoji(Number(number))],
] satisfies Drawings
