/** VIP levels: ordered, paid at the provider, and the member's once the provider has the money. */
import { memberById, memberOf } from '../../data/members'
import { type Call, refuse, type Service } from '../../service'
import { state } from '../../state'
import { methodOf, payable, paymentMethods } from '../payment'
import { accountOf, newId } from './store'

/**
 * Offers paid levels, takes orders for them and sets the level on the member's account. buy stores
 * an unpaid order, pay hands its id and price to payFor, and the callback given to payable writes
 * the level and marks the order paid. The level therefore changes in that callback, not in buy or
 * pay.
 */
const offered = [
  { id: 1, name: '月度会员', price: '68.00', is_recommend: 0 },
  { id: 2, name: '季度会员', price: '168.00', is_recommend: 0 },
  { id: 3, name: '年度会员', price: '498.00', is_recommend: 1 },
].map(level => ({ ...level, recommend_icon: 'sandbox://images/engineering-recommended.png' }))

const levelOf = (id: unknown) => offered.find(level => level.id === Number(id)) ?? refuse('等级不存在')
const orders = () => state<Record<string, { member: number, level: number, paid: boolean }>>('engineering-orders', () => ({}))

const payFor = payable('engineering-level', id => {
  const order = orders()[id]!
  // A member who can't be found is refused before anything is written, so the order stays unpaid.
  accountOf(memberById(order.member) ?? refuse('会员不存在')).level = order.level
  order.paid = true
})

function buy(call: Call) {
  const order = { member: memberOf(call).id, level: levelOf(call.data.id).id, paid: false }
  const id = newId()
  orders()[id] = order
  return { id }
}

function pay(call: Call) {
  const { id = '' } = call.data
  const order = orders()[id]
  // An unknown order has no member to compare, so it gets the same refusal as an order of somebody
  // else.
  if (memberOf(call).id !== order?.member) refuse('订单不存在')
  if (order.paid) refuse('订单已支付')
  const payment = methodOf(call)
  const { name, price } = levelOf(order.level)
  return { payment, data: payFor(payment.payment, { order: id, title: name, amount: Number(price) }) }
}

export const levels: Service['paths'] = {
  'shop/shop/ShopLevel': () => offered,
  'buy/paymentList': () => paymentMethods,
  'shop/shop/Buy': buy,
  'shop/shop/pay': pay,
}
