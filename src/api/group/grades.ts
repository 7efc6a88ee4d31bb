/** Partner grades, and buying one. */
import type { Flag, Money, Page, PageQuery } from '@/api/service'
import { request } from './request'

export interface GradePromptData {
  icon_l: string
  icon_r: string
  title: string
  icon: string
  tips: string
  btn: PictureButton
}

export interface PictureButton {
  background: string
  text: string
}

/** A region that a grade may hold. */
export interface RegionEntry {
  id: number | string
  name: string
  /** Held by another member. */
  disable: boolean
}

export interface Grade {
  id: number
  grade_name: string
  grade_image: string
  agent_type: Flag
  bg1: string
  btn1: string
  btn1_text: string
  btn2: string
}

export interface GradeDetail {
  info: { id: number, grade_name: string, grade_image: string, grade_price: Money, grade_desc: string }
  /** `payment` is the provider's word: "Weixin" or "Alipay". */
  payment: { id: number, name: string, logo?: string, payment: string }[]
  price_data: { name: string, number: number, price: Money }[]
  banner: { images_url: string }[]
  images: Partial<Record<'bg1' | 'btn1' | 'btn1_text' | 'btn2' | 'bg2' | 'btn3' | 'bg3' | 'bg4' | 'btn4', string>>
  user?: { title: string, vip_balance: Money }
}

export interface GradeOrder {
  id: number | string
  number: number
  payment_id: number | string
  region_id?: number | string
}

export interface GradePayment {
  /** Of the order. */
  id: number
  payment_id: number | string
  /** The platform's name. */
  application_client_type: string
}

export interface Partners {
  banner_list: { partner_banner?: { images_url: string }[], partner_join?: { images_url: string }[] }
  grade_list: Grade[]
  page_total: number
}

export interface PartnerShop {
  url: string
  logo: string
  name: string
}

export interface ShowcaseGoods {
  title: string
  price: Money
  images: string
  /** 1 the text at the left, 2 at the right. */
  position: Flag
  goods_url: string
  bg3?: string
  bg4?: string
  btn4?: string
  /** An advert in place of goods. */
  adv?: { adv_type: Flag, adv_url: string, adv_cover: string, adv_target_type: Flag, adv_target: string }[]
}

export type Showcase = Page<ShowcaseGoods> & { category: { id: number, name: string }[] }

export const DistributionPartner = (data: PageQuery) => request.get<Partners>('Distribution/Partner', data)
export const DistributionPartnerShopList = (data: PageQuery) =>
  request.get<Page<PartnerShop>>('Distribution/PartnerShopList', data)
/** The regions below `pid`, or the provinces. */
export const DistributionRegionData = (data: { is_login?: boolean, id?: number, pid?: number | string }) =>
  request.get<RegionEntry[]>('Distribution/RegionData', data)
export const UserUserGradeRegionSave = (data: { region_id: number | string }) => request.post('User/UserGradeRegionSave', data)
export const DistributionUserGradeDetail = (data: { id: number | string }) =>
  request.get<GradeDetail>('Distribution/UserGradeDetail', data)
export const DistributionCreateGradeOrder = (data: GradeOrder) =>
  request.post<{ params?: { id: number } }>('Distribution/CreateGradeOrder', data)
/** `data` goes to the payment provider as it is, unless the order is settled already. */
export const DistributionUserUpgradePay = (data: GradePayment) =>
  request.get<{ is_success: number | string, data: unknown }>('Distribution/UserUpgradePay', data)
export const DistributionGoodsList = (data: PageQuery & { adv: number, category_id: number | string }) =>
  request.get<Showcase>('Distribution/GoodsList', data)
