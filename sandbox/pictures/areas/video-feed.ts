/** The marks beside a video of the feed, and the emoji of comments. */
import { emoji } from '../emoji'
import { glyph } from '../glyphs'
import { type Drawings, nobody } from '../parts'
import { brand, fade, svg } from '../svg'

/** Lies on a video of any colour, so it brings its shadow. */
const shaded = (body: string) => svg(96, 96, `<filter id="shade"><feDropShadow dx="0" dy="2" stdDeviation="2.5" flood-opacity=".35"/></filter>
  <g filter="url(#shade)">${body}</g>`)

const solid = (icon: string, colour = '#fff', size = 76) =>
  glyph(icon, 48, 48, size, colour, 2).replace('fill="none"', `fill="${colour}"`)

const dots = [32, 48, 64].map(x => `<circle cx="${x}" cy="48" r="4.5" fill="#5b6469"/>`).join('')
const arrow = '<path d="M54 16l32 30-32 30V58C34 57 22 63 11 76c2-24 16-41 43-43z" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>'

const pictures: Record<string, () => string> = {
  'ic-like': () => shaded(solid('heart')),
  'ic-like-a': () => shaded(solid('heart', '#ff4560')),
  'ic-comment1': () => shaded(solid('message-circle', '#fff', 74) + dots),
  'ic-collect1': () => shaded(solid('star')),
  'ic-likeSelect': () => shaded(solid('star', '#ffc83d')),
  'ic-share': () => shaded(arrow),
  'ic-mute': () => shaded(glyph('volume-x', 48, 48, 68, '#fff', 2.2)),
  'ic-mute1': () => shaded(glyph('volume-2', 48, 48, 68, '#fff', 2.2)),
  'ic-release1': () => svg(96, 76, fade(brand.main, brand.deep, fill => `<rect width="96" height="76" rx="22" fill="${fill}"/>`, 45)
    + glyph('plus', 48, 38, 52, '#fff', 3)),
  'profile_male': nobody,
  'expressionicon': () => emoji(1),
}

export default [
  ...Object.entries(pictures).map(([name, draw]): Drawings[number] => [new RegExp(`/image/video/${name}\\.png`, 'i'), draw]),
  [/\/image\/video\/arclist\/\d+\.gif/, number => emoji(Number(number))],
] satisfies Drawings
