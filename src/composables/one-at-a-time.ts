import { ref } from 'vue'
import { whileWaiting } from '@/platform/feedback'

/** An action that takes one tap until it is done; `busy` tells the button. */
export function oneAtATime<Args extends unknown[]>(run: (...args: Args) => Promise<unknown>) {
  const busy = ref(false)
  async function once(...args: Args) {
    if (busy.value) return
    busy.value = true
    try {
      await whileWaiting(run(...args))
    } finally {
      busy.value = false
    }
  }
  return Object.defineProperty(once, 'busy', { get: () => busy.value }) as typeof once & { readonly busy: boolean }
}

/** Takes a row out without a question. The next one moves under the finger, where a double tap must not take it too. */
export const oneRemovalAtATime = <Args extends unknown[]>(remove: (...args: Args) => unknown) =>
  oneAtATime(async (...args: Args) => {
    await remove(...args)
    await new Promise(resolve => setTimeout(resolve, 400))
  })

/** For `@click.capture` on what appears under the finger: the rest of a double tap was not meant for it. */
export function dropSecondTap(event: MouseEvent) {
  if (event.detail < 2) return
  event.preventDefault()
  event.stopPropagation()
}
