/*
 * Draws the banners, round medallions and corner label of the engineering forms. The table
 * supplies colours, icons and words, and the helpers hold the layout.
 */
import { glyph } from '../glyphs'
import { centred, type Drawings, text, wash } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

/**
 * The pale circle and the icon share the centre 620, 150; with radius 170 the circle reaches past
 * the top and bottom of the 300 high banner.
 */
const head = (from: string, to: string, ink: string, icon: string, words: string, line: string) =>
  svg(750, 300, `${wash(750, 300, from, to, 20)}<circle cx="620" cy="150" r="170" fill="#fff" opacity=".08"/>`
  + glyph(icon, 620, 150, 130, ink, 1.3) + text(48, 146, 48, ink, words) + text(48, 198, 26, ink, line, 'opacity=".9"'))

const medallion = (icon: string, tone: Tone) => svg(200, 200, `<circle cx="100" cy="100" r="98" fill="${tone.light}"/>`
  + `<circle cx="100" cy="100" r="72" fill="${tone.main}"/>${glyph(icon, 100, 100, 80, '#fff', 2)}`)

/**
 * Only the top left and bottom right corners are rounded, by arcs of 20; the other two stay
 * square.
 */
const recommended = () => svg(88, 40, `<path d="M20 0h68v20a20 20 0 0 1-20 20H0V20A20 20 0 0 1 20 0z" fill="${tones.coral.deep}"/>`
  + text(44, 28, 23, '#fff', '推荐', centred))

export default [
  [/engineering\/settledbanner\./, () => head(brand.deep, brand.main, '#fff', 'hard-hat', '入驻工程联盟', '完成认证，承接更多好项目')],
  [/engineering\/vipbanner\./, () => head('#23262d', '#4a4438', '#f3d9a4', 'crown', '工程联盟 VIP', '让好项目和好团队先看到你')],
  [/engineering\/releasesuccessimg\./, () => medallion('check', brand)],
  [/engineering\/aibusinessimg\./, () => medallion('bell-ring', brand)],
  [/engineering-recommended\./, recommended],
] satisfies Drawings
