/** The recruitment chat's socket. No screen starts it yet. */
import { reactive } from 'vue'
import { appConfig } from '@/config'
import { emit } from '@/platform/events'
import { connectSocket } from '@/platform/socket'

const state = reactive({
  socketUrl: appConfig.bossSocketURL,
  /** True once a socket has opened. */
  isclose: false,
  reconnections: 0,
  heartbeatInterval: undefined as ReturnType<typeof setInterval> | undefined,
})

let socket: WebSocket | undefined

function start() {
  if (state.isclose) socket?.close()
  const next = socket = connectSocket(`${state.socketUrl}?token=${import.meta.env.VITE_BOSS_SOCKET_TOKEN ?? ''}`)
  // Each socket has its own timer here, while `state` holds only the latest one.
  let heartbeat: typeof state.heartbeatInterval

  next.onopen = () => state.isclose = true
  next.onclose = () => {
    clearInterval(heartbeat)
    // A replaced socket may close after its successor's heartbeat has begun; the check keeps it
    // from wiping the newer timer's handle.
    if (state.heartbeatInterval === heartbeat) state.heartbeatInterval = undefined
  }
  next.onerror = () => {
    // The first three errors open a new socket at once; later ones only log.
    if (++state.reconnections <= 3) start()
    else console.error('已尝试3次重新连接均未成功')
  }
  next.onmessage = ({ data }) => {
    const message = JSON.parse(data) as { event?: string, content?: unknown }
    if (message.event === 'connect') {
      // Begins on the service's `connect` message, not when the socket opens, and then sends every
      // 5 seconds through the socket that got it.
      heartbeat = state.heartbeatInterval = setInterval(() => next.send(JSON.stringify({ event: 'heartbeat' })), 5000)
    } else if (message.event === 'event_talk') {
      emit('getMsg', message.content)
      emit('getList', message.content)
    }
  }
}

export const chat = { state, start }
