/*
 * Drives the older home portal through its search head, its entries and menu, its first run and a
 * failed load. The tests don't depend on each other, and those that replace or drop an answer do
 * so before the portal is opened, since it asks while loading. Navigation is judged by the route
 * and by how many screens are stacked.
 */
import { expect, test } from '../app'

const portal = '/pages/home/backupindex'

test('the head starts from the query and takes choices; its search opens nothing', async ({ app, page }) => {
  // %25 decodes to a percent sign, so k has to reach the field as 50%.
  await app.open(`${portal}?title=建材&k=50%25`)
  await expect(page.getByPlaceholder('输入关键字')).toHaveValue('50%')
  await app.tap('建材')
  await expect(page.locator('.van-picker-column'), 'one wheel until it has been turned').toHaveCount(1)
  await app.tap('确定')
  await expect(page.locator('.van-picker-column')).toHaveCount(0)
  await app.tap('建筑装饰')
  await app.tap('餐饮食品')
  await app.sees('连锁餐饮')
  await app.tap('确定')
  await app.tap('地区')
  await app.tap('全国')
  await expect(page.locator('.filter-button')).toHaveText(['连锁餐饮', '全国'])
  await app.tap('搜索')
  await page.getByRole('search').getByLabel('公示').click()
  await app.isOn('/pages/announcementPage/publicity')
  // The portal and the notices make two; had the tap on 搜索 opened something, there would be a
  // third.
  await expect(page.locator('.screen')).toHaveCount(2)
})

test('entries, pictures, floating buttons and the menu open what they name', async ({ app, page }) => {
  await app.open(portal)
  // The first pattern ends in an encoded address: %23%2F%3Ftoken%3Dnull decodes to #/?token=null,
  // as the portal was opened without a member.
  const targets = {
    商城: /^\/pages\/webview\/index\?title=.+&type=app&url=.+index\.html%23%2F%3Ftoken%3Dnull$/,
    应用中心: /^\/pages\/announcementPage\/searchTransfer/,
    商家入驻: /^\/pages\/home\/settle$/,
    注册入驻: /^\/pages\/loginAndRegister\/login/,
    签到: /^\/pages\/login\/login$/,
  }
  for (const [control, target] of Object.entries(targets)) {
    await app.tap(control)
    await expect.poll(app.route).toMatch(target)
    await app.back()
    await app.isOn(portal)
  }
  expect(await app.stored('previousPage')).toBe('pages/home/backupindex')
  await app.tap('首页')
  await app.isOn('/pages/home/index')
  // The menu's 首页 takes the portal's place instead of being stacked on it.
  await expect(page.locator('.screen')).toHaveCount(1)
})

test('an entry of the type -1 is an empty cell that still opens', async ({ app, page }) => {
  const hidden = { name: '隐藏', images_url: '/icons/veldra.svg', event_type: '-1', event_value: 'nowhere' }
  await app.answer('index/home', { home_middle_one: [[hidden]] })
  await app.open(portal)
  const cell = page.locator('.entry-grid button')
  await expect(cell).toHaveText('')
  await expect(cell.locator('img')).toBeHidden()
  await cell.click()
  await app.isOn('/pages/webview/index?url=nowhere')
})

test('on a first run everything loads behind the guide', async ({ app, page }) => {
  await app.open(portal, { stored: { guidePage: null } })
  // These requests have to go out while the guide is still showing; a portal that waited for the
  // guide to end would fail here.
  for (const path of ['index/home', 'gethomeinfo/search', 'article/datalist', 'gethomeinfo/footmenu']) await app.hasSent(path)
  await app.quiet()
  await expect(page.locator('.guide-page-pager')).toBeVisible()
  await app.seesNo(/官网|签到|粤港澳/)
})

test('trades that did not come can be asked for again on their wheel', async ({ app }) => {
  // Without once, the drop lasts until mend() is called, so the wheel is sure to open on the
  // failure.
  const mend = await app.drop('gethomeinfo/search')
  await app.open('/pages/home/backupindex')
  await app.tap('行业分类')
  await app.sees('加载失败')
  mend()
  await app.tap('加载失败，点击重试')
  await expect(app.page.locator('.van-picker-column__item').first()).toBeVisible()
})
