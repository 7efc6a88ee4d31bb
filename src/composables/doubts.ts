/** What has been sent and had no reply may have happened all the same: it isn't done again unasked. */
import { onBeforeUnmount } from 'vue'
import { showModal, toast } from '@/platform/feedback'
import { NoReply, Offline, sentCalls } from '@/platform/request'
import { openScreen, proceedTo, type Screen, stack, topScreen, useScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { currentTurn, isSignedIn } from '@/store/member'

declare module '@/platform/storage' {
  interface StoredValues {
    /** What a screen's address, or an order, has sent without a reply. The end of the app may have broken it off. */
    [address: `doubt_${string}`]: string[]
  }
}

export interface Repetition {
  /** Another time does no harm, such as saving the same record again. */
  isRepeatable?: boolean
  /** It changes nothing, such as a sign-in or asking for a price: without a reply it has failed. */
  isQuestion?: boolean
  /** The screen that lists what was sent. It opens after a silence. */
  records?: string
  /** What she has entered outlasts its screen. */
  isKept?: boolean
  /** The first step of a form that has several, as its route: all of them close with the last. */
  since?: string
  /** What other screens may send as well, such as the payment of one order: there she is asked, too. */
  about?: string
  /** Nothing can have happened before `putAtStake` is called, such as before a payment provider is asked. */
  isHarmlessAtFirst?: boolean
}

export const outcomeUnknown = '结果未知'

/** A guest's doubts are no member's. */
const keyOf = (address: string) => `doubt_${isSignedIn() ? '' : 'guest '}${address}` as const
const unanswered = (address: string) => stored(keyOf(address)) ?? []

/** What is on its way, each with its address, also from screens that have closed. */
const underWay = new Map<Promise<unknown>, string>()
const isUnderWay = (address: string) => [...underWay.values()].includes(address)

/** Until it has ended, nobody reads that the outcome of what was sent from there is unknown. */
export async function whileUnderWay<T>(address: string, reply: Promise<T>) {
  underWay.set(reply, address)
  return reply.finally(() => underWay.delete(reply))
}

/** Whether something from a screen's address may have arrived, and had no reply yet. */
export const isInDoubt = ({ shownUrl }: Screen) => unanswered(shownUrl).length > 0

/** As `isInDoubt`, once all that is on its way from there has ended. */
export async function mayHaveArrived(screen: Screen) {
  await Promise.allSettled([...underWay].filter(([, address]) => address === screen.shownUrl).map(([reply]) => reply))
  return isInDoubt(screen)
}

/** What is sent next from a screen's address isn't the one that had no reply. */
export const beginAnew = ({ shownUrl }: Screen) => forget(keyOf(shownUrl))

interface Doubt {
  begin: () => void
  /** What has gone through also ends the doubt about the same, sent before. */
  end: (hasGoneThrough?: boolean) => void
}

/** About the latest order. */
let latest: Doubt | undefined
/** From here on money may have moved. Gives what ends the doubt once it is clear, however late. */
export function putAtStake() {
  const { begin, end } = latest ?? {}
  begin?.()
  return end
}

/** How many things each screen sends at the moment. */
const senders = new WeakMap<Screen, number>()

export function useDoubts(repetition: Repetition) {
  const { isRepeatable, isQuestion, isKept, since, about, isHarmlessAtFirst } = repetition
  const isHarmless = isRepeatable || isQuestion
  const records = isHarmless ? undefined : repetition.records
  const screen = useScreen()
  const address = about ?? screen.shownUrl
  const place = senders.get(screen) ?? 0
  senders.set(screen, place + 1)
  // A dialog that opens again sends the same as before.
  onBeforeUnmount(() => senders.set(screen, place))

  const nameOf = (args: unknown[]) =>
    about ?? `${place} ${JSON.stringify(args.filter(arg => !(arg instanceof Event)))}`

  /** A form that keeps what was entered goes: it neither hides the list nor lies between two of them. */
  function showRecords() {
    const { url = records! } = stack.find(({ route }) => `/${route}` === records!.split('?')[0]) ?? {}
    return isKept ? proceedTo(url, screen, since) : openScreen(records!)
  }

  const text = records ? `${outcomeUnknown}，请先查看记录` : outcomeUnknown
  const isLeftOver = !isHarmless && screen.isRestored && unanswered(address).length && !isUnderWay(address)
  if (isLeftOver) toast(text, { duration: 3000 })

  async function send<T>(args: unknown[], run: () => Promise<T>) {
    // A session may end meanwhile, and the same be sent once more.
    const [key, name, turn] = [keyOf(address), nameOf(args), currentTurn()]
    const sending = `${Date.now()} ${name}`
    const isFormer = (one: string) => one.endsWith(` ${name}`) && one < sending
    let isAtStake = false
    const doubt: Doubt = {
      begin() {
        isAtStake = true
        if (!isHarmless) store(key, [...stored(key) ?? [], sending])
      },
      end(hasGoneThrough = false) {
        isAtStake = false
        // By now it is kept for a member who has left.
        if (isHarmless || currentTurn() !== turn) return
        const others = (stored(key) ?? []).filter(one => one !== sending && !(hasGoneThrough && isFormer(one)))
        if (others.length) store(key, others)
        else forget(key)
      },
    }
    if (isHarmlessAtFirst) latest = doubt
    else doubt.begin()
    let [isUnclear, hasGoneThrough] = [false, false]
    const before = sentCalls()
    try {
      const outcome = await run()
      // Paid for, and not booked yet.
      isUnclear = !!isHarmlessAtFirst && outcome === false
      // Not where a field was found missing, or nothing was paid.
      hasGoneThrough = isAtStake && sentCalls() !== before
      return outcome
    } catch (failure) {
      if (!(failure instanceof NoReply)) throw failure
      isUnclear = failure.isUnclear && isAtStake
      if (!isUnclear && !(failure instanceof Offline)) throw failure
      // Also in place of what the screen says of a failure. The next member has nothing to do with it.
      if (currentTurn() === turn) toast(isUnclear ? text : '没有网络，没有提交', { duration: 2000 })
      failure.isTold = true
      if (isUnclear && records && topScreen.value === screen) await showRecords()
      throw failure
    } finally {
      if (!isUnclear) doubt.end(hasGoneThrough)
    }
  }

  return {
    /** Asks her first where the same may have succeeded already. */
    async mayGoOut(args: unknown[]) {
      const name = nameOf(args)
      // What a reload has broken off may have been begun in a sheet that is closed now.
      if (isHarmless || !unanswered(address).some(one => screen.isRestored || one.endsWith(` ${name}`))) return true
      const isSure = await showModal({
        title: '提示',
        text: '上一次可能已经成功，仍要再次提交吗？',
        confirmText: '再次提交',
        cancelText: records ? '查看记录' : '取消',
      }, screen)
      if (isSure === false && records) void showRecords()
      return isSure
    },

    follow: <T>(args: unknown[], run: () => Promise<T>) =>
      isQuestion ? run() : whileUnderWay(address, send(args, run)),
  }
}
