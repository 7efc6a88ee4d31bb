/** A company's public pages. */
import { guest, plugin, visitor } from '@/api/paths'
import type { Flag, Id, MenuItem, Page, PageQuery } from '@/api/service'
import type { AllianceShare } from './directory'
import type { NavDraft } from './management'
import { request } from './request'
import type { SupplyGoods } from './supply'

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

export interface CompanyDetail {
  shop: AllianceCompany
  data: SupplyGoods[]
  slider: AllianceSlide[]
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
  request.get<CompanyDetail>(plugin('index', 'detail'), data, guest)
export const history = (data: { func: 'history', id: Id }) =>
  request.get<HistoryEntry[]>(plugin('index', 'history'), data, guest)
export const pluginsactiongoodslist = (data: { type: 'qrcode', shop_id: Id }) =>
  request.get<Page<QrCodeEntry>>(plugin('goods', 'goodslist'), data, guest)
export const unionsliderlist = (data: { shop_id: Id, brand_id: Id }) =>
  request.get<{ brand: AllianceSlide[] }>(plugin('slider', 'list'), data, guest)

type NavQuery = { shop_id: Id } | PageQuery & { id?: Id }
/** A company's tools; without `shop_id` those of the member's own, or the one with that `id`. */
export const navList = (data: NavQuery) => request.get<Page<AllianceNavEntry>>(plugin('nav', 'list'), data, visitor)
/** A company's navigation entries, or the one with that `id`. */
export const navGoodslist = (data: NavQuery) =>
  request.get<Page<AllianceNavEntry>>(plugin('nav', 'navlist'), data, visitor)
