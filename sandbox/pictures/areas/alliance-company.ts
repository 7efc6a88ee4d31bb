/*
 * Builds SVG pictures for a company's profile and for joining an alliance. Small builders take a
 * glyph, a tone and words, and the exported table fills them in for each address pattern. Changing
 * a builder therefore changes several pictures at once, while wording and tones are set in the
 * table.
 */
import { glyph } from '../glyphs'
import { tile } from '../graphics'
import { centred, type Drawings, text, wash } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

/**
 * The tile is as large as the canvas and centred on it, so no margin remains.
 */
const icon = (name: string, tone: Tone) => svg(144, 144, tile(name, tone, 72, 72, 144))

const content = (name: string, tone: Tone, words: string) => svg(164, 164, wash(164, 164, tone.light, tone.soft, 20)
  + glyph(name, 82, 62, 56, tone.deep) + text(82, 132, 26, tone.deep, words, centred))

/**
 * The first tone given to the wash is the deep one, and the white words begin on the left, at 28.
 */
const way = (name: string, tone: Tone, words: string, line: string) =>
  svg(340, 140, wash(340, 140, tone.deep, tone.main, 20) + glyph(name, 280, 70, 64, '#fff', 1.5)
  + text(28, 64, 32, '#fff', words) + text(28, 102, 22, '#fff', line, 'opacity=".9"'))

/**
 * Glyph, circle and words are placed from half the height, so one builder serves two sizes. At 240
 * the baselines of the words fall at 114 and 162, at 337 on 162.5 and 210.5. The circle, 300
 * across, is taller than the lower poster and runs past its edges.
 */
const poster = (height: number, name: string, tone: Tone, words: string, line: string) =>
  svg(702, height, `${wash(702, height, tone.deep, tone.main, 20)}<circle cx="590" cy="${height / 2}" r="150" fill="#fff" opacity=".1"/>`
  + glyph(name, 590, height / 2, 120, '#fff', 1.3)
  + text(44, height / 2 - 6, 44, '#fff', words) + text(44, height / 2 + 42, 25, '#fff', line, 'opacity=".9"'))

const propaganda = () => svg(168, 44, `<rect width="168" height="44" rx="22" fill="#fff" opacity=".92"/>`
  + glyph('handshake', 29, 22, 26, brand.deep, 2) + text(52, 30, 23, brand.deep, '联盟商号'))

const join = () => svg(200, 200, `<circle cx="100" cy="100" r="98" fill="${brand.deep}"/>`
  + glyph('user-plus', 104, 70, 72, '#fff', 2) + text(100, 156, 44, '#fff', '加入', centred))

/**
 * The centre is worked out from the size so that the buildings share a ground at 92. Sizes 62, 84
 * and 66 give centres at 61, 50 and 59.
 */
const house = (name: string, x: number, size: number) => glyph(name, x, 92 - size / 2, size, brand.soft, 1.2)
const skyline = () => svg(240, 96, house('store', 44, 62) + house('building', 116, 84) + house('factory', 192, 66))

export default [
  [/alliance\/propaganda\./, propaganda],
  [/alliance\/company-profile\./, () => icon('building', brand)],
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
  [/live\/addwayimg1\./, () => icon('message-circle', tones.green)],
  [/live\/addwayimg2\./, () => icon('link', tones.blue)],
  [/live\/addwayimg3\./, () => icon('user-plus', tones.amber)],
  [/brain\/ruzhubeijing\./, () => poster(240, 'badge-check', brand, '欢迎入驻', '完成认证，让更多伙伴找到你')],
] satisfies Drawings
