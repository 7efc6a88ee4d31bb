/** Compute points: what the studio's jobs are paid with. */
import type { BuyReply, BuyRequest, PaymentOption, PayReply, PointYear } from '@/api/payment'
import { type Id, ServiceFailure, type ServiceReply } from '@/api/service'
import { appConfig } from '@/config'
import { request } from '@/platform/request'
import { stored } from '@/platform/storage'
import { get, post, type Rows } from './calls'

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

/**
 * Goes past the client: its code may come as a text, and an expired session opens no sign-in. The service pays by the
 * last client word of the address, which is "android" on every phone.
 */
export async function orderpay({ ids, payment_id }: { ids: Id, payment_id: Id }) {
  const token = stored('token')
  const { data: reply } = await request<ServiceReply<PayReply | null> | null>({
    url: appConfig.aivideoURL,
    data: { s: 'order/pay', ids, application_client_type: 'android', payment_id },
    headers: {
      ...token && { token },
      'content-type': 'application/json',
      'application': appConfig.port,
      'packageinfo': appConfig.version,
    },
  })
  if (!reply || String(reply.code) !== '0') throw new ServiceFailure(reply?.msg || '系统错误')
  return reply
}
