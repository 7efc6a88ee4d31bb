/*
 * Pairs address patterns with functions that return SVG strings. Some of these functions read the
 * digits at the end of their words to choose an icon, a caption or colours; the rest are fixed, or
 * are prepared from arguments while the table is built. Where a pattern holds a range of digits,
 * that range and the list it indexes have to change together.
 */
import { glyph } from '../glyphs'
import { tile } from '../graphics'
import { type Drawings, line, nobody, pill, text, wash } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

/**
 * The order is the numbering of the addresses: "seek-advert-2" shows the second entry. A fourth
 * entry also needs the [1-3] of the pattern widened.
 */
const adverts: [icon: string, tone: Tone, headline: string][] = [
  ['bot-message-square', brand, 'AI 咨询'],
  ['scan-face', tones.violet, '数字分身'],
  ['flame', tones.amber, '行业热点'],
]

/** Light, and empty at the top: the portal's header lies over it. */
function advert(words: string) {
  // The last character counts from 1 and the list from 0. The assertion relies on the pattern to
  // keep out digits that have no entry.
  const [icon, tone, headline] = adverts[Number(words.at(-1)) - 1]!
  // The topmost shape is the circle, which starts at y 220 - 115 = 105. Its left edge at 465
  // leaves a headline of size 68 about six full-width characters.
  return svg(750, 400, `${wash(750, 400, tone.light, tone.soft, 40)}<circle cx="580" cy="220" r="115" fill="#fff" opacity=".6"/>`
    + glyph(icon, 580, 220, 130, tone.deep, 1.4) + text(34, 235, 68, tone.deep, headline))
}

const recharge = () => svg(702, 150, wash(702, 150, brand.deep, brand.main, 20) + glyph('zap', 620, 75, 76, '#fff', 1.5)
  + text(34, 68, 36, '#fff', '充值算力') + text(34, 110, 24, '#fff', '随时补充，咨询不中断', 'opacity=".9"'))

const create = () => svg(160, 160, wash(160, 160, brand.main, brand.deep) + glyph('sparkles', 80, 80, 84, '#fff'))

function version(words: string) {
  // Two digits at the very end are required, or the destructuring of null throws. With "21", which
  // is "2" and so gives 企业版, while state is "1" and gives brand.deep on white.
  const [, which, state] = /(\d)(\d)$/.exec(words)!
  const [ground, ink] = state === '2' ? [brand.deep, '#fff'] : ['#fff', brand.deep]
  return pill(128, 56, 24, ground, ink, which === '1' ? '个人版' : '企业版')
}

function adviser(words: string) {
  // The digits 1 to 3 pick the calculator, the scale and the palette in turn; "as const" keeps the
  // pairs as tuples, so that icon and tone have their own types.
  const [icon, tone] = ([['calculator', brand], ['scale', tones.violet], ['palette', tones.amber]] as const)[Number(words.at(-1)) - 1]!
  return svg(160, 160, wash(160, 160, tone.main, tone.deep) + glyph(icon, 80, 80, 84, '#fff'))
}

/**
 * Returns a drawing function, not a string, because the table holds functions.
 */
const tool = (icon: string, tone: Tone) => () => svg(150, 150, tile(icon, tone, 75, 75, 130))
const disc = (icon: string, ground: string, ink: string) => () =>
  svg(96, 96, `<circle cx="48" cy="48" r="48" fill="${ground}"/>${glyph(icon, 48, 48, 48, ink)}`)

/**
 * The same word stands on the front and the back of one paper, so the icon and the tone alone tell
 * the two sides apart.
 */
const paper = (icon: string, tone: Tone, words: string) => () => svg(344, 216, wash(344, 216, tone.light, tone.soft, 20)
  + glyph(icon, 268, 108, 92, tone.deep, 1.4) + text(28, 100, 30, tone.deep, words) + text(28, 140, 20, tone.deep, '示例'))

export default [
  [/\/seek-advert-[1-3]\./, advert],
  [/\/seek-recharge\./, recharge],
  [/\/seek-create\./, create],
  [/brain\/versionimg[12][12]\./, version],
  [/brain\/adviser[1-3]\./, adviser],
  [/brain\/personalityinquireimg\./, () => line('sparkles', brand.deep)],
  [/brain\/(tubiao|msgnoticeicon)\./, () => line('bell', brand.deep)],
  [/\/seek-tool-copy\./, () => line('copy')],
  [/\/seek-tool-like\./, () => line('thumbs-up')],
  [/\/seek-tool-liked\./, () => line('thumbs-up', brand.main, 3)],
  [/\/seek-tool-share\./, () => line('share-2')],
  [/brain\/shipin\./, tool('clapperboard', tones.coral)],
  [/brain\/yinyue\./, tool('audio-waveform', tones.violet)],
  [/brain\/huihua\./, tool('palette', tones.amber)],
  [/brain\/renlian\./, tool('scan-face', tones.blue)],
  [/brain\/shuziren\./, tool('square-user-round', brand)],
  [/brain\/danao\./, () => svg(99, 92, glyph('brain', 50, 46, 88, brand.deep))],
  [/brain\/aicreat\./i, () => svg(178, 54, text(0, 44, 48, brand.deep, 'AI创作'))],
  [/brain\/touxiangmr\./, nobody],
  [/brain\/settings\./, () => line('settings')],
  [/brain\/yinpin\./, disc('audio-lines', brand.light, brand.deep)],
  [/brain\/yinpin2\./, disc('play', brand.light, brand.deep)],
  [/brain\/weibofang\./, disc('volume-1', brand.light, brand.deep)],
  [/brain\/bofangzhong\./, disc('audio-lines', brand.deep, '#fff')],
  [/\/seek-paper-front\./, paper('square-user-round', tones.blue, '身份证')],
  [/\/seek-paper-back\./, paper('landmark', tones.coral, '身份证')],
  [/\/seek-paper-licence\./, paper('stamp', tones.amber, '营业执照')],
] satisfies Drawings
