/*
 * Pairs address patterns with functions that build SVG: a banner of washed background, texts and a
 * building tile, and a round badge with a phone.
 */
import { glyph } from '../glyphs'
import { tile } from '../graphics'
import { type Drawings, text, wash } from '../parts'
import { brand, svg, tones } from '../svg'

const enterprise = () => svg(750, 300, wash(750, 300, brand.light, brand.soft, 20)
  + '<circle cx="630" cy="170" r="190" fill="#fff" opacity=".35"/>'
  + text(48, 160, 50, brand.deep, '完善企业资料', 'font-weight="700"') + text(50, 212, 26, brand.deep, '认证企业身份，让合作更放心', 'opacity=".8"')
  + tile('building', tones.teal, 610, 166, 140))

/**
 * The circle's radius is half the canvas, so it touches the four edges and leaves the corners
 * empty.
 */
const boundPhone = () =>
  svg(200, 200, `<circle cx="100" cy="100" r="100" fill="${brand.light}"/>${glyph('smartphone', 100, 100, 104, brand.main, 1.5)}`)

export default [
  [/enterprise-banner/, enterprise],
  [/bound-phone/, boundPhone],
] satisfies Drawings
