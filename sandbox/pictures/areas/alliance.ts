/*
 * Builds SVG pictures for an alliance of companies: cards, posters, headings, icons and strips.
 * Shared builders hold the layout, and the exported table supplies glyph, tone and words for each
 * address pattern. The builders take fixed sizes and don't measure text, so longer words in the
 * table can run into a glyph or over an edge.
 */
import { glyph } from '../glyphs'
import { loneTile } from '../graphics'
import { centred, type Drawings, line, text, wash } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

/**
 * Glyph and words share the middle line at 82, half the width; `centred` goes with that, for the x
 * given to `text` is the middle here and not the start.
 */
const content = (name: string, tone: Tone, words: string) => svg(164, 164, wash(164, 164, tone.light, tone.soft, 20)
  + glyph(name, 82, 62, 56, tone.deep) + text(82, 132, 26, tone.deep, words, centred))

/**
 * The words start at 28 and the glyph, 64 wide around 280, begins at 248. That leaves 220 for a
 * line: four characters of size 32 take about 128.
 */
const way = (name: string, tone: Tone, words: string, line: string) =>
  svg(340, 140, wash(340, 140, tone.deep, tone.main, 20) + glyph(name, 280, 70, 64, '#fff', 1.5)
  + text(28, 64, 32, '#fff', words) + text(28, 102, 22, '#fff', line, 'opacity=".9"'))

/**
 * Vertical places follow from half the height, which lets 240 and 337 share one layout. The text
 * is drawn after the circle and so stays on top where they meet.
 */
const poster = (height: number, name: string, tone: Tone, words: string, line: string) =>
  svg(702, height, `${wash(702, height, tone.deep, tone.main, 20)}<circle cx="590" cy="${height / 2}" r="150" fill="#fff" opacity=".1"/>`
  + glyph(name, 590, height / 2, 120, '#fff', 1.3)
  + text(44, height / 2 - 6, 44, '#fff', words) + text(44, height / 2 + 42, 25, '#fff', line, 'opacity=".9"'))

/**
 * The corner radius of 22 is half the height, which makes the ends round.
 */
const propaganda = () => svg(168, 44, `<rect width="168" height="44" rx="22" fill="#fff" opacity=".92"/>`
  + glyph('handshake', 29, 22, 26, brand.deep, 2) + text(52, 30, 23, brand.deep, '联盟商号'))

const join = () => svg(200, 200, `<circle cx="100" cy="100" r="98" fill="${brand.deep}"/>`
  + glyph('user-plus', 104, 70, 72, '#fff', 2) + text(100, 156, 44, '#fff', '加入', centred))

/**
 * Subtracting half the size from 92 stands the buildings on one ground line, whatever their
 * height: 84 gives a centre at 50 and a top at 8.
 */
const house = (name: string, x: number, size: number) => glyph(name, x, 92 - size / 2, size, brand.soft, 1.2)
const skyline = () => svg(240, 96, house('store', 44, 62) + house('building', 116, 84) + house('factory', 192, 66))

/** Words between two rules. */
const heading = (words: string) => svg(702, 60, text(351, 41, 28, brand.deep, words, centred)
  + [1, -1].map(side => `<path d="M${351 + side * (words.length * 14 + 24)} 31h${side * 70}" stroke="${brand.main}" stroke-width="2" opacity=".5"/>`).join(''))

/**
 * The left part is 491 wide and the right one starts there with 211, which makes 702. Its glyph
 * and words are centred at 596, close to the middle of that part. A change of the split has to
 * move these numbers together.
 */
const applyStrip = () => svg(702, 130, wash(491, 130, brand.deep, brand.main, 0)
  + glyph('store', 68, 65, 60, '#fff', 1.6)
  + text(122, 60, 32, '#fff', '企业入驻 ›') + text(122, 96, 22, '#fff', '拥有自己的主页和供应链店铺', 'opacity=".9"')
  + `<path d="M491 0h211v130H491z" fill="${tones.amber.light}"/>`
  + glyph('layout-grid', 596, 46, 42, tones.amber.deep, 1.8) + text(596, 104, 24, tones.amber.deep, '应用中心', centred))

const enter = () => svg(184, 56, '<rect width="184" height="56" rx="28" fill="#fff"/>'
  + glyph('store', 36, 28, 28, brand.deep, 2) + text(60, 37, 25, brand.deep, '店铺入驻', 'font-weight="600"'))

/**
 * The escaped dot after many names keeps a pattern from matching a longer name with the same
 * beginning. The rules of a heading follow its length: 13 characters, spaces counted, put them 206
 * from the middle, so the right one runs from 557 to 627.
 */
export default [
  [/alliance\/propaganda\./, propaganda],
  [/alliance\/company-profile\./, () => loneTile('building', brand)],
  [/alliance\/content-introduction\./, () => content('book-open-text', tones.blue, '企业介绍')],
  [/alliance\/content-supply\./, () => content('store', tones.coral, '供应链')],
  [/alliance\/content-union\./, () => content('handshake', brand, '联盟')],
  [/alliance\/content-service\./, () => content('headset', tones.amber, '客服')],
  [/alliance\/way-mall\./, () => way('shopping-bag', tones.rose, '商城', '源头好物')],
  [/alliance\/way-directory\./, () => way('handshake', brand, '商号联盟', '找对伙伴')],
  [/alliance\/profile-banner-1\./, () => poster(337, 'building', tones.blue, '诚信经营', '用心做好每一件事')],
  [/alliance\/profile-banner-2\./, () => poster(337, 'handshake', brand, '合作共赢', '期待与您携手同行')],
  [/alliance\/profile-ground\./, skyline],
  [/alliance\/apply-banner\./, () => poster(240, 'store', brand, '入驻商号联盟', '拥有自己的主页和供应链店铺')],
  [/alliance\/join-union\./, join],
  [/live\/addwayimg1\./, () => loneTile('message-circle', tones.green)],
  [/live\/addwayimg2\./, () => loneTile('link', tones.blue)],
  [/live\/addwayimg3\./, () => loneTile('user-plus', tones.amber)],
  [/brain\/ruzhubeijing\./, () => poster(240, 'badge-check', brand, '欢迎入驻', '完成认证，让更多伙伴找到你')],
  [/alliance\/advert-mark\./, () => svg(72, 36, `<rect width="72" height="36" rx="8" fill="#10181c" opacity=".45"/>${text(36, 26, 22, '#fff', '广告', centred)}`)],
  [/alliance\/advert-box-heading\./, () => heading('精选推荐')],
  [/alliance\/slogan\./, () => heading('汇聚好企业 · 连接好生意')],
  [/alliance\/apply-strip\./, applyStrip],
  [/lianmeng\/shop_enter\./, enter],
  [/lianmeng\/list\./, () => line('layout-list')],
] satisfies Drawings
