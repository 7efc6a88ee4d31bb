import type { BuyReply, BuyRequest, PaymentMethod, PayReply } from '@/api/payment'
import { type Id, ServiceFailure, type ServiceReply } from '@/api/service'
import { appConfig } from '@/config'
import { toast } from '@/platform/feedback'
import { request as send } from '@/platform/request'
import { stored } from '@/platform/storage'
import { request } from './request'

export const buyPaymentList = () => request.get<PaymentMethod[] | null>('buy/paymentList')
export const buyAdd = (order: BuyRequest) => request.post<BuyReply | null>('buy/add', order)

/**
 * Asks for what the phone's payment provider needs. It passes the client by: the service wants "android" from every
 * device, and an expired session is only told, as any refusal is.
 */
export async function payRequest(path: string, fields: object) {
  const token = stored('token')
  const { data: reply } = await send<Partial<ServiceReply<PayReply | null>> | null>({
    url: appConfig.topURL,
    data: { ...fields, s: path, application_client_type: 'android' },
    headers: {
      ...token && { token },
      'content-type': 'application/json',
      'application': appConfig.port,
      'packageinfo': appConfig.version,
    },
  })
  if (String(reply?.code) === '0') return reply?.data ?? null
  const message = reply?.msg || '系统错误'
  toast(message)
  throw new ServiceFailure(message)
}

export const orderPay = (order: { ids: Id, payment_id: Id }) => payRequest('order/pay', order)
