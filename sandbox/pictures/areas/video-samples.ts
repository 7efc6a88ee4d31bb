/** Pictures that the short-video service names, as "video-sample/<kind>/<words>.png": mostly those of the greetings. */
import { escapeHtml } from '../../service'
import { glyph } from '../glyphs'
import { type Drawings, line, text } from '../parts'
import { fade, luckOf, svg, tones } from '../svg'

const [red, deepRed, gold] = ['#dc3f33', '#9e1f1f', '#ffe2a3']

/**
 * Takes y as the middle of the words, whereas SVG places text by its baseline, hence the shift:
 * size 72 at y 100 gets its baseline at about 126.
 */
const centred = (x: number, y: number, size: number, colour: string, words: string) =>
  text(x, y + size * 0.36, size, colour, words, 'font-weight="700" text-anchor="middle"')

/**
 * Fixes the measures first and returns a function of the words, the shape that kinds needs. The
 * inset of 2 leaves room for the half of the stroke, 1.5, that lies outside the edge.
 */
const plaque = (width: number, height: number, radius: number, size: number) => (words: string) => {
  const ground = fade(red, deepRed, fill =>
    `<rect x="2" y="2" width="${width - 4}" height="${height - 4}" rx="${radius}" fill="${fill}" stroke="${gold}" stroke-width="3"/>`)
  return svg(width, height, ground + centred(width / 2, height / 2, size, gold, words))
}

/**
 * The cord runs from the top edge to 62 below the centre; it is drawn first so that the body hides
 * its middle.
 */
const lantern = (x: number, y: number) => `<g stroke="${gold}" stroke-width="3"><path d="M${x} 0v${y + 62}"/>
  <ellipse cx="${x}" cy="${y}" rx="38" ry="32" fill="#f2664a"/><ellipse cx="${x}" cy="${y}" rx="16" ry="32" fill="none"/>
  <path d="M${x - 14} ${y - 33}h28M${x - 14} ${y + 33}h28" stroke-width="8"/></g>`

function template(words: string) {
  const luck = luckOf(words)
  // The lanterns are 92 apart and 76 wide, so they stay clear of each other at any height drawn.
  return svg(480, 600, fade(luck.oneOf([red, '#e2582f', '#c9304a']), deepRed, fill => `<path d="M0 0h480v600H0z" fill="${fill}"/>`)
    + lantern(320, luck.between(56, 76)) + lantern(412, luck.between(96, 136))
    + `<circle cx="240" cy="290" r="104" fill="none" stroke="${gold}" stroke-width="4"/>`
    + glyph(luck.oneOf(['gift', 'party-popper', 'fish', 'flower', 'coins', 'sparkles']), 240, 290, 112, gold, 1.4)
    + centred(240, 476, 68, gold, words))
}

const kinds: Record<string, (words: string) => string> = {
  template,
  greeting: plaque(300, 200, 100, 72),
  button: plaque(400, 150, 40, 60),
  badge: plaque(200, 110, 28, 52),
  // The gap between the two lines is 230 wide, room for six characters of size 38.
  label: words => svg(750, 100, `<path d="M130 50h130M490 50h130" stroke="${red}" stroke-width="2" opacity=".5"/>`
    + centred(375, 50, 38, deepRed, words)),
  mark: icon => line(icon, tones.coral.main, 2),
}

/**
 * Escaping happens here for all kinds, so a drawing must not escape its words again.
 */
export default Object.entries(kinds).map(([kind, draw]): Drawings[number] =>
  [new RegExp(`/video-sample/${kind}/`), words => draw(escapeHtml(words))])
