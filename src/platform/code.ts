/** The app's own code: fetched before it is needed, and kept on the phone. */

/** The member's line is slow or dear, and only what is asked for may be fetched. */
const savesData = () => !!(navigator as { connection?: { saveData?: boolean } }).connection?.saveData

/** What fails now is fetched when it is needed. */
export const fetchAhead = (...parts: (() => Promise<unknown>)[]) =>
  savesData() ? [] : parts.map(part => part().catch(() => undefined))

/** From then on the app starts without a network: see `src/worker.js`. Development and journeys do without. */
export async function keepCode() {
  if (import.meta.env.DEV || !('serviceWorker' in navigator)) return
  // A browser may forbid it, such as in a private window, and the app then needs its network.
  const registration = await navigator.serviceWorker.register('worker.js').catch(() => undefined)
  if (!registration || savesData()) return
  const fetchAll = () => (registration.installing ?? registration.waiting ?? registration.active)?.postMessage('fetch all')
  fetchAll()
  registration.addEventListener('updatefound', fetchAll)
}
