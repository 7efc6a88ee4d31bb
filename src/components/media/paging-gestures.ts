/** What turns the pages of `VerticalPager`. `turn` is told 1 for the next page and -1 for the one before. */
import { ref } from 'vue'

type Turn = (step: number) => void

/** In px: a finger that has moved less is still tapping. */
const slack = 8
/** In px per ms: a flick turns the page however short it is. */
const flick = 0.3
/** The share of a page's height from which a slow drag turns it. */
const farEnough = 0.25

/** A finger or a mouse that drags. `displaced` tells how far the pages are from rest, to catch them as they glide. */
export function useDrag(turn: Turn, displaced: () => number) {
  /** How far down the pages are held from their place of rest, in px; nothing while nobody holds them. */
  const pull = ref<number>()
  let start: PointerEvent | undefined
  let trail: PointerEvent[] = []
  let caughtAt = 0

  function pointerdown(event: PointerEvent) {
    if (!event.isPrimary || event.button) return
    start = event
    trail = [event]
  }

  function pointermove(event: PointerEvent) {
    if (event.pointerId !== start?.pointerId) return
    const down = event.clientY - start.clientY
    if (pull.value === undefined) {
      const sideways = Math.abs(event.clientX - start.clientX)
      if (Math.max(sideways, Math.abs(down)) < slack) return
      // Sideways belongs to what is in the cell, such as a video's progress.
      if (sideways > Math.abs(down) || !event.buttons) return pointercancel()
      // This also keeps the click that ends a mouse's drag away from the cell.
      ;(event.currentTarget as Element).setPointerCapture(event.pointerId)
      caughtAt = displaced()
    }
    pull.value = caughtAt + down
    trail = [...trail.filter(({ timeStamp }) => event.timeStamp - timeStamp < 100), event]
  }

  function pointerup(event: PointerEvent) {
    if (event.pointerId !== start?.pointerId) return
    if (pull.value !== undefined) {
      const down = event.clientY - start.clientY
      const speed = (event.clientY - trail[0]!.clientY) / (event.timeStamp - trail[0]!.timeStamp)
      const isFlick = Math.abs(speed) > flick
      const isFar = Math.abs(down) > (event.currentTarget as Element).clientHeight * farEnough
      // A flick back to where the finger came from calls the turn off.
      if (isFlick ? speed * down > 0 : isFar) turn(-Math.sign(down))
    }
    pointercancel()
  }

  function pointercancel() {
    start = pull.value = undefined
  }

  return { pull, listeners: { pointerdown, pointermove, pointerup, pointercancel } }
}

/** One page for one stroke, though a touchpad goes on reporting for a second; a wheel that is kept turning goes on. */
export function wheelTurns(turn: Turn) {
  let last = { at: -Infinity, size: 0 }
  let turnedAt = -Infinity

  return ({ deltaX, deltaY, timeStamp, ctrlKey }: WheelEvent) => {
    const size = Math.abs(deltaY)
    if (ctrlKey || size < 4 || size < Math.abs(deltaX)) return
    const isNewStroke = timeStamp - last.at > 150
    const isKeptUp = timeStamp - turnedAt > 600 && size >= Math.max(last.size, 50)
    last = { at: timeStamp, size }
    if (!isNewStroke && !isKeptUp) return
    turnedAt = timeStamp
    turn(Math.sign(deltaY))
  }
}
