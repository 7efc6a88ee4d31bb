/** The cashier, which takes bank transfers. The replies come as they are: each refusal has an end of its own. */
import type { Id } from '@/api/service'
import { $get, $post } from '.'
import type { DiyPictures } from './forms'

export interface PlacedOrder {
  orderid: Id
  /** The kind of order: "ipc" a brand page, "advnew" an advert slot, "evo" a recruiter's VIP. */
  type: string
}

interface CashierOrder {
  /** `total` is in yuan. */
  order?: { orderno?: string, total?: number | string }
}

interface OfflineAccount {
  bankname?: string
  banknum?: string
  /** The payee. */
  mobile?: string
  wxqrcode?: string
  alipayqrcode?: string
}

interface Transfer {
  ordersn: string
  type: string
}

export const payPay = ({ orderid, type }: PlacedOrder) =>
  $get<CashierOrder>('', { r: 'pay.pay', type, orderid, isuni: 1 })
export const employCompanyBuyVip = (data: { jid: string, vid: string }) =>
  $post<PlacedOrder & { result?: { message?: string } }>('&r=employ.company.buyvip', data)
export const payOffline = (query: Transfer) => $get<{ offline?: OfflineAccount }>('', { r: 'pay.pay.offline', ...query })
export const payOfflineUpload = (voucher: Transfer & { diyform: { f_data: { pay: DiyPictures } } }) =>
  $post('&r=pay.pay.offlineupload', voucher)
