import { beforeEach, expect, test, vi } from 'vitest'
import { goodsData } from '@/api/payment'
import { hideToast, notice } from '@/platform/feedback'
import { type PaymentProvider, phone, usePhone } from '@/platform/phone'
import { beginTurn } from '@/store/member'
import { canPay, pay } from './pay'

/**
 * Replaces only the provider list and the payment call, keeping the phone's other members. The
 * returned mock records each call with its provider and order.
 */
function phoneWith(offered: PaymentProvider[], answer = () => Promise.resolve()) {
  const asked = vi.fn(answer)
  usePhone({ ...phone, paymentProviders: () => Promise.resolve(offered), pay: asked })
  return asked
}

// Without this, a notice from an earlier test would break the cases that expect none.
beforeEach(hideToast)

test('WeChat gets its seven fields, Alipay its text', async () => {
  const asked = phoneWith(['wxpay', 'alipay'])
  const order = { appid: 'a', partnerid: 'b', prepayid: 'c', package: 'd', noncestr: 'e', timestamp: 1, sign: 'f' }
  // `note` must not reach the provider: `pay` picks the seven fields out for WeChat, while
  // Alipay's data passes unchanged.
  expect(await pay({ payment: { payment: 'Weixin' }, data: { ...order, note: 'more' } })).toBe('paid')
  expect(await pay({ payment: { payment: 'Alipay' }, data: 'a=1&b=2' })).toBe('paid')
  expect(asked.mock.calls).toEqual([['wxpay', order], ['alipay', 'a=1&b=2']])
  expect(notice.value?.text).toBe('支付成功')
})

test('a cancelled payment is a failed one', async () => {
  phoneWith(['alipay'], () => Promise.reject(new Error('已取消')))
  expect(await pay({ payment: { payment: 'Alipay' }, data: '' })).toBe('failed')
  expect(notice.value?.text).toBe('支付失败')
})

test('a provider that answers only once another member is there tells her nothing', async () => {
  // The turn changes while the payment is pending, so `ask` finds another turn than it noted and
  // gives "left", which has no text.
  phoneWith(['alipay'], async () => beginTurn())
  expect(await pay({ payment: { payment: 'Alipay' }, data: '' })).toBe('left')
  expect(notice.value).toBeUndefined()
})

// "constructor" would find an inherited member if the providers stood in a plain object; the `Map`
// gives undefined.
test.each(['Weixin', 'alipay', 'constructor'])('%s on a phone with Alipay alone asks nobody, and the member is told', async payment => {
  const asked = phoneWith(['alipay'])
  expect(await pay({ payment: { payment }, data: {} })).toBe('unavailable')
  expect(asked).not.toHaveBeenCalled()
  expect(notice.value?.text).toBe('暂不支持此支付方式')
})

// Without a word any provider will do. A refusal has two texts: one where another provider is
// offered, one where there is none.
test.each([
  [['alipay'], undefined, true, undefined],
  [['alipay'], 'Alipay', true, undefined],
  [['alipay'], 'Weixin', false, '暂不支持此支付方式'],
  [[], undefined, false, '此处无法支付，请在手机App中购买'],
] as const)('before an order, a phone with %j and a payment through %s', async (offered, word, isPossible, told) => {
  phoneWith([...offered])
  expect([await canPay(word), notice.value?.text]).toEqual([isPossible, told])
})

test('order lines keep their keys, their types and their Chinese', () => {
  const text = goodsData([{ stock: 1, spec: ['大杯'], goods_id: '12' }])
  expect(Buffer.from(text, 'base64').toString()).toBe('[{"stock":1,"spec":["大杯"],"goods_id":"12"}]')
})
