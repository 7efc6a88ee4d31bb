/** The messages on show, each once, in blocks: a new message draws its own block anew and none of the others. */
import { computed, shallowRef } from 'vue'
import type { ChatMessage } from '@/api/bizgroup'

export interface Block {
  key: number
  messages: ChatMessage[]
}

const blockSize = 30
const idOf = (message: ChatMessage) => String(message.msg_id)

export function useTranscript() {
  /** What the history has given. */
  const pages = shallowRef<Block[]>([])
  /** What was sent or pushed since. It stays below the pages until one of them holds it. */
  const live = shallowRef<Block[]>([])
  const pageIds = new Set<string>()
  const liveIds = new Set<string>()
  let keys = 0

  function dropLive(ids: Set<string>) {
    for (const id of ids) liveIds.delete(id)
    live.value = live.value
      .map(({ key, messages }) => ({ key, messages: messages.filter(message => liveIds.has(idOf(message))) }))
      .filter(({ messages }) => messages.length)
  }

  /** False where all of it was there. */
  function addPage(page: ChatMessage[], side: 'above' | 'below') {
    const messages = page.filter(message => !pageIds.has(idOf(message)) && pageIds.add(idOf(message)))
    dropLive(new Set(page.map(idOf)))
    if (!messages.length) return false
    const block = { key: keys++, messages }
    pages.value = side === 'above' ? [block, ...pages.value] : [...pages.value, block]
    return true
  }

  return {
    blocks: computed(() => [...pages.value, ...live.value]),
    addPage,
    dropLive,
    liveIds: () => new Set(liveIds),
    /** Whether nothing lies between this page and those on show. */
    meets: (page: ChatMessage[]) => page.some(message => pageIds.has(idOf(message))),
    dropPages() {
      pages.value = []
      pageIds.clear()
    },
    /** False where it is on show already. */
    addLive(message: ChatMessage) {
      if (pageIds.has(idOf(message)) || liveIds.has(idOf(message))) return false
      liveIds.add(idOf(message))
      const last = live.value.at(-1)
      live.value = last && last.messages.length < blockSize
        ? [...live.value.slice(0, -1), { key: last.key, messages: [...last.messages, message] }]
        : [...live.value, { key: keys++, messages: [message] }]
      return true
    },
  }
}
