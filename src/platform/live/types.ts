/** Sending and playing live streams, as a browser does it or a phone shell in its place. */

export interface PusherSettings {
  mode: 'SD'
  aspect: '9:16'
  side: 'front' | 'back'
  autoFocus: boolean
  /** From 0 to 9. A browser has neither. */
  beauty: number
  whiteness: number
}

/** What can fail rejects with a message that is fit for the anchor. */
export interface Pusher {
  /** Takes camera and microphone, and shows the picture. */
  startPreview(): Promise<void>
  stopPreview(): void
  /** Not while it sends. */
  switchCamera(): Promise<void>
  /** Resolves once the stream flows. `broken` runs if it later breaks off for good. */
  start(url: string, broken: () => void): Promise<void>
  /** Stops sending; the preview goes on. */
  stop(): void
}

export type CreatePusher = (view: HTMLVideoElement, settings: PusherSettings) => Pusher

export interface Playback {
  /** Ends it, also before it has begun. */
  signal: AbortSignal
  /** The phone lets no video start before a tap. */
  refused(): void
  /** The stream has ended or can't be had, with the reason where the member can do something about it. */
  lost(reason?: string): void
}

/** Gives the view its source; the view's own `play` starts it. */
export type LoadStream = (view: HTMLVideoElement, url: string, playback: Playback) => Promise<void> | void
