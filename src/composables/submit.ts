import { onBeforeUnmount, ref, watch } from 'vue'
import { Failure } from '@/platform/failures'
import { showModal, toast } from '@/platform/feedback'
import { goBack, openScreen, proceedTo, reloadScreens, type Screen, topScreen, useScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { oneAtATime } from './one-at-a-time'
import { uploadsHaveArrived } from './uploads'

declare module '@/platform/storage' {
  interface StoredValues {
    /** What has been sent from which screen, and had no reply yet. */
    tab_unanswered: string[]
  }
}

export type Ending = NonNullable<Parameters<typeof toast>[1]> & {
  /** How the screen is left; one step back unless named. */
  step?: () => unknown
  /** The screen that follows. No step back from there leads to this one, whose work is done. */
  next?: string
  /** The first step of a form that has several, as its route: no step back leads to any of them. */
  since?: string
}

/** Tells of the success, if there is a text, and leaves the screen `delay` ms later. */
export interface Finish {
  (ending?: Ending): void
  (text: string | undefined, delay?: number, ending?: Ending): void
}

export interface Sending {
  /** Another time does no harm: signing in, or saving the same record again. */
  isRepeatable?: boolean
  /** The screen that lists what was sent. It opens after a silence. */
  records?: string
  /** What she has entered outlasts its screen. */
  isKept?: boolean
  /** Why it can't be sent yet, if anything stands in the way. */
  obstacle?: () => string | undefined
}

export const outcomeUnknown = '结果未知'

const unanswered = () => stored('tab_unanswered') ?? []
const note = (what: string, isSo: boolean) =>
  store('tab_unanswered', [...unanswered().filter(one => one !== what), ...isSo ? [what] : []])

/** How many things each screen sends at the moment. */
const sendings = new WeakMap<Screen, number>()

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
 * Saving, ordering, paying: waits for the screen's uploads, then takes one tap until `send` has failed or ended or,
 * where it calls `finish`, until the screen is left. What is saved after the member has left reaches the open screens.
 * After a silence the same goes out once more only on the member's word.
 */
export function useSubmit<Args extends unknown[]>(
  send: (finish: Finish, ...args: Args) => Promise<unknown>,
  { isRepeatable, records, isKept, obstacle }: Sending = {},
) {
  const screen = useScreen()
  const place = sendings.get(screen) ?? 0
  sendings.set(screen, place + 1)
  const isClosed = ref(false)
  onBeforeUnmount(() => {
    isClosed.value = true
    // A dialog that opens again sends the same as before.
    sendings.set(screen, place)
  })
  const name = `${screen.shownUrl} ${place} `
  const unclear = records ? `${outcomeUnknown}，请先查看记录` : outcomeUnknown
  if (screen.isRestored && unanswered().some(one => one.startsWith(name))) toast(unclear, { duration: 3000 })

  async function wantsItAgain() {
    const isSure = await showModal({
      title: '提示',
      text: '上一次可能已经成功，仍要再次提交吗？',
      confirmText: '再次提交',
      cancelText: records ? '查看记录' : '取消',
    }, screen)
    if (isSure === false && records) void openScreen(records)
    return isSure
  }

  /** A step of the caller's own waits for the member's return from another screen. */
  const uncoveredOrClosed = () => new Promise<void>(resolve => {
    const isSo = () => isClosed.value || topScreen.value === screen
    if (isSo()) resolve()
    else watch(isSo, () => resolve(), { once: true })
  })

  async function leave(text = '', delay = 0, ending: Ending = {}) {
    const { next, since, step, ...look } = ending
    // What follows may lie beneath already.
    if (next && !isClosed.value) void reloadScreens(screen)
    // Who has left doesn't see by the next screen that it is done.
    const words = text || (next && isClosed.value ? '提交成功' : '')
    toast(words, { duration: delay || undefined, ...look, mask: look.mask && topScreen.value === screen })
    if (delay) await new Promise(resolve => setTimeout(resolve, delay))
    if (next) return proceedTo(next, screen, since)
    if (!step) return goBack(1, screen)
    await uncoveredOrClosed()
    if (!isClosed.value) await step()
  }

  async function carryOut(what: string, args: Args) {
    let leaving: Promise<unknown> | undefined
    const finish: Finish = (text?: string | Ending, delay?: number, ending?: Ending) =>
      void (leaving = typeof text === 'object' ? leave('', 0, text) : leave(text, delay, ending))
    if (!isRepeatable) note(what, true)
    try {
      await send(finish, ...args)
      note(what, false)
    } catch (failure) {
      if (isRepeatable || !(failure instanceof Failure && failure.isUnclear)) {
        note(what, false)
        throw failure
      }
      // Also in place of what the screen says of a failure.
      toast(unclear, { duration: 2000 })
      failure.isTold = true
      if (records && topScreen.value === screen) await openScreen(records)
      throw failure
    } finally {
      if (isClosed.value) void reloadScreens()
      await leaving
    }
  }

  return oneAtATime(async (...args: Args) => {
    const reason = obstacle?.()
    if (reason) return toast(reason)
    const what = name + JSON.stringify(args.filter(arg => !(arg instanceof Event)))
    if (unanswered().includes(what) && !await wantsItAgain()) return
    if (!await uploadsHaveArrived(screen)) return
    if (isClosed.value) return toast(`文件未传完，没有提交${isKept ? '，内容已保留' : ''}`, { duration: 3000 })
    await whileResting(screen, carryOut(what, args))
  })
}
