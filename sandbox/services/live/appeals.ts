/** Violations, which system messages tell of, and the appeals against them. A new appeal stays under review. */
import dayjs from 'dayjs'
import { liveById, notices } from '../../data/live'
import { memberOf, now } from '../../data/members'
import { tile } from '../../data/pictures'
import { nextIdIn } from '../../data/rows'
import { type Call, need, refuse, type Service } from '../../service'
import { state } from '../../state'
import { listIn } from '../union/records'

/**
 * Shows a member the violations found in his lives and lets him appeal against them. Violations
 * come from the system notices addressed to him; an appeal stores only the id of its live, and the
 * finding is joined in from the notice at each read. This join also decides whose appeal it is,
 * since the appeal itself names no member. The numeric status picks its wording and picture from a
 * table, for the list and the details alike.
 */
const verdicts = {
  1: { status_txt: '申诉成功', status_img: tile({ icon: 'check', tone: 'green' }) },
  2: { status_txt: '审核中', status_img: '' },
  3: { status_txt: '申诉失败', status_img: tile({ icon: 'x', tone: 'coral' }) },
}

interface Appeal {
  id: number
  /** The live in which the violation was found. */
  live: number
  status: keyof typeof verdicts
  content: string
  proofs: string[]
  added: string
  updated: string
}

/**
 * Gives a day counted back from today at a fixed time: on 10 May, ago(2) is 8 May, 14:20:00.
 */
const ago = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD 14:20:00')

/** Newest first. */
const allAppeals = () => state<Appeal[]>('live-appeals', () => [
  { id: 3, live: 308, status: 2, content: '当时在镜头外烧水，声音一直没有中断。', proofs: ['sandbox://videos/live-tea.jpg'], added: ago(2), updated: ago(2) },
  { id: 2, live: 315, status: 3, content: '电话印在茶叶包装上，并非有意展示。', proofs: [], added: ago(27), updated: ago(24) },
  { id: 1, live: 322, status: 1, content: '背景音乐是茶室琴师现场演奏的。', proofs: ['sandbox://videos/live-pond.jpg'], added: ago(41), updated: ago(38) },
])

function violationsOf(call: Call) {
  const { id: member } = memberOf(call)
  // The notice's id comes after the spread, so it wins over an id within the violation;
  // message/detail searches by it.
  return notices().flatMap(({ id, to, violation }) => to === member && violation ? [{ ...violation, id }] : [])
}

/**
 * The rows are new objects with the finding added, so setting a field on one does not change the
 * stored appeal.
 */
const appealsOf = (call: Call) => allAppeals().flatMap(appeal => violationsOf(call)
  .filter(({ live }) => live === appeal.live)
  .map(({ finding }) => ({ ...appeal, finding })))

function factsOf({ live, finding, status, added, updated }: Appeal & { finding: string }) {
  // If the live is not found, title and start stay undefined and the appeal is still shown.
  const { title, start } = liveById(live) ?? {}
  const times = { live_time: start, add_time: added, upd_time: updated }
  return { live_title: title, violation: finding, ...times, status, ...verdicts[status] }
}

const labels = {
  live_title_txt: '直播标题',
  live_time_txt: '直播时间',
  violation_txt: '违规原因',
  add_time_txt: '申诉时间',
  upd_time_txt: '处理时间',
}

/** The list shows each fact as a line of its own, so the label goes with it. */
function entryOf(appeal: Appeal & { finding: string }) {
  const facts: Record<string, unknown> = factsOf(appeal)
  for (const [key, label] of Object.entries(labels)) {
    // live_title_txt becomes live_title, whose value is then replaced by label and value in one
    // string. factsOf builds a new object each time, so the appeal keeps its own values.
    const fact = key.replace('_txt', '')
    facts[fact] = `${label}：${facts[fact]}`
  }
  return { ...facts, url: `/pages/livebroadcast/appealdetails?id=${appeal.id}` }
}

/**
 * In appeal/center a status of 0 lets all the member's appeals through, while 1, 2 or 3 selects
 * those with that verdict.
 */
export const appeals: Service['paths'] = {
  'message/detail'(call) {
    const { live, finding } = violationsOf(call).find(({ id }) => id === Number(call.data.id)) ?? refuse('消息不存在')
    const { cover, title, start } = liveById(live) ?? {}
    return {
      live_img: cover,
      live_title: title,
      live_time: start,
      title: '违规原因',
      content: `经平台巡查，本场直播存在“${finding}”的情形，违反了《直播行为规范》。`,
      result_title: '处理结果',
      result: '警告一次。再次违规将暂停直播权限 7 天。',
      business_id: live,
    }
  },
  'appeal/add'(call) {
    // report_id is compared with the live's id, the number that message/detail gives as
    // business_id, and not with the notice's id.
    const { live } = violationsOf(call).find(({ live }) => live === Number(call.data.report_id)) ?? refuse('违规记录不存在')
    const { content } = need(call.data, { content: '请填写申诉内容' })
    // A failed appeal does not block another one: live 315 starts with status 3 and may be
    // appealed again, while 308, still at 2, may not.
    if (appealsOf(call).some(appeal => appeal.live === live && appeal.status !== 3)) refuse('您已经申诉过了，请勿重复提交')
    const proofs = listIn<{ url: string }>(call.data.img).map(({ url }) => url)
    // Adding at the front keeps the list newest first.
    allAppeals().unshift({ id: nextIdIn(allAppeals()), live, status: 2, content, proofs, added: now(), updated: now() })
    return { title_img: verdicts[1].status_img, title: '申诉已提交', content: ['我们将在3-5天内完成审核', '结果可在申诉中心查看'] }
  },
  'appeal/center': call => appealsOf(call).filter(({ status }) => [0, status].includes(Number(call.data.status))).map(entryOf),
  'appeal/detail'(call) {
    const appeal = appealsOf(call).find(({ id }) => id === Number(call.data.id)) ?? refuse('申诉不存在')
    const img = appeal.proofs.map(url => ({ url }))
    // Here labels and values stay in separate fields, unlike in entryOf.
    return { ...factsOf(appeal), ...labels, text: '申诉信息', content_txt: '申诉说明', content: appeal.content, img_txt: '证明材料', img }
  },
}
