/** The private chats of the live service. An anchor and a fan are friends, and any two friends have a room. */
import dayjs from 'dayjs'
import { state } from '../../state'
import { memberById } from '../members'
import { nextIdIn } from '../rows'
import { anchors, fansOf } from '.'

/** How one of the two keeps the chat. The numbers count its messages from the first. */
const newSide = (member: number) =>
  ({ member, readUpTo: 0, deletedUpTo: 0, isPinned: false, isMuted: false, isShown: true })
export type Side = ReturnType<typeof newSide>

export interface Chat {
  id: number
  sides: Side[]
  /** Oldest first. */
  messages: { from: number, text: string, time: string }[]
}

/** The first sample member's: with whom, hours ago, how many she has read, and the texts. Hers begin with ">". */
const samples: [number, number, number, ...string[]][] = [
  [10002, 26, 4, '周六晚上的联播定了吗？', '>定了，八点开始，我先讲明前龙井。', '好，那我接着上茶具。', '>样品明天寄给你 😊', '收到，谢谢！', '预告的封面我发你邮箱了，有空看一下'],
  [10009, 1, 0, '昨天直播里的那款白茶还有吗？'],
  [10005, 5, 2, '老师，回放在哪里看？', '>首页点“直播回顾”就能找到。'],
  [10007, 75, 3, '茶叶收到了，很香！', '>喜欢就好，记得用八十五度的水。', '好的 👍'],
]

export const chats = () => state('live-chats', () => samples.map(([other, hours, readUpTo, ...texts], at): Chat => ({
  id: at + 1,
  sides: [{ ...newSide(10001), readUpTo, isPinned: at === 0 }, { ...newSide(other), readUpTo: texts.length }],
  messages: texts.map((text, place) => ({
    from: text.startsWith('>') ? 10001 : other,
    text: text.replace(/^>/, ''),
    time: dayjs().subtract(hours * 60 - place, 'minute').format('YYYY-MM-DD HH:mm:ss'),
  })),
})))

export const sideOf = (chat: Chat, id: number) => chat.sides.find(({ member }) => member === id)
export const otherSide = (chat: Chat, id: number) => chat.sides.find(({ member }) => member !== id)!

export function friendsOf(id: number) {
  const followed = anchors().map(anchor => anchor.id).filter(anchor => fansOf(anchor).includes(id))
  return [...new Set([...followed, ...fansOf(id)])].filter(friend => memberById(friend))
}

export function chatBetween(one: number, other: number) {
  const known = chats().find(chat => sideOf(chat, one) && sideOf(chat, other))
  if (!known) chats().push({ id: nextIdIn(chats()), sides: [one, other].map(newSide), messages: [] })
  return known ?? chats().at(-1)!
}
