/** A double tap is one tap: its second half hits nothing that the first has brought up, and turns nothing back. */

/** What lies at a point. */
interface Place {
  element: Element | null
  /** Of a control, but for its figures: one that looks otherwise by now does something else. */
  look?: string
}

/** The first of some quick taps, or of a key's quick presses, which lie nowhere. */
interface Tap extends Place {
  time: number
  x: number
  y: number
}

/** In ms and px, from the first tap: who taps on purpose takes some 400 ms at least. */
const quick = 350
const reach = 40

const nowhere = { x: NaN, y: NaN, element: null }
let first: Tap = { time: -quick, ...nowhere }
/** When the latest tap came, heard or not. */
let latest = -quick
const tapOf = new WeakMap<Event, Tap>()

function placeAt(x: number, y: number): Place {
  const hit = document.elementFromPoint(x, y)
  const control = hit?.closest('a, button, input, label, select, textarea, [role=button]')
  if (!control) return { element: hit }
  const element = (control as HTMLLabelElement).control ?? control
  return { element, look: element.outerHTML.replace(/[\d.]+/g, '') + (element as HTMLInputElement).checked }
}

/** What a key or a tap sets off belongs to it, such as a form's sending. */
function follow(event: Event) {
  // What a button sends can come late, and belongs to the click that was counted just now.
  const isNew = !(event as SubmitEvent).submitter && event.timeStamp - first.time > quick
  if (isNew) first = { time: event.timeStamp, ...nowhere }
  tapOf.set(event, first)
}
addEventListener('submit', follow, true)
addEventListener('keyup', follow, true)
// A held key is one press.
addEventListener('keydown', ({ key, repeat, timeStamp }) => {
  if (repeat && key === 'Enter') first.time = timeStamp
}, true)

addEventListener('click', event => {
  const { target, detail, pointerType, timeStamp: time, clientX: x, clientY: y } = event as PointerEvent
  // What doesn't lie there was clicked by a key, or by its label, which passes on a tap.
  if (!(target as Node).contains(document.elementFromPoint(x, y))) return follow(event)
  const place = placeAt(x, y)
  // Who goes on tapping is heard again, but on a panel that has come up meanwhile only after a pause.
  const isOnPanel = place.element !== first.element && place.element?.closest('[aria-modal=true]')
  const since = isOnPanel ? latest : first.time
  latest = time
  // The browser counts a mouse's clicks.
  const isQuick = (pointerType !== 'mouse' || detail > 1)
    && time - since < quick && Math.hypot(x - first.x, y - first.y) < reach
  const isAgain = isQuick && place.element === first.element
  if (isQuick && placeAt(first.x, first.y).element !== first.element || isAgain && place.look !== first.look) {
    event.preventDefault()
    event.stopImmediatePropagation()
    return
  }
  // The next control beside the first is another choice.
  if (!isAgain) first = { time, x, y, ...place }
  tapOf.set(event, first)
}, true)

/** The next tap or press means something new, however quick. */
export function endTaps() {
  first.time = latest = -quick
}
// So after typing. Ticking a box is none.
addEventListener('input', ({ target }) => (target as Element).matches('[type=checkbox], [type=radio]') || endTaps(), true)

/** The first of the taps or presses to which the one belongs that is being answered right now, if any is. */
export const currentTaps = () => globalThis.event && tapOf.get(globalThis.event)
