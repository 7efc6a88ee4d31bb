/** Exchanging contacts: one member invites, the other agrees or declines. Each is named by a page of theirs. */
import { exchangeBetween, kept, pageAsked, publishedPageOf } from '../../data/ip'
import type { Page } from '../../data/ip/page'
import { type Member, memberOf, visitorOf } from '../../data/members'
import { type Call, type Refusal, refuse, Reply } from '../../service'

/**
 * Lets two members swap contacts by invitation and builds the prompt for an invitation that still
 * waits. interchange works out the caller and the page named by to_shop_id, then hands both to
 * invite or to answer. These two share the list in kept().exchanges: inviting adds a record with
 * isAgreed false, agreeing sets it to true, and declining takes the record out, after which the
 * same pair may start again.
 */
const NEEDS_OWN_PAGE = -102

const suggestion = {
  content: ['您还没有自己的IP', '制作并发布后，就能和商友交换了'],
  button: { cancel: { name: '再看看' }, ok: { name: '去制作', url: '/pages/ipmake/ipmakelist' } },
}

/** One refusal of this service carries a record. */
export const refusalReply = ({ code, message }: Refusal) =>
  ({ code, msg: message, data: code === NEEDS_OWN_PAGE ? suggestion : {} })

/** The oldest invitation that the caller has not answered. */
export function invitationFor(call: Call) {
  const member = visitorOf(call)
  // invite appends to the list, so the first match is the oldest. An inviter without a published
  // page yields an empty array and is passed over.
  const [page] = kept().exchanges
    .flatMap(({ from, to, isAgreed }) => to === member?.id && !isAgreed ? publishedPageOf(from) ?? [] : [])
  return {
    title: page?.sections.name ?? '',
    avatar: page?.sections.logo ?? '',
    content: '想和您交换IP，同意后双方都能看到对方的联系方式',
    to_shop_id: page?.id ?? 0,
    button: { cancel: { name: '婉拒' }, ok: { name: '同意交换' } },
  }
}

function invite({ id }: Member, { owner, sections }: Page) {
  if (owner === id) refuse('不能和自己交换IP')
  // This code makes refusalReply attach the suggestion to make a page.
  if (!publishedPageOf(id)) refuse('请先制作您的IP', NEEDS_OWN_PAGE)
  const exchange = exchangeBetween(id, owner)
  if (exchange?.isAgreed) return new Reply('你们已经交换过IP', [])
  // The record may come from either side, so its sender decides which of the two messages fits.
  if (exchange) return new Reply(exchange.from === id ? '已发起交换，请等待对方同意' : '对方已邀请您，请到首页回复', [])
  kept().exchanges.push({ from: id, to: owner, isAgreed: false })
  return new Reply('发起成功', { content: `${sections.name}同意后，您就能查看对方的联系方式`, button: { know: { name: '我知道了' } } })
}

function answer({ id }: Member, { owner }: Page, agrees: boolean) {
  const exchange = exchangeBetween(id, owner)
  // A missing exchange gives undefined here, which differs from the id, so the same test also
  // refuses when there is no invitation.
  if (exchange?.to !== id || exchange.isAgreed) refuse('没有等待回复的邀请')
  if (agrees) exchange.isAgreed = true
  else kept().exchanges = kept().exchanges.filter(other => other !== exchange)
  return new Reply(agrees ? '交换成功' : '已婉拒', [])
}

export function interchange(call: Call) {
  const { type, to_shop_id } = call.data
  const [member, page] = [memberOf(call), pageAsked(call, to_shop_id)]
  if (type === 'invite') return invite(member, page)
  return type === 'agree' || type === 'decline' ? answer(member, page, type === 'agree') : refuse('操作类型有误')
}
