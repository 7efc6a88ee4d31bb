/**
 * The service of the IP pages. 13800138000 has page 501 and has exchanged contacts with 13800138001 (page 502); an
 * invitation waits for 13800138004. Anybody can fill in a page, which others see once its template is bought.
 */
import { publishedPageOf } from '../data/ip'
import { menus } from '../data/ip/menus'
import { showcaseOf, templateCategories, templates, valueText } from '../data/ip/templates'
import { memberOf } from '../data/members'
import { poster } from '../data/pictures'
import { record } from '../data/record'
import { editorUpload } from '../data/uploads'
import { type Call, refuse, service } from '../service'
import { directory } from './ip/directory'
import { interchange, refusalReply } from './ip/exchange'
import { making } from './ip/making'
import { pages } from './ip/pages'
import { supply } from './ip/supply'
import { linkTo, menusFrom } from './union/directory'

/**
 * Joins the handler tables for finding, showing, making and supplying IP pages into one service
 * and adds a few handlers of its own. This one extends the member's record with a picture and a
 * link, which lead to the published page's form or, without such a page, to the choice of
 * templates. template returns a template's showcase with the data for sharing it. Refusals are
 * shaped by refusalReply, which is passed to service for all paths.
 */
function member(call: Call) {
  const member = memberOf(call)
  const page = publishedPageOf(member.id)
  const look = { icon: 'contact-round', tone: 'teal' } as const
  return {
    ...record(member),
    ip_image: page ? poster(look, '我的IP', '已发布，点击管理资料') : poster(look, '制作我的IP', '选一个模版，十分钟完成'),
    ip_url: page ? `/pages/ipmake/fillininfo?template_type=${page.template_type}` : '/pages/ipmake/ipmakelist',
  }
}

function template(call: Call) {
  const asked = templates.find(({ id }) => id === Number(call.data.id)) ?? refuse('模版不存在')
  // The link uses the id of the template found, not the raw text from the call.
  const url = linkTo(call, `/pages/ipmake/customizedshow?id=${asked.id}`)
  const share = { url, title: asked.title, content: asked.line, image: 'sandbox://images/logo-veldra.png' }
  return { goods: { content_web: showcaseOf(asked), share } }
}

/**
 * Later entries win where a path occurs twice, so the handlers named here must stay below the
 * spread tables.
 */
export default service('shared/ip/api.php', {
  ...directory,
  ...pages,
  ...making,
  ...supply,
  'shop/index/interchange': interchange,
  'banner/index': menusFrom(menus),
  'banner/info': () => ({ content: valueText }),
  'goods/datalist': () => ({ data: templateCategories }),
  'goods/detail': template,
  'user/tokenuserinfo': member,
  'ueditor/index': editorUpload,
}, { refuse: refusalReply })
