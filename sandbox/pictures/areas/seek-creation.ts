/*
 * Matches the addresses of creation tools and their small controls with SVG drawings. The two
 * helpers are called once, while the table is built, and hand back functions that draw when they
 * are asked to.
 */
import { glyph } from '../glyphs'
import { tile } from '../graphics'
import { type Drawings, line, nobody, text } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

/**
 * A tile of 130 centred at 75 leaves a margin of 10 on every side of the 150 canvas.
 */
const tool = (icon: string, tone: Tone) => () => svg(150, 150, tile(icon, tone, 75, 75, 130))
/**
 * The radius of 48 takes the circle right to the edges of the canvas.
 */
const disc = (icon: string, ground: string, ink: string) => () =>
  svg(96, 96, `<circle cx="48" cy="48" r="48" fill="${ground}"/>${glyph(icon, 48, 48, 48, ink)}`)

export default [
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
] satisfies Drawings
