/*
 * Builds SVG strips and headings for a directory of companies, paired with address patterns in the
 * exported table. `heading` sets its rules by the number of characters: four put them 80 from the
 * middle, 24 beyond the text's reckoned half width of 56.
 */
import { glyph } from '../glyphs'
import { centred, type Drawings, text, wash } from '../parts'
import { brand, svg, tones } from '../svg'

/** Words between two rules. */
const heading = (words: string) => svg(702, 60, text(351, 41, 28, brand.deep, words, centred)
  + [1, -1].map(side => `<path d="M${351 + side * (words.length * 14 + 24)} 31h${side * 70}" stroke="${brand.main}" stroke-width="2" opacity=".5"/>`).join(''))

/**
 * The two halves meet at 491 and 491 + 211 fills the width of 702. The wash has corner 0, so no
 * gap shows at the seam.
 */
const applyStrip = () => svg(702, 130, wash(491, 130, brand.deep, brand.main, 0)
  + glyph('store', 68, 65, 60, '#fff', 1.6)
  + text(122, 60, 32, '#fff', '企业入驻 ›') + text(122, 96, 22, '#fff', '拥有自己的主页和供应链店铺', 'opacity=".9"')
  + `<path d="M491 0h211v130H491z" fill="${tones.amber.light}"/>`
  + glyph('layout-grid', 596, 46, 42, tones.amber.deep, 1.8) + text(596, 104, 24, tones.amber.deep, '应用中心', centred))

export default [
  [/alliance\/advert-mark\./, () => svg(72, 36, `<rect width="72" height="36" rx="8" fill="#10181c" opacity=".45"/>${text(36, 26, 22, '#fff', '广告', centred)}`)],
  [/alliance\/advert-box-heading\./, () => heading('精选推荐')],
  [/alliance\/slogan\./, () => heading('汇聚好企业 · 连接好生意')],
  [/alliance\/apply-strip\./, applyStrip],
] satisfies Drawings
