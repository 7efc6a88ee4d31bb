/**
 * The payment provider. A service asks it for an order's payment; the phone shows the member what is to be paid; and
 * the provider itself, not the app, tells the service that the money is there.
 */
import { randomUUID } from 'node:crypto'
import { type Call, escapeHtml, refuse, service, WebPage } from '../service'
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

/** As `buy/paymentList` gives them; `payment` is the provider's word. */
export const paymentMethods = [
  { id: 1, name: '微信支付', payment: 'Weixin', logo: 'sandbox://images/icon-messages.png' },
  { id: 2, name: '支付宝', payment: 'Alipay', logo: 'sandbox://images/icon-wallet.png' },
] as const

/** The method that a call chooses. */
export const methodOf = ({ data }: Call) =>
  paymentMethods.find(({ id }) => id === Number(data.payment_id)) ?? refuse('请选择支付方式')

/** The lines of a `buy/add` call, URI-encoded or not. */
export function orderLines({ data }: Call): { goods_id: number | string, stock: number }[] {
  try {
    return [...JSON.parse(Buffer.from(decodeURIComponent(data.goods_data ?? ''), 'base64').toString())]
  } catch {
    return refuse('商品信息有误')
  }
}

interface Bill { order: string | number, title: string, amount: number }

/**
 * Makes one kind of order payable: `paid` runs once, when the provider has the money, and may still refuse it. The
 * function it gives back makes the order information that the app hands to the phone, or a browser's form.
 *
 *   const payFor = payable('grade', order => upgrade(order))
 *   return { is_success: 0, data: payFor('Alipay', { order: id, title: '城市合伙人', amount: 29800 }) }
 */
export function payable(kind: string, paid: (order: string) => void) {
  confirmed.set(kind, paid)
  return (provider: 'Alipay' | 'Weixin' | 'WebForm', { order, title, amount }: Bill) => {
    const id = randomUUID().replaceAll('-', '')
    payments[id] = { kind, order: String(order), title, amount, paid: false }
    if (provider === 'WebForm') return webForm(id)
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

const webForm = (id: string) => ({
  html: `<form action="sandbox://payment" method="get"><input type="hidden" name="s" value="payment/cashier">
    <input type="hidden" name="id" value="${id}"></form><script>document.forms[0].submit()</script>`,
})

const payment = (id = '') => payments[id] ?? refuse('订单不存在')

/** Where a browser's form leads. */
function cashier({ data }: Call) {
  const { title, amount } = payment(data.id)
  return new WebPage('收银台', `<p>${escapeHtml(title)}</p><h2>￥${amount.toFixed(2)}</h2><p id="refusal" role="alert"></p>
    <a class="button" id="pay" href="?s=payment/confirm&id=${escapeHtml(data.id)}">支付</a>
    <a href="javascript:history.back()">取消</a>
    <script>pay.onclick = async event => {
      event.preventDefault()
      const { code, msg } = await (await fetch(pay.href)).json()
      code === 0 ? history.back() : refusal.textContent = msg
    }</script>`)
}

export default service('payment', {
  'payment/info': ({ data }) => payment(data.id),
  'payment/cashier': cashier,
  'payment/confirm'({ data }) {
    const asked = payment(data.id)
    const { kind, order } = asked
    if (Object.values(payments).some(other => other.paid && other.kind === kind && other.order === order)) refuse('订单已支付')
    confirmed.get(kind)?.(order)
    asked.paid = true
  },
})
