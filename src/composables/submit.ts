import { onBeforeUnmount, ref, watch } from 'vue'
import { toast } from '@/platform/feedback'
import { goBack, topScreen, useScreen } from '@/platform/screens'
import { oneAtATime } from './one-at-a-time'
import { uploadsHaveArrived } from './uploads'

type Ending = NonNullable<Parameters<typeof toast>[1]> & {
  /** How the screen is left; one step back unless named. */
  step?: () => unknown
}

/** Tells of the success, if there is a text, and leaves the screen `delay` ms later. */
export type Finish = (text?: string, delay?: number, ending?: Ending) => void

/**
 * Saving, ordering, paying: waits for the screen's uploads, then takes one tap until `send` has failed or ended or,
 * where it calls `finish`, until the screen is left.
 */
export function useSubmit<Args extends unknown[]>(send: (finish: Finish, ...args: Args) => Promise<unknown>) {
  const screen = useScreen()
  const isClosed = ref(false)
  onBeforeUnmount(() => isClosed.value = true)

  /** A step back from under another screen would close that one: it waits for the member's return. */
  const uncoveredOrClosed = () => new Promise<void>(resolve => {
    const isSo = () => isClosed.value || topScreen.value === screen
    if (isSo()) resolve()
    else watch(isSo, () => resolve(), { once: true })
  })

  async function leave(text = '', delay = 0, { step = goBack, ...look }: Ending = {}) {
    if (text) toast(text, { duration: delay || undefined, ...look })
    if (delay) await new Promise(resolve => setTimeout(resolve, delay))
    await uncoveredOrClosed()
    if (!isClosed.value) await step()
  }

  return oneAtATime(async (...args: Args) => {
    if (!await uploadsHaveArrived(screen) || isClosed.value) return
    let leaving: Promise<void> | undefined
    try {
      await send((...ending) => void (leaving = leave(...ending)), ...args)
    } finally {
      await leaving
    }
  })
}
