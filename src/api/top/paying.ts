/*
 * Lists payment methods, places orders and starts payments. The first two go through the shared
 * client, while `payRequest` calls `ask` itself, with the path as field `s`.
 */
import type { BuyReply, BuyRequest, PaymentMethod, PayReply } from '@/api/payment'
import { ask } from '@/api/call'
import type { Id } from '@/api/service'
import { appConfig } from '@/config'
import { request } from './request'

export const buyPaymentList = () => request.get<PaymentMethod[] | null>('buy/paymentList')
export const buyAdd = (order: BuyRequest) => request.post<BuyReply | null>('buy/add', order)

/** Asks for what the phone's payment provider needs. The service wants "android" from every device. */
export const payRequest = async (path: string, fields: object) => (await ask<PayReply | null>({
  url: appConfig.topURL,
  data: { ...fields, s: path, application_client_type: 'android' },
  expiry: { word: 'top', home: '/pages/top/user/index' },
})).data

/**
 * `payRequest` spreads these fields first, so its own `s` and `application_client_type` would win.
 */
export const orderPay = (order: { ids: Id, payment_id: Id }) => payRequest('order/pay', order)
