/*
 * Drives floating buttons, the bottom menu and sticky tabs in a real browser, and judges most of
 * them by where their boxes lie on a screen 390 wide and 844 high. Positions that settle after a
 * gesture are polled, while those that must hold at once are read a single time. The menu tests
 * set up a failed or held request first and later call the function they got back, so that the
 * next request succeeds or the waiting one goes on.
 */
import { expect, test } from '../app'

const gallery = '/gallery?section=bars'

test('a floating button follows the finger, docks at the nearer edge and holds after a turn of the phone', async ({ app, page }) => {
  await app.open(gallery)
  const button = page.getByLabel('注册入驻')
  const box = async () => (await button.boundingBox())!
  const { x: start, width, height } = await box()
  // The left edge at which the gaps on both sides are equal. A button 50 wide would give (390 -
  // 50) / 2 = 170.
  const half = (390 - width) / 2

  /** Drags the button's corner to a place; while it is held it must be right there. */
  async function drag(x: number, y: number) {
    const from = await box()
    // The finger grips 9 pixels inside the corner, and the same 9 are added to the target, so the
    // corner itself lands on x and y.
    await page.mouse.move(from.x + 9, from.y + 9)
    await page.mouse.down()
    await page.mouse.move(x + 9, y + 9, { steps: 4 })
    // Read before the release, because letting go starts the docking.
    const held = await box()
    await page.mouse.up()
    return held
  }

  expect(start).toBeCloseTo(390 - width)
  expect(await drag(half, 300)).toMatchObject({ x: half, y: 300 })
  // Exactly in the middle counts as left; one pixel further, below, counts as right.
  await expect.poll(box).toMatchObject({ x: 0, y: 300 })
  await drag(half + 1, 700)
  await expect.poll(async () => (await box()).x).toBeCloseTo(390 - width)
  // The finger goes far outside the window, but the button stops with its lower edge at 844.
  expect(await drag(900, 2000), 'held beyond the corner').toMatchObject({ y: 844 - height })
  // None of the drags may have counted as a tap. The click at the end shows that a tap does bring
  // this text up.
  await app.seesNo('注册入驻')

  await page.setViewportSize({ width: 844, height: 390 })
  // The right edge is measured against the screen element, which need not fill the 844 pixels of
  // the turned window.
  const screen = (await page.locator('.screen').boundingBox())!
  const turned = await box()
  expect(turned.x + turned.width).toBeCloseTo(screen.x + screen.width)
  expect(turned.y + turned.height).toBeCloseTo(390)

  await button.click()
  await app.sees('注册入驻')
})

test('a floating button that remembers its place comes back there', async ({ app, page }) => {
  await app.open(gallery)
  const button = page.getByLabel('咨询')
  await button.hover()
  await page.mouse.down()
  await page.mouse.move(300, 400, { steps: 3 })
  await page.mouse.up()
  // Wait until it has docked at the right, or a place on the way there would be remembered as the
  // expected one.
  await expect.poll(async () => (await button.boundingBox())!.x).toBeGreaterThan(330)
  const left = await button.boundingBox()
  await page.reload()
  expect(await button.boundingBox()).toEqual(left)
})

test('the main menu opens its lists one at a time, and the back key closes them first', async ({ app }) => {
  await app.open('/pages/group/user/index', { member: true })
  await app.tap('视频')
  await app.sees('短视频')
  await app.tap('名片')
  await app.seesNo('短视频')
  await app.back()
  // Back has closed the open list and nothing else: the page is still the same.
  await app.seesNo('IP制作')
  await app.isOn('/pages/group/user/index')
  await app.tap('名片')
  await app.tap('IP制作')
  await app.isOn('/pages/ip/ipHome')
})

test('content ends above the bottom bar', async ({ app, page }) => {
  await app.open(gallery)
  const last = page.getByText('30', { exact: true })
  await last.scrollIntoViewIfNeeded()
  // Scrolling the item into view may stop while the bar still covers it, so the body goes to its
  // very end.
  await page.locator('.screen-body').evaluate(body => body.scrollTo(0, body.scrollHeight))
  const end = (await last.boundingBox())!
  const bar = (await page.locator('.bottom-bar').boundingBox())!
  expect(end.y + end.height, 'to a pixel, as far as a body scrolls').toBeLessThan(bar.y + 1)
})

test('tabs stay in sight below the title bar that a screen draws itself', async ({ app, page }) => {
  await app.open('/pages/top/user/message', { member: '13800138000' })
  // Without its rows the body might be too short to scroll by 300.
  await expect(page.locator('.picture-row').first()).toBeVisible()
  await page.locator('.screen-body').evaluate(body => body.scrollTo(0, 300))
  const bar = (await page.locator('.nav-bar header').boundingBox())!
  expect(await page.getByRole('tablist').boundingBox()).toMatchObject({ y: bar.height })
})

for (const [route, menu] of [
  ['group/user/index', 'gethomeinfo/footmenu'],
  ['alliance/KRalliance', /func=foot/],
  ['alliance/aboutus', /func=foot/],
  ['ipmake/unionpage/ip_alliance', /func=foot/],
] as const) {
  test(`the bottom menu of ${route} offers a retry when it has failed`, async ({ app, page }) => {
    // Set before the page opens, since the menu is asked for on opening.
    const mend = await app.drop(menu)
    await app.open(`/pages/${route}`, { member: true })
    await app.sees('菜单加载失败')
    mend()
    await app.tap('菜单加载失败，点击重试')
    await expect(page.locator('.bottom-bar button')).toHaveCount(5)
    await app.seesNo('加载失败')
  })
}

for (const [route, entry, next, menu] of [
  ['alliance/KRalliance', '关于我们', 'alliance/aboutus', /func=foot/],
  ['engineering/index', '我的', 'engineering/my', /foot/],
  ['top/index', '我的', 'top/user/index', /foot/],
  ['brain/index', '热点', 'brain/HotTopic/index', /home/],
] as const) {
  test(`the bottom menu of ${route} stays while the next screen asks for its own`, async ({ app, page }) => {
    await app.open(`/pages/${route}`, { member: true })
    // The first menu must be complete before requests are held, or this screen's own would be
    // caught.
    await expect(page.locator('.bottom-bar button')).toHaveCount(5)
    const release = await app.hold(menu)
    await app.tap(page.locator('.bottom-bar').getByText(entry))
    await app.isOn(`/pages/${next}`)
    // The screen left behind stays in the document as covered, with a bar of its own, so it is
    // excluded. The new entry must be marked while the answer is still held.
    await expect(page.locator('.screen:not(.covered) .bottom-bar [aria-current]')).toHaveText(entry)
    release()
  })
}
