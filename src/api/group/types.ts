/** What the member service sends and takes. Flags come as a number or its text. */
import type { MenuItem, Page } from '@/api/service'
import type { UserRecord } from '@/store'

export interface PageQuery {
  page: number
  page_size?: number
}

export type Flag = number | string
export type AccountType = 'person' | 'company'
type Money = number | string

export interface SmsRequest {
  accounts: string
  /** "sms" for a sign-in, otherwise what the code is for, such as "edit_mobile". */
  type: string
}

export interface SmsCheck extends SmsRequest {
  verify: string
}

export interface Profile {
  avatar: string
  nickname: string
  /** 0 unset, 1 female, 2 male. */
  gender: number
  province: string
  city: string
}

export interface GradePromptData {
  icon_l: string
  icon_r: string
  title: string
  icon: string
  tips: string
  btn: PictureButton
}

export interface PictureButton {
  background: string
  text: string
}

export type Member = UserRecord & Profile & {
  balance: Money
  contribute: Money
  integral: Money
  /** The phone number with its middle hidden. */
  mobile_security: string
  /** The invitation code. */
  number_code: number | string
  /** Days signed in without a gap. */
  signin_day: number
  grade_name: string
  /** `agent_type`: the kind of region the grade holds, 1 province to 4 street. */
  grade_info: '' | { agent_type: Flag }
  /** -1 while the grade asks for a region to be claimed. */
  grade_status: Flag
  grade_prop_data?: GradePromptData
  select_area_btn?: PictureButton
}

export type MemberTitles = Record<`home_usercenter_title${1 | 2 | 3 | 4 | 5 | 6}`, string>
export type MemberMenus = Record<'member' | 'share' | 'manage', MenuItem[]>

export interface PortalBannerItem extends MenuItem {
  /** 1 a picture, 2 a video. */
  type: Flag
  bg_color: string
}

export interface BottomMenuItem extends MenuItem {
  /** 1: drawn `width` units wide. */
  is_home?: Flag
  width?: Flag
  bg_color?: string
  bg_active_color?: string
  bizgroup_unreadnum?: Flag
}

export interface HomePortal {
  banner: PortalBannerItem[]
  float: Partial<Record<'video' | 'member' | 'service', Pick<MenuItem, 'images_url' | 'event_type' | 'event_value'>>>
  home_bizgroup_one: MenuItem[]
  menu_bottom: BottomMenuItem[]
  /** Place of the current entry in `menu_bottom`, from 1. */
  bottomnavigationnum: Flag
}

/** A cell of the main bottom menu. */
export interface FootMenuItem {
  text: string
  images_url_no: string
  /** The fifth cell's icon, by its name in the former web site's icon font. */
  iconPath?: string
  /** A path of the former web site, a route or a web address. */
  linkurl: string
  is_login: boolean | number
  /** -1: `linkurl` is a route of the app. */
  event_type: number | string
  child?: Omit<FootMenuItem, 'images_url_no' | 'child'>[]
}

export interface App extends Omit<MenuItem, 'images_url'> {
  imgurl: string
}

export interface SearchCategory {
  id: number
  name: string
  children: { id: number, name: string }[]
}

export interface SettleIn {
  banner: Pick<PortalBannerItem, 'images_url' | 'bg_color'>[]
  data: { value: number, image: string, image_active: string, data: MenuItem[] }[]
}

export interface Region {
  name: string
  items?: Region[]
}

export interface Agreement {
  name: string
  /** HTML. */
  value: string
}

export interface Settings {
  /** The entry tagged "logOut" signs out, any other opens its `url`. */
  menu: { title: string, tag: string, url: string }[]
}

export interface YoungMode {
  img: string
  title: string
  content: string[]
  button_title: string
  button_no_title: string
}

export interface FeedbackForm {
  content?: { title: string, max_len: number, tips: string }
  img?: { title: string }
}

export interface ShareCode {
  avatar: string
  user_name_view: string
  qrcode: string
  share: { url: string, title: string, content: string, image: string }
}

/** What the version check says. */
export interface UpdateInfo {
  version: string
  user_version: string
  /** 1 when a newer version is offered. */
  update: Flag
  /** Only the text "0" lets the member put the update off. */
  is_force: Flag
  update_type: string
  update_title: string
  update_log: string
  /** The resource package. */
  updatekrnurl: string
  updatekrn_text: string
  /** The full package for Android. */
  updateapkurl: string
  updateapk_text: string
  updateiosurl: string
  bottom: string
  image: string
  name: string
  company_name: string
  copyright: string
  menu?: { about: { name: string, tag: string, event_value: string }[] }
}

export type Ledger = 'integral' | 'balance' | 'contribute'

/** A movement of points, balance or contribution value: the amount and what was left stand under the ledger's name. */
export type LedgerRecord = Partial<Record<`operation_${Ledger}` | `new_${Ledger}`, Money>> & {
  /** 1 a credit, anything else a debit. */
  type: Flag
  msg: string
  add_time_time: string
}

export interface Exchange {
  integral: { integral: Money }
  /** Points for one of what they are exchanged into. */
  rate: number
}

export interface SignInDay {
  date: string
  signin: Flag
}

export interface SignInMonth {
  data: SignInDay[]
  /** Days in all. */
  sign_count: number
}

export interface SignInRecord {
  id: number
  signin_date: string
  integral: number
}

export interface RankedMember {
  id: number
  avatar: string
  nickname: string
  integral: number
}

export type Team = Page<Omit<RankedMember, 'id'> & { username: string, add_time_format: string }> & {
  integral_total: number
}
export type PointsGoods = Page<{ id: number, images: string, title: string, price: number }> & { integral: number }

export interface Bank {
  bank_name: string
  bank_code: string
}

export interface BankCard {
  id: number
  card_text: string
}

/** A new card whose bank the member typed. */
export type TypedCard = Record<'real_name' | 'id_card' | 'bank_name' | 'account_sn' | 'bank_mobile', string> & { is_default: 1 }
/** A new card of a bank from the list: the same facts go by other names. */
export type ListedCard = Bank & Record<'account_name' | 'card_sn' | 'account_sn' | 'bank_branch' | 'mobile', string> & {
  is_default: 1
}

export interface WithdrawalStart {
  can_cash_max_money: Money
  cash_data: { can_cash_total: Money, can_consume_total: Money, desc: string }
  user_bank: Partial<BankCard>
}

export interface Withdrawal {
  id: number
  add_time: string
  status_name: string
  money: Money
  cash_no: string
}

export type WithdrawalMonths = Page<{ title: string, list: { add_time_text: string, money: Money }[] }> & {
  /** Withdrawn in all. */
  cash_money: Money
}

export interface IdentityCheck {
  check_account_list: { value: string }[]
  tips: { title: string, content: string }
}

export interface Consumption {
  can_consume_total: Money
  nav: MenuItem[]
}

/** A region that a grade may hold. */
export interface RegionEntry {
  id: number | string
  name: string
  /** Held by another member. */
  disable: boolean
}

export interface Grade {
  id: number
  grade_name: string
  grade_image: string
  agent_type: Flag
  bg1: string
  btn1: string
  btn1_text: string
  btn2: string
}

export interface GradeDetail {
  info: { id: number, grade_name: string, grade_image: string, grade_price: Money, grade_desc: string }
  /** `payment` is the provider's word: "Weixin" or "Alipay". */
  payment: { id: number, name: string, logo?: string, payment: string }[]
  price_data: { name: string, number: number, price: Money }[]
  banner: { images_url: string }[]
  images: Partial<Record<'bg1' | 'btn1' | 'btn1_text' | 'btn2' | 'bg2' | 'btn3' | 'bg3' | 'bg4' | 'btn4', string>>
  user?: { title: string, vip_balance: Money }
}

export interface GradeOrder {
  id: number | string
  number: number
  payment_id: number | string
  region_id?: number | string
}

export interface GradePayment {
  /** Of the order. */
  id: number
  payment_id: number | string
  /** The platform's name. */
  application_client_type: string
}

export interface Partners {
  banner_list: { partner_banner?: { images_url: string }[], partner_join?: { images_url: string }[] }
  grade_list: Grade[]
  page_total: number
}

export interface PartnerShop {
  url: string
  logo: string
  name: string
}

export interface ShowcaseGoods {
  title: string
  price: Money
  images: string
  /** 1 the text at the left, 2 at the right. */
  position: Flag
  goods_url: string
  bg3?: string
  bg4?: string
  btn4?: string
  /** An advert in place of goods. */
  adv?: { adv_type: Flag, adv_url: string, adv_cover: string, adv_target_type: Flag, adv_target: string }[]
}

export type Showcase = Page<ShowcaseGoods> & { category: { id: number, name: string }[] }

export interface Earnings<Total = Money> {
  income_total: Total
  /** 1 while the member lets amounts be shown. */
  is_display: Flag
}

export interface Income extends Earnings<{ name: string, value: Money }> {
  list: { name: string, value: Money }[]
  content: string
}

export type IncomeDetails = Earnings & Page<{ name: string, time: string, value: Money }>

export type SharedOrders = Earnings & Page<{
  shop_name: string
  shop_logo: string
  items: { images: string, title: string, total_price: Money, cashback_amount?: Money }[]
}>

export interface Shop {
  id: number | string
  name: string
  logo: string
  banner: string
  describe: string
}

export interface ShopGoods {
  id: number
  images: string
  name: string
  min_price: Money
}

export interface ShopSwitches {
  /** Joined by commas. */
  goods_ids: string
  synchronizationvideo: Flag
  open_select_goods: Flag
  open_category: Flag
}

/** With `redirect` the member has no shop yet, and `msg` says so. */
export type ShopSelection = Page<ShopGoods> & ShopSwitches & { redirect?: boolean, msg?: string }

export interface ShopCategory {
  id: number
  name: string
  items: { id: number, name: string }[]
}

export type CategoryGoods = Page<ShopGoods> & {
  category: ShopCategory[]
  /** Those below the first category. */
  cate_items: ShopCategory['items']
  shop_url: string
}
