/** Pictures whose address says what they show: "worded/<kind>/<icon>/<colour>/<words>/<more words>.png". */
import { escapeHtml } from '../../service'
import { glyph } from '../glyphs'
import { loneTile, tile } from '../graphics'
import { type Drawings, text, wash } from '../parts'
import { svg, type Tone, tones } from '../svg'

/**
 * A drawing may take fewer parameters than this: a tile needs just an icon and a tone, and ignores
 * the words it is passed.
 */
type Draw = (icon: string, tone: Tone, headline: string, line: string) => string

const disc = (x: number, y: number, radius: number, opacity: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff" opacity="${opacity}"/>`

/**
 * The keys are the <kind> part of the address, so a new entry is reachable at once and a renamed
 * one breaks its old addresses. Using "satisfies" checks the drawings while the exact keys stay
 * visible to importers.
 */
export const kinds = {
  tile: loneTile,
  logo: (icon, { light, soft, deep }) =>
    svg(200, 200, wash(200, 200, light, soft, 20) + glyph(icon, 100, 100, 108, deep, 1.8)),
  wordmark: (icon, tone, name) => svg(400, 240, wash(400, 240, tone.light, tone.soft, 20)
    + tile(icon, tone, 200, 92, 84)
    + text(200, 184, 36, tone.deep, name, 'font-weight="700" text-anchor="middle"')),
  // The icon is drawn twice, first in the soft tone and 8 further right and down, then in the main
  // tone on top, which gives it a shadow.
  product: (icon, { light, soft, main, deep }) => svg(640, 640, wash(640, 640, light, soft, 20)
    + disc(320, 300, 210, 0.55)
    + `<ellipse cx="320" cy="548" rx="150" ry="14" fill="${deep}" opacity=".1"/>`
    + glyph(icon, 328, 308, 250, soft, 1.5) + glyph(icon, 320, 300, 250, main, 1.3)),
  // As a video's cover it is cut to 16:9 and gets a play mark: its words keep clear of the edges and the middle.
  poster: (icon, { main, deep }, headline, line) => svg(750, 360, wash(750, 360, deep, main, 20)
    + disc(610, 180, 210, 0.08) + disc(610, 180, 120, 0.12) + glyph(icon, 610, 180, 130, '#fff', 1.4)
    + text(88, 150, 46, '#fff', headline, 'font-weight="700"') + text(90, 250, 24, '#fff', line, 'opacity=".9"')
    + '<rect x="90" y="190" width="48" height="6" rx="3" fill="#fff" opacity=".6"/>'),
  card: (icon, { light, soft, main, deep }, headline, line) => svg(345, 150, wash(345, 150, light, soft, 20)
    + disc(282, 75, 46, 0.7) + glyph(icon, 282, 75, 50, main)
    + text(26, 68, 32, deep, headline, 'font-weight="700"') + text(26, 106, 21, deep, line, 'opacity=".8"')),
  // The words stand where they do in card, but the icon moves below them.
  tallCard: (icon, { light, soft, main, deep }, headline, line) => svg(345, 316, wash(345, 316, light, soft, 20)
    + disc(246, 220, 68, 0.7) + glyph(icon, 246, 220, 76, main)
    + text(26, 68, 32, deep, headline, 'font-weight="700"') + text(26, 106, 21, deep, line, 'opacity=".8"')),
  // Lists cut it to 3:2.
  cover: (icon, { main, deep }, headline, line) => svg(640, 360, wash(640, 360, deep, main, 20)
    + disc(520, 290, 170, 0.1) + glyph(icon, 490, 260, 110, '#fff', 1.4)
    + text(92, 160, 72, '#fff', headline, 'font-weight="700"') + text(94, 228, 36, '#fff', line, 'opacity=".85"')),
} satisfies Record<string, Draw>

/**
 * Naming Draw as the type gives all the drawings one signature, so that they can be called with
 * four arguments although some declare fewer.
 */
export default Object.entries<Draw>(kinds).map(([kind, draw]): Drawings[number] => [
  new RegExp(`/worded/${kind}/`),
  (_, address) => {
    // "/worded/card/store/teal/Hello/World.png" gives store, teal, Hello and World. Words cannot
    // hold a slash, since it would start a new part, and parts after the fourth are dropped.
    const [icon = '', tone = '', headline, line] = address.replace(/\.png$/, '').split(`/worded/${kind}/`)[1]!.split('/')
    // A colour that tones does not know, or none, becomes teal. The words are escaped here, once
    // for all kinds, so the drawings insert them as they come.
    return draw(icon, tones[tone as keyof typeof tones] ?? tones.teal, escapeHtml(headline), escapeHtml(line))
  },
])
