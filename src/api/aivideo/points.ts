/** Compute points: what the studio's jobs are paid with. */
import type { BuyReply, BuyRequest, PaymentOption, PayReply, PointYear } from '@/api/payment'
import { ask } from '@/api/call'
import type { Id } from '@/api/service'
import { appConfig } from '@/config'
import { get, post, type Rows, signIn } from './request'

export interface PointPackage {
  id: Id
  /** How many points. */
  hashrate: number | string
  hashrate_unit: string
  price: number | string
  price_unit: string
}

export interface RechargeOffer {
  goods_list?: PointPackage[]
  payment_list?: PaymentOption[]
}

export const digitaigoodslist = (query: { category_id: Id }) => get<RechargeOffer>('digitai/goodslist', query)
export const buyadd = (order: BuyRequest) => post<BuyReply>('buy/add', order)
/** The whole ledger, grouped and ordered by the service. */
export const digitaiaccountdetail = () => get<Rows<PointYear>>('digitai/accountdetail')

/** The service pays by the last client word of the address, which is "android" on every phone. */
export const orderpay = ({ ids, payment_id }: { ids: Id, payment_id: Id }) => ask<PayReply | null>({
  url: appConfig.aivideoURL,
  data: { s: 'order/pay', ids, application_client_type: 'android', payment_id },
  expiry: signIn,
})
