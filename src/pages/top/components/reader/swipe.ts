import type { Way } from './reader'

/** In px: a finger that has moved no further turns nothing. */
const slack = 50

/**
 * Listeners for the area in which a vertical drag turns to another article. A drag that scrolls the text is reading.
 * With `needsEdge`, a text that scrolls must have been brought to its top or its end before each drag that turns.
 */
export function swipeListeners(turn: (way: Way) => unknown, needsEdge: boolean) {
  let hasReachedEdge = false
  let touch: { y: number, page: Element | null, top?: number, isArmed: boolean } | undefined
  let wasDrag = false

  function touchstart({ touches, target }: TouchEvent) {
    const page = (target as Element).closest('.reader-page')
    const fits = !page || page.scrollHeight <= page.clientHeight
    const isArmed = hasReachedEdge || fits
    touch = touches.length > 1 ? undefined : { y: touches[0]!.clientY, page, top: page?.scrollTop, isArmed }
    hasReachedEdge = wasDrag = false
  }

  function touchend({ changedTouches }: TouchEvent) {
    if (!touch) return
    const down = changedTouches[0]!.clientY - touch.y
    const mayTurn = needsEdge ? touch.isArmed : touch.page?.scrollTop === touch.top
    touch = undefined
    wasDrag = Math.abs(down) > slack
    if (wasDrag && mayTurn) turn(down > 0 ? 'down' : 'up')
  }

  function scroll({ target }: Event) {
    const { scrollTop, scrollHeight, clientHeight } = target as Element
    hasReachedEdge = scrollTop < 1 || scrollHeight - scrollTop - clientHeight < 1
  }

  /** A mouse's drag ends in a click, which was not meant for the picture under it. */
  function click(event: MouseEvent) {
    if (wasDrag && event.detail) event.stopPropagation()
  }

  return { touchstart, touchend, scroll, click }
}
