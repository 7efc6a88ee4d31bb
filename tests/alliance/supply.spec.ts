/** A company's supply shop, as a guest sees it in the alliance and on the short-video platform. */
import { expect, test } from '../app'
import { onTop, rows, tab } from './browsing'

test('from a company to its goods and their specifications', async ({ app }) => {
  await app.open('/pages/alliance/companyDetails?id=101')
  await onTop(app).getByRole('button', { name: /供应/ }).first().click()
  await app.isOn('/pages/alliance/supply?id=101')
  await app.tap('凤凰单丛礼盒')
  await app.isOn('/pages/alliance/detail?id=101')

  const sheet = app.page.getByRole('dialog')
  await onTop(app).getByText('明前龙井罐装').click()
  await expect(sheet).toHaveCount(0)
  await app.tap('凤凰单丛礼盒')
  await expect(sheet).toContainText('热销推荐')
  // A locator is looked up anew at each check, so this one serves both before and after 重置.
  const chosen = sheet.getByRole('button', { pressed: true })
  // Disabled as the sheet opens, enabled once 重置 has cleared the choices: whether 限量款 can be had
  // hangs on what else is chosen.
  await expect(sheet.getByRole('button', { name: '限量款' })).toBeDisabled()
  await app.tap('升级款')
  await app.tap('批量团购')
  await expect(chosen).toHaveText(['升级款', '批量团购'])
  await app.tap('重置')
  await expect(chosen).toHaveCount(0)
  await expect(sheet.getByRole('button', { name: '限量款' })).toBeEnabled()
})

test('a search opens folded groups again, and a failed one leaves the goods', async ({ app }) => {
  await app.open('/pages/alliance/supply?id=101')
  await app.page.getByRole('button', { name: '筛选' }).first().click()
  await app.seesNo('凤凰单丛礼盒')
  await app.sees('挂耳咖啡30包')
  // The first request leaves `keywords` out altogether, while an emptied search field later sends
  // it as an empty text.
  expect(app.sent('shop/index/supply')[0]).not.toHaveProperty('keywords')

  await app.type('请输入供应链店铺关键词', '单丛')
  await app.tap('搜索')
  await app.sees('凤凰单丛礼盒')
  await app.seesNo('挂耳咖啡30包')

  // The refused search asks for all goods again. Until the retry succeeds, the result for 单丛 has
  // to stay on the screen.
  await app.refuse('shop/index/supply', { once: true })
  await app.type('请输入供应链店铺关键词', '')
  await app.tap('搜索')
  await app.sees('凤凰单丛礼盒')
  await app.tap('服务繁忙，点击重试')
  await app.sees('挂耳咖啡30包')
  await app.hasSent('shop/index/supply', { id: '101', keywords: '' })

  await app.tap('店铺介绍')
  await app.sees('长期专注于名茶领域')
})

test('the goods list keeps its tab, words and layout, and drops a late reply', async ({ app }) => {
  const store = 'shop/index/supplystore'
  await app.open('/pages/alliance/supply?id=101')
  await app.tap('供应链店铺')
  await app.sees('268.00')
  expect(app.sent(store)[0]).not.toHaveProperty('category_id')
  await app.tap('切换布局')
  await expect(rows(app)).toHaveCount(8)
  expect(await app.stored('supply_store_layout_style')).toBe(2)

  // Holds back the reply for 热销推荐 so that the one for 本季新品, asked for later, arrives first.
  // Released afterwards, the older reply must not replace the two rows of the tab now chosen.
  const release = await app.hold(store, { once: true })
  await tab(app, '热销推荐').click()
  await app.sees('加载中...')
  await tab(app, '本季新品').click()
  await expect(rows(app)).toContainText(['挂耳咖啡30包', '桂花米酒两瓶装'])
  // A list given to `toContainText` also matches when there are further rows, so the count has to
  // rule those out.
  await expect(rows(app)).toHaveCount(2)
  await release()
  // Without this wait the next check could pass before the late reply has reached the list.
  await app.quiet()
  await expect(rows(app).first()).toContainText('挂耳咖啡30包')

  await app.type('请输入供应链店铺关键词', '咖啡')
  await app.tap('搜索')
  await expect(rows(app)).toHaveCount(1)
  await rows(app).click()
  await app.isOn('/pages/alliance/detail')
  await app.back()
  await expect(rows(app)).toHaveCount(1)
  await tab(app, '全部').click()
  // The words typed under 本季新品 still apply under 全部, which now sends category 0, whereas the first
  // request had no category.
  await app.hasSent(store, { category_id: '0', keywords: '咖啡' })
})

test('a video maker\'s shop drops down its merchants and its navigation', async ({ app }) => {
  await app.open('/pages/KRvideo/my/supply?id=10001')
  const lines = app.page.getByRole('menuitem')
  const marked = app.page.getByRole('tab', { selected: true })
  await app.tap('供应链店铺')
  await expect(lines.last()).toHaveText('查看更多>>')
  // Two quick taps must leave the menu open instead of opening and closing it. A later single tap
  // closes it.
  await app.doubleTap('了解更多')
  await expect(lines).toHaveText(['企业资质', '项目案例', '采购须知'])
  await expect(marked).toHaveText('供应链店铺')
  await app.tap('了解更多')
  await expect(lines).toHaveCount(0)
  await app.tap('商品分类')
  await expect(marked).toHaveCount(0)

  await app.tap('了解更多')
  await app.tap('采购须知')
  await app.isOn('/pages/webview/index')
  await app.back()
  await app.tap('凤凰单丛礼盒')
  await app.isOn('/pages/KRvideo/my/detail?id=101')
})

test('ten merchants need no way to more, and none no tab', async ({ app }) => {
  // The count says ten though one merchant is listed, and the menu must then show that merchant
  // without 查看更多>>.
  const shop = { id: 1, name: '小店', merchants: [{ id: 2, name: '邻店' }], merchants_count: 10 }
  await app.answer('shop/index/supply', { shop }, { once: true })
  await app.open('/pages/KRvideo/my/supply?id=1')
  await app.tap('供应链店铺')
  await expect(app.page.getByRole('menuitem')).toHaveText(['邻店'])

  // `merchants_count` is still 10 here, so it is the empty list that takes the tab away.
  await app.answer('shop/index/supply', { shop: { ...shop, merchants: [] } })
  await app.tap('搜索')
  await expect(app.page.getByRole('tab')).toHaveText(['产品展示', '商品分类'])
})
