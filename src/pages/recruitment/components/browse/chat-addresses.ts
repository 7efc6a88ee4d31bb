/** The chat is a plug-in of the recruitment's web site. The app only builds the addresses of its pages. */
import { hosts } from '@/config'
import { base64Codec } from '@/platform/base64'
import { decode, type Query } from '@/platform/screens'

const root = `${hosts.recruitment}/`
const page = (control: 'index' | 'work', client = 'app') =>
  `${root}?s=plugins/index/pluginsname/chat/pluginscontrol/${control}/pluginsaction/index/client_type/${client}`

/** The site decodes its path before it parts it at each "/", and then each value again. */
const inPath = (value: string) => encodeURIComponent(encodeURIComponent(value))
const partnerOf = ({ uid = '' }: Query) => Math.max(Number.parseInt(uid) || 0, 0)
const withMember = (partner: number, token: string) => `${page('index')}/chat_user/${partner}/chat_type/shop.html&token=${token}`

/** Tells a chat which job it is about. */
export const jobSource = (id: string) => base64Codec.encode(`${root}?s=goods/index/id/${id}.html`)

export function jobSeekerChat(query: Query, token: string) {
  const partner = partnerOf(query)
  const { data_id: job, source = '' } = query
  if (!partner) return `${page('work')}/token/${token}`
  if (!job) return withMember(partner, token)
  return `${page('index')}/data_type/goods/chat_user/${partner}/data_id/${inPath(decode(job))}`
    + `/source/${inPath(decode(source))}/chat_type/shop/token/${token}.html`
}

export function employerChat(query: Query, token: string) {
  const partner = partnerOf(query)
  const source = base64Codec.encode(`${hosts.chatSource}/`)
  if (query.type === 'service') return `${page('index', 'h5')}/source/${inPath(source)}.html?token=${token}`
  return partner ? withMember(partner, token) : `${page('work')}?token=${token}`
}
