/*
 * Runs the private chat against a mocked service and socket. A test changes `kept`, which the
 * mocked history request reads, and then calls `hear`, which hands a frame to the handler the chat
 * gave its socket. The chat asks for its history again, and the test compares the shown texts,
 * their ids and the outbox with `kept`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { chatchatmessages } from '@/api/live'
import type { KeptPlace } from '@/platform/kept-place'
import { onScreen, replyOf, settle } from '../../../../../tests/on-screen'
import { useRoomSocket } from '../room-socket'
import { usePrivateChat } from './private-chat'

vi.mock('@/api/live')
vi.mock('../room-socket')

/** What the service has kept. */
let kept: string[]
/**
 * The arguments of the latest `useRoomSocket` call, so `hear` reaches the chat that was opened
 * last.
 */
let line: Parameters<typeof useRoomSocket>
/**
 * Grows before each test, because the outbox is kept per room and would carry texts from one test
 * into the next.
 */
let room = 0

/**
 * A leading `>` makes the text the member's own: its uid 1 equals the `self_user_id` of the mocked
 * reply. The mark stays part of the text.
 */
const said = (text: string) => ({ uid: text.startsWith('>') ? 1 : 2, avatar: '', content: JSON.stringify({ text }) })
const numbered = (count: number, word: string) => Array.from({ length: count }, (_, at) => `${word}${at}`)

/** The socket's word that there is something new. */
function hear() {
  line[0]({ data: { type: 'chat' } })
  return settle()
}

beforeEach(() => {
  kept = []
  room++
  vi.mocked(chatchatmessages).mockImplementation(({ pagenum }) =>
    Promise.resolve(replyOf({ datas: kept.slice(-pagenum).map(said), self_user_id: 1, chat_websocket: '' })))
  vi.mocked(useRoomSocket).mockImplementation((...given) => {
    line = given
    return { open: vi.fn(), close: vi.fn(), renew: vi.fn(), isOwn: vi.fn(), say: () => true }
  })
})

async function openChat() {
  const place = { hold: vi.fn(), follow: vi.fn(), show: vi.fn() } as unknown as KeptPlace
  const { made, close } = onScreen(() => usePrivateChat({ room_id: String(room) }, place))
  await settle()
  const { blocks, sent } = made.history
  return {
    ...made,
    close,
    texts: () => blocks.value.flatMap(({ messages }) => messages.map(({ msg }) => msg)),
    ids: () => blocks.value.flatMap(({ messages }) => messages.map(({ msg_id }) => msg_id)),
    onTheirWay: () => [...sent.values()].map(({ message }) => message.msg),
  }
}

test('the chat reads as the service has kept it, however much comes at once, and goes back to its start', async () => {
  // Two of three texts are the same word, so a message can't be recognised by its text alone, only
  // by the run it stands in.
  kept = numbered(30, '早').map((text, at) => at % 3 ? '好' : text)
  const { history, texts, ids } = await openChat()
  expect(texts()).toEqual(kept.slice(-20))
  const before = ids()
  // Batches of 1, 2, 12 and 0 make 15 new texts, which with the first 20 gives the 35 below. Even
  // after the 12, a page of 20 still overlaps the known ones by 8.
  for (const more of [['一'], ['好', '好'], numbered(12, '忙'), []]) {
    kept.push(...more)
    await hear()
  }
  expect(texts()).toEqual(kept.slice(-35))
  // Messages already known keep their ids through each refresh.
  expect(ids().slice(0, 20)).toEqual(before)

  // 25 new texts are more than a page of 20, so nothing joins on to what was shown and the chat
  // starts afresh from the latest page.
  kept.push(...numbered(25, '错过'))
  await hear()
  expect(texts()).toEqual(kept.slice(-20))
  // 70 texts are kept by now. The limit of 9 ends the loop should `hasOlder` stay true.
  for (let pages = 0; history.hasOlder() && pages < 9; pages++) await history.load('older')
  expect(texts()).toEqual(kept)
  expect(new Set(ids()).size).toBe(kept.length)
})

test('a text of one\'s own is on its way until the history holds it, also after a return', async () => {
  kept = ['>好']
  const first = await openChat()
  for (const text of ['>好', '>在吗']) first.send(text)
  await settle()
  expect(first.onTheirWay()).toEqual(['>好', '>在吗'])
  // The `>好` known from the start must not be taken for the one just sent. Only the second, which
  // lies beyond the known messages, clears it from the outbox.
  kept.push('>好', '在')
  await hear()
  expect(first.onTheirWay()).toEqual(['>在吗'])
  expect(first.texts()).toEqual(kept)
  first.close()

  const second = await openChat()
  expect(second.onTheirWay()).toEqual(['>在吗'])
  second.close()
  kept.push('>在吗')
  // Nothing is shown yet in a chat just opened, so the page is compared with the `seen` messages
  // stored with the text still on its way.
  const third = await openChat()
  expect(third.onTheirWay()).toEqual([])
  expect(third.texts()).toEqual(kept)
})
