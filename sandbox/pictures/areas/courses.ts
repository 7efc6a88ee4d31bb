import { escapeHtml } from '../../service'
import { glyph } from '../glyphs'
import { tile } from '../graphics'
import { centred, type Drawings, line, nobody, text, wash } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

type Draw = (icon: string, tone: Tone, headline: string, line: string) => string

/** A course's cover. Lists cut it to 3:2. */
const cover: Draw = (icon, { main, deep }, topic, branch) => svg(640, 360, wash(640, 360, deep, main, 20)
  + '<circle cx="520" cy="290" r="170" fill="#fff" opacity=".1"/>' + glyph(icon, 490, 260, 110, '#fff', 1.4)
  + text(92, 160, 72, '#fff', topic, 'font-weight="700"') + text(94, 228, 36, '#fff', branch, 'opacity=".85"'))

const tallCard: Draw = (icon, { light, soft, main, deep }, headline, words) => svg(345, 316,
  wash(345, 316, light, soft, 20)
  + '<circle cx="246" cy="220" r="68" fill="#fff" opacity=".7"/>' + glyph(icon, 246, 220, 76, main)
  + text(26, 68, 32, deep, headline, 'font-weight="700"') + text(26, 106, 21, deep, words, 'opacity=".8"'))

const smallCard = (icon: string, { light, soft, main, deep }: Tone, words: string) => svg(345, 150,
  wash(345, 150, light, soft, 20)
  + glyph(icon, 282, 75, 56, main) + text(26, 87, 32, deep, words, 'font-weight="700"'))

/** Reads "<icon>/<colour>/<words>/<more words>.png" at an address's end. */
const worded = (draw: Draw) => (_: string, address: string) => {
  const [icon = '', tone = '', headline, words] = address.replace(/\.png$/, '').split('/').slice(-4)
  return draw(icon, tones[tone as keyof typeof tones] ?? brand, escapeHtml(headline), escapeHtml(words))
}

const tab = (icon: string, words: string, colour = brand.deep) => svg(240, 96, '<rect width="240" height="96" fill="#fff"/>'
  + glyph(icon, 46, 48, 34, colour) + text(74, 59, 30, colour, words))

const identity = (icon: string, tone: Tone) => () => svg(144, 144, tile(icon, tone, 72, 72, 144))

export default [
  [/images\/course\//, worded(cover)],
  [/images\/tall-card\//, worded(tallCard)],
  [/college\/welcome\./, () => svg(750, 90, `<path d="M150 45h110M490 45h110" stroke="${brand.soft}" stroke-width="4" stroke-linecap="round"/>`
    + text(375, 58, 36, brand.deep, '欢迎光临', centred))],
  [/college\/advert\./, () => svg(72, 40, '<rect width="72" height="40" rx="8" opacity=".4"/>' + text(36, 28, 22, '#fff', '广告', centred))],
  [/college\/user\/13\./, nobody],
  [/college\/signin\./, () => line('calendar-check', brand.deep)],
  [/(college|golden)\/md\./, () => line('store')],
  [/college\/join\/2\.|golden\/join1\./, identity('presentation', tones.teal)],
  [/college\/join\/1\.|golden\/join2\./, identity('building', tones.blue)],
  [/lianmeng\/11\./, identity('building', tones.teal)],
  [/golden\/immediatelyview\./, () => svg(152, 48, `<rect width="152" height="48" rx="24" fill="${brand.light}"/>` + text(76, 33, 24, brand.deep, '立即查看', centred))],
  [/golden\/brandshopimg1\./, () => tab('building', '企业介绍')],
  [/golden\/brandshopimg2\./, () => tab('shopping-bag', '企业商品')],
  [/golden\/brandshopimg1_1\./, () => tab('badge-check', '联盟认证', '#686f75')],
  [/legalaffairs\/advice1\./, () => smallCard('messages-square', tones.sky, '在线咨询')],
  [/legalaffairs\/advice2\./, () => smallCard('phone', tones.teal, '电话咨询')],
  [/legalaffairs\/join\./, () => tallCard('scale', tones.amber, '律师入驻', '为商友提供专业服务')],
] satisfies Drawings
