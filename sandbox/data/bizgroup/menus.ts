/** Where the chat's menus and records lead. */
import type { Partner } from './messages'

/**
 * Turns short rows and screen names into the menu records and page addresses of the chat. `route`
 * puts the chat's folder before a screen name; the partner, invitation and group links add a query
 * to it, and `entries` calls it for targets that are bare screen names. The menu tables are built
 * once, when the module loads, so their importers share the same objects. `route` and `entries`
 * have to stay above the tables, since a `const` can't be used before its line has run.
 */
export const route = (screen: string) => `/pages/quotientgroup/${screen}`

/**
 * The id goes under a key that depends on the kind of partner: `{ type: 2, id: 7 }` gives
 * `type=2&bizgroup_id=7`, while type 1 gives `user_id=7`.
 */
const partnerQuery = ({ type, id }: Partner) => `type=${type}&${type === 1 ? 'user_id' : 'bizgroup_id'}=${id}`
export const chatRoute = (partner: Partner) => route(`businessgroup_chat?${partnerQuery(partner)}`)
export const searchRoute = (partner: Partner) => route(`chatrecordsearch?${partnerQuery(partner)}`)
export const joinRoute = (group: number, sharer: number) =>
  route(`businessgroup_joingroupchat?bizgroup_id=${group}&share_user_id=${sharer}`)
/** A member's code invites, too: who signs up through it joins their team. */
export const invitationRoute = (id: number) => route(`businessgroup_friendinfodetails?user_id=${id}&source=2&referrer=${id}`)

/** A route as a code or a shared link carries it. */
export const webLink = (target: string) => `https://veldra.example/#${target}`

export const rulesPage = 'sandbox://bizgroup/rules'

/**
 * The order is what `entries` destructures by. A row without a tag ends up with an empty one, not
 * with `undefined`.
 */
type Entry = [name: string, picture: string, target: string, tag?: string]

/** A target is a screen of the chat by its name, a whole route, or a web address. */
export const entries = (...rows: Entry[]) => rows.map(([name, picture, target, tag = ''], at) => ({
  id: at + 1,
  name,
  tag,
  images_url: `sandbox://images/${picture}.png`,
  event_type: target.includes('://') ? 0 : 1,
  event_value: /^$|^\/|:\/\//.test(target) ? target : route(target),
}))

/**
 * `cover` is derived from the picture's name, `tab-users.png` giving `tab-users-off.png`, so a tab
 * needs both pictures.
 */
export const bottomMenu = entries(
  ['消息', 'tab-message-circle', 'quotientgroup_messagelist', 'messages'],
  ['通讯录', 'tab-contact-round', 'addressbook', 'contacts'],
  ['共享群', 'tab-users', 'index'],
  ['首页', 'tab-house', '/pages/home/index'],
  ['我的', 'tab-user', 'businessgroup_my', 'my'],
).map(entry => ({
  ...entry,
  cover: entry.images_url.replace('.png', '-off.png'),
  bg_color: '#6b7278',
  bg_active_color: '#0f7a7e',
}))

/**
 * Ids count from 1 in each call of `entries`, so `float_one` and `float` both hold 1 and 2. The
 * empty target of 切换布局 stays empty, with `event_type` 1, and isn't turned into the bare folder.
 */
export const homeMenus = {
  banner: ['bizgroup', 'event', 'alliance'].map(name => ({ images_url: `sandbox://images/banner-${name}.png` })),
  menu_one: entries(
    ['消息', 'icon-message-circle', 'quotientgroup_messagelist'],
    ['通讯录', 'icon-contact-round', 'addressbook'],
    ['全部分类', 'icon-apps', 'quotientgroup_allclass'],
    ['商城', 'icon-mall', '/pages/webview/index'],
    ['首页', 'icon-home', '/pages/home/index'],
  ),
  float_one: entries(['切换布局', 'tab-layout-grid', ''], ['发起群聊', 'tab-circle-plus', 'create_groupchat']),
  float: entries(
    ['登录', 'icon-log-in', `/pages/loginAndRegister/login?pagename=bizgroup&tourl=${route('index')}`],
    ['我的商微', 'icon-user', 'businessgroup_my'],
  ),
}

/**
 * Both come from one call so that their ids are 1 and 2; `more` is then copied with its `child`
 * list, whose ids start at 1 again.
 */
const [search, more] = entries(['搜索', 'chat-line-search', 'friendsearch', 'msg_search'], ['更多', 'chat-line-circle-plus', '', 'msg_add'])
export const messageMenu = [search, {
  ...more,
  child: entries(
    ['发起群聊', 'chat-line-message-square-plus', 'create_groupchat', 'msg_create_bizgroup'],
    ['添加好友', 'chat-line-user-plus', 'addfriend', 'msg_add_contact'],
    ['扫一扫', 'chat-line-scan-line', '', 'msg_scan'],
  ),
}]

export const contactMenu = entries(
  ['新的朋友', 'icon-user-check', 'businessgroup_newfriend', 'requests'],
  ['群聊', 'icon-users', 'businessgroup_groupchat'],
  ['添加好友', 'icon-user-plus', 'addfriend'],
)

/**
 * Rows of type 1 carry a route in `event_value`, and the one of type 0 has its address in
 * `linkurl`. `entries` differs: it puts web addresses in `event_value` too.
 */
export const createModes = [
  { name: '选择一个群', event_type: 1, event_value: route('groupchattickfriend'), linkurl: '' },
  { name: '面对面建群', event_type: 1, event_value: route('facetoface_creategroup'), linkurl: '' },
  { name: '建群须知', event_type: 0, event_value: '', linkurl: rulesPage },
]

export const myMenu = [
  entries(
    ['添加好友', 'icon-user-plus', 'addfriend', 'my_add_friend'],
    ['发起群聊', 'icon-users', 'create_groupchat', 'my_group_chat'],
    ['扫一扫', 'icon-scan-line', '', 'my_scan_qrcode'],
    ['我的二维码', 'icon-qr-code', 'businessgroup_mycode', 'my_qrcode'],
  ),
  entries(
    ['Veldra商城', 'icon-mall', 'sandbox://shop/index.html#/', 'my_vdr_shop'],
    ['视频', 'icon-video', '/pages/KRvideo/videoHome/videoHome', 'my_video'],
    ['便民服务', 'icon-heart-handshake', 'businessgroup_ConvenienceServices', 'my_convenience_service'],
    ['应用工具', 'icon-apps', '/pages/announcementPage/searchTransfer?title=应用中心&requestApi=gethomeinfo%2Fappcentermenu', 'my_app_tool'],
  ),
  entries(
    ['发现', 'icon-compass', 'businessgroup_discover', 'my_discover'],
    ['雷达', 'icon-radar', 'businessgroup_radar', 'my_radar'],
    ['更换手机号', 'icon-smartphone', '/pages/group/user/phonenum', 'my_phone'],
    ['账号设置', 'icon-settings', 'businessgroup_editmydata', 'my_account_Ssttings'],
  ),
]

/**
 * Items part at commas and then at the space, so neither may occur within a name: `电费 zap` becomes
 * the name 电费 and the picture `icon-zap.png`.
 */
export const services = Object.entries({
  生活缴费: '手机充值 smartphone,电费 zap,水费 droplets,燃气费 flame',
  交通出行: '火车票 tram-front,机票 plane,打车 car,酒店 hotel',
  商务办事: '快递 package,发票抬头 receipt-text,企业查询 file-search',
}).map(([title, items]) => ({
  title,
  items: items.split(',').map(item => item.split(' '))
    .map(([name, icon]) => ({ name, images_url: `sandbox://images/icon-${icon}.png` })),
}))
