/** What the services that sell something have in common. */
import { base64Codec } from '@/platform/base64'

export interface PaymentMethod {
  id: number | string
  name: string
  logo?: string
}

/** Of `buy/add`. */
export interface BuyRequest {
  payment_id: number | string
  buy_type: 'goods' | 'article'
  /** The order's lines, as `goodsData` writes them. */
  goods_data: string
}

export interface BuyReply {
  order_ids: (number | string)[]
  payment_id?: number | string
}

/** Of `order/pay`. */
export interface PayReply {
  /** Names the provider: "Weixin" or "Alipay". */
  payment?: { payment: string }
  /** What that provider needs. */
  data: unknown
}

/** Base64 of the lines' JSON text. The keys stay in the caller's order, and an id stays a number or a text. */
export const goodsData = (lines: object[]) => base64Codec.encode(JSON.stringify(lines))

/** A way to pay, as the offers of compute points name it. */
export interface PaymentOption {
  payment_id: number | string
  name: string
  img?: string
}

/** A line of a ledger of compute points. */
export interface PointMovement {
  name: string
  add_time: string
  cost?: number | string
  unit?: string
}

export interface PointYear {
  year: number | string
  list?: PointMovement[]
}
