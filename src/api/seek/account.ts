/** The member at the assistant: her centre, her profile and her compute credits. */
import type { BuyReply, BuyRequest, PaymentOption, PayReply, PointMovement } from '@/api/payment'
import type { Id } from '@/api/service'
import { stored } from '@/platform/storage'
import { commonget, commonpostform } from './request'
import type { AssistantMenuEntry } from './portal'

/** A figure with its label. */
export interface AccountInfo {
  name: string
  value: number | string
}

export interface AssistantCentre {
  my_menu?: AssistantMenuEntry[]
  pay?: AssistantMenuEntry[]
  avatar?: string
  nickname?: string
  company_name?: string
  works_info?: AccountInfo
  account_info?: AccountInfo
  video_voice_info?: AccountInfo
}

/** It has more fields, and the service wants all of them back. */
export interface AssistantProfile {
  avatar: string
  nickname: string
}

export interface HashrateGoods {
  id: Id
  title: string
  price: number | string
  price_unit?: string
}

export interface HashrateOffer {
  goods_list?: HashrateGoods[]
  payment_list?: PaymentOption[]
  account_info?: AccountInfo
}

/** Its `add_time` begins with the year. */
export interface HashrateRecord extends PointMovement {
  id: Id
}

/**
 * Reads the storage at each call, so a token stored after this module was loaded is still found.
 * Where there is none, the field goes out as an empty text.
 */
const ownToken = () => ({ token: stored('token') ?? '' })

export const seekmy = () => commonget<AssistantCentre>('seek/my')
export const usertokenuserinfo = () => commonget<AssistantProfile>('user/tokenuserinfo', ownToken())
/**
 * The token is spread last and so wins over a `token` within the profile. Pass the whole record
 * from `usertokenuserinfo` with the edits in it: the type names two fields, but the others travel
 * along.
 */
export const userupdateuserinfo = (profile: AssistantProfile) =>
  commonpostform('user/updateuserinfo', { ...profile, ...ownToken() })

export const seekhashrategoodslist = (query: { category_id: Id }) =>
  commonget<HashrateOffer>('/seek/hashrategoodslist', query)
export const buyadd = (order: BuyRequest) => commonpostform<BuyReply>('/buy/add', order)
/**
 * Follows `buyadd`, whose reply holds `order_ids` as a list, while `ids` takes a single `Id`; the
 * caller has to turn one into the other.
 */
export const orderpay = (order: { ids: Id, payment_id: Id }) => commonget<PayReply>('/order/pay', order)
export const seekhashrateaccountdetail = (query: { page: number }) =>
  commonget<{ datas?: HashrateRecord[] }>('/seek/hashrateaccountdetail', query)
