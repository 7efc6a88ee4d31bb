/** What a member says over a socket. Handed over isn't delivered: it is on its way until the service has shown it. */
import { onBeforeUnmount } from 'vue'
import type { Id } from '@/api/service'
import { toast } from '@/platform/feedback'

export interface Delivery<Message> {
  message: Message
  /** When it was handed over, also again, in milliseconds; nothing while it waits for that. */
  since?: number
  /** Why it can be sent again; nothing while it is on its way. */
  failure?: string
  /** A picture whose file has gone with the page. */
  isLost?: boolean
}

/** By the messages' ids. What is taken out has arrived. */
export type Deliveries<Message> = Map<string, Delivery<Message>>

interface Line<Message> {
  /** False without a connection. */
  hand: (message: Message) => boolean
  /**
   * Looks for the messages in what the service holds, before one is sent again too. False where that can't be told. A
   * service that sends them back needs none.
   */
  check?: (isAgain: boolean) => Promise<boolean>
  /** Connects anew: a line that has swallowed a message may be dead. */
  renew: () => void
}

const patience = 10_000

export function useDeliveries<Message extends { msg_id: Id }>(sent: Deliveries<Message>, line: Line<Message>) {
  const { hand, check, renew } = line
  let timer: ReturnType<typeof setTimeout> | undefined
  let isLeft = false

  /** One that is late may still arrive: the longer it takes, the more rarely it is looked for. */
  function watchOver() {
    clearTimeout(timer)
    if (isLeft || !sent.size) return
    const waits = [...sent.values()].map(({ since = 0, failure }) => failure ? (Date.now() - since) / 10 : 1000)
    timer = setTimeout(look, Math.min(Math.max(Math.min(...waits), 1000), 60_000))
  }

  function look() {
    const due = Date.now() - patience
    const lost = [...sent].filter(([, { since, failure }]) => since && since <= due && !failure)
    // Without a history to ask, the others may have read it all the same.
    for (const [id, delivery] of lost) sent.set(id, { ...delivery, failure: check ? '未送达' : '可能未送达' })
    if (lost.length) renew()
    if ([...sent.values()].some(({ since }) => since)) void check?.(false)
    watchOver()
  }

  /** False, and the member knows, where there is no connection and the message doesn't wait for one. */
  function send(message: Message, waits = false) {
    const isHanded = hand(message)
    if (!isHanded && !waits) {
      toast('连接已断开，请稍后再试')
      return false
    }
    sent.set(String(message.msg_id), { message, since: isHanded ? Date.now() : undefined })
    watchOver()
    return true
  }

  watchOver()
  onBeforeUnmount(() => {
    isLeft = true
    clearTimeout(timer)
  })

  return {
    send,
    /** Unless it has arrived after all. */
    async sendAgain(message: Message) {
      const id = String(message.msg_id)
      const before = sent.get(id)
      if (!before?.failure) return
      // On its way already: a line that opens meanwhile must not send it unchecked.
      const asked = { message, since: Date.now() }
      sent.set(id, asked)
      const isKnown = await check?.(true) ?? true
      if (sent.get(id) !== asked) return
      if (!isKnown) toast('连接已断开，请稍后再试')
      if (!isKnown || !send(message)) sent.set(id, before)
    },
    /** The line is open: what has waited goes out. */
    release() {
      for (const { message, since, failure } of [...sent.values()]) if (!since && !failure) send(message, true)
    },
    /** A refusal names no message. One that has arrived all the same is found by the next look. */
    refuse(reason = '发送失败') {
      for (const [id, delivery] of sent) {
        if (delivery.since && !delivery.failure) sent.set(id, { ...delivery, failure: reason })
      }
    },
  }
}
