/** The chat of a live room, or of two members, over its socket. It closes with its screen. */
import { onBeforeUnmount, shallowRef } from 'vue'
import { HeartbeatSocket, recordIn } from '@/api/heartbeat-socket'
import type { Id } from '@/api/service'
import { withQuery } from '@/platform/request'

export interface ChatLine {
  /** Its place among all that have come. */
  number: number
  user?: { uid?: Id, nickname?: string, avatar?: string } | null
  msg?: { text?: string } | null
}

export interface Audience {
  /** Some of their pictures. */
  top?: string[] | null
  line_num?: number | string
}

interface RoomFrame {
  data: ({ type: 'chat' } & Omit<ChatLine, 'number'>) | { type: 'notice', data?: Audience | null } | null
}

interface Seat {
  roomid: Id
  uid: Id
}

const heartbeat = 10_000
/** Of a long live only the latest lines stay: a phone can't draw them all. */
const mostLines = 500

/** `catchUp` runs when the socket is back after a drop: what was said meanwhile has not come. */
export function useRoomChat(catchUp?: () => unknown) {
  /** In the order of their coming. A text of one's own comes back like any other. */
  const lines = shallowRef<ChatLine[]>([])
  /** Wait to be drawn together: in a busy room they come faster than a phone can draw. */
  const arrived: ChatLine[] = []
  let count = 0
  const audience = shallowRef<Audience>({})
  let room: { socket: HeartbeatSocket, seat: Seat } | undefined
  let isLeft = false

  function hear(line: Omit<ChatLine, 'number'>) {
    if (!arrived.length) setTimeout(() => lines.value = [...lines.value, ...arrived.splice(0)].slice(-mostLines), 50)
    arrived.push({ ...line, number: count++ })
  }

  function close() {
    room?.socket.close()
    room = undefined
    audience.value = {}
  }

  /** `more` follows the room and the user in the address. */
  function open(address: string, seat: Seat, more: object = {}) {
    close()
    if (isLeft) return
    room = { seat, socket: new HeartbeatSocket(withQuery(address, { ...seat, ...more }), heartbeat, seat) }
    room.socket.onOpen(isLate => isLate && catchUp?.())
    room.socket.getMessage(frame => {
      const { data } = recordIn<RoomFrame>(frame) ?? {}
      if (data?.type === 'chat') hear(data)
      else if (data?.type === 'notice') audience.value = data.data ?? {}
    })
  }

  /** False while the socket is down. */
  function send(text: string) {
    if (!room) return false
    const { uid, roomid } = room.seat
    const frame = { uid, model: 'live', type: 'chat', roomid, data: { msg: { text, type: 'text' } } }
    let isSent = false
    room.socket.send(JSON.stringify(frame), () => isSent = true)
    return isSent
  }

  onBeforeUnmount(() => {
    isLeft = true
    close()
  })

  return { lines, audience, open, send, close }
}
