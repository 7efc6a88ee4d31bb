/*
 * Checks two ways of reading: notices that load page by page as the list's end comes into view,
 * and an article opened from the ticker of a portal. The first test refuses and holds single
 * requests to see the states in between. The second uses a title and a text full of characters
 * that URLs and HTML give a meaning to.
 */
import { expect, test } from '../app'

const list = 'publicity.index.get_list'

test('notices come page by page, and one is opened', async ({ app, page }) => {
  const rows = page.locator('.picture-row')
  await app.open('/pages/announcementPage/publicity')
  await expect(rows).toHaveCount(20)
  await app.refuse(list, { once: true })
  await page.locator('.list-end').scrollIntoViewIfNeeded()
  await app.tap('服务繁忙，点击重试')
  await app.find('第 1 批入驻商户名单公示').scrollIntoViewIfNeeded()
  await app.sees('没有更多了')
  // Page 2 stands twice because the retry repeats the refused page instead of going on to 3.
  expect(app.sent(list).map(fields => fields.page)).toEqual(['1', '2', '2'])

  const release = await app.hold('publicity.index.get_detail')
  await app.tap('第 1 批入驻商户名单公示')
  await app.isOn('/pages/announcementPage/rich-text')
  await expect(page).toHaveTitle('Veldra')
  await release()
  await app.sees('现予公示')
  await expect(page).toHaveTitle('第 1 批入驻商户名单公示')
})

test('an article of the ticker arrives whole', async ({ app, page }) => {
  const title = 'A&B 联名 #1 立减 50%'
  await app.answer('article/datalist', { data: [{ id: 1, title, content: '<p>写作 %26，满 100% 送 a=b?c &amp; #2</p>' }] })
  await app.open('/pages/home/backupindex')
  await app.tap(title)
  await expect(page.getByRole('heading', { name: title })).toBeVisible()
  await app.sees('写作 %26，满 100% 送 a=b?c & #2')
  await page.reload()
  await app.sees('写作 %26，满 100% 送 a=b?c & #2')
})
