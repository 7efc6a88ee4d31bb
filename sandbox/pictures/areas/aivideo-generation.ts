/*
 * Pairs three address patterns with functions that build SVG: a coin of two circles under a
 * lightning glyph, and two plain line icons.
 */
import { glyph } from '../glyphs'
import { type Drawings, line } from '../parts'
import { svg } from '../svg'

const coin = () => svg(96, 96, '<circle cx="48" cy="48" r="46" fill="#f7b733"/>'
  + `<circle cx="48" cy="48" r="36" fill="#f09819"/>${glyph('zap', 48, 48, 46, '#fff', 2.4)}`)

export default [
  [/aivideo\/computingpowergoldcoinicon/, coin],
  [/aivideo\/cropicon1/, () => line('crop')],
  [/aivideo\/cropicon2/, () => line('sliders-horizontal')],
] satisfies Drawings
