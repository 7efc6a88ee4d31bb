/** A chat's messages, each once, in blocks: a new message draws its own block anew and none of the others. */
import { shallowRef } from 'vue'
import type { Flag, Id } from '@/api/service'
import type { Deliveries } from './deliveries'

export interface Message {
  msg_id: Id
  /** 1 text, 2 picture, 3 hint line. */
  msg_type: Flag
  /** The text, or the picture's address. */
  msg: string
  is_self: Flag
  avatar: string
  name?: string
  is_show_time?: Flag
  add_time?: string
}

interface Block {
  key: number
  messages: Message[]
}

const blockSize = 30
export const idOf = (message: Message) => String(message.msg_id)
/** A picture that the service doesn't keep yet. Its file is gone once the app has ended. */
export const isLocal = ({ msg_type, msg }: Message) => Number(msg_type) === 2 && msg.startsWith('blob:')

/** What it is given has arrived, and leaves the outbox. */
export function useTranscript(sent: Deliveries<Message>) {
  /** What the history has given. */
  const pages = shallowRef<Block[]>([])
  /** What was pushed since. It stays below the pages until one of them holds it. */
  const live = shallowRef<Block[]>([])
  const pageIds = new Set<string>()
  const liveIds = new Set<string>()
  let keys = 0

  function dropLive(ids: Iterable<string>) {
    for (const id of ids) liveIds.delete(id)
    live.value = live.value
      .map(({ key, messages }) => ({ key, messages: messages.filter(message => liveIds.has(idOf(message))) }))
      .filter(({ messages }) => messages.length)
  }

  /** False where all of it was there. */
  function addPage(page: Message[], side: 'above' | 'below') {
    const ids = page.map(idOf)
    const messages = page.filter(message => !pageIds.has(idOf(message)) && pageIds.add(idOf(message)))
    ids.forEach(id => sent.delete(id))
    dropLive(ids)
    if (!messages.length) return false
    const block = { key: keys++, messages }
    pages.value = side === 'above' ? [block, ...pages.value] : [...pages.value, block]
    return true
  }

  function dropPages() {
    pages.value = []
    pageIds.clear()
  }

  return {
    pages,
    live,
    addPage,
    liveIds: () => [...liveIds],
    /**
     * Takes the latest page. It holds what was `covered`, the live messages at the time of asking. False where it has
     * replaced all that was there, as something may lie between.
     */
    addLatest(page: Message[], covered: Iterable<string>) {
      const joinsOn = page.some(message => pageIds.has(idOf(message)))
      if (!joinsOn) dropPages()
      dropLive(covered)
      addPage(page, 'below')
      return joinsOn
    },
    dropPages,
    addLive(message: Message) {
      const id = idOf(message)
      sent.delete(id)
      if (pageIds.has(id) || liveIds.has(id)) return
      liveIds.add(id)
      const last = live.value.at(-1)
      live.value = last && last.messages.length < blockSize
        ? [...live.value.slice(0, -1), { key: last.key, messages: [...last.messages, message] }]
        : [...live.value, { key: keys++, messages: [message] }]
    },
  }
}
