/*
 * Pairs three address patterns with SVG pictures for employers: a figure from `nobody`, a field
 * for uploading a licence, and a row of three glyphs.
 */
import { glyph } from '../glyphs'
import { centred, type Drawings, nobody, text, wash } from '../parts'
import { svg, tones } from '../svg'

const { light, soft, deep } = tones.green

/**
 * The three glyphs stand at 140, 320 and 500, the middle one largest.
 */
export default [
  [/\/boss\/13\.jpg/, nobody],
  [/\/boss\/12\.jpg/, () => svg(336, 216, wash(336, 216, '#f3f5f6', '#e9edef')
    + glyph('image-plus', 168, 84, 76, '#6b777d', 1.5) + text(168, 176, 34, '#6b777d', '上传执照', centred))],
  [/\/boss\/identity-choice\./, () => svg(640, 320, wash(640, 320, light, soft, 20)
    + ['file-user', 'handshake', 'briefcase-business'].map((icon, at) => glyph(icon, 140 + at * 180, 160, at === 1 ? 132 : 92, deep, 1.3)).join(''))],
] satisfies Drawings
