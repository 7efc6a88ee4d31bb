/** Tells the second half of a double tap from a tap of its own, whatever lies under the finger by then. */

interface Series {
  taps: number
  time: number
  x: number
  y: number
}

/**
 * In ms and px, from a finger's first tap: who goes on tapping is heard again. Browsers count a mouse's clicks by
 * themselves, but not all count those of a finger.
 */
const quick = 500
const near = 40

let latest: Series = { taps: 0, time: -quick, x: 0, y: 0 }
const seriesOf = new WeakMap<Event, Series>()

// Not every browser tells it with the click.
let isFinger = true
addEventListener('pointerdown', ({ pointerType }) => isFinger = pointerType !== 'mouse', true)

addEventListener('click', event => {
  const { detail, timeStamp: time, clientX: x, clientY: y } = event
  if (!detail) return // a key's
  const goesOn = detail > 1
    || isFinger && time - latest.time < quick && Math.hypot(x - latest.x, y - latest.y) < near
  if (goesOn) latest.taps++
  else latest = { taps: 1, time, x, y }
  seriesOf.set(event, latest)
}, true)

/** The quick taps at one place to which the tap belongs that is being answered right now, if any is. */
export const currentTaps = () => globalThis.event && seriesOf.get(globalThis.event)

/** Whether a tap is the rest of a double tap. */
export const isSecondTap = (tap: Event) => (seriesOf.get(tap)?.taps ?? 1) > 1
