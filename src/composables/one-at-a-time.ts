import { ref } from 'vue'

/** An action that takes one tap until it is done; `busy` tells the button. */
export function oneAtATime<Args extends unknown[]>(run: (...args: Args) => Promise<unknown>) {
  const busy = ref(false)
  async function once(...args: Args) {
    if (busy.value) return
    busy.value = true
    try {
      await run(...args)
    } finally {
      busy.value = false
    }
  }
  return Object.defineProperty(once, 'busy', { get: () => busy.value }) as typeof once & { readonly busy: boolean }
}
