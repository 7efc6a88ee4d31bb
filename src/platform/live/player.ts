/** Plays WHEP, HLS, FLV and plain files. A library is fetched only when an address of its kind comes. */
import { phone } from '../phone'
import { onSessionLost, openSession } from './session'
import type { LoadStream, Playback } from './types'

const whep: LoadStream = async (view, url, { signal, lost }) => {
  const connection = new RTCPeerConnection({ bundlePolicy: 'max-bundle' })
  const tracks = ['audio', 'video'].map(kind => connection.addTransceiver(kind, { direction: 'recvonly' }).receiver.track)
  await openSession(connection, url, signal)
  view.srcObject = new MediaStream(tracks)
  onSessionLost(connection, 3000, signal, lost)
}

const hls: LoadStream = async (view, url, { signal, lost }) => {
  // An iPhone has no media sources, and plays HLS by itself.
  if (!('MediaSource' in globalThis)) return void (view.src = url)
  const { default: Hls } = await import('hls.js')
  if (signal.aborted) return
  const player = new Hls({ backBufferLength: 30 })
  signal.addEventListener('abort', () => player.destroy())
  player.on(Hls.Events.ERROR, (_, { fatal }) => fatal && lost())
  player.loadSource(url)
  player.attachMedia(view)
}

const flv: LoadStream = async (view, url, { signal, lost }) => {
  const { default: mpegts } = await import('mpegts.js')
  if (signal.aborted) return
  if (!mpegts.isSupported()) return lost('观看这场直播需要 iOS 17.1 或更高版本')
  // It would log the address.
  mpegts.LoggingControl.enableAll = false
  const player = mpegts.createPlayer({ type: 'flv', isLive: true, url }, { autoCleanupSourceBuffer: true })
  signal.addEventListener('abort', () => player.destroy())
  player.on(mpegts.Events.ERROR, () => lost())
  player.attachMediaElement(view)
  player.load()
}

/** A file that stands for a live has no end. */
const file: LoadStream = (view, url) => void Object.assign(view, { src: url, loop: true })

/** By the address up to its query. WHEP has no ending: servers name it somewhere in the path. */
const kinds: [RegExp, LoadStream][] = [[/\.m3u8$/i, hls], [/\.flv$/i, flv], [/[^/]\/(whep|webrtc)(\/|$)/i, whep]]

/** Starts at once; without sound, where the browser allows none before a tap. */
export async function playStream(view: HTMLVideoElement, url: string, playback: Playback) {
  const { signal } = playback
  const lost = (reason?: string) => void (signal.aborted || playback.lost(reason))
  const path = url.replace(/[?#].*/, '')
  const load = phone.loadStream ?? kinds.find(([pattern]) => pattern.test(path))?.[1] ?? file

  for (const ending of ['error', 'ended']) view.addEventListener(ending, () => lost(), { signal })
  // An element that is merely removed keeps its decoder and its download until it is collected.
  signal.addEventListener('abort', () => {
    Object.assign(view, { srcObject: null, loop: false })
    view.removeAttribute('src')
    view.load()
  })
  try {
    await load(view, url, { ...playback, lost })
    signal.throwIfAborted()
    await view.play().catch((failure: Error) => {
      if (failure.name !== 'NotAllowedError') throw failure
      view.muted = true
      return view.play()
    })
  } catch (failure) {
    if (signal.aborted || (failure as Error).name !== 'NotAllowedError') return lost()
    view.muted = false
    playback.refused()
  }
}
