import { tell } from '@/platform/failures'
import { toast } from '@/platform/feedback'
import { isPageEnding, NoReply } from '@/platform/request'
import { isDue, openScreen, reloadScreens, type Screen, stack, topScreen, useScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { type Finish, useSubmit } from './submit'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The route of the screen whose order is under way, for the case that the app is started anew meanwhile. */
    tab_order: string
  }
}

/** The order under way in the whole app, and the screen that it was made on. */
let current: { screen: Screen, isAtProvider?: boolean } | undefined

/** False once the member has gone elsewhere: nobody may ask her to pay any more, and the order stays unpaid. */
export const isOrderWanted = () => !current || current.screen === topScreen.value

/** A provider may never answer. Once she has left the order's screen, that holds up no other order. */
export function handOver() {
  if (current) current.isAtProvider = true
  forget('tab_order')
}

const isHeldUp = () => current && !(current.isAtProvider && !stack.includes(current.screen))

export const unknown = '结果未知，请先查看记录'
/** Screens that don't show yet what has become of an order without a reply. */
const outdated = new WeakSet<Screen>()

/** Loads balances and records anew, also on a screen that was opened again meanwhile. */
async function lookAgain(screen: Screen) {
  outdated.add(screen)
  await reloadScreens()
  const shown = topScreen.value!
  outdated[isDue(shown) || shown.loads.some(({ hasFailed }) => hasFailed) ? 'add' : 'delete'](shown)
}

/**
 * As `useSubmit`, for what moves money or points: one order at a time in the whole app, and none after a silence before
 * the screen shows what the service has made of it. Where it can't, the screen at `records` does, and opens.
 */
export function useOrder<Args extends unknown[]>(
  send: (finish: Finish, ...args: Args) => Promise<unknown>,
  { records }: { records?: string } = {},
) {
  const screen = useScreen()
  if (!current && stored('tab_order') === screen.route) {
    forget('tab_order')
    toast(unknown, { duration: 3000 })
  }

  return useSubmit(async (finish, ...args: Args) => {
    if (isHeldUp()) return toast('上一笔还在处理，请稍候')
    const isBehind = isDue(screen) || screen.loads.some(({ hasFailed, isUnderWay }) => hasFailed || isUnderWay)
    if (outdated.has(screen) && isBehind) {
      await lookAgain(screen)
      return topScreen.value === screen && toast(unknown)
    }
    outdated.delete(screen)
    const own = current = { screen }
    store('tab_order', screen.route)
    try {
      await send(finish, ...args)
      // After she has left, `useSubmit` does the same.
      if (stack.includes(screen)) void reloadScreens(screen)
    } catch (failure) {
      if (!(failure instanceof NoReply)) throw failure
      tell(failure, unknown)
      if (records && isOrderWanted()) {
        await openScreen(records)
        await reloadScreens()
      } else {
        await lookAgain(screen)
      }
    } finally {
      if (current === own) {
        current = undefined
        // A page that ends breaks off the call, which says nothing of the order.
        if (!isPageEnding) forget('tab_order')
      }
    }
  })
}

/**
 * After a payment, of which the provider may tell the service a little later: loads the screen anew until it shows what
 * was bought. The order is under way meanwhile, so that nothing is paid twice.
 */
export async function untilShown(isShown: () => boolean) {
  for (let tries = 0; tries < 8; tries++) {
    if (tries) await new Promise(resolve => setTimeout(resolve, 1000))
    if (!isOrderWanted()) return
    await reloadScreens()
    if (isShown()) return
  }
  toast('已付款，稍后生效')
}
