import { onBeforeUnmount, ref, watch } from 'vue'
import { toast } from '@/platform/feedback'
import { sentCalls } from '@/platform/request'
import { goBack, proceedTo, reloadScreens, type Screen, topScreen, useScreen } from '@/platform/screens'
import { type Repetition, useDoubts } from './doubts'
import { oneAtATime } from './one-at-a-time'
import { isUploading, uploadsHaveArrived } from './uploads'

export type Ending = NonNullable<Parameters<typeof toast>[1]> & {
  /** How the screen is left; one step back unless named. */
  step?: () => unknown
  /** The screen that follows. No step back from there leads to this one, whose work is done. */
  next?: string
}

/** Once `send` has ended: tells of the success, if there is a text, and leaves the screen `delay` ms later. */
export interface Finish {
  (ending?: Ending): void
  (text: string | undefined, delay?: number, ending?: Ending): void
}

export interface Sending extends Repetition {
  /** Why it can't be sent yet, if anything stands in the way. */
  obstacle?: () => string | undefined
  /** Resolves where the next tap is taken before the last has ended. */
  isFree?: () => Promise<void>
}

/** The fields rest, as the reply takes away what is changed meanwhile. */
async function whileResting<T>(screen: Screen, reply: Promise<T>) {
  // What is found incomplete is so at once, and keeps its keyboard.
  const start = setTimeout(() => screen.isResting = true, 50)
  return reply.finally(() => {
    clearTimeout(start)
    screen.isResting = false
  })
}

/**
 * Saving, ordering, paying: waits for the screen's uploads, then takes one tap until `send` has ended or, where it
 * calls `finish`, until the screen is left. The other open screens load anew with what has changed. After a silence the
 * same goes out once more only on the member's word.
 */
export function useSubmit<Args extends unknown[]>(
  send: (finish: Finish, ...args: Args) => Promise<unknown>,
  { obstacle, isFree, ...repetition }: Sending = {},
) {
  const screen = useScreen()
  const { isKept, since } = repetition
  const doubts = useDoubts(repetition)
  const isClosed = ref(false)
  onBeforeUnmount(() => isClosed.value = true)

  /** A step of the caller's own waits for the member's return from another screen. */
  const uncoveredOrClosed = () => new Promise<void>(resolve => {
    const isSo = () => isClosed.value || topScreen.value === screen
    if (isSo()) resolve()
    else watch(isSo, () => resolve(), { once: true })
  })

  async function leave(text = '', delay = 0, ending: Ending = {}) {
    const { next, step, ...look } = ending
    // Who has left doesn't see by the screens that it is done.
    const words = text || (isClosed.value && (next || isKept) ? '提交成功' : '')
    toast(words, { duration: delay || undefined, ...look, mask: look.mask && topScreen.value === screen })
    if (delay) await new Promise(resolve => setTimeout(resolve, delay))
    if (next) return proceedTo(next, screen, since)
    if (!step) return goBack(1, screen)
    await uncoveredOrClosed()
    if (!isClosed.value) await step()
  }

  async function carryOut(args: Args) {
    let leaving = () => Promise.resolve<unknown>(undefined)
    const finish: Finish = (text?: string | Ending, delay?: number, ending?: Ending) =>
      void (leaving = () => typeof text === 'object' ? leave('', 0, text) : leave(text, delay, ending))
    const before = sentCalls()
    await doubts.follow(args, () => send(finish, ...args))
    // Where a field was found missing, nothing has changed.
    if (sentCalls() !== before) void reloadScreens(isClosed.value ? undefined : screen)
    await leaving()
  }

  return oneAtATime(async (...args: Args) => {
    const reason = obstacle?.()
    if (reason) return toast(reason)
    const waits = isUploading(screen)
    if (!await doubts.mayGoOut(args) || !await uploadsHaveArrived(screen)) return
    if (waits && isClosed.value) return toast('文件未传完，没有提交', { duration: 3000 })
    // Before a payment there is nothing that the reply would take away.
    const sent = repetition.isHarmlessAtFirst ? carryOut(args) : whileResting(screen, carryOut(args))
    await (isFree ? Promise.race([sent, isFree()]) : sent)
  }, { reloads: false })
}
