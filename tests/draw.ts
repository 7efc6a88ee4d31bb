/** For tests: draws a control on its own, notes its events in order, and taps it as a member would. */
import { type Component, createApp, h } from 'vue'
import { settle } from './on-screen'

/**
 * The control has to declare its emits as an array, since the listeners are made from those names.
 * The face fills the default slot.
 */
export async function draw(control: Component, props: Record<string, unknown> = {}, face = '') {
  const events: [name: string, payload?: unknown][] = []
  // Vue passes listeners as props, so an event 'change' is heard through 'onChange'. Each call is
  // noted as the name followed by its payload.
  const listeners = Object.fromEntries((control as { emits: string[] }).emits.map(name => [
    `on${name[0]!.toUpperCase()}${name.slice(1)}`,
    (...payload: unknown[]) => events.push([name, ...payload] as [string]),
  ]))
  const place = document.createElement('div')
  // Whatever an earlier call drew leaves the page here.
  document.body.replaceChildren(place)
  // The props come after the listeners, so a handler given by the caller replaces the one that
  // notes the event.
  createApp(() => h(control, { ...listeners, ...props }, () => face)).mount(place)
  await settle()

  const find = (selector: string, text: string, within: ParentNode = place) => {
    const all = [...within.querySelectorAll<HTMLElement>(selector)]
    // The whole trimmed text must match, and the first match wins.
    const found = all.find(({ textContent }) => textContent.trim() === text)
    if (!found) throw new Error(`No "${text}" here`)
    return found
  }

  return {
    events,
    place,
    async tap(text: string) {
      find('button', text).click()
      await settle()
    },
    /** What each wheel offers. */
    wheels: () => [...place.querySelectorAll('.van-picker-column')]
      .map(wheel => [...wheel.querySelectorAll('li')].map(entry => entry.textContent)),
    async turn(wheel: number, text: string) {
      find('li', text, place.querySelectorAll('.van-picker-column')[wheel]).click()
      await settle()
    },
  }
}
