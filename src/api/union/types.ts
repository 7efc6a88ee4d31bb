/** What the alliance service sends and takes. */
import type { BottomMenuItem } from '@/api/group'
import type { Flag, Id, MenuItem } from '@/api/service'
import type { UserRecord } from '@/store'

export type { Flag, Id } from '@/api/service'

export interface PageQuery {
  page: number
  page_size: number
}

/** A trade, on one of three levels. */
export interface AllianceCategory {
  id: Id
  name: string
  /** "default": a tap lists its companies in place; anything else opens the next level. */
  template_type: string
  icon: string
  children: AllianceCategory[]
  /** 0: a company that picks this trade has no words of its own to add. */
  showChild?: Flag
}

export interface AllianceAdvert {
  id: Id
  /** "广告" in either label marks an advertisement. */
  adv_name: string
  title: string
  /** 1 a picture, otherwise a video. */
  adv_type: Flag
  adv_url: string
  adv_cover: string
  bg_color: string
  event_type: Flag
  event_value: string
  /** `adv_type`, `adv_url` and `adv_cover` once more, as the full-screen viewer reads them. */
  type: Flag
  images_url: string
  cover: string
}

export interface AllianceListItem {
  /** 0 on an advert among a union's members. */
  id: Id
  /** 1 a company, 2 a union. */
  type: Flag
  name: string
  logo: string
  logo_long: string
  simple_desc: string
  seo_keywords: string
  /** "default": the company has a profile rather than a home page. */
  template_type: string
  /** Adverts that stand in the entry's place. */
  adv: AllianceAdvert[]
}

export interface CompanyQuery extends PageQuery {
  /** The union whose members are meant; 0 for the whole alliance. */
  pid?: Id
  /** Empty for all trades. */
  category_id?: Id
  keywords?: string
  /** 0 for all regions. */
  city_id?: Id
  id?: ''
}

export interface AllianceShare {
  url: string
  title: string
  content: string
  image: string
}

export interface AllianceIndex {
  shop_category: AllianceCategory[]
  share?: AllianceShare
}

export interface AllianceMenus {
  foot?: BottomMenuItem[]
  /** The row below the banner. */
  home_one?: MenuItem[]
  /** The floating buttons. */
  float?: MenuItem[]
}

/** The company's texts that are HTML. */
export type CompanyHtmlField =
  | 'describe' | 'operate' | 'qualifications' | 'certificate' | 'project_case' | 'other'
  | 'admin' | 'financial' | 'legal' | 'market'

/** What a company writes on its pages. */
export interface CompanyPage extends Record<CompanyHtmlField, string> {
  name: string
  logo: string
  /** JSON of a list of records with a `url`; may be empty, missing or malformed. */
  banner?: string | null
  legal_person: string
  establish: string
  contacts_tel: string
  contacts_mail: string
  service_tel: string
  fax: string
  address: string
  /** Its own site: a route or a web address. */
  url: string
  service_weixin_qrcode: string
  service_line_qrcode: string
}

type RegionNames = Record<'province_name' | 'city_name' | 'county_name', string>

export interface AllianceCompany extends CompanyPage, RegionNames {
  id: Id
  /** A line of plain text about it. */
  content: string
  category_name: string
  nature: string
  /** Which form its home page has: 1 the alliance's own, 0 a member company's. */
  is_korvanel: Flag
  share?: AllianceShare
  /** A route or a web address. */
  union_url: string
}

export interface AllianceSlide {
  id: Id
  name: string
  /** 1 a picture, 2 a video. */
  type: Flag
  /** The picture, or the video. */
  images_url: string
  cover: string
}

/** A new slide has no `id`, a picture no `cover`. */
export type SlideDraft = Partial<AllianceSlide>

export interface CompanyDetail {
  shop: AllianceCompany
  data: SupplyGoods[]
  slider: AllianceSlide[]
}

export interface NavDraft {
  /** 0 for a new entry. */
  id: Id
  title: string
  icon: string
  is_show: Flag
  sort: Flag
  /** HTML. */
  content: string
}

export interface AllianceNavEntry extends NavDraft {
  /** A route or a web address. */
  url: string
  /** "webview" for a web page, otherwise the mode that `$toroute` opens it in. */
  type: string
}

export type HistoryEntry = Pick<MenuItem, 'id' | 'name' | 'images_url' | 'event_type' | 'event_value'>

export interface QrCodeEntry {
  id: Id
  name: string
  price: string | null
  /** Empty while the slot has no picture. */
  images_url: string
  sort: Flag
  add_time: string
  /** The caption on the company's own screen. */
  text?: string
}

/** One of the trades that a company has chosen, as its forms send it. */
export interface CategoryRow {
  label: string
  required: boolean
  /** 0 while nothing is picked. */
  category_id: Id
  category_other: string
  name: string
  showChild: boolean
}

export interface Application {
  /** The union applied to; 0 for the alliance itself. */
  pid: Id
  company_name: string
  province: Id
  city: Id
  county: Id
  address: string
  category: CategoryRow[]
}

/** The member's application, which becomes the company's record. Until there is one, `id` is 0 or missing. */
export interface SettleRecord extends Partial<CompanyPage & RegionNames & Omit<Application, 'category'>> {
  id?: Id
  /** 0 under review, 3 turned down. */
  status?: Flag
  category?: { category_id: Id, name: string, category_other?: string }[]
  /** The first of `category`. */
  category_id?: Id
  base_config?: { is_service_info?: Flag }
}

export type AllianceMember = UserRecord & {
  avatar: string
  nickname: string
  mobile_security: string
  grade_info?: '' | { grade_name: string } | null
  /** 2 once the member's company is settled. */
  shop_status?: Flag
}

export interface AllianceTeamMember {
  id: Id
  name: string
  logo: string
  /** HTML. */
  describe: string
  user?: { avatar: string, user_name_view: string } | null
}

export interface Invitation {
  href: string
  title: string
  summary: string
  imageUrl: string
}

export interface GoodsDraft {
  /** 0 for new goods. */
  id: Id
  name: string
  price: string
  images_url: string
  sort: Flag
  /** 0 for none. */
  shop_category_id?: Id
}

export interface CompanyGoods extends GoodsDraft {
  /** The picture that its form shows. */
  icon: string
  shop_category_name?: string
}

export interface CompanyGoodsCategory {
  /** Empty for a new one. */
  id: Id
  name: string
  sort: Flag
}

export interface SpecValue {
  name: string
  images?: string
  /** State words: "active", "disabled" or empty. */
  is_active: string
  is_dont: string
  is_disabled: string
}

export interface SpecGroup {
  name: string
  value: SpecValue[]
}

export interface SupplyGoods {
  id: Id
  title: string
  images: string
  shop_category_id: Id
  specifications?: { choose?: SpecGroup[] | '' | null }
}

export interface SupplyGoodsGroup {
  id: Id
  name: string
  goods?: SupplyGoods[]
}

/** Leads to the goods of the shop that it names. */
export interface SupplyShowcaseEntry {
  shop_id: Id
  title: string
  images: string
}

export interface SupplyShop extends Partial<CompanyPage> {
  id: Id
  name: string
  apply_image: string
  info_image: string
  /** The first ten of the shops that supply it. */
  merchants?: { id: Id, name: string }[]
  merchants_count?: number
}

export interface ShopNavigationEntry {
  name: string
  url?: string
  items?: { name: string, url: string }[]
}

export interface SupplyQuery {
  id: Id
  keywords?: string
}

export interface SupplyDetail {
  shop: SupplyShop
  /** `type` 1 a picture, 2 a video. */
  slider: { images_url: string, type?: Flag }[]
  data: SupplyGoodsGroup[]
}

export interface SupplyIndex extends SupplyDetail {
  /** Two routes. */
  links: { join_url: string, introduce_url: string }
  shop_navigation: ShopNavigationEntry[]
  /** The alliance draws these as groups, the short-video platform as single pictures. */
  data: (SupplyGoodsGroup & SupplyShowcaseEntry)[]
}

export interface StoreEntry {
  id: Id
  title: string
  images: string
  price: string
  original_price: string
  /** A route. */
  goods_url: string
}

export interface SupplyStore extends Pick<SupplyIndex, 'shop' | 'links' | 'slider'> {
  category: { id: Id, name: string }[]
  data: StoreEntry[]
}
