/** Buying compute points, and their ledger. */
import dayjs from 'dayjs'
import { type Call, refuse, type Service } from '../../service'
import { state } from '../../state'
import { orderLines, payable, paymentMethods } from '../payment'
import { accountFor, accountOf, book, newId, withId } from './accounts'

const packages = [[100, 9.9], [300, 28], [500, 45], [1000, 88], [3000, 258], [5000, 398]]
  .map(([hashrate = 0, price = 0], at) => ({ id: 111 + at, hashrate, hashrate_unit: '算力', price, price_unit: '元' }))

const orders = () => state<{ id: number, member: number, points: number, price: number }[]>('studio-orders', () => [])

const payFor = payable('studio-points', id => {
  const { member, points } = withId(orders(), id) ?? refuse('订单不存在')
  book(accountFor({ id: member }), points, '充值')
})

const methodOf = ({ data }: Call) => withId([...paymentMethods], data.payment_id) ?? refuse('请选择支付方式')

function ledger(call: Call) {
  const { ledger } = accountOf(call)
  const yearOf = ({ time }: { time: number }) => dayjs(time).year()
  return [...new Set(ledger.map(yearOf))].map(year => ({
    year,
    list: ledger.filter(line => yearOf(line) === year).map(({ name, amount, time }) =>
      ({ name, add_time: dayjs(time).format('MM-DD HH:mm'), cost: amount > 0 ? `+${amount}` : amount, unit: '算力' })),
  }))
}

export const points: Service['paths'] = {
  'digitai/goodslist': ({ data }) => ({
    goods_list: data.category_id === '911' ? packages : [],
    payment_list: paymentMethods.map(({ id, name, logo }) => ({ payment_id: id, name, img: logo })),
  }),
  'buy/add'(call) {
    const { member } = accountOf(call)
    methodOf(call)
    const { hashrate, price } = withId(packages, orderLines(call)[0]?.goods_id) ?? refuse('商品不存在或已下架')
    const id = newId()
    orders().push({ id, member, points: hashrate, price })
    return { order_ids: [id] }
  },
  'order/pay'(call) {
    const { member } = accountOf(call)
    const { id, points, price } = withId(orders().filter(order => order.member === member), call.data.ids) ?? refuse('订单不存在')
    const payment = methodOf(call)
    return { payment, data: payFor(payment.payment, { order: id, title: `${points}算力`, amount: price }) }
  },
  'digitai/accountdetail': call => ({ datas: ledger(call) }),
}
