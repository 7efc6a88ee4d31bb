import type { Way } from './reader'

/** In px: a finger that has moved no further turns nothing. */
const slack = 50

/** How far a text can still move to its top and to its end, in px. A bounce beyond an edge counts as the edge. */
function roomIn({ scrollTop, scrollHeight, clientHeight }: Element) {
  const whole = scrollHeight - clientHeight
  const down = Math.min(Math.max(scrollTop, 0), whole)
  return { down, up: whole - down }
}

/**
 * Listeners for the area in which a vertical drag turns to another article. A drag that scrolls the text is reading:
 * only one that pulls at an edge from its start turns.
 */
export function swipeListeners(turn: (way: Way) => unknown) {
  let touch: { x: number, y: number, room?: ReturnType<typeof roomIn>, hasScrolled?: boolean } | undefined
  let wasDrag = false

  function touchstart({ touches, target }: TouchEvent) {
    const page = (target as Element).closest('.reader-page')
    const { clientX: x, clientY: y } = touches[0]!
    touch = touches.length > 1 ? undefined : { x, y, room: page ? roomIn(page) : undefined }
    wasDrag = false
  }

  function scroll({ target }: Event) {
    if (touch?.room && Math.abs(roomIn(target as Element).down - touch.room.down) >= 1) touch.hasScrolled = true
  }

  function touchend({ changedTouches }: TouchEvent) {
    if (!touch) return
    const { x, y, room, hasScrolled } = touch
    touch = undefined
    const moved = changedTouches[0]!.clientY - y
    const movedAside = Math.abs(changedTouches[0]!.clientX - x)
    const way = moved > 0 ? 'down' : 'up'
    wasDrag = Math.max(Math.abs(moved), movedAside) > slack
    if (wasDrag && Math.abs(moved) > movedAside && !hasScrolled && (!room || room[way] < 1)) turn(way)
  }

  /** A mouse's drag ends in a click, which was not meant for the picture under it. */
  function click(event: MouseEvent) {
    if (wasDrag && event.detail) event.stopPropagation()
  }

  return { touchstart, touchend, scroll, click }
}
