/** What a settled company changes on its own pages. */
import type { SharedLink } from '@/api/live/types'
import { plugin, tokenOptional } from '@/api/paths'
import type { Flag, Id, Page, PageQuery } from '@/api/service'
import type { AllianceSlide, CompanyPage, NavDraft, QrCodeEntry } from './company'
import type { CategoryRow } from './membership'
import { request } from './request'

/** A new slide has no `id`, a picture no `cover`. */
export type SlideDraft = Partial<AllianceSlide>

export interface AllianceTeamMember {
  id: Id
  name: string
  logo: string
  /** HTML. */
  describe: string
  user?: { avatar: string, user_name_view: string } | null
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

/** Saves the fields of one section, or the company's trades. */
export const settleSave = (data: Partial<CompanyPage> | { category: CategoryRow[] }) =>
  request.post(plugin('index', 'save'), data)

// The union team
export const shopteamlist = (data: PageQuery) =>
  request.get<Page<AllianceTeamMember>>(plugin('index', 'MyTeam'), data)
export const shopteamdelete = (data: { ids: Id[] }) => request.post(plugin('index', 'RemoveTeamMember'), data)
export const inviteshareconfig = () => request.post<SharedLink>(plugin('index', 'InviteShareConfig'))

// Goods. Their categories are saved and deleted by GET.
export const goodsCategory = () => request.get<CompanyGoodsCategory[]>(plugin('goods', 'GoodsCategory'))
export const goodsCategorySave = (data: CompanyGoodsCategory) =>
  request.get(plugin('goods', 'GoodsCategorySave'), data)
export const goodsCategoryDelete = (data: { id: Id }) => request.get(plugin('goods', 'GoodsCategoryDelete'), data)
export const settleGoodsList = (data: PageQuery & ({ type: 'goods' } | { id: Id })) =>
  request.get<Page<CompanyGoods>>(plugin('goods', 'list'), data)
export const settleGoodsSave = (data: GoodsDraft) => request.post(plugin('goods', 'save'), data)
export const settleGoodsDelete = (data: { ids: Id }) => request.post(plugin('goods', 'delete'), data)

/** The QR codes of the member's company. */
export const settleGoodsGoodslist = (data: { type: 'qrcode' }) =>
  request.get<Page<QrCodeEntry>>(plugin('goods', 'goodslist'), data, tokenOptional)

// Navigation entries, which `navList` reads
export const navSave = (data: NavDraft) => request.post(plugin('nav', 'save'), data)
export const navDelete = (data: { ids: Id }) => request.post(plugin('nav', 'delete'), data)

// Brand slides
export const shopslidersliderlist = () => request.get<AllianceSlide[]>('shopslider/sliderlist')
export const shopslidersliderinfo = (data: { id: Id }) =>
  request.get<AllianceSlide>('shopslider/sliderinfo', data)
export const shopslidersaveslider = (data: SlideDraft) => request.post('shopslider/saveslider', data)
export const shopslidersliderdelete = (data: { id: Id }) => request.get('shopslider/sliderdelete', data)
