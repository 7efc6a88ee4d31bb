/** What the live platform's menus lead to. */
import type { Member } from '../members'
import { anchorById, lives } from '.'

/**
 * The name may bring its query along, as 'shoplive?shop_name=…' does; values in it have to be
 * encoded by the caller.
 */
export const screen = (name: string) => `/pages/livebroadcast/${name}`
export const picture = (name: string) => `sandbox://images/${name}.png`

export const homeMenu = Object.entries({ 直播预告: 'calendar-clock', 直播回顾: 'video', 直播联盟: 'union', 加入直播: 'live' })
  .map(([name, icon]) => ({ name, img: picture(`icon-${icon}`) }))

/**
 * The tabs' ids follow their order, from 1. Each icon needs two pictures, such as tab-radio and
 * tab-radio-off.
 */
export const footMenu = [
  ['直播', 'radio', screen('livelist')],
  ['收藏', 'star', screen('livereview?pagename=直播收藏')],
  ['Veldra', 'house', '/pages/home/index'],
  ['消息', 'message-circle', screen('messagepage')],
  ['我的', 'user', screen('my')],
].map(([name, icon, route], at) =>
  ({ id: at + 1, name, images_url: picture(`tab-${icon}`), cover: picture(`tab-${icon}-off`), event_type: 1, event_value: route }))

const link = (text: string, icon: string, path: string) => ({ text, icon: picture(`icon-${icon}`), path })

export function centreMenus({ id, phone }: Member) {
  // An anchor has the id of her member, so undefined means that this member is none.
  const anchor = anchorById(id)
  // Only the first announced live gets an entry, however many there are.
  const announced = lives().find(live => live.anchor === id && live.stage === 'announced')
  // An anchor's page opens with auth_type 0 or 1 and her own id, whereas the preview below uses
  // auth_type 2 and the id of a live. The shop name is encoded because an "&" in it would cut the
  // query short.
  const own = anchor
    ? [
        link('我的主页', 'brand', screen(`liveuniondetails?auth_type=${Number(anchor.isCompany)}&id=${id}`)),
        link('我的直播', 'live', screen(`shoplive?shop_name=${encodeURIComponent(anchor.name)}&mobile=${phone}`)),
      ]
    : [link('主播入驻', 'settle', screen('components/liveSettled?type=1'))]
  // Starting a live is offered to everybody, anchor or not, and has a tag but no url.
  return {
    menu: [
      ...own,
      ...announced ? [link('我的预告', 'calendar-clock', screen(`liveuniondetails?auth_type=2&id=${announced.id}`))] : [],
      link('申诉中心', 'legal', screen('appealcenter')),
    ],
    menu_more: link('系统消息', 'message', screen('systemmessage')),
    menu_two: [
      { title: '账号设置', tag: 'my_set', url: '/pages/group/user/setup' },
      { title: '开始直播', tag: 'start_live' },
    ],
  }
}
