/** What the sandbox's phone does over the app. */
import type { Page } from '@playwright/test'
import type { Phone } from '../../src/platform/phone'
import { expect, test } from '../app'

/** Asks the app's phone for something; the answer comes once the person at the screen has chosen. */
const ask = (page: Page, what: keyof Phone, ...values: unknown[]) => page.evaluate(([what, values]) => {
  const phone = veldra.phone as unknown as Record<string, (...values: unknown[]) => Promise<unknown>>
  // A test compares plain text: an answer without a value becomes 'done', and a refusal the name
  // of its error, such as AbortError.
  return phone[what]!(...values).then(value => value ?? 'done', (failure: Error) => failure.name)
}, [what, values] as const)

/**
 * Asks the service from within the page as the signed-in member, and unwraps the `data` of the
 * reply. The token lies in storage as JSON, hence the parse, so a member has to be signed in
 * first.
 */
const call = <T>(page: Page, path: string, data: object = {}): Promise<T> => page.evaluate(async ([path, data]) => {
  const query = new URLSearchParams(data as Record<string, string>)
  const headers = { token: JSON.parse(localStorage.getItem('token')!) }
  return (await (await fetch(`/services/shared/group/api.php?s=${path}&${query}`, { headers })).json()).data
}, [path, data] as const)

test('the provider, not the app, tells the service of a payment', async ({ app }) => {
  const { page } = app
  const gradeName = async () => (await call<{ grade_name: string }>(page, 'user/tokenuserinfo')).grade_name
  await app.open('/pages/home/index', { member: true })
  const { params } = await call<{ params: { id: number } }>(page, 'Distribution/CreateGradeOrder', { id: 2, number: 1 })
  const order = await call<{ data: unknown }>(page, 'Distribution/UserUpgradePay', { id: params.id, payment_id: 1 })

  // Not awaited yet: the promise settles only when the sheet on the phone has been answered, which
  // the next lines do.
  const refused = ask(page, 'pay', 'wxpay', order.data)
  await app.sees('1980.00')
  await app.tap('取消')
  expect(await refused).toBe('AbortError')
  expect(await gradeName()).not.toBe('金牌合伙人')

  // The same order can still be paid after a refusal.
  const paid = ask(page, 'pay', 'wxpay', order.data)
  await app.tap('支付')
  expect(await paid).toBe('done')
  // Nothing in this test reports the payment to the service, so the new grade must have come by
  // way of the provider.
  expect(await gradeName()).toBe('金牌合伙人')
})

test('the phone\'s back key refuses what the phone asks, and the screen stays', async ({ app }) => {
  await app.open('/pages/home/index')
  const code = ask(app.page, 'wechatCode')
  await app.sees('周远')
  // The key has to answer the phone's sheet and stop there; the screen beneath must not close
  // along with it.
  await app.back()
  expect(await code).toBe('AbortError')
  await app.isOn('/pages/home/index')
})

test('a text message lies over the screen until it is tapped', async ({ app }) => {
  await app.open('/pages/loginAndRegister/login')
  await app.type('请输入您的手机号码', app.phone)
  await app.tap('获取验证码')
  const message = app.page.getByRole('button', { name: /验证码是/ })
  await expect(message).toContainText(/\d{4}/)
  // The field is filled while the message still lies there. The digits needn't be those of the
  // message, as the form is never sent.
  await app.type('4位短信验证码', '1234')
  await message.click()
  await expect(message).toHaveCount(0)
})
