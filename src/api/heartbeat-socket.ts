/** The socket of the business chat and of the live rooms: it beats while it is open, and comes back after a drop. */
import { watch } from 'vue'
import { inForeground } from '@/platform/screens'
import { connectSocket } from '@/platform/socket'
import { stored } from '@/platform/storage'

/** Whom a live room's heartbeat names. */
interface Seat {
  roomid: number | string
  uid: number | string
}

interface Frame {
  data: string
}

const reconnectDelay = 3000
/** The service answers each beat: after so many without any frame, the line is dead. */
const silentBeats = 3

export class HeartbeatSocket {
  /** True once it has been closed by hand, which is final. It doesn't tell whether a connection is open. */
  private is_open_socket = false
  private heartbeatInterval?: ReturnType<typeof setInterval>
  private reconnectTimeOut?: ReturnType<typeof setTimeout>
  private socketTask?: WebSocket
  /** Ends what is heard of the present connection. */
  private line?: AbortController
  /** Beats since the last frame came. */
  private silence = 0
  /** A phone cuts the lines of an app in the background, and may not tell. */
  private readonly unwatch = watch(inForeground, isBack => isBack && this.renew())
  private callback?: (frame: Frame) => void
  private opened?: () => void

  /** Connects at once. `timeout` is the time between two beats, in milliseconds. */
  constructor(private readonly url: string, private readonly timeout: number, private readonly seat?: Seat) {
    this.connectSocketInit()
  }

  /** `done` is called when the text has been handed over. Without an open connection it is lost: nothing is queued. */
  send(text: string, done?: (sent: 1) => void) {
    const socket = this.socketTask
    if (!socket || socket.readyState !== socket.OPEN) return
    socket.send(text)
    done?.(1)
  }

  /** The callback hears the frames of this connection and of every later one. */
  getMessage(callback: (frame: Frame) => void) {
    this.callback = callback
  }

  /** Runs each time a connection opens. After a drop, frames may have been missed. */
  onOpen(run: () => void) {
    this.opened = run
  }

  close() {
    this.is_open_socket = true
    this.unwatch()
    this.stopTimers()
    this.socketTask?.close()
  }

  private connectSocketInit() {
    const { signal } = this.line = new AbortController()
    try {
      this.socketTask = connectSocket(this.url)
    } catch {
      return this.reconnect()
    }
    this.socketTask.addEventListener('open', () => this.start(), { signal })
    this.socketTask.addEventListener('message', frame => {
      this.silence = 0
      this.callback?.(frame)
    }, { signal })
    // An error ends in a close as well.
    this.socketTask.addEventListener('close', () => this.reconnect(), { signal })
  }

  private start() {
    this.silence = 0
    this.heartbeatInterval = setInterval(() => this.beat(), this.timeout)
    this.opened?.()
  }

  private beat() {
    if (this.silence++ < silentBeats) this.send(JSON.stringify(this.ping()))
    else this.renew()
  }

  /** Connects anew at once, without waiting for the old line's end: a dead one may take minutes to tell. */
  renew() {
    this.line?.abort()
    this.socketTask?.close()
    this.stopTimers()
    this.connectSocketInit()
  }

  private stopTimers() {
    clearInterval(this.heartbeatInterval)
    clearTimeout(this.reconnectTimeOut)
  }

  private ping() {
    const { seat } = this
    const token = stored('token') ?? ''
    return seat ? { uid: seat.uid, model: 'live', type: 'ping', roomid: seat.roomid, token } : { type: 'ping', token }
  }

  private reconnect() {
    this.stopTimers()
    if (!this.is_open_socket) this.reconnectTimeOut = setTimeout(() => this.connectSocketInit(), reconnectDelay)
  }
}

/** The record in a frame; nothing where the frame holds none. */
export function recordIn<T>({ data }: Frame): Partial<T> | undefined {
  try {
    const record: unknown = JSON.parse(data)
    return record && typeof record === 'object' ? record : undefined
  } catch {
    return undefined
  }
}
