/** The pictures of the IP pages: their directory, a page as its visitors see it, and the hub of its sections. */
import { escapeHtml } from '../../service'
import { glyph } from '../glyphs'
import { centred, type Drawings, line, pill, text, wash } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

/**
 * Everything but the text sizes follows the height: 132 gives a circle of radius 47.52 and
 * baselines at 60 and 98, 240 gives 86.4 and baselines at 114 and 152. The parameter line is the
 * second row of text and hides the imported function here.
 */
const notice = (height: number, { light, soft, main, deep }: Tone, icon: string, headline: string, line: string) =>
  svg(702, height, wash(702, height, light, soft, 10)
    + `<circle cx="610" cy="${height / 2}" r="${height * 0.36}" fill="#fff" opacity=".7"/>`
    + glyph(icon, 610, height / 2, height * 0.4, main)
    + text(36, height / 2 - 6, 32, deep, headline, 'font-weight="700"') + text(36, height / 2 + 32, 22, deep, line, ''))

/**
 * A square tile with the icon above its label; the tone gives the ground, the icon and the text
 * their three shades.
 */
const panel = ({ light, main, deep }: Tone, icon: string, words: string) =>
  svg(164, 164, `<rect width="164" height="164" rx="24" fill="${light}"/>`
    + glyph(icon, 82, 62, 56, main) + text(82, 132, 25, deep, words, centred))

/** Its address ends with "<icon>/<words>.png". */
function contact(words: string, address: string) {
  // The icon is the last folder of the address: ip-contact/phone/Call.png gives phone. The name
  // passed as words does not hold it, so this drawing needs the address too.
  const icon = glyph(address.split('/').at(-2)!, 60, 44, 42, brand.deep)
  // The label comes from the address and may hold characters that mean something in markup, so it
  // is escaped before it goes into the SVG.
  return svg(120, 128, `<circle cx="60" cy="44" r="44" fill="${brand.light}"/>${icon}`
    + text(60, 122, 25, '#1d2226', escapeHtml(words), 'text-anchor="middle"'))
}

/**
 * Radius 22 and half of the 4 wide outline make 24, so the badge just fills its 48 square.
 */
const gender = ({ main }: Tone, icon: string) =>
  svg(48, 48, `<circle cx="24" cy="24" r="22" fill="${main}" stroke="#fff" stroke-width="4"/>${glyph(icon, 24, 24, 26, '#fff', 2.6)}`)

/** In the order of the hub's rows. */
const sectionIcons = [
  'panel-top',
  'phone',
  'id-card',
  'mail',
  'map-pin',
  'images',
  'circle-user-round',
  'file-user',
  'building',
  'award',
  'briefcase',
  'radio',
  'qr-code',
  'megaphone',
  'store',
  'square-play',
]

/**
 * Section icons count from 1: fillinicon16 takes index 15, square-play. Without a digit at the end
 * the index is NaN, and NaN, like 0 or 17, finds no entry and falls back to file.
 */
export default [
  [/ipmake\/adv1\.gif/, () => notice(132, tones.amber, 'sparkles', '让商友先认识你', '一页IP，胜过一盒名片')],
  [/ipmake\/make-own/, () => notice(240, brand, 'contact-round', '制作我的IP', '选一个模版，十分钟完成')],
  [/ipmake\/makebuttonimg1/, () => pill(136, 60, 26, brand.light, '#0f7a7e', '查看')],
  [/ipmake\/makebuttonimg2/, () => pill(136, 60, 26, '#0f7a7e', '#fff', '制作')],
  [/ipmake\/exchangeipimg/, () => svg(200, 200, `<circle cx="100" cy="100" r="94" fill="#e0562f"/>`
    + glyph('arrow-left-right', 100, 70, 66, '#fff', 2.2) + text(100, 150, 38, '#fff', '交换IP', centred))],
  [/lianmeng\/19\./, () => panel(tones.amber, 'megaphone', '品牌展示')],
  [/lianmeng\/20\./, () => panel(tones.coral, 'package', '供应链')],
  [/lianmeng\/22\./, () => panel(tones.violet, 'handshake', '商号联盟')],
  [/\/ip-contact\//, contact],
  [/ip-gender-venus/, () => gender(tones.rose, 'venus')],
  [/ip-gender-mars/, () => gender(tones.blue, 'mars')],
  [/ipmake\/fillinicon\d+\./, name => line(sectionIcons[Number(/\d+$/.exec(name)?.[0]) - 1] ?? 'file', brand.deep, 1.6)],
  [/ipmake\/starimg/, () => line('asterisk', '#f0643c', 3)],
  [/ipmake\/completeicon/, () => line('circle-check', '#1a7a3e', 2.2)],
  [/ipmake\/crossingicon/, () => line('circle-x', '#c9302c', 2.2)],
  [/ipmake\/fillinyouicon/, () => line('chevron-right', '#a3a9ae', 2.4)],
] satisfies Drawings
