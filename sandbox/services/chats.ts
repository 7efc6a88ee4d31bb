/** The web sites of the customer-service chats. */
import { holderOf } from '../data/members'
import { type Call, escapeHtml, service, WebPage } from '../service'

/**
 * Turns each entry of a table into a service with one page, which greets the token's holder by
 * nickname, or as a guest if nobody holds the token.
 */
const sites = { top: '头文', legal: '法务', finance: '金财', school: '学院', boss: '直聘', union: '商号联盟', ip: '个人IP', group: '会员' }

const chat = (name: string) => ({ data }: Call) =>
  new WebPage(`${name}客服`, `<p>${escapeHtml(holderOf(data.token)?.nickname ?? '访客')}，您好！请问有什么可以帮您？</p>`)

export default Object.entries(sites).map(([word, name]) =>
  service(`chat_${word}/`, { 'chat/index/index': chat(name) }))
