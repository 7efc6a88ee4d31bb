/** The app's code comes piece by piece, and the network may be gone in between. */
import { expect, test } from '../app'

test('a screen that could not be fetched has a way back, and comes with the network', async ({ app, context, page }) => {
  await app.open('')
  await app.sees('学院')
  // Home is drawn by now, while the code of the next screen has yet to come, so the tap below
  // meets a failing import.
  await context.setOffline(true)
  await app.tap('未绑定')
  await app.tap('返回')
  await app.isOn('/pages/home/index')

  await app.tap('未绑定')
  await app.tap('重新加载')
  await app.sees('网络不可用，请稍后再试')
  await app.sees('页面加载失败，请检查网络')
  // A load event from here on would mean that the whole page had started again; the screen has to
  // come without one.
  let starts = 0
  page.on('load', () => starts++)
  await context.setOffline(false)
  await app.sees('立即登录')
  expect(starts, 'starts of the app').toBe(0)
})

test('a screen on its way shows a title bar, also where it draws its own', async ({ app, page }) => {
  await app.open('')
  await app.sees('学院')
  // The promise hands out its resolve function at once, and script requests wait for it, so the
  // screen stays on its way until the test calls release.
  let release = () => {}
  const released = new Promise<void>(resolve => release = resolve)
  await page.route(/\.(js|vue|ts)(\?|$)/, route => released.then(() => route.fallback()))
  await page.evaluate(() => location.hash = '/pages/KRvideo/my/setup')
  const screen = page.locator('[data-route="pages/KRvideo/my/setup"]')
  await expect(screen.getByRole('status')).toBeVisible()
  await screen.getByRole('button', { name: '返回' }).click()
  await app.isOn('/pages/home/index')
  release()
})

test('a scanner that could not be fetched says so', async ({ app, context, page }) => {
  await app.open('')
  await app.tap('扫一扫')
  await app.sees('用真的相机')
  await context.setOffline(true)
  await app.tap('用真的相机')
  await app.sees('扫一扫加载失败，请检查网络')
  await context.setOffline(false)
  // Here the button does load the page anew. The wait is set up before the tap, or a quick load
  // could be missed.
  await Promise.all([page.waitForEvent('load'), app.tap('重新加载')])
  await app.tap('扫一扫')
  await app.tap('用真的相机')
  await expect(page.getByRole('dialog', { name: '扫一扫' })).toBeVisible()
})
