/** A company's public pages and its supply shop. */
import type { Page } from '@/api/service'
import { guest, plugin, visitor } from './paths'
import { request } from './request'
import type * as Is from './types'

export const settleGoodsDetail = (data: { id: Is.Id }) =>
  request.get<Is.CompanyDetail>(plugin('index', 'detail'), data, guest)
export const history = (data: { func: 'history', id: Is.Id }) =>
  request.get<Is.HistoryEntry[]>(plugin('index', 'history'), data, guest)
export const pluginsactiongoodslist = (data: { type: 'qrcode', shop_id: Is.Id }) =>
  request.get<Page<Is.QrCodeEntry>>(plugin('goods', 'goodslist'), data, guest)
export const unionsliderlist = (data: { shop_id: Is.Id, brand_id: Is.Id }) =>
  request.get<{ brand: Is.AllianceSlide[] }>(plugin('slider', 'list'), data, guest)

type NavQuery = { shop_id: Is.Id } | Is.PageQuery & { id?: Is.Id }
/** A company's tools; without `shop_id` those of the member's own, or the one with that `id`. */
export const navList = (data: NavQuery) => request.get<Page<Is.AllianceNavEntry>>(plugin('nav', 'list'), data, visitor)
/** A company's navigation entries, or the one with that `id`. */
export const navGoodslist = (data: NavQuery) =>
  request.get<Page<Is.AllianceNavEntry>>(plugin('nav', 'navlist'), data, visitor)

export const supplyindex = (data: Is.SupplyQuery) => request.get<Is.SupplyIndex>(plugin('index', 'supply'), data, guest)
export const supplystore = (data: Is.SupplyQuery & { category_id?: Is.Id }) =>
  request.get<Is.SupplyStore>(plugin('index', 'supplystore'), data, guest)
export const supplydetail = (data: Is.SupplyQuery) =>
  request.get<Is.SupplyDetail>(plugin('index', 'detail2'), data, guest)
