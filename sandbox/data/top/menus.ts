/** The banners, menus and adverts of the headlines. */
import { opens } from '../entries'
import { card, type Look, poster, tile } from '../pictures'

/**
 * The `cateid` in the addresses below is the id of a channel, 1 to 5 in the order of the
 * categories.
 */
const top = (screen: string) => `/pages/top/${screen}`
const info = top('info?cateid=1')
const news = top('news?cateid=2')
const interview = top('interview?cateid=3')
const journal = top('journal?cateid=4')
const knowledge = top('knowledge?cateid=5')

/**
 * Ids count up from `from`. The menus start at 1, 11, 21, 31 and 41, so one with more than ten
 * rows would run into the ids of the next. A row without a fourth entry uses its picture as cover
 * too. What `opens` gives is spread last and wins over a field of the same name.
 */
const menu = (from: number, rows: [name: string, address: string, picture: string, cover?: string][]) =>
  rows.map(([name, address, images_url, cover = images_url], at) =>
    ({ id: from + at, name, images_url, cover, ...opens(address) }))

const look = (icon: string, tone: Look['tone']) => ({ icon, tone })
/**
 * Spread into a row of the foot, the pair fills its last two places: the plain picture becomes
 * `images_url`, the one with "-off" becomes `cover`.
 */
const tab = (icon: string) => [`sandbox://images/top-tab/${icon}.png`, `sandbox://images/top-tab/${icon}-off.png`] as const

/**
 * Built once, when the module loads, so whoever reads a menu shares the same objects; a change to
 * one would show everywhere. In the foot, the middle row names a single picture and so has the
 * same one in both fields.
 */
export const menus = {
  index_banner: menu(1, [
    ['本月商业月刊', journal, poster(look('book-open', 'blue'), '商业月刊', '小生意的现金流功课')],
    ['人物访谈', interview, poster(look('mic', 'amber'), '人物访谈', '听做事的人自己说')],
    ['知库上新', knowledge, poster(look('library', 'violet'), '知库上新', '合同与表格，拿来就用')],
  ]),
  index_nav: menu(11, [
    ['资讯', info, tile(look('newspaper', 'blue'))],
    ['天下事', news, tile(look('globe', 'green'))],
    ['人物访谈', interview, tile(look('mic', 'amber'))],
    ['期刊', journal, tile(look('book-open', 'rose'))],
    ['知库', knowledge, tile(look('library', 'violet'))],
  ]),
  index_icon: menu(21, [
    ['创作中心', top('user/creator'), card(look('pen-line', 'blue'), '创作中心', '写下你的经验')],
    ['全部分类', top('category'), card(look('layout-grid', 'amber'), '全部分类', '按行业找文章')],
  ]),
  foot: menu(31, [
    ['头文', top('index'), ...tab('house')],
    ['资讯', info, ...tab('newspaper')],
    ['Veldra', '/pages/home/index', 'sandbox://images/icon-home.png'],
    ['访谈', interview, ...tab('mic')],
    ['我的', top('user/index'), ...tab('user')],
  ]),
  member: menu(41, [
    ['创作中心', top('user/creator'), tile(look('pen-line', 'blue'))],
    ['草稿箱', top('user/draft'), tile(look('file-pen', 'slate'))],
    ['我的钱包', top('user/wallet'), tile(look('wallet', 'amber'))],
    ['我的订单', top('user/order'), tile(look('receipt-text', 'green'))],
    ['浏览记录', top('user/history'), tile(look('clock', 'violet'))],
    ['我的收藏', top('user/collect'), tile(look('star', 'rose'))],
    ['消息私信', top('user/message'), tile(look('bell', 'blue'))],
  ]),
}

/**
 * An advert carries its picture as `adv_cover` and has no id, unlike a row of a menu; where it
 * leads comes from `opens` in the same way.
 */
const advert = (address: string, adv_cover: string) => ({ adv_cover, ...opens(address) })

/** The slots of a list take turns with these. */
export const adverts = [
  [advert('sandbox://shop/index.html', poster(look('gift', 'rose'), '岭南茶礼', '商务伴手礼，会员价'))],
  [
    advert('/pages/alliance/KRalliance', poster(look('handshake', 'green'), '商号联盟', '找到你的上下游')),
    advert('/pages/AIvideo/index', poster(look('scan-face', 'violet'), 'AI 数字人', '文章一键变视频')),
  ],
]
