/*
 * Draws sample papers as SVG cards that share one layout and differ in icon, tone and caption.
 */
import { glyph } from '../glyphs'
import { type Drawings, text, wash } from '../parts'
import { svg, type Tone, tones } from '../svg'

/**
 * The icon begins at 268 - 46 = 222, so a caption of size 30 starting at 28 has room for six
 * full-width characters.
 */
const paper = (icon: string, tone: Tone, words: string) => () => svg(344, 216, wash(344, 216, tone.light, tone.soft, 20)
  + glyph(icon, 268, 108, 92, tone.deep, 1.4) + text(28, 100, 30, tone.deep, words) + text(28, 140, 20, tone.deep, '示例'))

export default [
  [/\/seek-paper-front\./, paper('square-user-round', tones.blue, '身份证')],
  [/\/seek-paper-back\./, paper('landmark', tones.coral, '身份证')],
  [/\/seek-paper-licence\./, paper('stamp', tones.amber, '营业执照')],
] satisfies Drawings
