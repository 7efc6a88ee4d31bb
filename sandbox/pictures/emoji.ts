/** The 75 emoji: 56 faces, each another pair of eyes and mouth, then 19 things. */
import { glyph } from './glyphs'
import { fade, svg, tones } from './svg'

const ink = '#6b4212'
const stroke = (path: string) => `<path d="${path}" fill="none" stroke="${ink}" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round"/>`
const dot = (x: number, y = 40, radius = 5) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${ink}"/>`
/**
 * The two eyes stand at 33 and 63, each 15 from 48, the middle of the 96 box. Passing x alone
 * leaves dot its default height and radius.
 */
const both = (eye: (x: number) => string) => eye(33) + eye(63)
/**
 * A string pattern replaces the first match only: the fill on the group that glyph opens, from
 * which the shapes inside inherit.
 */
const filled = (icon: string, x: number, colour: string) => glyph(icon, x, 38, 22, colour).replace('fill="none"', `fill="${colour}"`)

const eyes = [
  both(dot),
  dot(33) + stroke('M56 41q7-7 14 0'),
  both(x => stroke(`M${x - 7} 42q7-11 14 0`)),
  both(x => filled('heart', x, '#e8384f')),
  `<path d="M16 31h64v7q-2 13-15 13T50 38h-4q-2 13-15 13T16 38z" fill="#2b3136"/>`,
  stroke('M27 33l12 7-12 6M69 33l-12 7 12 6'),
  both(x => `<circle cx="${x}" cy="38" r="11" fill="#fff"/>${dot(x + 2, 38)}`),
  both(x => stroke(`M${x - 7} 39q7 7 14 0`)) + '<path d="M22 48q-12 17 0 17t0-17z" fill="#56b7f0"/>',
]

const mouths = [
  stroke('M32 60q16 16 32 0'),
  stroke('M33 61h30') + '<path d="M40 63h16v8a8 8 0 0 1-16 0z" fill="#f0647a"/>',
  `<path d="M27 57h42a21 21 0 0 1-42 0z" fill="${ink}"/><path d="M32 59h32l-2 6H34z" fill="#fff"/>`,
  `<ellipse cx="48" cy="68" rx="7" ry="9" fill="${ink}"/>`,
  stroke('M38 67q14 4 24-6'),
  stroke('M36 66h24'),
  stroke('M35 71q13-13 26 0'),
]

const things = `thumbs-up heart handshake flower gift party-popper cake coffee beer sun moon star flame trophy rocket
  coins clover lightbulb check`.split(/\s+/)

const disc = (from: string, to: string) => fade(from, to, fill => `<circle cx="48" cy="48" r="45" fill="${fill}"/>`)

export function emoji(number: number) {
  const at = number - 1
  // For 1 to 56 the index is negative and finds nothing, so a face is drawn; 57 gives index 0, the
  // thumbs-up.
  const thing = things[at - eyes.length * mouths.length]
  // Eight eyes and seven mouths have no common factor, so stepping through both at once meets each
  // of the 56 pairs once. Number 10 gives 9, hence eyes 1 and mouth 2. A new entry in either list
  // changes the pairs.
  if (!thing) return svg(96, 96, disc('#ffe066', '#ffb830') + eyes[at % eyes.length] + mouths[at % mouths.length])
  const { main, deep } = [tones.blue, tones.rose, tones.green, tones.coral, tones.violet][things.indexOf(thing) % 5]!
  return svg(96, 96, disc(main, deep) + glyph(thing, 48, 48, 54, '#fff', 2.2))
}
