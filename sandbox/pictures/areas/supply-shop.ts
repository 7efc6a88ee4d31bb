/*
 * Draws the shop's entry button, a white capsule with an icon and caption, and a plain list icon,
 * chosen by address.
 */
import { glyph } from '../glyphs'
import { type Drawings, line, text } from '../parts'
import { brand, svg } from '../svg'

const enter = () => svg(184, 56, '<rect width="184" height="56" rx="28" fill="#fff"/>'
  + glyph('store', 36, 28, 28, brand.deep, 2) + text(60, 37, 25, brand.deep, '店铺入驻', 'font-weight="600"'))

export default [
  [/lianmeng\/shop_enter\./, enter],
  [/lianmeng\/list\./, () => line('layout-list')],
] satisfies Drawings
