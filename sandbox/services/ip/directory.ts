/** Finding pages, and following them. */
import { pageAsked, publishedPages, routeOf, summaryOf } from '../../data/ip'
import { adverts } from '../../data/ip/menus'
import type { Page } from '../../data/ip/page'
import { templateOf } from '../../data/ip/templates'
import { forMember } from '../../data/members'
import { type Call, pageOf, Reply, type Service } from '../../service'
import { directory as alliance, linkTo } from '../union/directory'
import { invitationFor } from './exchange'

/**
 * Lists published pages, split into company and personal ones, and lets members follow them. Each
 * handler that lists pages narrows them with pagesAsked and shapes them here. Followers are kept
 * on the page as member ids, so a member's followed pages are found by searching the pages.
 */
const entryOf = (page: Page) =>
  ({ logo: page.sections.logo, name: page.sections.name, simple_desc: summaryOf(page), url: routeOf(page) })

/**
 * '1' asks for pages whose template is a company's; any other value, or none, gives the personal
 * ones.
 */
const pagesAsked = ({ data }: Call) =>
  publishedPages().filter(page => templateOf(page.template_type)!.isCompany === (data.auth_type === '1'))

function shoplist(call: Call) {
  const entries = pagesAsked(call).map(entryOf)
  // The adverts stand between the first four entries and the rest. With four or fewer, the last
  // block is still sent, with an empty list.
  return {
    data: [{ type: 1, list: entries.slice(0, 4) }, { type: 2, list: { adv: adverts } }, { type: '1', list: entries.slice(4) }],
    interchange_info: invitationFor(call),
    share: {
      url: linkTo(call, '/pages/ipmake/index?share=1'),
      title: 'Veldra 个人IP',
      content: '认识商友，从一页IP开始',
      image: 'sandbox://images/logo-veldra.png',
    },
  }
}

export const directory: Service['paths'] = {
  // The service holds a copy of the alliance's directory too, whose list of companies has the same path.
  ...alliance,
  'shop/index/shoplist': call => 'auth_type' in call.data ? shoplist(call) : alliance['shop/index/shoplist'](call),
  'shop/shopfavor/index': forMember(({ id }, call) => {
    const followed = pagesAsked(call).filter(({ followers }) => followers.includes(id))
    return pageOf(followed.map(page => ({ shop_info: entryOf(page) })), call.data, 1000)
  }),
  'shop/shopfavor/favor': forMember(({ id }, call) => {
    const page = pageAsked(call, call.data.id)
    // Read before the change, so the reply below tells what was just done: a member who followed
    // has now stopped.
    const follows = page.followers.includes(id)
    page.followers = follows ? page.followers.filter(other => other !== id) : [...page.followers, id]
    return new Reply(follows ? '已取消关注' : '关注成功')
  }),
}
