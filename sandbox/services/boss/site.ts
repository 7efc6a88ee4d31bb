/** The recruitment's web site: a job's page, and chat pages that only show who talks to whom about what. */
import { profileOf } from '../../data/boss/people'
import { isOpen, jobById, recruitment, shownJob } from '../../data/boss/records'
import { holderOf, type Member, memberById } from '../../data/members'
import { masked } from '../../data/record'
import { type Call, escapeHtml, service, WebPage } from '../../service'
import { state } from '../../state'
import { ownerOf, resumeOf } from './resumes'

/**
 * Answers with three kinds of HTML page: an open job, a member's list of chats, and one chat.
 * Chats are kept in a single shared list that the chat page adds to and the list page reads
 * through partnersOf; a row holds two members and perhaps a job, never any messages. The visitor
 * is worked out from the call first, and names and subjects are looked up afresh for each page.
 */
interface Chat {
  /** Who began it, and with whom. */
  from: number
  to: number
  job?: number
}

/** Newest first. */
const chats = () => state<Chat[]>('boss-chats', () => [{ from: 10001, to: 10002, job: 8 }])

/**
 * A chat is stored once and read from both sides: the first row gives partner 10002 to member
 * 10001 and partner 10001 to member 10002, each with job 8.
 */
export const partnersOf = ({ id }: Member) => chats().filter(({ from, to }) => from === id || to === id)
  .map(({ from, to, job }) => ({ partner: from === id ? to : from, job }))

/** Whoever is asked about a job answers for its company. */
function nameOf(user: number, job?: number) {
  // Both must hold: the user owns the company, and the job is that company's. Otherwise the
  // résumé's owner gives the name, then the member's profile; undefined means that there is no
  // such user.
  const company = recruitment().companies.find(({ id, owner }) => owner === user && id === jobById(job)?.company)
  if (company) return `${company.contacts_name}（${company.name}）`
  const resume = resumeOf(user)
  const member = memberById(user)
  return resume ? ownerOf(resume).realname : member && profileOf(member).realname
}

function subjectOf(id?: number) {
  const job = jobById(id)
  return job ? `关于职位：${job.title} ${job.salary}` : ''
}

/**
 * Escapes each text itself, so callers pass plain text. Empty texts give no paragraph, which is
 * why subjectOf may answer ''.
 */
const lines = (...texts: string[]) => texts.filter(Boolean).map(text => `<p>${escapeHtml(text)}</p>`).join('')

/** The token stands in the path or behind it. */
const visitor = ({ data, token }: Call) => holderOf(/token[/=]([^/.]*)/.exec(data.s ?? '')?.[1] ?? token)

const signInFirst = new WebPage('请先登录', lines('登录后才能查看消息。'))

export const site = service('boss_site/', {
  'goods/index'({ data }) {
    // parseInt stops at the first character that isn't a digit, so an id of "8.html" still finds
    // job 8.
    const job = jobById(Number.parseInt(data.id ?? ''))
    if (!job || !isOpen(job)) return new WebPage('职位不存在或已下架', '')
    const { title, salary, shop_name, content_web } = shownJob(job)
    return new WebPage(escapeHtml(`${title} ${salary}`), lines(shop_name, ...content_web.split('\n')))
  },
  'chat/work/index'(call) {
    const member = visitor(call)
    if (!member) return signInFirst
    const rows = partnersOf(member).map(({ partner, job }) => [nameOf(partner, job), subjectOf(job)].filter(Boolean).join(' · '))
    return new WebPage('会话列表', lines(...rows.length ? rows : ['还没有会话']))
  },
  'chat/index/index'(call) {
    const member = visitor(call)
    const { chat_user, data_id } = call.data
    if (!chat_user) return new WebPage('直聘客服', lines(`${member?.nickname ?? '访客'}，您好！请问有什么可以帮您？`))
    if (!member) return signInFirst
    // A job of 0 or none becomes undefined, so that it equals the missing job of a stored chat.
    const [to, job] = [Number(chat_user), Number(data_id) || undefined]
    const name = nameOf(to, job)
    if (!name) return new WebPage('用户不存在', '')
    // The same pair talking about another job is another chat. Reopening a known one neither adds
    // a row nor moves it to the front.
    const isKnown = partnersOf(member).some(chat => chat.partner === to && chat.job === job)
    if (!isKnown) chats().unshift({ from: member.id, to, job })
    return new WebPage(escapeHtml(name), lines(`${profileOf(member).realname || masked(member.phone)} 正在与 ${name} 沟通`, subjectOf(job)))
  },
})
