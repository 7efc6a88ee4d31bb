/** Templates of brand pages, and what members have filled into them. */
import dayjs from 'dayjs'
import { state } from '../../state'
import { picture } from '../defined-pages'
import { handInVoucher, ordersOf, paidUntil, placeOrder } from './orders'

/**
 * Ids follow the place: tem_id 1 to 3, link_id 5 to 7. Brands keep the tem_id in `tmpid` and
 * orders keep it in `item`, so append new templates at the end, or stored records will point to
 * another one.
 */
export const templates = [
  { name: '企业官网', info: '一页讲清公司、产品与联系方式，适合制造和贸易企业。', price: '398', subject: 'tea' },
  { name: '门店名片', info: '把招牌和口碑放在最前面，顾客扫码就能找到你。', price: '598', subject: 'flower' },
  { name: '创始人专访', info: '用一段经历建立信任，适合顾问、讲师与创业者。', price: '898', subject: 'book' },
].map((template, at) => ({ ...template, tem_id: at + 1, link_id: at + 5 }))

export type Template = typeof templates[number]

/**
 * The placeholder is built from the label, so renaming a field changes its hint too.
 */
const line = (diy_type: string, tp_name: string, tp_must: number) =>
  ({ data_type: 0, diy_type, tp_name, tp_must, placeholder: `请输入${tp_name}` })
const pictures = (diy_type: string, tp_name: string) => ({ data_type: 15, diy_type, tp_name, tp_must: 1 })

interface Section {
  name: string
  icon: string
  is_must: number
  /** Without them it is a formatted text. */
  fields?: { data_type: number, diy_type: string }[]
}

/**
 * The keys are the names that a brand lists in `written`. Each `diy_type` is also the key of that
 * field in `Content`; a section without fields, like `story`, is stored under its own key.
 */
export const sections: Record<string, Section> = {
  base: {
    name: '基本资料',
    icon: 'icox-dianpu',
    is_must: 1,
    fields: [line('name', '品牌名称', 1), line('slogan', '一句介绍', 0), pictures('logo', '品牌标志')],
  },
  story: { name: '品牌故事', icon: 'icox-xiaoxi', is_must: 1 },
  goods: { name: '产品图片', icon: 'icox-liwu', is_must: 0, fields: [pictures('goods', '产品图片')] },
  qrcode: { name: '联系方式', icon: 'icox-erweima', is_must: 0, fields: [line('phone', '联系电话', 0), pictures('qrcode', '二维码')] },
}

type Pictures = { images: { url: string, filename?: string }[] }

/**
 * All keys are optional, since a brand holds only what has been filled in. The page builder takes
 * a missing key as a section to leave out.
 */
export interface Content extends Partial<Record<'name' | 'slogan' | 'story' | 'phone', string>>,
  Partial<Record<'logo' | 'goods' | 'qrcode', Pictures>> {}

export interface Brand {
  id: number
  memberId: number
  /**
   * The `tem_id` of its template. `brandOf` returns the first match, so a member should have no
   * more than one brand for each template.
   */
  tmpid: number
  is_diy: number
  /** The sections that have been saved. */
  written: string[]
  content: Content
}

const images = (...names: string[]) => ({ images: names.map(name => ({ url: picture(name), filename: `${name}.png` })) })

/**
 * The seed varies the pictures and the year, so that examples differ. With seed 0 and subject
 * "tea" it gives logo-brand-0, goods-tea-1 to goods-tea-3, qrcode-40 and the year 2006.
 */
export const exampleOf = (name: string, slogan: string, subject: string, seed: number): Content => ({
  name,
  slogan,
  logo: images(`logo-brand-${seed}`),
  story: `<p>${name}创立于 ${2006 + seed} 年，从一间小作坊起步。${slogan}，是我们十几年来只做的一件事。</p><p>欢迎商友来访，茶已备好。</p>`,
  goods: images(...[1, 2, 3].map(at => `goods-${subject}-${seed + at}`)),
  phone: `020-3800 ${1200 + seed}`,
  qrcode: images(`qrcode-${40 + seed}`),
})

const onShow = [
  ['岭南茶业', '自有茶园，定制企业茶礼', 'tea'],
  ['花间集', '每周一束，送到办公室', 'flower'],
  ['明德书院', '陪经营者读完一百本书', 'book'],
  ['光合灯具', '让每张办公桌都不伤眼', 'lamp'],
  ['青禾果园', '清晨采摘，当天送达', 'fruit'],
  ['远航皮具', '一只包，用十年', 'bag'],
  ['云栖酒庄', '为每一场宴请选对酒', 'wine'],
  ['礼遇商行', '节日礼盒，五十份起订', 'gift'],
] as const

/** The first is the sample member's, who has begun a second one too. */
export const allBrands = () => state<Brand[]>('legacy-brands', () => [
  ...onShow.map(([name, slogan, subject], at) => {
    // Each brand gets a member of its own, while the templates go round: the fourth, at 3, belongs
    // to 10004 and uses template 3 % 3 = 0, whose tem_id is 1.
    const [memberId, { tem_id, price }] = [10001 + at, templates[at % templates.length]!]
    // Whether a page is on show is read from the orders, not from the brand, so each sample needs
    // a paid one. The check is dated 40 or more days back, which makes the order count at once and
    // leaves some 325 of its twelve months' days for the first brand. Building the brands thus
    // also writes to the state of the orders.
    handInVoucher(placeOrder(memberId, 'ipc', String(tem_id), price, 12), picture('voucher'), dayjs().subtract(40 + at, 'day').valueOf())
    const content = exampleOf(name, slogan, subject, at)
    return { id: at + 1, memberId, tmpid: tem_id, is_diy: at % 2, written: Object.keys(sections), content }
  }),
  { id: 9, memberId: 10001, tmpid: 2, is_diy: 0, written: ['base', 'story'], content: { name: '岭南茶舍', logo: images('logo-brand-9'), story: '<p>一间开在老街上的茶舍。</p>' } },
])

/**
 * An undefined member id matches nothing, so visitors who are not signed in can be passed straight
 * through.
 */
export const brandOf = (memberId: number | undefined, { tem_id }: Template) =>
  allBrands().find(brand => brand.memberId === memberId && brand.tmpid === tem_id)
/**
 * Takes text as well as numbers, because the id may come from a request. A missing one becomes
 * NaN, which equals no tem_id.
 */
export const templateOf = (tmpid: unknown) => templates.find(({ tem_id }) => tem_id === Number(tmpid))
/**
 * Orders keep the bought template as text, hence the conversion; a number would match none of
 * them.
 */
export const ordersFor = ({ memberId, tmpid }: Brand) => ordersOf(memberId, 'ipc', String(tmpid))
/**
 * Dates written as YYYY-MM-DD compare correctly as text, and the last paid day still counts.
 * Without a checked order the date is the empty text, which sorts before any day: brand 9, whose
 * order 5001 starts out unpaid, is not on show until a voucher for it has been checked.
 */
export const isOnShow = (brand: Brand) => paidUntil(ordersFor(brand)) >= dayjs().format('YYYY-MM-DD')
