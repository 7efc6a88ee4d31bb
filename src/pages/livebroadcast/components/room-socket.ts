/** The socket of a live room, or of a chat of two members. It closes with its screen. */
import { onBeforeUnmount } from 'vue'
import { HeartbeatSocket, recordIn } from '@/api/heartbeat-socket'
import type { Id } from '@/api/service'
import { withQuery } from '@/platform/request'

export interface SaidText {
  user?: { uid?: Id, nickname?: string, avatar?: string } | null
  msg?: { text?: string } | null
}

export interface Audience {
  /** Some of their pictures. */
  top?: string[] | null
  line_num?: number | string
}

interface RoomFrame {
  /** Not 0 where a frame was refused, and why. */
  code?: number | string
  msg?: string
  data: { type: 'chat' } & SaidText | { type: 'notice', data?: Audience | null } | null
}

interface Seat {
  roomid: Id
  uid: Id
}

const heartbeat = 10_000

/** `opened` runs each time the socket opens, also after a drop: what was said before has not come. */
export function useRoomSocket(hear: (frame: Partial<RoomFrame>) => void, opened?: () => unknown) {
  let room: { socket: HeartbeatSocket, seat: Seat } | undefined
  let isLeft = false

  function close() {
    room?.socket.close()
    room = undefined
  }

  onBeforeUnmount(() => {
    isLeft = true
    close()
  })

  return {
    /** `more` follows the room and the user in the address. */
    open(address: string, seat: Seat, more: object = {}) {
      close()
      if (isLeft) return
      room = { seat, socket: new HeartbeatSocket(withQuery(address, { ...seat, ...more }), heartbeat, seat) }
      room.socket.onOpen(() => opened?.())
      room.socket.getMessage(frame => hear(recordIn<RoomFrame>(frame) ?? {}))
    },
    close,
    renew: () => room?.socket.renew(),
    /** As far as can be told: some frames name their sender by the nickname alone. */
    isOwn: ({ user }: SaidText) => !!room && String(user?.uid ?? room.seat.uid) === String(room.seat.uid),
    /** False while the socket is down. */
    say(text: string) {
      let isHanded = false
      const frame = { ...room?.seat, model: 'live', type: 'chat', data: { msg: { text, type: 'text' } } }
      room?.socket.send(JSON.stringify(frame), () => isHanded = true)
      return isHanded
    },
  }
}
