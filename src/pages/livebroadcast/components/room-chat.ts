/** The chat of a live room. */
import { shallowReactive, shallowRef } from 'vue'
import { type Deliveries, useDeliveries } from '@/components/chat/deliveries'
import { type Audience, type SaidText, useRoomSocket } from './room-socket'

interface ChatLine extends SaidText {
  /** Its place among all that have come. */
  number: number
}

interface OwnLine {
  msg_id: number
  text: string
}

/** Of a long live only the latest lines stay: a phone can't draw them all. */
const mostLines = 500

export function useRoomChat() {
  /** In the order of their coming. A text of one's own comes back like any other. */
  const lines = shallowRef<ChatLine[]>([])
  /** Wait to be drawn together: in a busy room they come faster than a phone can draw. */
  const arrived: ChatLine[] = []
  const sent: Deliveries<OwnLine> = shallowReactive(new Map())
  const audience = shallowRef<Audience>({})
  let count = 0

  const socket = useRoomSocket(({ code, msg, data }) => {
    if (Number(code)) deliveries.refuse(msg)
    else if (data?.type === 'chat') hear(data)
    else if (data?.type === 'notice') audience.value = data.data ?? {}
  })
  const deliveries = useDeliveries(sent, { hand: ({ text }) => socket.say(text), renew: socket.renew })

  function hear(line: SaidText) {
    if (!arrived.length) setTimeout(draw, 50)
    arrived.push({ ...line, number: count++ })
  }

  function draw() {
    for (const line of arrived.filter(socket.isOwn)) {
      const own = [...sent].find(([, { message }]) => message.text === line.msg?.text)
      if (own) sent.delete(own[0])
    }
    lines.value = [...lines.value, ...arrived.splice(0)].slice(-mostLines)
  }

  function close() {
    socket.close()
    audience.value = {}
  }

  return {
    lines,
    sent,
    audience,
    open(...room: Parameters<typeof socket.open>) {
      close()
      socket.open(...room)
    },
    close,
    send: (text: string) => deliveries.send({ msg_id: count++, text }),
    sendAgain: deliveries.send,
  }
}
