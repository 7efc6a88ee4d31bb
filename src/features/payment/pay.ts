/** Hands an order that a service has made ready to the phone's payment provider. */
import type { PayReply } from '@/api/payment'
import { atProvider, isOrderWanted } from '@/composables/order'
import { toast } from '@/platform/feedback'
import { type PaymentProvider, phone } from '@/platform/phone'
import { currentTurn } from '@/store/member'

/** "failed" is also the member's cancelling; "unavailable": not on this phone; "left": the member has gone on. */
export type PayOutcome = 'paid' | 'failed' | 'unavailable' | 'left'

/** What the member is told; an outcome without a text passes in silence. */
export type PayTexts = Partial<Record<PayOutcome, string>>

const unavailable = '暂不支持此支付方式'
export const orderTexts: PayTexts = { paid: '订单支付已成功', failed: '订单支付失败', unavailable }

const providers = new Map<unknown, PaymentProvider>([['Weixin', 'wxpay'], ['Alipay', 'alipay']])

const offeredProviders = () => phone.paymentProviders().catch((): PaymentProvider[] => [])

/** Whether the phone can pay through the provider that the service's word names, or through any. */
export const hasProvider = async (word?: string) =>
  (await offeredProviders()).some(provider => !word || provider === providers.get(word))

/** To be asked before an order is made: as `hasProvider`, and the member reads where it can't. A browser never can. */
export async function canPay(word?: string) {
  if (await hasProvider(word)) return true
  toast(await hasProvider() ? unavailable : '此处无法支付，请在手机App中购买', { duration: 2000 })
  return false
}

async function ask(provider: PaymentProvider | undefined, order: unknown): Promise<PayOutcome> {
  if (!provider || !(await offeredProviders()).includes(provider)) return 'unavailable'
  if (!isOrderWanted()) return 'left'
  const turn = currentTurn()
  const outcome = await atProvider<PayOutcome>(phone.pay(provider, order).then(() => 'paid', () => 'failed'))
  return currentTurn() === turn ? outcome : 'left'
}

/** Pays through the provider that the service's word names, with the order as it came. Fails only after its silence. */
export async function payWith(word: string | undefined, order: unknown, texts: PayTexts) {
  const outcome = await ask(providers.get(word), order)
  toast(texts[outcome])
  return outcome
}

function wechatOrder(data: unknown) {
  const { appid, partnerid, prepayid, package: kind, noncestr, timestamp, sign } = Object(data)
  return { appid, partnerid, prepayid, package: kind, noncestr, timestamp, sign }
}

/** Pays by a reply that names its provider itself. */
export function pay(reply: PayReply | null) {
  const word = reply?.payment?.payment
  const order = word === 'Weixin' ? wechatOrder(reply?.data) : reply?.data
  return payWith(word, order, { paid: '支付成功', failed: '支付失败', unavailable })
}
