/*
 * Starts the app at its portal and checks what leads there and away: the guide of the first run,
 * the consent on iOS, the grid, scanned codes and sign-in. Several tests put their own answers or
 * failures in place of the service's before opening the app, as the portal asks on opening. The
 * later ones watch the portal while another screen lies on top of it, for it stays mounted and
 * must keep its contents.
 */
import { expect, test } from '../app'

/**
 * Without this mark the app takes the start for its first and shows the guide.
 */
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

test('a mouse turns the guide\'s pages too', async ({ app }) => {
  await app.open('', firstRun)
  const { mouse } = app.page
  // Dragging before the first picture is there would find no page to turn.
  await app.page.locator('.guide-page-pager img').first().waitFor()
  await mouse.move(300, 400)
  await mouse.down()
  await mouse.move(60, 400, { steps: 5 })
  await mouse.up()
  await app.tap('立即体验')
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
  // Consent alone doesn't count as having seen the guide, so the reload below asks for it again
  // and the refusal can be confirmed this time.
  expect(await app.stored('guidePage')).toBeNull()

  await app.page.reload()
  await app.tap('不同意')
  await app.tap('确定')
  await app.sees('应用已退出')
})

test('the grid opens screens and web pages, and the portal is still there behind them', async ({ app }) => {
  await app.open('', { member: '13800138000' })
  await app.sees('商微号:vdr')
  await app.tap('编辑')
  await app.isOn('/pages/quotientgroup/businessgroup_editmydata')
  await app.back()
  await app.tap('学院')
  await app.isOn('/pages/college/college')
  await app.back()
  await app.page.locator('.entry-grid').getByText('商城').click()
  await app.isOn('/pages/webview/index')
  await app.back()
  await app.sees('扫一扫')
})

test('what the portal shows is up to the service', async ({ app }) => {
  const picture = { images_url: '', event_type: 0 }
  // The service is loose with its data: `event_type` comes as a number, as a string or not at all,
  // and a list may hold null. An entry with a usable `event_value` must still open its target.
  const portal = {
    banner: [{ ...picture, type: 2, cover: '', event_type: '1', event_value: '/pages/home/settle' }],
    float: {
      video: picture,
      member: { images_url: '/icons/veldra.svg', name: '入驻', event_type: 0, event_value: '/pages/home/settle?from=float' },
    },
    home_bizgroup_one: [null, { name: '路由', images_url: '', event_type: '1', event_value: '/pages/home/settle?a=b' }, { name: '网页', event_value: 'https://a.test/?b=c' }],
    menu_bottom: [{ id: 7, name: '首页菜单', event_type: 1, event_value: '/pages/home/index' }],
    bottomnavigationnum: 2,
  }
  await app.answer('index/homebizgroup', portal)
  await app.open('')

  // Control to expected route. A path is kept with its query, while a web address is encoded into
  // the web view's `url`, so that its own ? and = don't mix with the route's.
  const targets = {
    路由: '/pages/home/settle?a=b',
    网页: '/pages/webview/index?url=https%3A%2F%2Fa.test%2F%3Fb%3Dc',
    播放视频: '/pages/home/settle',
    入驻: '/pages/home/settle?from=float',
    短视频: '/pages/KRvideo/videoHome/videoHome?token=',
    未绑定: '/pages/loginAndRegister/login?pagename=group&tourl=/pages/home/index',
  }
  for (const [control, target] of Object.entries(targets)) {
    await app.tap(control)
    await app.isOn(target)
    await app.back()
    await app.isOn('/pages/home/index')
  }
  await app.seesNo('首页菜单')
})

test('a scanned code opens the screen that it names', async ({ app }) => {
  await app.open('')
  await app.tap('扫一扫')
  const code = app.page.getByRole('dialog').getByRole('textbox')
  // Two routes run together in the scanned text. The first one counts, with its query cut off
  // where the next /pages/ begins: pageid is 203.
  await code.fill('https://veldra.test/pages/group/user/PrivacyAgreement?pageid=203/pages/home/settle')
  await app.page.getByRole('dialog').getByRole('button', { name: '扫到了' }).click()
  await app.isOn('/pages/group/user/PrivacyAgreement?pageid=203')
})

test('two expired sessions at once lead to one sign-in', async ({ app }) => {
  await app.page.route(/api\.php.*(homebizgroup|myhomeinfo)/, route => route.fulfill({ json: { code: -400, msg: '登录失效' } }))
  await app.open('', { stored: { token: 'old' } })
  await app.isOn('/pages/loginAndRegister/login')
  // Leaves time for a second sign-in screen to show up, should the other expired reply open one.
  await app.page.waitForTimeout(2500)
  // The portal and a single sign-in.
  await expect(app.page.locator('.screen')).toHaveCount(2)
  expect(await app.stored('token')).toBeNull()
})

test('a portal that doesn\'t load says so and can be asked again', async ({ app }) => {
  const mend = await app.drop('index/homebizgroup')
  await app.open('')
  await app.sees('加载失败')
  mend()
  await app.tap('重新加载')
  await app.sees('短视频')
})

test('a member whose card doesn\'t come is not asked to sign in', async ({ app }) => {
  // Only the member's card fails here while the portal loads. The failure must not be taken for
  // being signed out, as the token is still there.
  const mend = await app.drop('bizgroup/myhomeinfo')
  await app.open('', { member: '13800138000' })
  await app.sees('加载失败')
  await app.seesNo('登录 / 注册')
  mend()
  await app.tap('加载失败，点击重试')
  await app.sees('商微号:vdr')
})

/** From the first picture of the guide to the second. */
async function swipeOn(page: import('@playwright/test').Page) {
  // Real touch events go through the DevTools protocol, which Playwright offers on Chromium only.
  const session = await page.context().newCDPSession(page)
  // The end of a touch has to carry an empty list of points, hence the optional x.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 400 }] })
  await page.locator('.guide-page-pager img').first().waitFor()
  await touch('touchStart', 340)
  for (const x of [280, 200, 120, 60]) await touch('touchMove', x)
  await touch('touchEnd')
}

test('the portal beneath follows a sign-in and a sign-out, and asks no more than that', async ({ app, page }) => {
  await app.open('')
  // The typed word serves as a marker: it would be gone if the portal were built anew after the
  // sign-in.
  await app.type('输入关键词搜索', '合同')
  await app.tap('未绑定')
  await app.signIn('13800138000')
  const beneath = page.locator('.screen').first()
  await app.isOn('/pages/home/index')
  await expect(beneath).toContainText('商微号:vdr')
  await expect(beneath.getByRole('searchbox')).toHaveValue('合同')

  const asked = app.sent('bizgroup/myhomeinfo').length
  await app.tap('编辑')
  await app.isOn('/pages/quotientgroup/businessgroup_editmydata')
  await app.back()
  await app.isOn('/pages/home/index')
  await app.tap('编辑')
  await app.isOn('/pages/quotientgroup/businessgroup_editmydata')
  // Takes the token away behind the portal's back, so it can notice the sign-out only on coming
  // into view again.
  await page.evaluate(() => localStorage.removeItem('token'))
  await app.back()
  await app.sees('未绑定')
  await app.quiet()
  // Two returns cost one call in all, so coming back with nothing changed must not ask again.
  expect(app.sent('bizgroup/myhomeinfo')).toHaveLength(asked + 1)
})

test('the first banner does not wait its turn', async ({ app, page }) => {
  await app.open('')
  await expect(page.locator('.portal-banner img').first()).toHaveAttribute('fetchpriority', 'high')
  // Lazy loading would hold the picture back until layout is known, and undo the high priority.
  await expect(page.locator('.portal-banner img').first()).not.toHaveAttribute('loading', 'lazy')
})
