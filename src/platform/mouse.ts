/** Lets a mouse drag what listens to a finger: carousels, wheels, sheets. */
export function letMouseDrag() {
  let held: EventTarget | null = null

  const tell = (name: string) => (event: PointerEvent) => {
    if (event.pointerType !== 'mouse') return
    if (name === 'touchstart') held = event.button ? null : event.target
    if (!held) return
    const { clientX, clientY, pageX, pageY, screenX, screenY } = event
    const finger = { identifier: 0, target: held, clientX, clientY, pageX, pageY, screenX, screenY }
    const touches = name === 'touchend' ? [] : [finger]
    held.dispatchEvent(Object.assign(new Event(name, { bubbles: true, cancelable: true }), {
      touches,
      targetTouches: touches,
      changedTouches: [finger],
    }))
    if (name === 'touchend') held = null
  }

  addEventListener('pointerdown', tell('touchstart'), true)
  addEventListener('pointermove', tell('touchmove'), true)
  addEventListener('pointerup', tell('touchend'), true)
  // A picture or link would come along as a file to drop somewhere.
  addEventListener('dragstart', event => event.preventDefault())
}
