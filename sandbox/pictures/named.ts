/** The pictures that the app and its services name themselves: those of the areas, then those that any area has. */
import { foundIn } from '../found'
import { glyph, glyphFor } from './glyphs'
import { tabIcon, tile } from './graphics'
import { code, type Drawings, line, mark, nobody, plain, playMark } from './parts'
import { brand, svg, tones } from './svg'

const areas = foundIn(import.meta.glob<Drawings>('./areas/*.ts', { import: 'default' }))

const common: Drawings = [
  [/\/(loginLogo|logo(Krn|-veldra)?)\.png/, () => svg(240, 240, mark(0, 0, 240))],
  [/_notactive\./, () => svg(48, 48, '<circle cx="24" cy="24" r="20" fill="#fff" stroke="#c6ccd0" stroke-width="3"/>')],
  [/_active\./, () => svg(48, 48, `<circle cx="24" cy="24" r="21.5" fill="${brand.main}"/><path d="M15 24.5l6.5 6.5L34 18" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`)],
  [/image\/play|playicon|bofang/, playMark],
  [/scanimg/, () => line('scan-line')],
  [/editicon|editimg/, () => line('pencil-line')],
  // Without a margin, as the title bar shows it small.
  [/share-icon|legalaffairs\/shareimg/, () => svg(80, 88, glyph('share-2', 40, 44, 94, '#1d2226', 2.25))],
  [/ic-share/, () => line('share-2')],
  [/righticon|youicon/, () => line('chevron-right', '#a3a9ae', 2)],
  [/close\w*icon|liveclose/, () => line('x')],
  [/default|actvice|noface|notlogin|touxiang|images\/avatar\.png/i, nobody],
  [/\/qr-?code/, code],
  [/\/(home|job|message|my)(fill)?\.png/, words => tabIcon({ home: 'house', job: 'newspaper', message: 'messages', my: 'user' }[words.replace('fill', '')]! + (words.endsWith('fill') ? '' : '-off'))],
]

/** What an icon that the app names is for, once the words that every such name has are gone. */
const subject = (words: string) => words.replace(/icon|img|image|pic|\d+|^ic-/g, '')

export async function named(address: string, words: string) {
  const own = [...(await areas()).found.flat(), ...common].find(([name]) => name.test(address))
  if (own) return own[1](words, address)
  if (!address.includes('/static/')) return
  if (/back|bg/.test(words)) return plain(brand.light, brand.soft)
  const icon = glyphFor(subject(words))
  return icon ? line(icon) : svg(96, 96, tile('sparkles', tones.slate, 48, 48, 88))
}
