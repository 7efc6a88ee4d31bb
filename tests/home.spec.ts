/*
 * Tests the start of the app and its portal: the first run on both platforms, the entry grid, a
 * scanned code, expired sessions and a portal that fails to load. A null `guidePage` in the store
 * makes a run count as the first, and `swipeOn` turns the guide by touch.
 */
import { expect, test } from './app'

const firstRun = { stored: { guidePage: null } }

test('first run on Android: two pictures, then the portal for good', async ({ app }) => {
  await app.open('', { platform: 'android', ...firstRun })
  await app.seesNo('服务协议和隐私政策')
  await swipeOn(app.page)
  await app.tap('立即体验')
  await app.sees('扫一扫')
  await app.page.reload()
  await app.sees('扫一扫')
})

test('first run on iOS: the consent comes first, and refusing it leaves the app', async ({ app }) => {
  await app.open('', { platform: 'ios', ...firstRun })
  await app.tap('《隐私政策》')
  await app.isOn('/pages/group/user/PrivacyAgreement?pageid=202')
  await app.back()
  await app.tap('不同意')
  await app.sees('不同意将退出应用')
  await app.tap('取消')
  await app.tap('同意')
  await app.seesNo('服务协议和隐私政策')
  // Consent alone doesn't finish the guide, so the reload below brings the question back.
  expect(await app.stored('guidePage')).toBeNull()

  await app.page.reload()
  await app.tap('不同意')
  await app.tap('确定')
  await app.sees('应用已退出')
})

test('the grid opens screens and web pages, and the portal is still there behind them', async ({ app }) => {
  await app.open('', { member: '13800138000' })
  await app.sees('商微号:vdr')
  await app.tap('学院')
  await app.isOn('/pages/college/college')
  await app.back()
  await app.page.locator('.entry-grid').getByText('商城').click()
  await app.isOn('/pages/webview/index')
  await app.back()
  await app.sees('扫一扫')
})

test('a scanned code opens the screen that it names', async ({ app }) => {
  await app.open('')
  await app.tap('扫一扫')
  const code = app.page.getByRole('dialog').getByRole('textbox')
  // The code names another host and carries a second path behind the number. What opens has to be
  // the first route with `pageid=203`, without the rest.
  await code.fill('https://veldra.test/pages/group/user/PrivacyAgreement?pageid=203/pages/home/settle')
  await app.page.getByRole('dialog').getByRole('button', { name: '扫到了' }).click()
  await app.isOn('/pages/group/user/PrivacyAgreement?pageid=203')
})

test('two expired sessions at once lead to one sign-in', async ({ app }) => {
  await app.page.route(/api\.php.*(homebizgroup|myhomeinfo)/, route => route.fulfill({ json: { code: -400, msg: '登录失效' } }))
  await app.open('', { stored: { token: 'old' } })
  await app.isOn('/pages/loginAndRegister/login')
  // A second sign-in might open a little later, so the count waits. Two screens are the portal and
  // one sign-in.
  await app.page.waitForTimeout(2500)
  await expect(app.page.locator('.screen')).toHaveCount(2)
  expect(await app.stored('token')).toBeNull()
})

test('a portal that doesn\'t load says so and can be asked again', async ({ app }) => {
  const pattern = /index\/homebizgroup/
  await app.page.route(pattern, route => route.abort())
  await app.open('')
  await app.sees('内容没有加载出来')
  // The block has to go before the press, or the retry would fail as well.
  await app.page.unroute(pattern)
  await app.tap('重新加载')
  await app.sees('短视频')
})

/** From the first picture of the guide to the second. */
async function swipeOn(page: import('@playwright/test').Page) {
  // Touches are sent through the DevTools protocol, which ties this helper to Chromium.
  const session = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 400 }] })
  // A touch before the picture is there could miss the pager.
  await page.locator('.guide-page-pager img').first().waitFor()
  await touch('touchStart', 340)
  // The finger travels from 340 to 60, 280 px to the left, in steps so that the pager sees a
  // movement.
  for (const x of [280, 200, 120, 60]) await touch('touchMove', x)
  await touch('touchEnd')
}
