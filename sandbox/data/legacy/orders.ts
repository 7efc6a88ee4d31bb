/** The legacy backend's orders: unpaid, then with a voucher of the transfer, then checked by a clerk. */
import dayjs from 'dayjs'
import { state } from '../../state'

export interface Order {
  id: number
  orderno: string
  memberId: number
  /** "ipc" a brand page, "advnew" an advert slot, "evo" a recruiter's VIP. */
  type: string
  /** What is bought, in the words of whoever made the order. */
  item: string
  total: string
  /** How long it lasts once checked. */
  months: number
  voucher?: string
  /** When the clerk is done with the voucher, in ms. */
  checkedAt?: number
}

export const allOrders = () => state<Order[]>('legacy-orders', () => [
  { id: 5001, orderno: 'SH202601050930005001', memberId: 10001, type: 'ipc', item: '2', total: '598.00', months: 12 },
])

export const stateOf = ({ voucher, checkedAt = Infinity }: Order) =>
  !voucher ? 'unpaid' : Date.now() < checkedAt ? 'voucher' : 'checked'

/** A member's orders of one kind, oldest first. */
export const ordersOf = (memberId: number, type: string, item?: string) =>
  allOrders().filter(order => order.memberId === memberId && order.type === type && (item ?? order.item) === order.item)

/** An order that waits for the same thing is taken up again. */
export function placeOrder(memberId: number, type: string, item: string, price: number | string, months: number) {
  const total = Number(price).toFixed(2)
  const waiting = ordersOf(memberId, type, item).find(order => !order.voucher)
  if (waiting) return Object.assign(waiting, { total, months })
  const id = 5001 + allOrders().length
  const order: Order = { id, orderno: `SH${dayjs().format('YYYYMMDDHHmmss')}${id}`, memberId, type, item, total, months }
  allOrders().push(order)
  return order
}

/** The clerk takes twenty seconds. */
export const handInVoucher = (order: Order, voucher: string, checkedAt = Date.now() + 20_000) =>
  Object.assign(order, { voucher, checkedAt })

/** The day on which what these orders bought runs out; the empty text while none is checked. */
export const paidUntil = (orders: Order[]) => orders.filter(order => stateOf(order) === 'checked').reduce(
  (until, { checkedAt, months }) =>
    dayjs(Math.max(checkedAt!, Date.parse(until) || 0)).add(months, 'month').format('YYYY-MM-DD'),
  '',
)
