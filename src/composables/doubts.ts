/** What has been sent and had no reply may have happened all the same: it isn't done again unasked. */
import { onBeforeUnmount } from 'vue'
import { showModal, toast } from '@/platform/feedback'
import { NoReply, Offline } from '@/platform/request'
import { goBack, openScreen, type Screen, stack, topScreen, useScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** What is without a reply, each beginning with its screen's address. A reload may have broken it off. */
    tab_unanswered: string[]
  }
}

export interface Repetition {
  /** Another time does no harm: signing in, or saving the same record again. */
  isRepeatable?: boolean
  /** The screen that lists what was sent. It opens after a silence. */
  records?: string
  /** What she has entered outlasts its screen. */
  isKept?: boolean
}

export const outcomeUnknown = '结果未知'

const unanswered = () => stored('tab_unanswered') ?? []
const note = (what: string, isSo: boolean) =>
  store('tab_unanswered', [...unanswered().filter(one => one !== what), ...isSo ? [what] : []])

const isFrom = ({ shownUrl }: Screen) => (one: string) => one.startsWith(`${shownUrl} `)
/** Whether something from a screen's address is without a reply. */
export const isUnanswered = (screen: Screen) => unanswered().some(isFrom(screen))
/** What is sent next from a screen's address isn't the one that had no reply. */
export const beginAnew = (screen: Screen) =>
  store('tab_unanswered', unanswered().filter(one => !isFrom(screen)(one)))

/** How many things each screen sends at the moment. */
const senders = new WeakMap<Screen, number>()

export function useDoubts({ isRepeatable, records, isKept }: Repetition) {
  const screen = useScreen()
  const place = senders.get(screen) ?? 0
  senders.set(screen, place + 1)
  // A dialog that opens again sends the same as before.
  onBeforeUnmount(() => senders.set(screen, place))

  const isFromHere = isFrom(screen)
  /** What this screen has sent itself: it still holds that, whatever was begun anew above it. */
  const own = new Set<string>()
  const nameOf = (args: unknown[]) =>
    `${screen.shownUrl} ${place} ${JSON.stringify(args.filter(arg => !(arg instanceof Event)))}`

  /** A form that was opened from the list goes, rather than lie between two of them. */
  function showRecords() {
    const { route } = stack[stack.indexOf(screen) - 1] ?? {}
    return isKept && records!.split('?')[0] === `/${route}` ? goBack(1, screen) : openScreen(records!)
  }

  const text = records ? `${outcomeUnknown}，请先查看记录` : outcomeUnknown
  if (!isRepeatable && screen.isRestored && unanswered().some(isFromHere)) toast(text, { duration: 3000 })

  return {
    /** Asks her first where the same may have succeeded already. */
    async mayGoOut(args: unknown[]) {
      const what = nameOf(args)
      // What a reload has broken off may have been begun in a sheet that is closed now.
      const isInDoubt = !isRepeatable
        && (own.has(what) || unanswered().some(screen.isRestored ? isFromHere : one => one === what))
      if (!isInDoubt) return true
      const isSure = await showModal({
        title: '提示',
        text: '上一次可能已经成功，仍要再次提交吗？',
        confirmText: '再次提交',
        cancelText: records ? '查看记录' : '取消',
      }, screen)
      if (isSure) {
        own.clear()
        beginAnew(screen)
      }
      if (isSure === false && records) void showRecords()
      return isSure
    },

    async follow<T>(args: unknown[], send: () => Promise<T>) {
      if (isRepeatable) return send()
      const what = nameOf(args)
      note(what, true)
      let isUnclear = false
      try {
        return await send()
      } catch (failure) {
        if (!(failure instanceof NoReply && (failure.isUnclear || failure instanceof Offline))) throw failure
        isUnclear = failure.isUnclear
        // Also in place of what the screen says of a failure.
        toast(isUnclear ? text : '没有网络，没有提交', { duration: 2000 })
        failure.isTold = true
        if (isUnclear && records && topScreen.value === screen) await showRecords()
        throw failure
      } finally {
        if (isUnclear) {
          own.add(what)
        } else {
          own.delete(what)
          note(what, false)
        }
      }
    },
  }
}
