/** What a member has written in a chat and has not arrived. It outlasts its screen and the app, as drafts do. */
import { effectScope, shallowReactive, watch } from 'vue'
import { forget, store, stored } from '@/platform/storage'
import { currentTurn } from '@/store/member'
import type { Deliveries, Delivery } from './deliveries'
import { idOf, isLocal, type Message } from './transcript'

export type Outbox = Deliveries<Message>

declare module '@/platform/storage' {
  interface StoredValues {
    [key: `unsent_${string}`]: Delivery<Message>[]
  }
}

/** One for each chat and member: a picture that is still going up may reach it after its screen has closed. */
const outboxes = new Map<string, Outbox>()

/** As the app finds it when it starts again: what it couldn't hand over before its end waits for the member. */
function afresh({ message, since, failure }: Delivery<Message>) {
  if (isLocal(message)) return { message, failure: '未送达，请重新选择图片', isLost: true }
  return { message, since, failure: failure || (since ? '' : '未送达') }
}

export function outboxOf(chat: string) {
  const key = `unsent_${chat}` as const
  const turn = currentTurn()
  const known = outboxes.get(`${turn} ${key}`)
  if (known) return known
  const outbox: Outbox = shallowReactive(new Map((stored(key) ?? []).map(one => [idOf(one.message), afresh(one)])))
  outboxes.set(`${turn} ${key}`, outbox)
  effectScope(true).run(() => watch(() => [...outbox.values()], left => {
    if (turn !== currentTurn()) return
    if (left.length) store(key, left)
    else forget(key)
  }, { flush: 'sync' }))
  return outbox
}
