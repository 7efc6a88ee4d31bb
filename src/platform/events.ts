/** Events that reach any part of the app. */
type Listener = (payload: unknown) => void
const listeners = new Map<string, Set<Listener>>()

export const emit = (event: string, payload?: unknown) => listeners.get(event)?.forEach(listener => listener(payload))

/** Returns what ends the listening. */
export function on(event: string, listener: Listener) {
  const set = listeners.get(event) ?? new Set()
  listeners.set(event, set.add(listener))
  return () => void set.delete(listener)
}
