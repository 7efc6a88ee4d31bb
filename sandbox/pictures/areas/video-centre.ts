/** The fixed pictures of members' pages on the short-video platform, and of its settle-in guide. */
import { glyph } from '../glyphs'
import { tile } from '../graphics'
import { type Drawings, text, wash } from '../parts'
import { brand, svg, tones } from '../svg'

/**
 * The third circle reaches down to y 570, below both heights in use, so whoever calls this must
 * clip it or paint over it.
 */
const ground = (height: number) => wash(750, height, '#0b4f57', '#14898e', 20)
  + '<g fill="#fff" opacity=".07"><circle cx="660" cy="30" r="190"/><circle cx="700" cy="70" r="110"/><circle cx="130" cy="400" r="170"/></g>'

/**
 * The first item of each entry completes the address "shop-<name>", so renaming it breaks the
 * pictures that ask for it.
 */
const shopTiles = [
  ['brand', 'megaphone', tones.coral],
  ['supply', 'package', tones.teal],
  ['union', 'radio', tones.violet],
  ['chat', 'headset', tones.blue],
] as const

const steps = [
  ['file-pen-line', tones.teal, '填写资料', '营业执照、法人身份证和经营类目'],
  ['shield-check', tones.blue, '平台审核', '一个工作日内告知审核结果'],
  ['store', tones.amber, '开通店铺', '上架商品，完善店铺介绍'],
  ['clapperboard', tones.coral, '视频带货', '发布作品，关联店里的商品'],
] as const

/**
 * The grey lower part has to follow the ground, since it hides the circle that hangs below 440.
 * The white card comes later still and overlaps the header by 60.
 */
const guide = () => svg(750, 1180, `${ground(440)}<path d="M0 440h750v740H0z" fill="#f8f8f8"/>`
  + text(56, 230, 64, '#fff', '商家入驻指南', 'font-weight="700"') + text(56, 296, 30, '#d8f1f1', '四步开店，让商友看见你的好产品', '')
  + glyph('store', 630, 230, 130, '#fff', 1.3) + '<rect x="32" y="380" width="686" height="780" rx="28" fill="#fff"/>'
  + steps.map(([icon, tone, name, hint], at) => {
    // Steps are centred at 494, 678, 862 and 1046. The dashes before the second run from 556 to
    // 616, which leaves 12 to the tiles ending at 544 and starting at 628. A fifth step would
    // overrun the card, which ends at 1160.
    const y = 494 + at * 184
    return (at ? `<path d="M124 ${y - 122}v60" stroke="#d1dae2" stroke-width="4" stroke-dasharray="8 8"/>` : '')
      + tile(icon, tone, 124, y, 100) + text(208, y - 8, 34, '#1d2226', `${at + 1}　${name}`) + text(208, y + 38, 27, '#6b7278', hint, '')
  }).join(''))

const settleButton = () => svg(686, 96, `<rect width="686" height="96" rx="48" fill="${brand.deep}"/>`
  + text(343, 60, 34, '#fff', '立即入驻', 'font-weight="600" text-anchor="middle"'))

export default [
  [/video\/centre\/background\./, () => svg(750, 360, ground(360))],
  [/video\/centre\/settle-guide\./, guide],
  [/video\/centre\/settle-button\./, settleButton],
  ...shopTiles.map(([name, icon, tone]): Drawings[number] =>
    [new RegExp(`video/centre/shop-${name}\\.`), () => svg(144, 144, tile(icon, tone, 72, 72, 144))]),
] satisfies Drawings
