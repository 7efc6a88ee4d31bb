/** The marks beside a video. */
import { glyph } from './glyphs'
import { svg } from './svg'

/** Lies on a video of any colour, so it brings its shadow. */
const shaded = (body: string) => svg(96, 96, `<filter id="shade"><feDropShadow dx="0" dy="2" stdDeviation="2.5" flood-opacity=".35"/></filter>
  <g filter="url(#shade)">${body}</g>`)

/**
 * Fills the icon by swapping the first `fill="none"` in the glyph's markup for the colour. Without
 * exactly that text, the glyph would come back unchanged.
 */
const solid = (icon: string, colour = '#fff', size = 76) =>
  glyph(icon, 48, 48, size, colour, 2).replace('fill="none"', `fill="${colour}"`)

const dots = [32, 48, 64].map(x => `<circle cx="${x}" cy="48" r="4.5" fill="#5b6469"/>`).join('')
const arrow = '<path d="M54 16l32 30-32 30V58C34 57 22 63 11 76c2-24 16-41 43-43z" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>'

export const videoMarks = {
  like: () => shaded(solid('heart')),
  liked: () => shaded(solid('heart', '#ff4560')),
  // The dots follow the bubble because SVG paints later elements on top; before it, the white fill
  // would hide them.
  comments: () => shaded(solid('message-circle', '#fff', 74) + dots),
  keep: () => shaded(solid('star')),
  kept: () => shaded(solid('star', '#ffc83d')),
  share: () => shaded(arrow),
  muted: () => shaded(glyph('volume-x', 48, 48, 68, '#fff', 2.2)),
  sounding: () => shaded(glyph('volume-2', 48, 48, 68, '#fff', 2.2)),
}
