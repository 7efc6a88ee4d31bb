/** The alliance's menus and adverts. */
import { tones } from '../../pictures/svg'
import { entries, opens, tabs } from '../entries'
import { type Look, poster } from '../pictures'
import type { Trade } from './trades'

export const bottomMenu = tabs([
  ['首页', 'house', '/pages/alliance/KRalliance'],
  ['分类', 'layout-grid', '/pages/alliance/category'],
  ['入驻', 'settle', '/pages/alliance/settle'],
  ['关于我们', 'info', '/pages/alliance/aboutus'],
  ['我的', 'user', '/pages/alliance/user/company/index'],
])

/** The home tells the first entry which union it shows. */
export const menuRow = entries(11, [
  ['企业入驻', 'store', 'teal', '/pages/alliance/settle'],
  ['行业大全', 'layout-grid', 'blue', '/pages/alliance/index'],
  ['美食专区', 'utensils', 'coral', '/pages/alliance/KRalliance?func=1&title=餐饮食品'],
  ['科技名录', 'cpu', 'violet', '/pages/alliance/companyCategory?func=2&title=科技名录'],
  ['找企业', 'search', 'sky', '/pages/alliance/category_search?category_name=全部企业'],
  ['IP联盟', 'contact-round', 'rose', '/pages/ipmake/unionpage/ip_alliance'],
  ['我的导航', 'compass', 'green', '/pages/alliance/user/company/edit/menu'],
  ['我的二维码', 'qr-code', 'slate', '/pages/alliance/user/company/edit/qrcode'],
  ['商家入口', 'log-in', 'clay', '/pages/alliance/login'],
  ['入驻指南', 'book-open-text', 'amber', 'sandbox://web/入驻指南'],
])

/**
 * Ids here and in the adverts are written by hand, so a new entry needs one that its list doesn't
 * have yet.
 */
export const floatingButtons = [
  { id: 31, name: '申请入驻', images_url: 'sandbox://images/flex_register.png', ...opens('/pages/alliance/settle') },
]

/**
 * Both are off where left out, which makes a plain picture advert.
 */
interface Kind {
  isVideo?: boolean
  isPaid?: boolean
}

/**
 * Gives the same advert under two sets of field names, `adv_*` and the plain ones, so a change to
 * one must reach the other. The kind is a number in `adv_type` but text in `type`. Advert 646 is a
 * video: 2 and '2', with `advert-646.mp4` as its address and the poster as its cover.
 */
function advert(id: number, look: Look, words: [string, string], target: string, { isVideo, isPaid }: Kind = {}) {
  const [headline, line] = words
  const picture = poster(look, headline, line)
  // The mark for paid adverts goes into the name and the title, not onto the poster: 704 is named
  // “春茶上新（广告）”, while its picture says “春茶上新”.
  const name = isPaid ? `${headline}（广告）` : headline
  const [type, url] = isVideo ? [2, `sandbox://videos/advert-${id}.mp4`] : [1, picture]
  return {
    id,
    adv_name: name,
    title: name,
    adv_type: type,
    adv_url: url,
    adv_cover: picture,
    bg_color: tones[look.tone].light,
    type: String(type),
    images_url: url,
    cover: picture,
    ...opens(target),
  }
}

/**
 * Sample companies are numbered from 101 in the order of the roster, so moving its rows makes
 * these links open other companies.
 */
const home = (company: number) => `/pages/alliance/companyDetails?id=${company}`

/**
 * These four are made once and shared by the banner, the showcase and the placements; changing one
 * changes it in each place where it stands.
 */
const tea = advert(704, { icon: 'leaf', tone: 'green' }, ['春茶上新', '静怡茶业，商友团购八折'], home(101), { isPaid: true })
const fair = advert(703, { icon: 'calendar-heart', tone: 'rose' }, ['商友对接会', '每月一场，带着需求来'], 'sandbox://web/商友对接会')
const factory = advert(702, { icon: 'bot', tone: 'blue' }, ['走进智能工厂', '一条产线的两周改造'], home(107), { isVideo: true, isPaid: true })
const coldChain = advert(646, { icon: 'truck', tone: 'sky' }, ['鲜达冷链', '从果园到门店的十二小时'], home(108), { isVideo: true })

/** The banner opens with the trade that it stands over. */
export const banner = (trade?: Trade) => [
  trade
    ? advert(700, trade, [trade.name, '优选企业，放心合作'], '/pages/alliance/category')
    : advert(700, { icon: 'handshake', tone: 'teal' }, ['商号联盟', '找对伙伴，生意更近一步'], '/pages/alliance/aboutus'),
  tea,
  fair,
]

export const showcase = [tea, factory, fair, coldChain]

/** Adverts that stand in company lists: after how many companies, and whose they are. */
export const placements = [
  { after: 5, advertiser: 101, adv: [tea, fair] },
  { after: 14, advertiser: 107, adv: [factory] },
]

/**
 * Put together once, at load. Without a trade the banner opens with the alliance's own advert,
 * whose `adv_url` is a picture; a video in that place would leave the `<img>` broken.
 */
export const aboutUs = `<p><img src="${banner()[0]!.adv_url}" alt=""></p>
<h3>我们是谁</h3><p>商号联盟是 Veldra 商友的企业名录。各行各业的企业在这里展示自己，按行业和地区找到彼此。</p>
<h3>入驻能得到什么</h3><ul><li>一个随时可以修改的企业主页</li><li>一间面向商友的供应链店铺</li><li>邀请上下游伙伴，组建自己的联盟</li></ul>
<h3>联系我们</h3><p>服务热线 400-939-6088，工作日 9:00 至 18:00。</p>`
