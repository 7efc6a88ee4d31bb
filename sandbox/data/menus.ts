/** What the portals, bars and menus of the member service lead to. */
import { opens } from './entries'

type Entry = [name: string, picture: string, target: string]

/**
 * Ids count up from `from` by position, so a row put in between renumbers those after it. The
 * fields from `opens` are spread last and win over any of the same name. Keep the `icon-` prefix
 * in the address: the bottom menu and the older portal derive other pictures by replacing it, as
 * `icon-video.png` becomes `tab-video.png`.
 */
export const entries = (rows: Entry[], from = 1) => rows.map(([name, picture, target], at) => ({
  id: from + at,
  name,
  images_url: `sandbox://images/icon-${picture}.png`,
  ...opens(target),
}))

/**
 * Must stay without a query of its own, since the member centre appends `?page=order` to reach the
 * orders.
 */
const mall = 'sandbox://shop/index.html'
/**
 * Other lists cut this one by position: the app centre splits it before the sixth and the ninth
 * entry, and the older portal takes the first nine. A row inserted early therefore moves its
 * successors into other groups, while one added at the end only lengthens the third group of the
 * app centre.
 */
export const platforms = entries([
  ['商微', 'bizgroup', '/pages/quotientgroup/index'],
  ['短视频', 'video', '/pages/KRvideo/videoHome/videoHome'],
  ['直播', 'live', '/pages/livebroadcast/livelist'],
  ['商号联盟', 'alliance', '/pages/alliance/KRalliance'],
  ['直聘', 'recruitment', '/pages/recruitment/index'],
  ['AI大脑', 'brain', '/pages/AIbrain/homepage'],
  ['AI数字人', 'aivideo', '/pages/AIvideo/index'],
  ['AI咨询', 'consult', '/pages/brain/index'],
  ['头文', 'headlines', '/pages/top/index'],
  ['学院', 'college', '/pages/college/college'],
  ['法务', 'legal', '/pages/legalaffairs/legalaffairs_index'],
  ['金财', 'finance', '/pages/ZodevoDadarud/ZodevoDadarud_index'],
  ['工程联盟', 'engineering', '/pages/engineering/index'],
  ['个人IP', 'ipmake', '/pages/ipmake/index'],
  ['活动报名', 'event', '/pages/KRdelicate/signup_registration'],
  ['商城', 'mall', mall],
])

/**
 * Type 2 is a video and brings a `cover`; the pictures have none, and the older portal takes a
 * `cover` as the sign that it must derive an upright one. That portal also replaces `banner-` in
 * picture addresses, so a new picture needs that prefix and an `upright-` twin. The mall, a web
 * page, has event type 0, while the app's own routes have 1.
 */
export const banners = [
  { id: 1, type: 1, images_url: 'sandbox://images/banner-alliance.png', bg_color: '#e4f3f2', event_type: 1, event_value: '/pages/alliance/KRalliance' },
  { id: 2, type: 2, images_url: 'sandbox://videos/community.mp4', cover: 'sandbox://images/banner-video.png', bg_color: '#fbe9e4', event_type: 1, event_value: '/pages/KRvideo/videoHome/videoHome' },
  { id: 3, type: 1, images_url: 'sandbox://images/banner-aivideo.png', bg_color: '#ece8f8', event_type: 1, event_value: '/pages/AIvideo/index' },
  { id: 4, type: 1, images_url: 'sandbox://images/banner-mall.png', bg_color: '#f9e6ec', event_type: 0, event_value: mall },
]

/** The web page of a service's customer-service chat. */
export const serviceChat = (word: string) =>
  `sandbox://chat_${word}/?s=plugins/index/pluginsname/chat/pluginscontrol/index/pluginsaction/index`

/**
 * The older portal spreads these and adds `points`, so a new key here shows up there too. The chat
 * address stands unencoded inside the `url` parameter. It has a `?` of its own but no `&`, which
 * would read as the start of another parameter.
 */
export const floats = {
  video: { images_url: 'sandbox://images/button-video.png', event_type: 1, event_value: '/pages/KRvideo/videoHome/videoHome' },
  member: { name: '注册入驻', images_url: 'sandbox://images/icon-join.png', event_type: 1, event_value: '/pages/loginAndRegister/login?pagename=group&tourl=/pages/home/index' },
  service: {
    name: '在线客服',
    images_url: 'sandbox://images/icon-service.png',
    event_type: 1,
    event_value: `/pages/webview/index?title=客服服务&url=${serviceChat('group')}`,
  },
}

/**
 * What sets an entry apart goes by its index, not its name: index 2 is the raised home entry, and
 * index 1 shows three unread messages. Moving a row hands these traits to its neighbour. Video, at
 * index 0, gets `tab-video.png` when active and `tab-video-off.png` as `cover`; home has
 * `icon-home.png` for both.
 */
export const bottomMenu = entries([
  ['视频', 'video', '/pages/KRvideo/videoHome/videoHome'],
  ['商微', 'bizgroup', '/pages/quotientgroup/index'],
  ['Veldra', 'home', '/pages/home/index'],
  ['商城', 'mall', mall],
  ['我的', 'user', '/pages/group/user/index'],
], 301).map((entry, at) => ({
  ...entry,
  // The raised entry in the middle is a tile in either state, the others are drawn in lines.
  images_url: at === 2 ? entry.images_url : entry.images_url.replace('icon-', 'tab-'),
  cover: at === 2 ? entry.images_url : entry.images_url.replace('icon-', 'tab-').replace('.png', '-off.png'),
  is_home: at === 2 ? 1 : 0,
  width: at === 2 ? 110 : 56,
  bg_color: '#6b7278',
  bg_active_color: '#0f7a7e',
  bizgroup_unreadnum: at === 1 ? 3 : 0,
}))

/** The member centre's three groups, and others that screens ask for by name. */
export const quick = {
  member: entries([
    ['每日签到', 'calendar', '/pages/group/user/signIn/index'],
    ['积分中心', 'points', '/pages/group/user/points'],
    ['积分排行', 'trophy', '/pages/group/user/integral/ranking'],
    ['消费券', 'coupon', '/pages/group/user/balance/bill'],
    ['兑换贡献值', 'repeat', '/pages/group/user/exchangecontribute'],
    ['兑换现金', 'wallet', '/pages/group/user/exchangebalance'],
    ['积分服务', 'gift', '/pages/group/user/integral/index'],
    ['余额提现', 'banknote', '/pages/group/user/cashout'],
    ['添加银行卡', 'credit-card', '/pages/group/user/addbankcard'],
    ['学习视频', 'college', '/pages/group/user/pinxuan?func=study_video'],
    ['我的订单', 'order', `${mall}?page=order`],
    ['入驻', 'settle', '/pages/settleinall/settleinall'],
  ], 401),
  share: entries([
    ['专属分享码', 'qr-code', '/pages/group/user/shareCode'],
    ['我的团队', 'users', '/pages/group/user/myTeam'],
    ['分享收益', 'income', '/pages/group/user/income'],
    ['收益明细', 'bill', '/pages/group/user/incomeDetails'],
    ['分享订单', 'package', '/pages/group/user/shareOrders'],
    ['返券记录', 'voucher', '/pages/group/user/cashback'],
    ['品宣', 'megaphone', '/pages/group/user/pinxuan'],
    ['合作伙伴', 'partner', '/pages/group/user/partner'],
  ], 421),
  manage: entries([
    ['店铺设置', 'shop', '/pages/group/user/shopSetting'],
    ['自选商品', 'boxes', '/pages/group/user/selectGoods'],
    ['升级金牌', 'gem', '/pages/partnership/index?id=2'],
    ['应用中心', 'apps', '/pages/group/user/application'],
    ['意见反馈', 'message-square-text', '/pages/group/user/opinionfeedback'],
    ['会员服务', 'id-card', '/pages/memberCenter/memberCenter'],
    ['会员资料', 'user-pen', '/pages/memberCenter/changeInformation'],
  ], 441),
}

/**
 * Also spread into the members' `settings`, so an entry added here appears for guests and members
 * alike.
 */
export const guestSettings = [
  { title: '用户协议', tag: 'agreement', url: '/pages/group/user/PrivacyAgreement?pageid=203' },
  { title: '隐私政策', tag: 'privacy', url: '/pages/group/user/PrivacyAgreement?pageid=202' },
  { title: '版本检查', tag: 'version', url: '/pages/group/user/versioninspect' },
  { title: '关于我们', tag: 'about', url: '/pages/group/user/aboutwe' },
]

/**
 * The guest entries sit between the member's own and the two that end an account or a session.
 * Signing out has no route, so only its `tag` tells what it does.
 */
export const settings = [
  { title: '个人资料', tag: 'setup', url: '/pages/group/user/setup' },
  { title: '手机号', tag: 'mobile', url: '/pages/group/user/phonenum' },
  { title: '青少年模式', tag: 'young', url: '/pages/group/user/adolescent' },
  { title: '意见反馈', tag: 'feedback', url: '/pages/group/user/opinionfeedback' },
  ...guestSettings,
  { title: '注销账户', tag: 'logoff', url: '/pages/group/user/logoffaccount?entranceurl=/pages/group/user/index' },
  { title: '退出登录', tag: 'logOut', url: '' },
]

/**
 * `more` comes last, so it can override a default, as `is_login: true` does for the sign-in entry,
 * or add a `child` list. Entries with children have an empty `linkurl` of their own.
 */
const link = (text: string, icon: string, linkurl: string, more: object = {}) =>
  ({ text, images_url_no: `sandbox://images/tab-${icon}-off.png`, iconPath: icon, linkurl, is_login: false, event_type: 0, ...more })

/** The main bottom menu still names its targets by the paths of the former web site. */
export const footMenu = [
  link('首页', 'home', '/pages/index/index'),
  link('视频', 'video', '', { child: [link('短视频', 'video', '/dsp/show'), link('直播', 'live', '/pages/custom/index')] }),
  link('签到', 'calendar', '/pages/zy/sign/index', { is_login: true }),
  link('名片', 'ipmake', '', {
    child: [link('IP制作', 'ipmake', '/shop/brand/showlist'), link('我的模板', 'ipmake', '/shop/brand/my', { is_login: true })],
  }),
  link('我的', 'user', '/pages/group/user/index'),
]

/**
 * The app centre wants the picture under `imgurl`. This builds a new object without `images_url`,
 * so the shared entries in `platforms` stay as they are.
 */
const tool = ({ images_url, ...entry }: typeof platforms[number]) => ({ ...entry, imgurl: images_url })
/**
 * The slash in `requestApi` is written as %2F to keep it inside one query value: `searchnewlist`
 * decodes to `gethomeinfo/searchnewlist`. The title goes in unencoded, so it mustn't contain `&`
 * or `#`.
 */
const search = (title: string, list: string) =>
  `/pages/announcementPage/searchTransfer?title=${title}&requestApi=gethomeinfo%2F${list}`
/**
 * The three searches must stay on top, because the older portal takes them with `slice(0, 3)`. The
 * ids run from 31 to 39, clear of the 16 platforms that share the app centre with them.
 */
const discoveries = entries([
  ['搜资讯', 'headlines', search('资讯', 'searchnewlist')],
  ['搜知识', 'knowledge', search('知识', 'searchknowledgelist')],
  ['搜视频', 'video', search('视频', 'searchvideolist')],
  ['公示', 'megaphone', '/pages/announcementPage/publicity'],
  ['经典首页', 'home', '/pages/home/backupindex'],
  ['平台展示', 'presentation', '/pages/mp/index'],
  ['商户入驻', 'merchant', '/pages/home/settle'],
  ['下载应用', 'download', '/pages/home/appDownload'],
  ['商城首页', 'mall', '/pages/shop/index'],
], 31)
export const appCentre = [
  { id: 1, name: '商务社交', child: platforms.slice(0, 5).map(tool) },
  { id: 2, name: 'AI 工具', child: platforms.slice(5, 8).map(tool) },
  { id: 3, name: '学习与服务', child: platforms.slice(8).map(tool) },
  { id: 4, name: '发现', child: discoveries.map(tool) },
]
/**
 * The groups flattened in their order: 16 platforms with ids 1 to 16, then nine discoveries with
 * 31 to 39, which makes 25 tools.
 */
export const apps = appCentre.flatMap(({ child }) => child)

/**
 * Exactly 15 entries, 2 + 3 + 9 + 1, for three pages of five. The blank fills the last place, and
 * its event type is overridden after `opens` has set the entry up. A further entry would push the
 * blank past index 14, where no page reaches it; one fewer leaves the last page short.
 */
const olderEntries = [
  ...entries([['商城', 'mall', '/pages/webview/index'], ['应用中心', 'apps', search('应用中心', 'appcentermenu')]], 51),
  ...discoveries.slice(0, 3),
  ...platforms.slice(0, 9),
  ...entries([['', 'none', '']], 53).map(blank => ({ ...blank, event_type: '-1' })),
]
/** The older portal's banners are upright, and its grid comes in pages of five. */
export const olderPortal = {
  banner: banners.map(slide => ({
    ...slide,
    images_url: slide.images_url.replace('banner-', 'upright-'),
    cover: slide.cover && slide.images_url.replace('.mp4', '.jpg'),
  })),
  home_middle_one: [0, 5, 10].map(from => olderEntries.slice(from, from + 5)),
  home_middle_two: entries([['商家入驻', 'settle', '/pages/home/settle'], ['商学院', 'college', '/pages/college/college']], 61)
    .map(entry => ({ ...entry, images_url: entry.images_url.replace('icon-', 'paired-') })),
  float: { ...floats, points: entries([['积分中心', 'points', '/pages/group/user/points']])[0] },
}

/**
 * The tab's value sets where its ids start: 1 gives 501 and 2 gives 601, so a tab has room for 100
 * rows before it runs into the next. Ids are unique among these tabs only; the banners in
 * `groups.integral_banner` start from 501 as well.
 */
const settleIn = (value: number, image: string, rows: Entry[]) => ({
  value,
  image: `sandbox://images/button-${image}-off.png`,
  image_active: `sandbox://images/button-${image}.png`,
  data: entries(rows, value * 100 + 401),
})
export const settleInTabs = [
  settleIn(1, 'merchant', [
    ['商户入驻', 'merchant', '/pages/home/settle'],
    ['商号联盟', 'alliance', '/pages/alliance/settle'],
    ['直播入驻', 'live', '/pages/livebroadcast/components/liveSettled'],
    ['视频创作者', 'video', '/pages/KRvideo/videoHome/settleguide'],
    ['工程团队', 'engineering', '/pages/engineering/projectsettled'],
    ['学院讲师', 'college', '/pages/college/user/join'],
  ]),
  settleIn(2, 'partner', [
    ['合作伙伴', 'partner', '/pages/group/user/partner'],
    ['法务课堂', 'legal', '/pages/legalaffairs/legalaffairs_join'],
    ['财税课堂', 'finance', '/pages/ZodevoDadarud/ZodevoDadarud_join'],
  ]),
]

/**
 * Type and gold mark are strings here, unlike the numbers in `banners`. A video ignores `picture`
 * and takes both addresses from its id: 802 plays `advert-802.mp4` behind `advert-802.jpg`, so
 * renumbering it asks for other files. Gold goes to ids that leave 1 when divided by 3, such as
 * 802 and 805.
 */
const advert = (id: number, picture: string, video = false) => ({
  id,
  type: video ? '2' : '1',
  is_gold: id % 3 === 1 ? '1' : '0',
  images_url: video ? `sandbox://videos/advert-${id}.mp4` : `sandbox://images/${picture}.png`,
  cover: video ? `sandbox://videos/advert-${id}.jpg` : '',
})
/**
 * In the footer these get ids 801 to 806, and those at odd indexes become videos. Moving a word by
 * one place thus switches it between picture and video.
 */
const adverts = ['banner-alliance', 'banner-live', 'banner-aivideo', 'banner-college', 'banner-event', 'banner-mall']
/** Lists that screens ask for by their group word. */
export const groups: Record<string, { id: number }[]> = {
  banner: banners,
  footer: adverts.map((picture, at) => advert(801 + at, picture, at % 2 === 1)),
  study_video: ['banner-college', 'banner-legal', 'banner-finance'].map((picture, at) => advert(821 + at, picture, true)),
  integral_banner: entries([['签到有礼', 'calendar', '/pages/group/user/signIn/index'], ['积分兑好物', 'points', '/pages/group/user/pointsexchange']], 501)
    .map((entry, at) => ({ ...entry, images_url: `sandbox://images/banner-${at ? 'mall' : 'points'}.png` })),
  integral_icon: entries([
    ['积分签到', 'calendar', '/pages/group/user/signIn/index'],
    ['积分明细', 'bill', '/pages/group/user/signIn/particulars'],
    ['积分兑换', 'gift', '/pages/group/user/pointsexchange'],
    ['签到排行', 'trophy', '/pages/group/user/signIn/rankingList'],
  ], 511),
  integral_exchange_icon: entries([
    ['积分明细', 'bill', '/pages/group/user/signIn/particulars'],
    ['兑换贡献值', 'repeat', '/pages/group/user/exchangecontribute'],
    ['每日签到', 'calendar', '/pages/group/user/signIn/index'],
  ], 521),
  integral_foot: [advert(531, 'banner-invite'), advert(532, 'banner-video', true)],
}
