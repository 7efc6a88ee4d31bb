/** Tells the rest of a double tap from a tap of its own, and lets it reach only what its first half could. */

/** What lies at a point. */
interface Place {
  x: number
  y: number
  element: Element | null
  /** Of a control, as it reads without its figures: one that reads otherwise by now does something else. */
  words?: string
}

/** The quick taps at one place, or presses of one key. */
interface Series {
  /** Of its first and its latest, in ms. */
  since: number
  time: number
  /** Around its first, which stands first. */
  places: Place[]
}

/**
 * In ms and px, from a finger's first tap: who goes on tapping is heard again. Browsers count a mouse's clicks by
 * themselves, but not all count those of a finger.
 */
const quick = 500
const reach = 40
/** How far from each other the places are looked at. */
const step = 20
const around = [-2, -1, 0, 1, 2].flatMap(row => [-2, -1, 0, 1, 2].map(column => [column * step, row * step] as const))

/** A key's press lies nowhere on the screen. */
const keyPlace = { x: -1000, y: -1000 }
const none: Series = { since: -quick, time: -quick, places: [] }
let latest = none
const seriesOf = new WeakMap<Event, Series>()

const controls = 'a, button, input, label, select, summary, textarea, [role=button]'

function placeAt(x: number, y: number, hit = document.elementFromPoint(x, y)): Place {
  const control = hit?.closest(controls)
  if (!control) return { x, y, element: hit }
  const told = ['label', 'expanded', 'pressed', 'checked'].map(name => control.getAttribute(`aria-${name}`))
  const { checked } = ((control as HTMLLabelElement).control ?? control) as HTMLInputElement
  return { x, y, element: control, words: [control.textContent, ...told, checked].join('|').replace(/\d+/g, '') }
}

/** All within the finger's reach; a key's press has none. */
const placesAround = ({ x, y }: Place) =>
  x === keyPlace.x ? [] : around.map(([column, row]) => placeAt(x + column, y + row))

const isNear = (one: Place | undefined, other: Place, distance: number) =>
  !!one && Math.hypot(one.x - other.x, one.y - other.y) < distance

/** Whether it counts with those before; then it is stopped unless it meets what lay there at the first. */
function hear(event: UIEvent, place: Place, isCounted: boolean) {
  const { timeStamp: time } = event
  const [first] = latest.places
  const goesOn = isCounted || time - latest.since < quick && isNear(first, place, reach)
  const isKnown = latest.places.some(before =>
    before.element === place.element && before.words === place.words && isNear(before, place, step))
  if (goesOn && !isKnown) {
    event.preventDefault()
    event.stopImmediatePropagation()
    return
  }
  // The next control beside the first is another choice.
  const isAnother = place.words !== undefined && first?.words !== undefined && place.element !== first.element
  if (goesOn && !isAnother) latest.time = time
  else latest = { since: time, time, places: [place, ...placesAround(place)] }
  seriesOf.set(event, latest)
}

/** What a tap or a key has set off belongs to it, such as a form's sending. */
function follow(event: Event) {
  if (event.timeStamp - latest.time > quick) latest = none
  else seriesOf.set(event, latest)
}

// Not every browser tells it with the click.
let isFinger = true
addEventListener('pointerdown', ({ pointerType }) => isFinger = pointerType !== 'mouse', true)

addEventListener('click', event => {
  const { detail, clientX, clientY, target } = event
  if (!detail) return follow(event)
  if (!isFinger && detail === 1) latest = none
  hear(event, placeAt(clientX, clientY, target as Element), detail > 1 && latest !== none)
}, true)

addEventListener('keydown', event => {
  if (!['Enter', ' '].includes(event.key)) return
  hear(event, placeAt(keyPlace.x, keyPlace.y, event.target as Element), event.repeat)
}, true)
addEventListener('keyup', follow, true)
addEventListener('submit', follow, true)
// After a word more, the same button or key means something new. A tick is no word.
addEventListener('input', ({ target }) => {
  if (!(target as Element).matches('[type=checkbox], [type=radio]')) latest = none
}, true)

/** The series to which the tap or the press belongs that is being answered right now, if any is. */
export const currentTaps = () => globalThis.event && seriesOf.get(globalThis.event)
