/** What the sample members have bought through the shares of whoever invited them. */
import { products } from './head-shop'

/** Days from a completed order to its reward's arrival in the balance. */
export const rewardDelay = 7

/** Each order earns a tenth. `status` 1 unpaid, 2 paid, 4 completed, 5 refunded; `days` is its age. */
export const ordersBy = (buyers: string[]) => buyers.flatMap((buyer, at) => [0, 1, 2].map(turn => {
  const product = products[(at * 3 + turn) % products.length]!
  const status = ['1', '2', '4', '4', '4', '4', '5'][(at + turn * 2) % 7]!
  const days = at * 4 + turn * 9 + 1 + (status === '4' ? rewardDelay : 0)
  return { id: at * 3 + turn + 1, buyer, status, days, product, reward: Number(product.price) / 10 }
})).sort((a, b) => a.days - b.days)
