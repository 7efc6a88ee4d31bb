/** Quiet still lifes and landscapes, each in a square of 640 whose middle says it all, so that it can be cropped. */
import { person } from './portrait'
import { fade, type Luck, svg, type Tone, tones } from './svg'

/**
 * Has the shape that fade expects of its callback, so it is passed by name.
 */
const ground = (fill: string) => `<path d="M0 0h640v640H0z" fill="${fill}"/>`
/**
 * The width is a radius: 130 darkens the table from 190 to 450. Each thing puts its shadow before
 * its own body, which then stands on it.
 */
const shadow = (width: number) => `<ellipse cx="320" cy="492" rx="${width}" ry="14" fill="#2b3b44" opacity=".13"/>`

/** Things standing on a table whose edge is at 490. */
const things: Record<string, (tone: Tone) => string> = {
  // The rim's radius of 86 is half the body's width of 172, so the two change together. The body
  // stands left of the middle, at 308, to leave room for the handle.
  cup: ({ main, deep, light }) => `${shadow(130)}<path d="M222 330h172v92c0 46-30 68-86 68s-86-22-86-68z" fill="${main}"/>
    <path d="M394 352c62-10 62 84-6 78" fill="none" stroke="${main}" stroke-width="18"/>
    <ellipse cx="308" cy="330" rx="86" ry="20" fill="${light}"/><ellipse cx="308" cy="333" rx="70" ry="13" fill="${deep}" opacity=".75"/>
    <path d="M284 290q-14-20 0-40t0-40M326 290q-14-20 0-40t0-40" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".7"/>`,
  // The stems start at 330, below the vase's mouth at 312, and are painted before it, so the vase
  // hides their ends. Leaves and stems stay green in any tone.
  vase: ({ main, deep }) => `${shadow(92)}<g fill="none" stroke="#5d8a70" stroke-width="5">
    <path d="M320 330c-4-70-34-110-62-150M320 330c0-80 16-130 52-190M320 330c6-60 40-84 78-104"/></g>
    <g fill="#7fb08f"><ellipse cx="256" cy="176" rx="15" ry="31" transform="rotate(-32 256 176)"/>
    <ellipse cx="286" cy="226" rx="13" ry="28" transform="rotate(-62 286 226)"/><ellipse cx="374" cy="136" rx="15" ry="33" transform="rotate(26 374 136)"/>
    <ellipse cx="338" cy="206" rx="13" ry="28" transform="rotate(-14 338 206)"/><ellipse cx="402" cy="222" rx="14" ry="30" transform="rotate(64 402 222)"/></g>
    <path d="M288 312h64c-6 40 46 70 46 118 0 38-28 62-78 62s-78-24-78-62c0-48 52-78 46-118z" fill="${main}"/>
    <path d="M290 336h60" stroke="${deep}" stroke-width="6" opacity=".35"/>
    <path d="M268 420c0-24 16-40 26-56" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".4"/>`,
  // The lid reaches down to 304 and the box begins at 300, an overlap that leaves no slit. It
  // stands out by 12 on either side, and the ribbon is centred on 320.
  parcel: ({ main, soft, deep }) => `${shadow(160)}<path d="M190 300h260v174a16 16 0 0 1-16 16H206a16 16 0 0 1-16-16z" fill="${soft}"/>
    <path d="M178 262a14 14 0 0 1 14-14h256a14 14 0 0 1 14 14v42H178z" fill="${main}"/>
    <path d="M300 248h40v242h-40z" fill="${deep}" opacity=".5"/>
    <path d="M320 246c-20-54-84-66-84-30 0 24 44 30 84 30zM320 246c20-54 84-66 84-30 0 24-44 30-84 30z" fill="none" stroke="${deep}" stroke-opacity=".6" stroke-width="14"/>`,
  // The label is exactly as wide as the body, from 244 to 356, and needs to change with it. The
  // glass beside it ends at 438, just within the shadow's 440.
  bottle: ({ main, deep, light }) => `${shadow(120)}<path d="M262 490c-12 0-18-8-18-20V300c0-32 34-40 34-76v-32h44v32c0 36 34 44 34 76v170c0 12-6 20-18 20z" fill="${main}"/>
    <path d="M274 164h52a6 6 0 0 1 6 6v26h-64v-26a6 6 0 0 1 6-6z" fill="${deep}"/><path d="M244 340h112v86H244z" fill="${light}"/>
    <path d="M270 368h60M270 392h38" stroke="${deep}" stroke-width="8" stroke-linecap="round" opacity=".55"/>
    <path d="M386 412h52v64a14 14 0 0 1-14 14h-24a14 14 0 0 1-14-14z" fill="${light}"/><ellipse cx="412" cy="412" rx="26" ry="7" fill="${main}" opacity=".6"/>`,
  // The glow comes first, so that stand and foot are painted over it. Its second colour is the
  // first with an alpha of 00, which lets the light fade out towards the table. It starts at 300,
  // two above the lower edge of the shade.
  lamp: ({ main, deep, light }) => `${fade('#fffbe9', '#fffbe900', fill => `<path d="M206 300h228l70 190H136z" fill="${fill}" opacity=".75"/>`)}
    ${shadow(80)}<path d="M312 290h16v176h-16z" fill="${deep}"/><path d="M258 490c0-20 28-28 62-28s62 8 62 28z" fill="${deep}"/>
    <path d="M262 156h116l58 146H204z" fill="${main}"/><path d="M262 156h32l-18 146h-72z" fill="${light}" opacity=".3"/>`,
  // The handle's ends lie at 282, behind the body that starts at 274 and is painted after it.
  bag: ({ main, deep, soft }) => `${shadow(140)}<path d="M262 282c0-104 116-104 116 0" fill="none" stroke="${deep}" stroke-width="14"/>
    <path d="M208 274h224l24 196a18 18 0 0 1-18 20H202a18 18 0 0 1-18-20z" fill="${main}"/>
    <path d="M200 340h240l-6 22H206z" fill="${deep}" opacity=".2"/><circle cx="320" cy="400" r="26" fill="${soft}"/>
    <path d="M308 400l9 9 16-18" fill="none" stroke="${deep}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>`,
  // Each book is 46 high and rests on the one below, with tops at 444, 398 and 352, and the cup's
  // bottom is at 352 too. A change in one height moves everything above it.
  books: ({ main, deep, soft, light }) => `${shadow(160)}<rect x="184" y="444" width="272" height="46" rx="7" fill="${deep}"/>
    <rect x="204" y="398" width="240" height="46" rx="7" fill="${soft}"/><rect x="190" y="352" width="250" height="46" rx="7" fill="${main}"/>
    <path d="M214 452v30M230 452v30M234 406v30M220 360v30M236 360v30" stroke="#fff" stroke-width="5" opacity=".55"/>
    <path d="M276 352c-12 0-18-8-18-18v-44h92v44c0 10-6 18-18 18z" fill="${light}"/>
    <path d="M350 302c26-4 26 32-2 30" fill="none" stroke="${light}" stroke-width="9"/><ellipse cx="304" cy="290" rx="46" ry="9" fill="${deep}" opacity=".55"/>`,
  // The bowl is painted after the fruit and hides what lies below its rim at 366. The fruit keeps
  // its own colours; only the bowl follows the tone.
  fruit: ({ main, soft, deep }) => `${shadow(170)}<circle cx="258" cy="352" r="56" fill="#ef9a5b"/><circle cx="378" cy="350" r="58" fill="#e87a64"/>
    <circle cx="318" cy="318" r="60" fill="#f2b65c"/><path d="M318 262q2-18 16-26" fill="none" stroke="#7a5a3c" stroke-width="6" stroke-linecap="round"/>
    <path d="M334 244c16-18 40-14 48-8-8 16-30 22-48 8z" fill="#7fb08f"/>
    <path d="M168 366h304c0 80-60 124-152 124S168 446 168 366z" fill="${main}"/><path d="M168 366h304l-2 20H170z" fill="${deep}" opacity=".22"/>
    <path d="M200 410c10 26 28 42 48 52" fill="none" stroke="${soft}" stroke-width="8" stroke-linecap="round" opacity=".7"/>`,
}

/**
 * The first matching row wins: "paper-bag" is a bag, as that row stands before the one with
 * "paper". Parts of words count too, so "teapot" gives the cup. The second entry must be a key of
 * the things above, since stillLife looks it up without a check.
 */
const byWord: [words: RegExp, thing: string][] = [
  [/tea|coffee|cup|drink/, 'cup'],
  [/flower|vase|plant|home/, 'vase'],
  [/gift|box|parcel|package/, 'parcel'],
  [/wine|oil|bottle|cosmetic/, 'bottle'],
  [/lamp|light|furniture/, 'lamp'],
  [/bag|cloth|fashion/, 'bag'],
  [/book|course|paper/, 'books'],
  [/fruit|food|farm|rice/, 'fruit'],
]

export function stillLife(luck: Luck, words: string) {
  // Wall and thing draw their tones separately and may get the same one; the thing then takes
  // slate. Comparing by identity works because both come from the same tones object.
  const [wall, object] = [luck.oneOf(Object.values(tones)), luck.oneOf(Object.values(tones))]
  // Luck is asked only when no word matches, so a matching word also changes what the later draws
  // give.
  const thing = byWord.find(([pattern]) => pattern.test(words))?.[1] ?? luck.oneOf(Object.keys(things))
  // The table begins at 470 and the things reach down to about 490, which sets them on its surface
  // and not on its far edge.
  return svg(640, 640, fade(wall.light, wall.soft, ground)
    + `<circle cx="${luck.between(380, 470)}" cy="${luck.between(170, 240)}" r="${luck.between(120, 170)}" fill="#fff" opacity=".35"/>`
    + `<path d="M0 470h640v170H0z" fill="#fff" opacity=".55"/>`
    + things[thing]!(object === wall ? tones.slate : object))
}

/** Hills one behind the other, the nearest the darkest. */
function hills(luck: Luck, { light, soft, main, deep }: Tone) {
  const ridge = (height: number, colour: string, opacity: number) => {
    // Heights at the left edge, at 290 and at the right edge, each up to 46 off the given one: a
    // ridge at 330 passes them between 284 and 376. A smaller number is higher up.
    const [a, b, c] = [0, 0, 0].map(() => height + luck.between(-46, 46))
    // The S mirrors the last control point, (190, b - 50), to (390, b + 50), so the line runs
    // through the middle height without a kink. The shape is then closed along the bottom of the
    // picture.
    return `<path d="M0 ${a}C110 ${a! - 90} 190 ${b! - 50} 290 ${b}S480 ${c! - 110} 640 ${c}V640H0z" fill="${colour}" opacity="${opacity}"/>`
  }
  // Later ridges lie lower and cover the foot of the earlier ones, so the calls must go from far
  // to near. The sun comes before them all, and a high ridge can hide part of it.
  return fade(light, '#fffaf2', ground)
    + `<circle cx="${luck.between(180, 460)}" cy="${luck.between(170, 240)}" r="52" fill="#ffd9a0"/>`
    + ridge(330, soft, 0.8) + ridge(400, main, 0.45) + ridge(470, main, 0.75) + ridge(550, deep, 0.85)
}

function sea(luck: Luck, { light, soft, main, deep }: Tone) {
  // Boat, sun and glints all hang on this x and move together. At 300 the hull runs from 240 to
  // 344, the sun stands at 390, and the glints lie centred below it.
  const x = luck.between(220, 380)
  // The sun reaches from 258 to 386 and the water, painted next, starts at 340, so the sun seems
  // to be setting.
  return fade(light, '#fff3e4', ground) + `<circle cx="${x + 90}" cy="322" r="64" fill="#ffcf97"/>`
    + fade(soft, main, fill => `<path d="M0 340h640v300H0z" fill="${fill}"/>`)
    + `<path d="M${x + 40} 372h100M${x + 60} 398h64M${x + 76} 424h30" stroke="#fff" stroke-width="7" stroke-linecap="round" opacity=".55"/>
      <path d="M${x - 60} 362h104c-6 24-20 34-36 34h-36c-18 0-28-12-32-34z" fill="${deep}"/>
      <path d="M${x - 6} 246v108h-52zM${x + 4} 268v86h36z" fill="#fff"/>`
}

function city(luck: Luck, { light, soft, main, deep }: Tone) {
  const row = (base: number, colour: string, opacity: number, windows: boolean) => {
    // Starts outside the left edge so that the first house looks cut off; the last may likewise
    // run past 640.
    let [x, houses] = [-20, '']
    while (x < 640) {
      // The width is at least 52, so x always grows and the loop ends. Whole numbers keep the
      // walls of neighbouring houses on exact edges.
      const [width, height] = [Math.round(luck.between(52, 96)), Math.round(luck.between(90, 250))]
      houses += `<path d="M${x} ${base - height}h${width}V640H${x}z" fill="${colour}" opacity="${opacity}"/>`
      // The flag sits in the condition, so a row without windows never enters the loop. A house
      // 200 high on base 500 has its roof at 300 and windows at 320, 350 and so on to 590.
      for (let y = base - height + 20; windows && y < 600; y += 30) {
        // One dashed line makes a whole storey. A house 80 wide leaves 52 between the margins of
        // 14, enough for three windows of 9 with gaps of 9.
        houses += `<path d="M${x + 14} ${y}h${width - 28}" stroke="#fff" stroke-width="9" stroke-dasharray="9 9" opacity=".38"/>`
      }
      // Only houses with windows stand apart; the far row shows through the gaps of 8 and is
      // itself closed.
      x += width + (windows ? 8 : 0)
    }
    return houses
  }
  // Far roofs lie between 180 and 340, near ones between 250 and 410, so the far row mostly rises
  // above the near one. The street is painted last, over the feet of the houses.
  return fade(light, '#fff7ec', ground) + `<circle cx="${luck.between(160, 480)}" cy="180" r="46" fill="#ffd9a0"/>`
    + row(430, soft, 1, false) + row(500, main, 0.8, true) + `<path d="M0 590h640v50H0z" fill="${deep}" opacity=".8"/>`
}

/** Someone talking before a window, as in a film or a live room. */
const speaker = (luck: Luck, { light, soft, main }: Tone) => fade(light, soft, ground)
  + `<rect x="60" y="70" width="210" height="300" rx="10" fill="#fff" opacity=".5"/><path d="M165 70v300M60 210h210" stroke="${soft}" stroke-width="8"/>
    <rect x="440" y="150" width="150" height="12" rx="4" fill="${main}" opacity=".55"/>
    <path d="M460 150v-62h18v62zM484 150V98h14v52zM504 150V80h22v70z" fill="${main}" opacity=".45"/>
    <g transform="translate(56 120) scale(2.64)">${person(luck)}</g>`

/**
 * These share one signature, so luck can pick any and call it at once. The cover adds the speaker
 * twice to these three, two entries of five; another place here makes the speaker rarer.
 */
const places = [hills, sea, city]

export const landscape = (luck: Luck) => svg(640, 640, luck.oneOf(places)(luck, luck.oneOf(Object.values(tones))))

/** The first frame of a film. */
export const cover = (luck: Luck) =>
  svg(640, 640, luck.oneOf([speaker, speaker, ...places])(luck, luck.oneOf(Object.values(tones))))
