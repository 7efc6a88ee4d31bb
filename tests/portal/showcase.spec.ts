/*
 * Follows the showcase to goods, an article and the news, then checks goods with hardly any data
 * and the bar of the messages screen. Web pages open in an iframe, so their headings are read
 * through a frame locator. Goods and articles are left with back, whereas the news tab takes the
 * showcase's place and leaves one screen.
 */
import { expect, test } from '../app'

test('the showcase leads to goods, their seller, an article and the web site', async ({ app, page }) => {
  await app.open('/pages/mp/index')
  await app.tap('￥16.25')
  await app.isOn('/pages/mp/goods/detail?id=703')
  await app.sees('销量：812')
  await app.tap('购买')
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('联系商家')
  await app.back()
  await app.isOn('/pages/mp/goods/detail')
  await app.back()

  await app.tap('装配式装修走进更多住宅项目')
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('装配式装修走进更多住宅项目')
  await app.back()
  await app.tap('资讯')
  await app.isOn('/pages/mp/list/index')
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('Veldra 资讯')
  await expect(page.locator('.screen')).toHaveCount(1)
})

test('goods without figures read 0, and without a chat they can\'t be bought', async ({ app, page }) => {
  // Price, stock, heat and sales are missing from this answer and must read 0. The description
  // asks for a width of 500px, hence the check of its max-width.
  await app.answer('goods/detail', { goods: { content_web: '<p style="width:500px;color:red">说明</p>' } })
  await app.open('/pages/mp/goods/detail?id=1')
  for (const text of ['￥0', '库存：0', '热度：0', '销量：0']) await app.sees(text)
  await expect(app.find('说明')).toHaveCSS('max-width', '100%')
  await app.tap('购买')
  await expect(page.locator('.screen')).toHaveCount(1)
})

test('the messages screen is the bar alone, with no tab marked', async ({ app, page }) => {
  await app.open('/pages/mp/message/index')
  await expect(page.locator('.bottom-bar button:not([aria-current])')).toHaveText(['Veldra', '资讯'])
  await app.tap('Veldra')
  await app.sees('最新商品')
  await expect(page.locator('.bottom-bar [aria-current]')).toHaveText('Veldra')
})
