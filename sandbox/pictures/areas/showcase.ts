/*
 * Draws goods standing in a simple room, and cards for services, as SVG strings. The last digit of
 * the address's words picks the tone or the card, and a digit without an entry falls back to the
 * first.
 */
import { glyph } from '../glyphs'
import { type Drawings, text, wash } from '../parts'
import { svg, type Tone, tones } from '../svg'

/**
 * The wall ends and the floor begins at y 480. The goods reach down to 530 or 540, so they seem to
 * stand on the floor.
 */
const room = ({ light, soft }: Tone, body: string) =>
  svg(640, 640, `<path d="M0 0h640v640H0z" fill="${light}"/><path d="M0 480h640v160H0z" fill="${soft}"/>${body}`)

/**
 * The handle is drawn first so that the body and the rim cover its ends.
 */
const bucket = ({ main, deep }: Tone) => `<path d="M180 220a140 130 0 0 1 280 0" fill="none" stroke="#8b959c" stroke-width="8"/>
  <path d="M180 220h280l-24 310H204z" fill="#fff"/><path d="M187 310h266l-11 140H198z" fill="${main}"/>
  <rect x="168" y="200" width="304" height="34" rx="10" fill="${deep}"/>${text(320, 398, 48, '#fff', '净味 20kg', 'font-weight="700" text-anchor="middle"')}`

/**
 * Odd panels start 24 lower and are 24 shorter, so all five end at 530: 110 + 420 and 134 + 396.
 */
const panels = ({ main, deep }: Tone) => [0, 1, 2, 3, 4].map(at =>
  `<rect x="${126 + at * 80}" y="${110 + at % 2 * 24}" width="70" height="${420 - at % 2 * 24}" rx="6" fill="${at % 2 ? deep : main}"/>
  <path d="M${149 + at * 80} 150v360m24 0V150" stroke="#fff" stroke-width="3" opacity=".25"/>`).join('')

/**
 * Each shelf is 124 below the last. Tall and short jars both rest on its lower edge: on the first
 * shelf 152 + 66 and 170 + 48 both make 218.
 */
const cabinet = ({ main, deep }: Tone) => `<rect x="160" y="90" width="320" height="450" rx="12" fill="${deep}"/>${[0, 1, 2].map(shelf =>
  `<path d="M178 ${108 + shelf * 124}h284v110H178z" fill="#fff6dc"/>${[0, 1, 2, 3].map(at =>
    `<rect x="${208 + at * 62}" y="${152 + shelf * 124 + at % 2 * 18}" width="36" height="${66 - at % 2 * 18}" rx="8" fill="${main}"/>`).join('')}`).join('')}`

/** Each of the goods in the colours of its three photos. */
const goods = (draw: (tone: Tone) => string, ...colours: Tone[]) => (words: string) => {
  // For "goods-704-2" the index is 1, the second colour. The digits 0 and 4 to 9 also pass the
  // pattern but find nothing and take the first colour, so at least one must be given.
  const tone = colours[Number(words.at(-1)) - 1] ?? colours[0]!
  return room(tone, draw(tone))
}

const services = [
  ['shopping-bag', tones.rose],
  ['circle-play', tones.coral],
  ['briefcase-business', tones.green],
  ['graduation-cap', tones.amber],
  ['radio', tones.violet],
  ['scan-face', tones.blue],
] as const

function service(words: string) {
  // The pattern admits any digit, but just 1 to 6 have an entry; 0 or 7 shows the first service.
  const [icon, { main, deep }] = services[Number(words.at(-1)) - 1] ?? services[0]
  return svg(350, 300, wash(350, 300, main, deep)
    + `<circle cx="270" cy="84" r="110" fill="#fff" opacity=".14"/>${glyph(icon, 266, 86, 96, '#fff')}`)
}

export default [
  [/goods-704-\d/, goods(bucket, tones.teal, tones.sky, tones.green)],
  [/goods-703-\d/, goods(panels, tones.slate, tones.sky, tones.green)],
  [/goods-702-\d/, goods(panels, tones.clay, tones.amber, tones.coral)],
  [/goods-646-\d/, goods(cabinet, tones.rose, tones.slate, tones.violet)],
  [/showcase\/service-\d/, service],
] satisfies Drawings
