/** A company's public pages. */
import { tokenless, plugin, tokenOptional } from '@/api/paths'
import type { Flag, Id, MenuItem, Page, PageQuery, PageShare } from '@/api/service'
import { request } from './request'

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

export type RegionNames = Record<'province_name' | 'city_name' | 'county_name', string>

export interface AllianceCompany extends CompanyPage, RegionNames {
  id: Id
  /** A line of plain text about it. */
  content: string
  category_name: string
  nature: string
  /** Which form its home page has: 1 the alliance's own, 0 a member company's. */
  is_korvanel: Flag
  share?: PageShare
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

export const settleGoodsDetail = (data: { id: Id }) =>
  request.get<CompanyDetail>(plugin('index', 'detail'), data, tokenless)
export const history = (data: { func: 'history', id: Id }) =>
  request.get<HistoryEntry[]>(plugin('index', 'history'), data, tokenless)
export const pluginsactiongoodslist = (data: { type: 'qrcode', shop_id: Id }) =>
  request.get<Page<QrCodeEntry>>(plugin('goods', 'goodslist'), data, tokenless)
export const unionsliderlist = (data: { shop_id: Id, brand_id: Id }) =>
  request.get<{ brand: AllianceSlide[] }>(plugin('slider', 'list'), data, tokenless)

type NavQuery = { shop_id: Id } | PageQuery & { id?: Id }
/** A company's tools; without `shop_id` those of the member's own, or the one with that `id`. */
export const navList = (data: NavQuery) => request.get<Page<AllianceNavEntry>>(plugin('nav', 'list'), data, tokenOptional)
/** A company's navigation entries, or the one with that `id`. */
export const navGoodslist = (data: NavQuery) =>
  request.get<Page<AllianceNavEntry>>(plugin('nav', 'navlist'), data, tokenOptional)
