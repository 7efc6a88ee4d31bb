/** Web pages in a frame of the app. */

/** Other schemes reach into the app or the phone. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address)

type Hear = (message: unknown, origin: string) => void

/** Hears what the page in a frame posts, and where that page is from by then. Returns what ends it. */
export function hearFrame(frame: () => HTMLIFrameElement | null, hear: Hear) {
  const listen = ({ source, data, origin }: MessageEvent) => {
    if (source && source === frame()?.contentWindow) hear(data, origin)
  }
  addEventListener('message', listen)
  return () => removeEventListener('message', listen)
}
