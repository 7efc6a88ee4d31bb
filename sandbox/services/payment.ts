/**
 * The payment provider. A service asks it for an order's payment; the phone shows the member what is to be paid; and
 * the provider itself, not the app, tells the service that the money is there.
 */
import { randomUUID } from 'node:crypto'
import { refuse, service } from '../service'
import { state } from '../state'

interface Payment {
  /** Whose order it is, and its number there. */
  kind: string
  order: string
  title: string
  amount: number
  paid: boolean
}

const payments = state<Record<string, Payment>>('payments', () => ({}))
const confirmed = new Map<string, (order: string) => void>()

/**
 * Makes one kind of order payable: `paid` runs once, when the provider has the money. The function it gives back
 * makes the order information that the app hands to the phone.
 *
 *   const payFor = payable('grade', order => upgrade(order))
 *   return { is_success: 0, data: payFor('Alipay', { order: id, title: '城市合伙人', amount: 29800 }) }
 */
export function payable(kind: string, paid: (order: string) => void) {
  confirmed.set(kind, paid)
  return (provider: 'Alipay' | 'Weixin', { order, title, amount }: { order: string | number, title: string, amount: number }) => {
    const id = randomUUID().replaceAll('-', '')
    payments[id] = { kind, order: String(order), title, amount, paid: false }
    return provider === 'Alipay' ? alipayOrder(id, title, amount) : wechatOrder(id)
  }
}

const alipayOrder = (id: string, subject: string, amount: number) => String(new URLSearchParams({
  app_id: '2021000000000001',
  method: 'alipay.trade.app.pay',
  biz_content: JSON.stringify({ out_trade_no: id, subject, total_amount: amount.toFixed(2) }),
  sign: 'sandbox',
}))

const wechatOrder = (id: string) => ({
  appid: 'wxsandbox',
  partnerid: '1900000001',
  prepayid: id,
  package: 'Sign=WXPay',
  noncestr: id.slice(0, 16),
  timestamp: Math.floor(Date.now() / 1000),
  sign: 'sandbox',
})

const payment = (id = '') => payments[id] ?? refuse('订单不存在')

export default service('payment', {
  'payment/info': ({ data }) => payment(data.id),
  'payment/confirm'({ data }) {
    const asked = payment(data.id)
    if (asked.paid) refuse('订单已支付')
    asked.paid = true
    confirmed.get(asked.kind)?.(asked.order)
  },
})
