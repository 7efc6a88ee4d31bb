/** A company's supply shop. */
import { tokenless, plugin } from '@/api/paths'
import type { Flag, Id } from '@/api/service'
import type { CompanyPage, SupplyGoods } from './company'
import { request } from './request'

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

export const supplyindex = (data: SupplyQuery) => request.get<SupplyIndex>(plugin('index', 'supply'), data, tokenless)
export const supplystore = (data: SupplyQuery & { category_id?: Id }) =>
  request.get<SupplyStore>(plugin('index', 'supplystore'), data, tokenless)
export const supplydetail = (data: SupplyQuery) =>
  request.get<SupplyDetail>(plugin('index', 'detail2'), data, tokenless)
