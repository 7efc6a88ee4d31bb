/** The pictures that the partner screens are put together from. */
import { grades } from '../../data/grades'
import { glyph } from '../glyphs'
import { type Drawings, line, plain, text, wash } from '../parts'
import { brand, font, svg } from '../svg'

/**
 * One gold for the panel and for the apply and detail buttons.
 */
const gold = '#f3cf86'

/** Tells of the grade that the name ends with; its lower part stays free for the buttons. */
function panel(words: string) {
  // The hyphen belongs to the test: id 1 matches a name ending in -1 but not one ending in -11. A
  // name that matches no grade gives an empty title, price 0 and no rights rather than an error.
  const { name = '', price = 0, rights = [] } = grades.find(({ id }) => words.endsWith(`-${id}`)) ?? {}
  // Rights go down in steps of 44, the tick centred 9 above the baseline of its text: the third
  // right has its tick at 275 and its text at 284. The panel keeps its 460 height, so a longer
  // list eats into the part left for buttons.
  return svg(702, 460, wash(702, 460, '#3c4a52', '#1b252b', 20)
    + `<circle cx="620" cy="120" r="190" fill="${gold}" opacity=".07"/><g opacity=".5">${glyph('crown', 590, 130, 130, gold, 1)}</g>
    <g ${font} fill="${gold}"><text x="40" y="84" font-size="44" font-weight="700">${name}</text>
    <text x="40" y="132" font-size="28">￥${price} / 年</text></g>`
    + rights.map((right, at) => glyph('check', 52, 187 + at * 44, 24, gold, 2.5)
      + `<text x="76" y="${196 + at * 44}" ${font} font-size="26" fill="#dfe4e7">${right}</text>`).join(''))
}

/**
 * The shape is raw attributes for the rectangle, which lets one helper draw filled and outlined
 * buttons. The inset of 2 leaves room for the outline. The baseline follows the size: 30 gives
 * 54.8 and 40 gives 58.4, both near the middle.
 */
const pill = (shape: string, colour: string, label: string, size = 30) =>
  svg(300, 88, `<rect x="2" y="2" width="296" height="84" rx="42" ${shape}/>
  <text x="150" y="${44 + size * 0.36}" ${font} font-size="${size}" font-weight="600" fill="${colour}" text-anchor="middle">${label}</text>`)

/** Lies under an element of any shape. */
const stretched = (from: string, to: string) => plain(from, to).replace('<svg ', '<svg preserveAspectRatio="none" ')

const invitation = (icon: string, headline: string, words: string) =>
  svg(702, 150, `<path d="M0 0h702v150H0z" fill="${brand.light}"/>${glyph(icon, 620, 75, 76, brand.main, 1.5)}`
  + text(36, 68, 34, brand.deep, headline) + text(36, 112, 24, brand.deep, words, 'opacity=".8"'))

/**
 * The apply button is drawn without a label. The stretched grounds give up their proportions, so
 * they fill a box of any shape instead of leaving bands.
 */
export default [
  [/grade-panel/, panel],
  [/images\/button-apply\./, () => pill(`fill="${gold}"`, '', '')],
  [/images\/button-detail\./, () => pill(`fill="none" stroke="${gold}" stroke-width="2"`, gold, '等级详情')],
  [/button-buy\./, () => pill(`fill="${brand.deep}"`, '#fff', '立即购买', 40)],
  [/background-card(-text)?\./, () => stretched('#fff', '#fff')],
  [/partnertypeback/, () => stretched('#fdf1d8', '#f6d9a0')],
  [/topheadback/, () => stretched('#16898e', brand.deep)],
  [/withdrawrighticon/, () => line('chevron-right', '#fff', 2)],
  [/invitation-partner/, () => invitation('handshake', '诚邀合伙人加入', '选一个区域，独家服务身边的商友')],
  [/invitation-merchant/, () => invitation('store', '这些商户已经加入', '好店好货，由合伙人带给更多人')],
  [/heading-goods/, () => svg(702, 80, `<path d="M190 40h70M442 40h70" stroke="${brand.main}" stroke-width="2"/>
    <text x="351" y="52" ${font} font-size="34" font-weight="700" fill="${brand.deep}" text-anchor="middle">精选商品</text>`)],
] satisfies Drawings
