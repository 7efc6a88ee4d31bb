/** What screens have asked their services for, and when it is asked anew. */
import { hasInjectionContext, inject, onBeforeUnmount, watch } from 'vue'
import { isOnline } from '../system'
import { screenKey } from './hooks'
import { type Screen, type ScreenLoad, stack, topScreen } from './stack'

/** Lets a pull, a late save and the return of the network ask anew. */
export function onReload(load: ScreenLoad) {
  const loads = hasInjectionContext() && inject(screenKey, undefined)?.loads
  if (!loads) return
  loads.push(load)
  onBeforeUnmount(() => void loads.splice(loads.indexOf(load), 1))
}

type Which = (load: ScreenLoad) => boolean

export const reload = (screen: Screen, which: Which = () => true) =>
  Promise.all(screen.loads.filter(which).map(one => one.load()))

/** Asks again for all that has failed. */
export const retryFailed = (screen: Screen) =>
  Promise.all(screen.loads.filter(({ hasFailed }) => hasFailed).map(one => (one.retry ?? one.load)()))

/** What screens have to ask anew once they are in sight. */
const due = new WeakMap<Screen, typeof reload>()

function catchUp(which?: Which) {
  const top = topScreen.value
  const ask = top && due.get(top)
  if (!ask || !isOnline()) return
  due.delete(top)
  return ask(top, which)
}
watch(topScreen, () => void catchUp(({ comesOnShow }) => !comesOnShow))

/**
 * For what has changed behind the screens' back: each loads anew, at the latest when the member comes to it. Resolves
 * once the one in sight has; without a network what is there stays until that is back.
 */
export async function reloadScreens(changedOn?: Screen) {
  for (const screen of stack) if (screen !== changedOn) due.set(screen, reload)
  await catchUp()
}

/**
 * The same for what lies beneath the screen that something was changed on, also if that has closed meanwhile. What has
 * opened since asks by itself.
 */
export function reloadBeneath(changedOn: Screen) {
  for (const screen of stack) if (screen.id < changedOn.id) due.set(screen, reload)
  return catchUp()
}

/** Asks again for what has failed on a screen, once that is in sight. */
export const retryLater = (screen: Screen) => due.has(screen) || due.set(screen, retryFailed)

// In its first moment a network that has come back still fails calls.
addEventListener('online', () => setTimeout(() => {
  stack.forEach(retryLater)
  catchUp()
}, 1000))
