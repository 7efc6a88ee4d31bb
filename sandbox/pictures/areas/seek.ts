import { glyph } from '../glyphs'
import { type Drawings, text, wash } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

const adverts: [icon: string, tone: Tone, headline: string][] = [
  ['bot-message-square', brand, 'AI 咨询'],
  ['scan-face', tones.violet, '数字分身'],
  ['flame', tones.amber, '行业热点'],
]

/** Light, and empty at the top: the portal's header lies over it. */
function advert(words: string) {
  const [icon, tone, headline] = adverts[Number(words.at(-1)) - 1]!
  return svg(750, 400, `${wash(750, 400, tone.light, tone.soft, 40)}<circle cx="580" cy="220" r="115" fill="#fff" opacity=".6"/>`
    + glyph(icon, 580, 220, 130, tone.deep, 1.4) + text(34, 235, 68, tone.deep, headline))
}

const recharge = () => svg(702, 150, wash(702, 150, brand.deep, brand.main, 20) + glyph('zap', 620, 75, 76, '#fff', 1.5)
  + text(34, 68, 36, '#fff', '充值算力') + text(34, 110, 24, '#fff', '随时补充，咨询不中断', 'opacity=".9"'))

const create = () => svg(160, 160, wash(160, 160, brand.main, brand.deep) + glyph('sparkles', 80, 80, 84, '#fff'))

export default [
  [/\/seek-advert-[1-3]\./, advert],
  [/\/seek-recharge\./, recharge],
  [/\/seek-create\./, create],
] satisfies Drawings
