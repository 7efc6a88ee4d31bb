import { computed, onScopeDispose, reactive, ref } from 'vue'
import { oneAtATime } from './one-at-a-time'

interface Options {
  seconds?: number
  /** What the button reads while a code may be asked for. */
  ready?: string
  /** What the button reads while it counts. */
  counting?: (left: number) => string
}

/** The button that asks for an SMS code and then counts down until another may be asked for. */
export function useSmsCode(
  /** Asks for the code. Nothing is counted after a failure or false; a number sets the countdown's length. */
  send: () => Promise<unknown>,
  { seconds = 60, ready = '获取验证码', counting = left => `${left}秒后重新获取` }: Options = {},
) {
  const left = ref(0)
  let timer: ReturnType<typeof setInterval> | undefined
  onScopeDispose(() => clearInterval(timer))

  const ask = oneAtATime(async () => {
    if (left.value) return
    const answer = await send()
    if (answer !== false) count(typeof answer === 'number' ? answer : seconds)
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
    stop() {
      clearInterval(timer)
      left.value = 0
    },
    busy: computed(() => ask.busy),
    isCounting: computed(() => left.value > 0),
    label: computed(() => left.value ? counting(left.value) : ready),
  })
}
