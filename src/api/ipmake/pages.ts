/** The pages, and all else that the service's shop plug-in keeps. Every call carries the token where one is stored. */
import { plugin } from '@/api/paths'
import type { Flag, Id, Page } from '@/api/service'
import type { SupplyDetail, SupplyIndex, SupplyQuery } from '@/api/union'
import { request } from './parameterrequest'
import type * as Is from './types'

/** `auth_type` 0 lists personal pages, 1 those of companies. */
export const pluginsindex = (data: { auth_type: Flag }) => request.get<Is.IpDirectory>(plugin('index', 'shoplist'), data)
export const pluginsindexdetail = (data: { id: Id }) => request.get<Is.IpPageDetail>(plugin('index', 'detail'), data)
export const pluginsactionnavlist = (data: { shop_id: Id }) => request.get<Is.IpNavigation>(plugin('nav', 'navlist'), data)
/** The text behind a navigation entry. */
export const pluginsindexlist = (data: { id: Id }) =>
  request.get<Page<{ title: string, content: string }>>(plugin('nav', 'list'), data)
export const pluginsindexnewslist = (data: { shop_id: Id }) => request.get<Page<Is.IpNews>>(plugin('news', 'list'), data)
export const pluginsindexvisitlist = (data: { shop_id: Id, page?: number, page_size?: number }) =>
  request.get<Page<Is.IpVisitor>>(plugin('visit', 'list'), data)
export const pluginsactionipmakeqrcodelist = (data: { type: 'qrcode', shop_id: Id }) =>
  request.get<Page<{ images_url: string, name: string }>>(plugin('goods', 'goodslist'), data)
export const pluginssliderlist = (data: { shop_id: Id, brand_id: Id }) =>
  request.get<{ brand: Is.IpSlide[] }>(plugin('slider', 'list'), data)

export const supplyindex = (data: SupplyQuery) => request.get<SupplyIndex>(plugin('index', 'supply'), data)
export const supplydetail = (data: SupplyQuery) => request.get<SupplyDetail>(plugin('index', 'detail2'), data)

/** The pages that the member follows. */
export const pluginsindexinterest = (data: { auth_type: Flag }) =>
  request.get<Page<{ shop_info?: Is.IpPageEntry }>>(plugin('shopfavor', 'index'), data)
/** Follows a page, or follows it no more. */
export const pluginsindexnewsfavor = (data: { id: Id }) => request.get(plugin('shopfavor', 'favor'), data)

/** The code of the exchange's reply to a member without a page; its `data` is a `PageSuggestion`. */
export const NEEDS_OWN_PAGE = -102
export const pluginsactioninterchange = (data: { to_shop_id: Id, type: 'invite' | 'agree' | 'decline' }) =>
  request.get<Is.InvitationSent | Is.PageSuggestion | [] | null>(plugin('index', 'interchange'), data, { answer: NEEDS_OWN_PAGE })

/** The member's own page of that template type. */
export const pluginsindexinfo = (data: { template_type: string }) => request.get<Is.IpPage>(plugin('index', 'info'), data)
/** Stores the sections that are sent and leaves the others. */
export const pluginsindexsave = (data: { template_type: string } & Is.IpSections) => request.post(plugin('index', 'save'), data)

/** The member's brand publicity. */
export const pluginsindexgoodslist = () => request.post<Is.IpSlide[]>(plugin('slider', 'list'))
/** Replaces the whole of it. */
export const pluginsindexgoodsbatch = (slides: Is.IpSlide[]) => request.post(plugin('slider', 'batch'), slides)

/** The member's goods, or the one with that `id`. */
export const pluginsindexshoplist = (data?: { page_size: number, page: number, id: Id }) =>
  request.post<Page<Is.IpGoods>>(plugin('goods', 'list'), data)
export const pluginsindexshopgoodssave = (data: Is.IpGoodsDraft) => request.post(plugin('goods', 'save'), data)
export const pluginsindexgoodsstatusupdate = (data: { id: Id, field: 'is_enable', state: 0 | 1 }) =>
  request.post(plugin('goods', 'statusupdate'), data)
