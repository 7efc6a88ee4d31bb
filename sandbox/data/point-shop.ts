/** How the studio and the assistant sell their compute points. */
import { type Call, refuse, type Service } from '../service'
import { methodOf, orderLines, payable, paymentMethods } from '../services/payment'
import { state } from '../state'
import { forMember, memberOf } from './members'

/**
 * Ids follow the position, 111 to 116: the third row sells 500 points for 45 under id 113. Orders
 * copy points and price, so a changed row leaves earlier orders alone.
 */
const packages = [[100, 9.9], [300, 28], [500, 45], [1000, 88], [3000, 258], [5000, 398]]
  .map(([hashrate = 0, price = 0], at) => ({ id: 111 + at, hashrate, hashrate_unit: '算力', price, price_unit: '元' }))

/**
 * Any other category gets an empty list of goods, but still the payment methods.
 */
export const pointOffer = ({ data }: Call) => ({
  goods_list: data.category_id === '911' ? packages : [],
  payment_list: paymentMethods.map(({ id, name, logo }) => ({ payment_id: id, name, img: logo })),
})

/** The paths that order and pay a package. `grant` runs once the provider has the money. */
export function pointOrders(seller: string, grant: (member: number, points: number) => void): Service['paths'] {
  // Keyed by seller, so each one numbers its own orders from 1.
  const orders = () => state<{ id: number, member: number, points: number, price: number }[]>(`${seller}-orders`, () => [])
  // A missing id becomes NaN, which equals no order's id, and is refused like an unknown one.
  const orderOf = (id?: string) => orders().find(order => order.id === Number(id)) ?? refuse('订单不存在')
  const payFor = payable(`${seller}-points`, id => grant(orderOf(id).member, orderOf(id).points))

  return {
    'buy/add'(call) {
      const member = memberOf(call).id
      methodOf(call)
      // Only the first line counts; without one this is NaN and matches no package.
      const wanted = Number(orderLines(call)[0]?.goods_id)
      const { hashrate, price } = packages.find(({ id }) => id === wanted) ?? refuse('商品不存在或已下架')
      const id = (orders().at(-1)?.id ?? 0) + 1
      orders().push({ id, member, points: hashrate, price })
      return { order_ids: [id] }
    },
    'order/pay': forMember((buyer, call) => {
      const { id, member, points, price } = orderOf(call.data.ids)
      // Refused in the same words as an unknown id.
      if (member !== buyer.id) refuse('订单不存在')
      const payment = methodOf(call)
      // The amount comes from the stored order, not from the call.
      return { payment, data: payFor(payment.payment, { order: id, title: `${points}算力`, amount: price }) }
    }),
  }
}
