/** The member's own shop. */
import type { Flag, Money, Page, PageQuery } from '@/api/service'
import { request } from './request'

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

/**
 * Read as part of `ShopSelection` and posted back in the same shape by
 * `DistributionselectGoodsSave`.
 */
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

/**
 * One page of goods together with the two-level category tree; `cate_items` has the shape of a
 * category's own `items`.
 */
export type CategoryGoods = Page<ShopGoods> & {
  category: ShopCategory[]
  /** Those below the first category. */
  cate_items: ShopCategory['items']
  shop_url: string
}

export const DistributionShopSetting = () => request.get<Shop>('Distribution/ShopSetting')
/**
 * Takes a whole `Shop`, `id` included, so changing one field means sending the others as
 * `DistributionShopSetting` returned them.
 */
export const DistributionShopSettingSave = (data: Shop) => request.post('Distribution/ShopSettingSave', data)
/**
 * `goods_ids` goes along with each page request, as one text such as "12,15" rather than an array.
 */
export const DistributionselectGoods = (data: PageQuery & { goods_ids: string }) =>
  request.get<ShopSelection>('Distribution/selectGoods', data)
/**
 * All four fields are required: flipping one switch still sends the other two and `goods_ids`.
 */
export const DistributionselectGoodsSave = (data: ShopSwitches) => request.post('Distribution/selectGoodsSave', data)
export const DistributionCategoryProducts = (data: PageQuery & { id: number }) =>
  request.get<CategoryGoods>('Distribution/CategoryProducts', data)
