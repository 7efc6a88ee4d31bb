import { toast } from './feedback'

/**
 * Starts the app anew, as a browser asks only once for a piece of code that it could not fetch. Without the app's
 * server that would end on the browser's error page, so the app then stays as it is.
 */
export async function reloadApp() {
  const isServed = await fetch(location.pathname, { method: 'HEAD', cache: 'no-store' })
    .then(({ status }) => status < 500, () => false)
  if (isServed) location.reload()
  else toast('网络不可用，请稍后再试')
}
