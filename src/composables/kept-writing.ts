/** What a member has entered in a form and not sent: it outlasts a step back, a reload and the end of the app. */
import { onBeforeUnmount, watch } from 'vue'
import { on } from '@/platform/events'
import { showModal } from '@/platform/feedback'
import { onPageEnd, onUnload, useScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { currentTaps } from '@/platform/taps'
import { beginAnew, isUnanswered } from './doubts'

declare module '@/platform/storage' {
  interface StoredValues {
    [form: `written_${string}`]: Writing
  }
}

/** What the changed fields held before, and hold now. */
interface Changes {
  before: Fields
  now: Fields
}

interface Writing extends Changes {
  /** It was to be sent. */
  isDue: boolean
}

interface Written {
  form: object
  /** What it held before the member touched it. */
  untouched: () => object
  /** Whether that is there. */
  isReady: () => boolean
  isSending: () => boolean
  /** Only what never closed the screen, such as a reload or the end of the app, brings this back. */
  endsWithScreen?: boolean
  /** Who begins another record isn't asked whether the last one has arrived. Where it costs something she is. */
  isOneOfSeveral?: boolean
}

/** Secrets aren't written down. A picked file's local address ends with the page. */
const isPrivate = (field: string, value: unknown) =>
  /(card_number|card_sn|account_sn|id_?card|shenfenzheng(hao)?|pass(word)?|pwd|verify|sms)$/i.test(field) || /^blob:/.test(String(value))
const asText = (value: unknown) =>
  JSON.stringify(value, (field, inner) => isPrivate(field, inner) ? undefined : inner as unknown) ?? ''

type Fields = Record<string, unknown>

const isRecord = (value: unknown): value is Fields => !!value && typeof value === 'object' && !Array.isArray(value)

interface Change {
  /** The record that it belongs to: the form itself, or one within. */
  own: Fields
  field: string
  was: unknown
  is: unknown
}

function* each(form: Fields, { before, now }: Changes): Generator<Change> {
  for (const field of Object.keys({ ...before, ...now })) {
    const [held, was, is] = [form[field], before[field], now[field]]
    if (asText(was) === asText(is)) continue
    if (isRecord(held) && isRecord(was) && isRecord(is)) yield* each(held, { before: was, now: is })
    else yield { own: form, field, was, is }
  }
}

/** Saves that have no reply yet, also of screens that have closed. */
const onTheirWay = new Map<string, Promise<unknown>>()

export function useKeptWriting({ form, untouched, isReady, isSending, endsWithScreen, isOneOfSeveral }: Written) {
  const screen = useScreen()
  // Forms may share an address: their fields tell them apart.
  const place = `written_${screen.shownUrl} ${Object.keys(form).join()}` as const

  function keep() {
    if (!screen.hasInput && !isTapped || !isReady()) return
    const [now, before] = [form, untouched()] as Fields[]
    const changed = Object.keys(now!).filter(field =>
      !isPrivate(field, now![field]) && asText(now![field]) !== asText(before![field]))
    const pick = (record: Fields) =>
      JSON.parse(asText(Object.fromEntries(changed.map(field => [field, record[field]])))) as Fields
    if (changed.length) store(place, { before: pick(before!), now: pick(now!), isDue: isSending() })
    else forget(place)
  }

  let isSent = false
  /** What was chosen by taps alone outlasts a reload: after a step back it is chosen again sooner than asked about. */
  let isTapped = false
  let timer: ReturnType<typeof setTimeout> | undefined
  watch(form, () => {
    isTapped ||= !!currentTaps()
    clearTimeout(timer)
    isSent = false
    timer = setTimeout(keep, 300)
  })
  function end() {
    isSent = true
    clearTimeout(timer)
  }
  function forgetSent() {
    end()
    screen.hasInput = false
    forget(place)
  }
  const keepAtOnce = () => {
    clearTimeout(timer)
    if (!isSent) keep()
  }
  onPageEnd(keepAtOnce)
  onBeforeUnmount(() => endsWithScreen || isTapped && !screen.hasInput ? forgetSent() : keepAtOnce())
  // By then the phone is the next member's.
  onUnload(on('memberLeft', end))

  let isOffered = false
  async function offer() {
    if (isOffered) return
    isOffered = true
    await onTheirWay.get(place)?.catch(() => undefined)
    const writing = stored(place)
    if (!writing || screen.hasInput && !screen.isRestored) return
    const changes = [...each(untouched() as Fields, writing)]
    // Saved meanwhile, here or elsewhere: hers is no longer the latest.
    if (changes.some(({ own, field, was }) => asText(own[field]) !== asText(was))) return forget(place)
    if (!screen.isRestored) {
      const mayHaveArrived = isUnanswered(screen)
      // A field or two are typed again sooner than the question is read.
      const isLittle = changes.filter(({ is }) => String(is ?? '')).length <= 2 && asText(changes.map(({ is }) => is)).length <= 100
      if (isLittle && !writing.isDue && !mayHaveArrived) return forget(place)
      const goesOn = await showModal({
        text: mayHaveArrived ? '上次提交的内容可能已经成功' : '上次填写的内容还没有提交',
        confirmText: '继续填写',
        cancelText: '重新开始',
      }, screen)
      if (goesOn === false) {
        forget(place)
        if (isOneOfSeveral) beginAnew(screen)
      }
      if (!goesOn) return
    }
    for (const { own, field, was, is } of each(form as Fields, writing)) {
      // She may have chosen something else since a reload. Behind a question only the screen's suggestions change.
      if (!screen.isRestored || asText(own[field]) === asText(was)) own[field] = is
    }
    screen.hasInput = true
  }
  watch(isReady, ready => ready && void offer(), { immediate: true })

  return {
    async whileSent<T>(reply: Promise<T>) {
      onTheirWay.set(place, reply)
      return reply.finally(() => onTheirWay.delete(place))
    },
    /** It has been sent. */
    forget: forgetSent,
  }
}
