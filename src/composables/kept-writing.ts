/** What a member has entered in a form and not sent: it outlasts a step back, a reload and the end of the app. */
import { onBeforeUnmount, watch } from 'vue'
import { on } from '@/platform/events'
import { showModal } from '@/platform/feedback'
import { onPageEnd, onUnload, useScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { currentTaps } from '@/platform/taps'
import { isSignedIn } from '@/store/member'
import { beginAnew, isInDoubt, mayHaveArrived } from './doubts'

declare module '@/platform/storage' {
  interface StoredValues {
    [form: `written_${string}`]: Change[]
    /** A guest's, for whoever signs in next. */
    [form: `begun_${string}`]: Change[]
  }
}

type Fields = Record<string, unknown>

interface Change {
  /** The way to the field, through the records that hold it. */
  path: string[]
  was?: unknown
  is?: unknown
}

interface Written {
  form: object
  /** What it held before the member touched it. */
  untouched: () => object
  /** Whether that is there. */
  isReady: () => boolean
  /** Only what never closed the screen, such as a reload or the end of the app, brings this back, or a lost reply. */
  endsWithScreen?: boolean
  /** Who begins another record isn't asked whether the last one has arrived. Where it costs something she is. */
  isOneOfSeveral?: boolean
}

const secrets = /(id_?card(_(number|front|back))?|card_(number|sn)|account_sn|shenfenzheng(hao)?|pass(word)?|pwd|verify|sms)$/i

/**
 * As it is written down: without secrets and addresses that end with the page. They come up empty, to be filled in, as
 * the stored ones would pass for hers.
 */
const writable = (field: string, value: unknown) => (JSON.parse(JSON.stringify({ [field]: value }, (name, inner) => {
  if (!secrets.test(name) && !/^blob:/.test(String(inner))) return inner as unknown
  return Array.isArray(inner) ? [] : ''
})) as Fields)[field]

const isRecord = (value: unknown): value is Fields => !!value && typeof value === 'object' && !Array.isArray(value)
export const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

function changesOf(before: Fields, now: Fields, above: string[] = []): Change[] {
  return Object.keys({ ...before, ...now }).flatMap(field => {
    const [was, is, path] = [before[field], now[field], [...above, field]]
    if (isSame(was, is)) return []
    if (isRecord(was) && isRecord(is)) return changesOf(was, is, path)
    return { path, was: writable(field, was), is: writable(field, is) }
  })
}

/** Where a form, or what it held, has a field; nothing where the record around it is gone. */
function placeIn(form: object, [...path]: string[]) {
  const field = path.pop()!
  const own = path.reduce<unknown>((record, name) => isRecord(record) ? record[name] : undefined, form)
  return isRecord(own) ? { own, field, value: writable(field, own[field]) } : undefined
}

/** How many signs a value holds, whatever records, lists and marks are around them. */
const signsIn = (value: unknown): number => value && typeof value === 'object'
  ? Object.values(value).reduce<number>((sum, inner) => sum + signsIn(inner), 0)
  : String(value ?? '').replace(/<[^>]+>/g, '').length

export function useKeptWriting({ form, untouched, isReady, endsWithScreen, isOneOfSeveral }: Written) {
  const screen = useScreen()
  // Forms may share an address: their fields tell them apart.
  const name = `${screen.shownUrl} ${Object.keys(form).join()}`
  const place = () => isSignedIn() ? `written_${name}` as const : `begun_${name}` as const

  let timer: ReturnType<typeof setTimeout> | undefined
  /** What this form has written down: something else there is another's, by now. */
  let own: Change[] | undefined
  function keep() {
    clearTimeout(timer)
    timer = undefined
    if (!screen.hasInput && !isTapped || !isReady()) return
    const changes = changesOf(untouched() as Fields, form as Fields)
    own = changes
    if (changes.length) store(place(), changes)
    else forget(place())
  }
  /** What was written down before stays as it is: a later form may have taken its place. */
  const keepLatest = () => timer && keep()

  /** What was chosen by taps alone outlasts a reload: after a step back it is chosen again sooner than asked about. */
  let isTapped = false
  watch(form, () => {
    isTapped ||= !!currentTaps()
    clearTimeout(timer)
    timer = setTimeout(keep, 300)
  })
  function end() {
    clearTimeout(timer)
    timer = undefined
  }
  function forgetSent() {
    end()
    screen.hasInput = isTapped = false
    if (isSame(stored(place()), own)) forget(place())
  }
  onPageEnd(keepLatest)
  const isOver = () => (endsWithScreen || isTapped && !screen.hasInput) && !isInDoubt(screen)
  onBeforeUnmount(() => isOver() ? forgetSent() : keepLatest())
  // By then the phone is the next member's.
  onUnload(on('memberLeft', end))

  let isOffered = false
  async function offer() {
    if (isOffered) return
    isOffered = true
    const isUnclear = await mayHaveArrived(screen)
    const changes = stored(place())
    if (!changes || screen.hasInput && !screen.isRestored) return
    // Saved meanwhile, here or elsewhere: hers is no longer the latest.
    if (changes.some(({ path, was }) => !isSame(placeIn(untouched(), path)?.value, was))) return forget(place())
    if (!screen.isRestored) {
      // A field or two are typed again sooner than the question is read.
      const entered = changes.map(({ is }) => is).filter(signsIn)
      const isLittle = entered.length <= 2 && signsIn(entered) < 20
      if (isLittle && !isUnclear) return forget(place())
      const goesOn = await showModal({
        text: isUnclear ? '上次提交的内容可能已经成功' : '上次填写的内容还没有提交',
        confirmText: '继续填写',
        cancelText: '重新开始',
      }, screen)
      if (goesOn === false) {
        forget(place())
        if (isOneOfSeveral) beginAnew(screen)
      }
      if (!goesOn) return
    }
    for (const { path, was, is } of changes) {
      const found = placeIn(form, path)
      // She may have chosen something else since a reload. Behind a question only the screen's suggestions change.
      if (found && (!screen.isRestored || isSame(found.value, was))) found.own[found.field] = is
    }
    own = changes
    screen.hasInput = true
  }
  watch(isReady, ready => ready && void offer(), { immediate: true })

  /** To be called once it has been sent. */
  return { forget: forgetSent }
}
