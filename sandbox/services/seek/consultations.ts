/** Questions and answers. An answer takes a moment and costs five credits. */
import { setTimeout as wait } from 'node:timers/promises'
import dayjs from 'dayjs'
import { forMember, type Member, memberById, memberOf } from '../../data/members'
import { roleById } from '../../data/seek/roles'
import { escapeHtml, need, refuse, Reply, type Service } from '../../service'
import { answerFor } from './answers'
import { type Case, casesOf, type Message, talks } from './cases'
import { bookCredits } from './credits'
import { dataList, shareOf } from './replies'

/** The service's own, by their ids. */
const advisers = ['AI大脑', '财税顾问', '法务顾问', '品牌顾问']

/**
 * Finds whom the page shows as the partner. A role id comes first and lends its name, picture and
 * greeting to the given user id. Without one, the id is looked up among the members and then as a
 * place in `advisers`: 2 gives 法务顾问 with adviser2.png, 0 gives AI大脑 with its own icon, and an id
 * found in neither is refused.
 */
function partnerOf(user_id: number, roleId = 0) {
  const role = roleId ? roleById(roleId) ?? refuse('该分身不存在', -101) : undefined
  if (role) return { user_id, nickname: role.name, avatar: role.avatar, hi: role.hi }
  const member = memberById(user_id)
  const nickname = member?.nickname ?? advisers[user_id] ?? refuse('咨询对象不存在', -101)
  const avatar = member?.avatar ?? `sandbox://images/${user_id ? `brain/adviser${user_id}` : 'icon-brain'}.png`
  return { user_id, nickname, avatar, hi: `你好，我是${nickname}${member ? '的AI助理' : ''}，有什么想了解的？` }
}

const sub_menu = [['咨询记录', 'HotTopic/chatlog'], ['我的收藏', 'Collect/index'], ['数字分身', 'DigitalAvatar/index'], ['算力充值', 'Pay/index']]
  .map(([title, route]) => ({ title, url: `/pages/brain/${route}` }))

const chatRoute = (partner: number, role_id: number) =>
  `/pages/brain/IndustryConsulting/ini?type=1&scene=${role_id ? 4 : 2}&id=${partner}&role_id=${role_id || ''}`
const tool = (name: string) => `sandbox://images/seek-tool-${name}.png`

/**
 * Turns a stored message into what the chat page gets. An answer is escaped first and given its
 * <br> tags afterwards; the other way round, the tags would be escaped too. Only answers carry
 * tips for copying, liking and sharing.
 */
const shown = ({ partner, role_id }: Case, { text, ...message }: Message) => ({
  ...message,
  is_my: message.is_ai_reply,
  content: message.is_ai_reply ? escapeHtml(text).replaceAll('\n', '<br>') : text,
  tips: message.is_ai_reply
    ? {
        copy_img: tool('copy'),
        like_img: tool('liked'),
        like_img_no: tool('like'),
        share: { ...shareOf(chatRoute(partner, role_id), '来自AI大脑的回答', text), img: tool('share') },
      }
    : {},
})

/** Makes it the case to which the next question for its partner belongs. Older ones without a word are dropped. */
function open(opened: Case) {
  // Matches the member's cases with the same partner that hold no message yet, whatever their
  // role.
  const isIdle = ({ member, partner, messages }: Case) =>
    member === opened.member && partner === opened.partner && !messages.length
  // The end of the list marks the case opened last, which is where seek/question looks. A reopened
  // case is taken from its old place first, so it never stands there twice.
  talks().cases = [...talks().cases.filter(one => one !== opened && !isIdle(one)), opened]
  return opened
}

/**
 * Case ids come from the same counter as message ids. A scene that is missing, zero or no number
 * becomes 2, and such a role_id becomes 0, which stands for no role.
 */
const start = (member: Member, partner: number, { scene, role_id }: Record<string, string>) => open({
  id: ++talks().lastId,
  member: member.id,
  partner,
  scene: Number(scene) || 2,
  role_id: Number(role_id) || 0,
  messages: [],
})

function say(talk: Case, is_ai_reply: number, text: string) {
  const message = { id: ++talks().lastId, is_ai_reply, text, add_time: dayjs().unix(), is_like: 0 }
  talk.messages.push(message)
  return message
}

export const consultations: Service['paths'] = {
  'seek/questionmain': forMember((member, { data }) => {
    const roleId = Number(data.role_id) || 0
    const to_user_info = partnerOf(Number(data.touser_id ?? 0), roleId)
    const { user_id, nickname, hi, avatar } = to_user_info
    // Unless is_start is '0', each visit begins a new case. Repeated visits don't pile up, since
    // open drops the earlier one if nothing was said in it.
    if (data.is_start !== '0') start(member, user_id, data)
    const share = shareOf(chatRoute(user_id, roleId), `向${nickname}咨询`, hi, avatar)
    return { to_user_info, top_memnu: [{ title: '咨询', sub_menu }], share, role_id: roleId || '' }
  }),
  'seek/questiondetail'(call) {
    // Reading an old talk also reopens it, so the member's next question to that partner continues
    // there.
    const talk = open(casesOf(memberOf(call)).find(({ id }) => id === Number(call.data.case_id)) ?? refuse('该对话不存在'))
    return { data_list: talk.messages.map(message => shown(talk, message)) }
  },
  'seek/question': forMember(async (member, { data }) => {
    const { content } = need(data, { content: '请输入内容' })
    // The content and the partner are checked before any credits are booked, so a refused question
    // costs nothing.
    const partner = partnerOf(Number(data.touser_id ?? 0)).user_id
    // Refuses when fewer than five credits are left, before anything is said. The 20 of a newcomer
    // pay for four answers.
    bookCredits(member, -5, 'AI咨询')
    // Takes the case with this partner that was opened last, and begins one if there is none.
    const talk = casesOf(member).filter(one => one.partner === partner).at(-1) ?? start(member, partner, data)
    say(talk, 0, content)
    await wait(600)
    // Uses the case chosen before the wait, so the answer joins its question even if the member
    // has opened another case meanwhile.
    return shown(talk, say(talk, 1, answerFor(partner, content)))
  }),
  'seek/questionlike'(call) {
    // Looks only at answers in the member's own cases; the id of a question is refused like an
    // unknown one.
    const answer = casesOf(memberOf(call)).flatMap(({ messages }) => messages)
      .find(({ id, is_ai_reply }) => is_ai_reply && id === Number(call.data.id)) ?? refuse('该回答不存在')
    answer.is_like = Number(!answer.is_like)
    // The reply says 1 for liked and 2 for no longer liked, while the stored value is 1 or 0.
    return { like_status: answer.is_like || 2 }
  },
  'seek/questionlist'(call) {
    const records = casesOf(memberOf(call)).flatMap(({ id: case_id, member, partner, scene, role_id, messages }) =>
      messages.map(({ id, text: content, is_ai_reply }) => {
        // user_id is whoever spoke and touser_id whoever was spoken to, so the two change places
        // for an answer.
        const [user_id, touser_id] = is_ai_reply ? [partner, member] : [member, partner]
        return { id, content, case_id, user_id, touser_id, is_ai_reply, scene, role_id: role_id || '' }
      }))
    // Ids rise with each message, so sorting by falling id puts the newest first across all cases.
    return dataList(records.filter(({ content }) => content.includes(call.data.search?.trim() ?? '')).sort((one, other) => other.id - one.id), call.data)
  },
  'seek/questionclear': forMember((member, { data }) => {
    const { touser_id } = need(data, { touser_id: '请选择咨询对象' })
    for (const talk of casesOf(member)) {
      // Only talks with the same partner and the same role are emptied. The cases themselves stay
      // until open next drops them as idle.
      if (talk.partner === Number(touser_id) && talk.role_id === Number(data.role_id ?? 0)) talk.messages = []
    }
    return new Reply('聊天记录已清空')
  }),
}
