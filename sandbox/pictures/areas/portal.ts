/*
 * Draws the portal: its welcome and promotion pictures, lettering, subject posters, goods photos
 * and service cards. Posters look up their icon, tone and text by the subject in their name. Goods
 * pair a shared room with one of three objects, and both they and the service cards choose their
 * colours by the last digit of the name.
 */
import { glyph, subjectOf } from '../glyphs'
import { banner, tile } from '../graphics'
import { introduction } from '../introduction'
import { type Drawings, floating, mark, text, wash } from '../parts'
import { person } from '../portrait'
import { brand, fade, luckOf, svg, type Tone, tones } from '../svg'

/**
 * Order makes the depth: flames, fins, body, then a tinted right half, the nose and the window,
 * all turned by 14 degrees. The clouds come last and outside the turned group, so they stay level
 * and hide the tip of the flame.
 */
const rocket = () => svg(370, 320, `<circle cx="185" cy="150" r="140" fill="${brand.light}"/>
  <circle cx="70" cy="84" r="9" fill="${tones.amber.main}"/><circle cx="306" cy="120" r="7" fill="${tones.coral.main}"/><circle cx="280" cy="52" r="11" fill="${brand.soft}"/>
  <g transform="rotate(14 185 150)"><path d="M168 226h34l-17 58z" fill="${tones.amber.main}"/><path d="M174 226h22l-11 34z" fill="#fff1cf"/>
  <path d="M146 168l-34 44c14-4 28-2 38 8zM224 168l34 44c-14-4-28-2-38 8z" fill="${brand.deep}"/>
  <path d="M185 30c40 38 50 92 34 196h-68c-16-104-6-158 34-196z" fill="#fff"/><path d="M185 30c40 38 50 92 34 196h-34z" fill="${brand.soft}" opacity=".55"/>
  <path d="M185 30c17 16 28 35 34 56h-68c6-21 17-40 34-56z" fill="${brand.main}"/>
  <circle cx="185" cy="130" r="21" fill="${brand.main}"/><circle cx="185" cy="130" r="12" fill="${brand.light}"/></g>
  <g fill="#fff"><circle cx="96" cy="280" r="34"/><circle cx="142" cy="292" r="40"/><circle cx="196" cy="296" r="36"/><circle cx="248" cy="286" r="42"/><circle cx="290" cy="294" r="28"/></g>`)

/**
 * The figure is drawn from the fixed word welcome and not from the picture's name.
 */
const welcome = () => svg(750, 300, wash(750, 300, '#d8f0f0', '#f7fbfb')
  + `<circle cx="640" cy="70" r="150" fill="#fff" opacity=".45"/>${mark(48, 72, 72)}`
  + text(144, 122, 44, brand.deep, '欢迎来到 Veldra', 'font-weight="700"') + text(48, 204, 27, '#4f7c80', '看看商友们正在做的事')
  + `<g transform="translate(540 116) scale(.92)">${person(luckOf('welcome'))}</g>`)

const lettering = (words: string, colour: string) =>
  svg(216, 88, text(106, 72, 80, colour, words, 'font-weight="900" font-style="italic" text-anchor="middle"'))

/**
 * The triangle's long side runs at 45 degrees from 36, 0 to 160, 124. The text is turned by the
 * same angle around a point inside the triangle, so it lies along that side.
 */
const corner = () => svg(160, 160, fade('#f7cf7c', '#e0a034', fill => `<path d="M36 0h124v124z" fill="${fill}"/>`)
  + `<g transform="rotate(45 113 47)">${text(113, 55, 32, '#fff', '推广', 'font-weight="700" text-anchor="middle"')}</g>`)

const centred = 'font-weight="700" text-anchor="middle"'

function upright(words: string) {
  // Cutting upright- off leaves the subject to look up. The assertion rests on every subject in
  // the table's pattern being known to subjectOf. Here glyph is an icon name and hides the
  // imported function, which is why it goes to tile.
  const { glyph, tone, headline, line } = subjectOf(words.replace('upright-', ''))!
  return svg(750, 815, wash(750, 815, tone.light, tone.soft)
    + `<g fill="#fff" opacity=".4"><circle cx="375" cy="480" r="230"/><circle cx="670" cy="90" r="130"/><circle cx="70" cy="330" r="36"/></g>`
    + text(375, 140, 72, tone.deep, headline, centred) + text(375, 204, 32, tone.deep, line, 'text-anchor="middle"')
    + tile(glyph, tone, 375, 480, 260))
}

function paired(words: string) {
  // The same lookup as in upright, for the two subjects that the paired pattern admits.
  const { glyph, tone, headline, line } = subjectOf(words.replace('paired-', ''))!
  return svg(320, 224, wash(320, 224, tone.light, tone.soft)
    + text(24, 58, 34, tone.deep, headline) + text(24, 94, 21, tone.deep, line, '') + tile(glyph, tone, 256, 162, 80))
}

/**
 * The floor begins at 480 and the body is drawn over it. Objects end lower, at 530 or 540, so they
 * stand on the floor and not against its edge.
 */
const room = ({ light, soft }: Tone, body: string) =>
  svg(640, 640, `<path d="M0 0h640v640H0z" fill="${light}"/><path d="M0 480h640v160H0z" fill="${soft}"/>${body}`)

const bucket = ({ main, deep }: Tone) => `<path d="M180 220a140 130 0 0 1 280 0" fill="none" stroke="#8b959c" stroke-width="8"/>
  <path d="M180 220h280l-24 310H204z" fill="#fff"/><path d="M187 310h266l-11 140H198z" fill="${main}"/>
  <rect x="168" y="200" width="304" height="34" rx="10" fill="${deep}"/>${text(320, 398, 48, '#fff', '净味 20kg', 'font-weight="700" text-anchor="middle"')}`

/**
 * Every second panel starts 24 lower and is 24 shorter, so all end at 530: 110 + 420 and 134 +
 * 396. The two pale lines on each are its grooves.
 */
const panels = ({ main, deep }: Tone) => [0, 1, 2, 3, 4].map(at =>
  `<rect x="${126 + at * 80}" y="${110 + at % 2 * 24}" width="70" height="${420 - at % 2 * 24}" rx="6" fill="${at % 2 ? deep : main}"/>
  <path d="M${149 + at * 80} 150v360m24 0V150" stroke="#fff" stroke-width="3" opacity=".25"/>`).join('')

/**
 * Shelves repeat every 124, and every second jar is 18 shorter but starts 18 lower, so jars share
 * a base. On shelf 1 both 276 + 66 and 294 + 48 give 342, the lower edge of that shelf.
 */
const cabinet = ({ main, deep }: Tone) => `<rect x="160" y="90" width="320" height="450" rx="12" fill="${deep}"/>${[0, 1, 2].map(shelf =>
  `<path d="M178 ${108 + shelf * 124}h284v110H178z" fill="#fff6dc"/>${[0, 1, 2, 3].map(at =>
    `<rect x="${208 + at * 62}" y="${152 + shelf * 124 + at % 2 * 18}" width="36" height="${66 - at % 2 * 18}" rx="8" fill="${main}"/>`).join('')}`).join('')}`

/** Each of the goods in the colours of its three photos. */
const goods = (draw: (tone: Tone) => string, ...colours: Tone[]) => (words: string) => {
  // Photos count from 1: goods-704-2 takes the second colour, sky. A digit without a colour falls
  // back to the first, so callers must pass at least one.
  const tone = colours[Number(words.at(-1)) - 1] ?? colours[0]!
  // Room and object get the same tone, the room its pale shades and the object its strong ones.
  return room(tone, draw(tone))
}

/**
 * The order is that of the service numbers, which start at 1.
 */
const services = [
  ['shopping-bag', tones.rose],
  ['circle-play', tones.coral],
  ['briefcase-business', tones.green],
  ['graduation-cap', tones.amber],
  ['radio', tones.violet],
  ['scan-face', tones.blue],
] as const

function service(words: string) {
  // service-3 takes index 2, the briefcase. 0 and anything from 7 to 9 find no entry and get the
  // first service.
  const [icon, { main, deep }] = services[Number(words.at(-1)) - 1] ?? services[0]
  return svg(350, 300, wash(350, 300, main, deep)
    + `<circle cx="270" cy="84" r="110" fill="#fff" opacity=".14"/>${glyph(icon, 266, 86, 96, '#fff')}`)
}

/**
 * Introductions are numbered two apart: address 3 draws introduction 1 and address 4 draws 2.
 * Goods 703 and 702 share the panels and differ in tones alone. The advert banner passes a fixed
 * word to luckOf, while the merchant banner passes its own name.
 */
export default [
  [/\/upright-(alliance|video|aivideo|mall)\./, upright],
  [/\/paired-(settle|college)\./, paired],
  [/introduction\/3/, () => introduction(1)],
  [/introduction\/4/, () => introduction(2)],
  [/upgrade\.png/, rocket],
  [/boss\/service/, () => floating('headset', '客服')],
  [/flex_register/, () => floating('store', '入驻')],
  [/welcomeicon/, welcome],
  [/publicnotice/, () => svg(118, 64, `<rect x="8" y="8" width="94" height="48" rx="24" fill="${tones.coral.light}"/>${text(55, 41, 26, tones.coral.deep, '公示', centred)}`)],
  [/publicity/, () => lettering('公示', tones.coral.main)],
  [/ats5hV5H6w6e6caVD2sT5vNAD55v55/, () => lettering('头条', '#e5484d')],
  [/t8mBCiMCzbV4vNzRmkm6PGm4llrC13/, words => banner(luckOf(words), 'banner-merchant')],
  [/advBelow/, () => banner(luckOf('adverts'), 'banner-adverts')],
  [/advFloat/, corner],
  [/goods-704-\d/, goods(bucket, tones.teal, tones.sky, tones.green)],
  [/goods-703-\d/, goods(panels, tones.slate, tones.sky, tones.green)],
  [/goods-702-\d/, goods(panels, tones.clay, tones.amber, tones.coral)],
  [/goods-646-\d/, goods(cabinet, tones.rose, tones.slate, tones.violet)],
  [/showcase\/service-\d/, service],
] satisfies Drawings
