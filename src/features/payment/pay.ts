/** Hands an order that a service has made ready to the phone's payment provider. */
import type { PayReply } from '@/api/payment'
import { toast } from '@/platform/feedback'
import { type PaymentProvider, phone } from '@/platform/phone'

/** "failed" is also the member's cancelling; "unavailable": not on this phone; "unknown": no provider of that name. */
export type PayOutcome = 'paid' | 'failed' | 'unavailable' | 'unknown'

/** What the member is told; an outcome without a text passes in silence. */
export type PayTexts = Partial<Record<PayOutcome, string>>

export const orderTexts: PayTexts = { paid: '订单支付已成功', failed: '订单支付失败' }

const providers = new Map<unknown, PaymentProvider>([['Weixin', 'wxpay'], ['Alipay', 'alipay']])

async function ask(provider: PaymentProvider | undefined, order: unknown): Promise<PayOutcome> {
  if (!provider) return 'unknown'
  const offered = await phone.paymentProviders().catch((): PaymentProvider[] => [])
  if (!offered.includes(provider)) return 'unavailable'
  return phone.pay(provider, order).then(() => 'paid', () => 'failed')
}

/** Pays through the provider that the service's word names, with the order as it came. Never rejects. */
export async function payWith(word: string | undefined, order: unknown, texts: PayTexts) {
  const outcome = await ask(providers.get(word), order)
  if (texts[outcome]) toast(texts[outcome])
  return outcome
}

function wechatOrder(data: unknown) {
  const { appid, partnerid, prepayid, package: kind, noncestr, timestamp, sign } = Object(data)
  return { appid, partnerid, prepayid, package: kind, noncestr, timestamp, sign }
}

/** Pays by a reply that names its provider itself. */
export function pay(reply: PayReply | null) {
  const word = reply?.payment?.payment
  return payWith(word, word === 'Weixin' ? wechatOrder(reply?.data) : reply?.data, { paid: '支付成功', failed: '支付失败' })
}
