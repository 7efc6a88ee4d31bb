/** Web pages in a frame of the app. */
import { requestAddress } from './request'

/** Other schemes reach into the app or the phone. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address)

/** What a page may do in a frame: all that a page usually does, but for taking the app's place. */
export const frameRights = 'allow-scripts allow-same-origin allow-forms allow-modals allow-downloads allow-popups '
  + 'allow-popups-to-escape-sandbox allow-orientation-lock'

/**
 * Whether anything answers at an address. A server may refuse this question and still give the page, so only a refused
 * page counts: an object tells it from the browser's notice of a failure, which a frame doesn't.
 */
export const isReachable = (address: string) =>
  fetch(address, { method: 'HEAD', mode: 'no-cors' }).then(reply => reply.text()).then(() => true, () => loads(address))

const loads = (address: string) => new Promise<boolean>(resolve => {
  const page = document.createElement('object')
  const end = (hasLoaded: boolean) => (page.remove(), resolve(hasLoaded))
  page.onload = () => end(true)
  page.onerror = () => end(false)
  page.style.cssText = 'position: fixed; width: 0; height: 0'
  page.type = 'text/html'
  page.data = address
  document.body.append(page)
})

/** The status of the page at an address, 0 for none. A browser keeps that of most other sites to itself. */
export const pageStatus = async (address: string) => !isWebAddress(address)
  ? 0
  : fetch(requestAddress(address), { signal: AbortSignal.timeout(60_000) })
      .then(({ status }) => status, async () => await isReachable(address) ? 200 : 0)

export const isPageStatus = (status: number) => [200, 301, 302].includes(status)

/** Where the page in a frame is by now. A browser tells it only of pages on the app's own host. */
export function addressIn(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentWindow?.location.href
  } catch {
    return undefined
  }
}

type Hear = (message: unknown, origin: string) => void

/** Hears what the page in a frame posts, and where that page is from by then. Returns what ends it. */
export function hearFrame(frame: () => HTMLIFrameElement | null, hear: Hear) {
  const listen = ({ source, data, origin }: MessageEvent) => {
    if (source && source === frame()?.contentWindow) hear(data, origin)
  }
  addEventListener('message', listen)
  return () => removeEventListener('message', listen)
}
