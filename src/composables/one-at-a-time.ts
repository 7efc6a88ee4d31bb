import { ref, toRaw } from 'vue'
import { tell } from '@/platform/failures'
import { whileWaiting } from '@/platform/feedback'
import { NoReply, sentCalls } from '@/platform/request'
import { reloadBeneath, reloadScreens, topScreen } from '@/platform/screens'
import { currentTaps } from '@/platform/taps'

/** Without a reply it may have been done all the same: the screens show what the service has before the next tap. */
async function showOutcome(failure: unknown) {
  if (failure instanceof NoReply) {
    tell(failure)
    await reloadScreens()
  }
  throw failure
}

/**
 * An action that takes one tap until it is done; `busy` tells the button. However fast it is done, a double tap is one:
 * the second would undo what the first has switched, or hit the row that has moved under the finger. Then the screens
 * beneath load anew with what has changed.
 */
export function oneAtATime<Args extends unknown[]>(
  run: (...args: Args) => unknown,
  { reloads = true }: { /** False where it only asks, or sees to that itself. */ reloads?: boolean } = {},
) {
  const busy = ref(false)
  let answered: ReturnType<typeof currentTaps>
  async function once(...args: Args) {
    const taps = currentTaps()
    if (busy.value || taps && taps === answered) return
    answered = taps
    busy.value = true
    const screen = topScreen.value
    const before = sentCalls()
    try {
      await whileWaiting(Promise.resolve(run(...args)).catch(showOutcome))
      if (reloads && screen && sentCalls() !== before) void reloadBeneath(screen)
    } finally {
      busy.value = false
    }
  }
  return Object.defineProperty(once, 'busy', { get: () => busy.value }) as typeof once & { readonly busy: boolean }
}

/** Such an action for each row of a list: who taps several in turn is heard each time, and a double tap hits one. */
export function oneForEach<Row extends object, Rest extends unknown[]>(
  ...action: Parameters<typeof oneAtATime<[Row, ...Rest]>>
) {
  const actions = new Map<unknown, (row: Row, ...rest: Rest) => Promise<void>>()
  let answered: ReturnType<typeof currentTaps>
  return async (row: Row, ...rest: Rest) => {
    const taps = currentTaps()
    if (taps && taps === answered) return
    answered = taps
    // Where its list has loaded anew meanwhile, a row is known by what it holds.
    const [own, text] = [toRaw(row), JSON.stringify(row)]
    const act = actions.get(own) ?? actions.get(text) ?? oneAtATime(...action)
    actions.set(own, act).set(text, act)
    return act(row, ...rest)
  }
}
