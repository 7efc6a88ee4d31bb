/** What a home of the alliance reads. The IP service answers the same four calls. */
import type { BottomMenuItem } from '@/api/group'
import { tokenless, plugin, tokenOptional } from '@/api/paths'
import type { Flag, Id, MenuItem, Page, PageQuery, PageShare, ServiceClient } from '@/api/service'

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

export interface AllianceIndex {
  shop_category: AllianceCategory[]
  share?: PageShare
}

export interface AllianceMenus {
  foot?: BottomMenuItem[]
  /** The row below the banner. */
  home_one?: MenuItem[]
  /** The floating buttons. */
  float?: MenuItem[]
}

type Menus<Names> = Names extends `${string},${string}`
  ? AllianceMenus
  : Names extends 'foot' ? BottomMenuItem[] : MenuItem[]

export const directoryOn = (request: ServiceClient) => ({
  /** The trades below `pid`, each with its own children; 0 gives the whole tree. */
  settleGoodsIndex: (data: { pid: Id, application?: string, other?: string }) =>
    request.get<AllianceIndex>(plugin('index', 'index'), data, tokenOptional),
  settleGoodsShoplist: (data: CompanyQuery) =>
    request.get<Page<AllianceListItem>>(plugin('index', 'shoplist'), data, tokenless),
  /** `pos_id` 2 is the banner, 3 the adverts that are shown in full. */
  advlist: (data: { pos_id: number, shop_category_id?: Id }) =>
    request.get<AllianceAdvert[]>(plugin('index', 'advlist'), data, tokenless),
  /** One name gives that menu, several joined by commas a record of menus. */
  bannerindex: <Names extends string>(data: { func: Names }) => request.get<Menus<Names>>('banner/index', data, tokenless),
})

export type AllianceDirectory = ReturnType<typeof directoryOn>
