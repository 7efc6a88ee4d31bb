/** The conversations that members have had with the assistant. */
import dayjs from 'dayjs'
import { state } from '../../state'

/**
 * Keeps conversations as cases, each between one asking member and one partner, with the messages
 * in the order in which they were said. Callers may change the cases that casesOf hands them, but
 * adding or reordering has to go through talks(). The sample messages have ids from 10 to 33,
 * below the lastId of 100 from which new ids count on.
 */
export interface Message {
  id: number
  is_ai_reply: number
  /** Plain text. */
  text: string
  add_time: number
  is_like: number
}

export interface Case {
  id: number
  member: number
  partner: number
  scene: number
  role_id: number
  messages: Message[]
}

/**
 * Texts alternate, question first: a text at an odd place gets is_ai_reply 1.
 */
const past: [partner: number, days: number, ...texts: string[]][] = [
  [10009, 9, '合同里最容易漏掉什么？', '付款节点、验收标准和违约责任，这三项最常写得含糊。'],
  [10008, 4, '小公司需要请专职会计吗？', '票据不多时可以先请代理记账，业务稳定后再考虑专职。'],
  [10002, 1, '产线改造要多久？', '一条产线通常六到八周，其中现场停机不超过三天。', '老设备也能联网吗？', '可以，加装采集网关即可，不必更换设备。'],
]

/** `cases` stand in the order in which they were last opened. */
export const talks = () => state<{ lastId: number, cases: Case[] }>('seek-cases', () => ({
  lastId: 100,
  cases: past.map(([partner, days, ...texts], at) => ({
    id: at + 1,
    member: 10001,
    partner,
    scene: 1,
    role_id: 0,
    messages: texts.map((text, place) =>
      ({ id: (at + 1) * 10 + place, is_ai_reply: place % 2, text, add_time: dayjs().subtract(days, 'day').unix() + place * 20, is_like: 0 })),
  })),
}))

export const casesOf = ({ id }: { id: number }) => talks().cases.filter(({ member }) => member === id)

/**
 * Counts members, not cases: two talks by one member make one asker, and a case without messages
 * makes none.
 */
export const askersOf = (partner: number) =>
  new Set(talks().cases.filter(one => one.partner === partner && one.messages.length).map(({ member }) => member)).size
