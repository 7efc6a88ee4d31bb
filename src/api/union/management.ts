/** What a settled company changes on its own pages. */
import type { Page } from '@/api/service'
import { plugin, visitor } from './paths'
import { request } from './request'
import type * as Is from './types'

/** Saves the fields of one section, or the company's trades. */
export const settleSave = (data: Partial<Is.CompanyPage> | { category: Is.CategoryRow[] }) =>
  request.post(plugin('index', 'save'), data)

// The union team
export const shopteamlist = (data: Is.PageQuery) =>
  request.get<Page<Is.AllianceTeamMember>>(plugin('index', 'MyTeam'), data)
export const shopteamdelete = (data: { ids: Is.Id[] }) => request.post(plugin('index', 'RemoveTeamMember'), data)
export const inviteshareconfig = () => request.post<Is.Invitation>(plugin('index', 'InviteShareConfig'))

// Goods. Their categories are saved and deleted by GET.
export const goodsCategory = () => request.get<Is.CompanyGoodsCategory[]>(plugin('goods', 'GoodsCategory'))
export const goodsCategorySave = (data: Is.CompanyGoodsCategory) =>
  request.get(plugin('goods', 'GoodsCategorySave'), data)
export const goodsCategoryDelete = (data: { id: Is.Id }) => request.get(plugin('goods', 'GoodsCategoryDelete'), data)
export const settleGoodsList = (data: Is.PageQuery & ({ type: 'goods' } | { id: Is.Id })) =>
  request.get<Page<Is.CompanyGoods>>(plugin('goods', 'list'), data)
export const settleGoodsSave = (data: Is.GoodsDraft) => request.post(plugin('goods', 'save'), data)
export const settleGoodsDelete = (data: { ids: Is.Id }) => request.post(plugin('goods', 'delete'), data)

/** The QR codes of the member's company. */
export const settleGoodsGoodslist = (data: { type: 'qrcode' }) =>
  request.get<Page<Is.QrCodeEntry>>(plugin('goods', 'goodslist'), data, visitor)

// Navigation entries, which `navList` reads
export const navSave = (data: Is.NavDraft) => request.post(plugin('nav', 'save'), data)
export const navDelete = (data: { ids: Is.Id }) => request.post(plugin('nav', 'delete'), data)

// Brand slides
export const shopslidersliderlist = () => request.get<Is.AllianceSlide[]>('shopslider/sliderlist')
export const shopslidersliderinfo = (data: { id: Is.Id }) =>
  request.get<Is.AllianceSlide>('shopslider/sliderinfo', data)
export const shopslidersaveslider = (data: Is.SlideDraft) => request.post('shopslider/saveslider', data)
export const shopslidersliderdelete = (data: { id: Is.Id }) => request.get('shopslider/sliderdelete', data)
