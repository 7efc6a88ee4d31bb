/** Paid articles. One is the buyer's, and its price the author's, when the provider has confirmed the payment. */
import { book, forMember, memberById, now } from '../../data/members'
import { articleFor, headlines, isLocked, nextId, notify } from '../../data/top'
import type { Order } from '../../data/top/records'
import { refuse, type Service } from '../../service'
import { methodOf, orderLines, payable, paymentMethods } from '../payment'

const orderById = (id?: string) => headlines().orders.find(order => order.id === Number(id)) ?? refuse('订单不存在')

/**
 * Runs when the order is made, when the bill is drawn up and when the payment is confirmed, since
 * the article may have been unlocked in between.
 */
function stillToPay({ article: id, buyer }: Pick<Order, 'article' | 'buyer'>) {
  const article = articleFor(id, memberById(buyer))
  return isLocked(article, memberById(buyer)) ? article : refuse('无需重复购买')
}

const payFor = payable('headline-article', id => {
  const order = orderById(id)
  // Must come before the changes below: a refusal then leaves the order, the buyers, the seller's
  // balance and the notices as they were.
  const article = stillToPay(order)
  const seller = memberById(article.author)
  order.isPaid = true
  article.boughtBy.push(order.buyer)
  // The author is paid the price in the order. An author whose account is gone is skipped, and the
  // buyer still gets the article.
  if (seller) book(seller, 'balance', order.price, `售出《${article.title}》`)
  notify(article.author, order.buyer, article, '购买了你的作品')
})

export const buying: Service['paths'] = {
  'buy/paymentList': () => paymentMethods,

  'buy/add': forMember(({ id: buyer }, call) => {
    if (call.data.buy_type !== 'article') refuse('订单类型有误')
    const method = methodOf(call)
    // The price comes from the article, not from the request, and just the first order line is
    // looked at.
    const { id: article, price } = stillToPay({ article: Number(orderLines(call)[0]?.goods_id), buyer })
    // A second try takes the place of the order that was left unpaid.
    const all = headlines()
    const id = nextId()
    // Paid orders and those of other buyers or articles stay. A buyer so has at most one unpaid
    // order for an article, and the id of a replaced one is refused by 'order/pay'.
    all.orders = all.orders.filter(order => order.isPaid || order.buyer !== buyer || order.article !== article)
    all.orders.push({ id, buyer, article, price, isPaid: false, time: now() })
    return { order_ids: [id], payment_id: method.id }
  }),

  'order/pay': forMember((member, call) => {
    const order = orderById(call.data.ids)
    // Somebody else's order gets the same answer as one that doesn't exist.
    if (order.buyer !== member.id) refuse('订单不存在')
    const method = methodOf(call)
    // The amount is the price fixed when the order was made, even if the article's has changed
    // since.
    const bill = { order: order.id, title: stillToPay(order).title, amount: order.price }
    return { payment: method, data: payFor(method.payment, bill) }
  }),
}
