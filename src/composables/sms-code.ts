import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { oneAtATime } from './one-at-a-time'

interface Options {
  /** Where the code goes. Another number may have one at once. */
  number?: () => string | undefined
  seconds?: number
  /** What the button reads while a code may be asked for. */
  ready?: string
  /** What the button reads while it counts. */
  counting?: (left: number) => string
}

const stops = new Set<() => void>()

/** Waits for a call that takes a code. After a failure the code may be used up: another may be asked for at once. */
export const spendCode = <T>(call: Promise<T>) => call.catch((failure: unknown) => {
  for (const stop of stops) stop()
  throw failure
})

/** The button that asks for an SMS code and then counts down until another may be asked for. */
export function useSmsCode(
  /** Asks for the code. Nothing is counted after a failure or false; a number sets the countdown's length. */
  send: () => Promise<unknown>,
  { number, seconds = 60, ready = '获取验证码', counting = left => `${left}秒后重新获取` }: Options = {},
) {
  const left = ref(0)
  let timer: ReturnType<typeof setInterval> | undefined
  function stop() {
    clearInterval(timer)
    left.value = 0
  }
  stops.add(stop)
  onScopeDispose(() => {
    stop()
    stops.delete(stop)
  })
  if (number) watch(number, stop)

  const ask = oneAtATime(async () => {
    if (left.value) return
    const asked = number?.()
    const answer = await send()
    if (answer !== false && asked === number?.()) count(typeof answer === 'number' ? answer : seconds)
  })

  function count(length: number) {
    // By the clock: a browser slows the timers of a page in the background.
    const end = Date.now() + length * 1000
    left.value = length
    timer = setInterval(() => {
      left.value = Math.max(0, Math.round((end - Date.now()) / 1000))
      if (!left.value) clearInterval(timer)
    }, 1000)
  }

  return reactive({
    ask,
    /** Another code may be asked for at once. */
    stop,
    busy: computed(() => ask.busy),
    isCounting: computed(() => left.value > 0),
    label: computed(() => left.value ? counting(left.value) : ready),
  })
}
