/*
 * Pairs the addresses of college, golden, alliance and legal pages with drawings, most built from
 * shared parts by passing an icon, a tone and words. Only the tab with an icon beside its label is
 * put together here.
 */
import { glyph } from '../glyphs'
import { loneTile } from '../graphics'
import { centred, type Drawings, line, nobody, pill, text } from '../parts'
import { brand, svg, tones } from '../svg'
import { kinds } from './worded'

/**
 * White ground with the icon centred at 46 and the label starting at 74; icon and label share one
 * colour, deep brand unless the caller passes another.
 */
const tab = (icon: string, words: string, colour = brand.deep) => svg(240, 96, '<rect width="240" height="96" fill="#fff"/>'
  + glyph(icon, 46, 48, 34, colour) + text(74, 59, 30, colour, words))

/**
 * The join pictures are numbered the other way round in the two areas: college 2 and golden 1
 * share the presentation tile, college 1 and golden 2 the building.
 */
export default [
  [/college\/welcome\./, () => svg(750, 90, `<path d="M150 45h110M490 45h110" stroke="${brand.soft}" stroke-width="4" stroke-linecap="round"/>`
    + text(375, 58, 36, brand.deep, '欢迎光临', centred))],
  [/college\/advert\./, () => svg(72, 40, '<rect width="72" height="40" rx="8" opacity=".4"/>' + text(36, 28, 22, '#fff', '广告', centred))],
  [/college\/user\/13\./, nobody],
  [/college\/signin\./, () => line('calendar-check', brand.deep)],
  [/(college|golden)\/md\./, () => line('store')],
  [/college\/join\/2\.|golden\/join1\./, () => loneTile('presentation', tones.teal)],
  [/college\/join\/1\.|golden\/join2\./, () => loneTile('building', tones.blue)],
  [/lianmeng\/11\./, () => loneTile('building', tones.teal)],
  [/golden\/immediatelyview\./, () => pill(152, 48, 24, brand.light, brand.deep, '立即查看')],
  [/golden\/brandshopimg1\./, () => tab('building', '企业介绍')],
  [/golden\/brandshopimg2\./, () => tab('shopping-bag', '企业商品')],
  [/golden\/brandshopimg1_1\./, () => tab('badge-check', '联盟认证', '#686f75')],
  [/legalaffairs\/advice1\./, () => kinds.card('messages-square', tones.sky, '在线咨询', '随时留言')],
  [/legalaffairs\/advice2\./, () => kinds.card('phone', tones.teal, '电话咨询', '工作日接听')],
  [/legalaffairs\/join\./, () => kinds.tallCard('scale', tones.amber, '律师入驻', '为商友提供专业服务')],
] satisfies Drawings
