/*
 * Sets up a member's own shop, chooses goods for it and checks what is saved. Goods and switches
 * stay unsaved on the shop screen until its save button is tapped, so the tests leave it for the
 * chooser, reload or fetch further pages and then see whether the edits survived. `openWith`
 * prepares a saved shop through the service for tests that start from one.
 */
import { type App, expect, test } from '../app'

const own = '/pages/group/user/selectGoods'
const save = 'Distribution/selectGoodsSave'
const service = 'shared/group/api.php?s='

async function openWith(app: App, goods_ids: string) {
  // The settings come first: without them the shop screen sends the member on to the settings
  // form.
  await app.call(`${service}Distribution/ShopSettingSave`, { name: '小店', logo: 'logo.png' })
  await app.call(service + save, { goods_ids, synchronizationvideo: 1, open_select_goods: 1, open_category: 0 })
  await app.open(own, { member: true })
}

test('a member sets up a shop, chooses its goods and saves them', async ({ app }) => {
  await app.open(own, { member: true })
  await app.isOn('/pages/group/user/shopSetting')
  await app.tap('保存设置')
  await app.sees('店铺名称不能为空')
  await app.type('店铺名称', '山里来的茶')
  await app.tap('保存设置')
  await app.sees('店铺图标不能为空')
  // The first upload fails, so the tile offers a retry, and tapping it has to send the same
  // picture again.
  await app.refuse('ueditor/index', { once: true })
  await app.pick('上传图标')
  await app.tap(/点击重试/) // in the middle of the small tile, which its delete mark must leave free
  // Held by its element: the screen beneath has a button that reads the same.
  const saveShop = (await app.find('保存设置').elementHandle())!
  await saveShop.click()
  await app.sees('保存成功')
  // Clicks within the page, without waiting for the button to be visible or free, to reach it
  // after the save has succeeded. It must not save again.
  await saveShop.evaluate((button: HTMLElement) => button.click())
  await app.isOn(own)
  expect(app.sent('Distribution/ShopSettingSave')).toHaveLength(1)

  await app.sees('暂无商品')
  await app.tap('+添加商品')
  await app.tap('新会陈皮十年陈')
  await app.tap('岭南单丛茶礼盒')
  await app.tap('办公优选')
  await app.tap('办公陈设')
  await app.tap('黄铜阅读灯')
  await app.tap('完成')
  await app.isOn(own)
  await app.tap('删除岭南单丛茶礼盒')
  await app.tap('开启分类')

  const release = await app.hold(save)
  await app.tap('保存设置')
  await app.find('保存设置').dispatchEvent('click')
  release()
  await app.sees('保存成功')
  // Three goods were chosen and one deleted, which leaves two ids. The category switch was turned
  // on, the other one left alone.
  expect(app.sent(save)).toMatchObject([{ goods_ids: '5003,5025', open_category: '1', open_select_goods: '0' }])

  await app.open(own)
  await app.sees('黄铜阅读灯')
  await app.seesNo('岭南单丛茶礼盒')
  await expect(app.find('开启分类')).toBeChecked()
})

test('unticking the last goods doesn\'t bring the saved ones back', async ({ app }) => {
  await openWith(app, '5001')
  await app.tap('+添加商品')
  await app.page.getByRole('checkbox', { checked: true }).click()
  await app.tap('完成')
  await app.sees('暂无商品')
  await app.tap('保存设置')
  await app.hasSent(save, { goods_ids: '' })
})

test('goods that are chosen after a reload reach the shop beneath, which has kept its unsaved switches', async ({ app }) => {
  await openWith(app, '5001')
  await app.tap('开启分类')
  await app.tap('+添加商品')
  // Reloading clears what the page held in memory, so the switch turned on before must have been
  // kept elsewhere.
  await app.page.reload()
  await app.tap('新会陈皮十年陈')
  await app.tap('完成')
  await app.isOn(own)
  await app.sees('新会陈皮十年陈')
  await app.tap('保存设置')
  // A comma in the ids proves that the new goods were added to the saved one and didn't replace
  // it.
  await app.hasSent(save, { goods_ids: expect.stringContaining(','), open_category: '1' })
})

test('a later page neither skips goods nor undoes a switch, and nor do added goods', async ({ app }) => {
  // Ids 5001 to 5026, enough for more than one page.
  await openWith(app, Array.from({ length: 26 }, (_, at) => 5001 + at).join())
  await app.tap('开启分类')
  await app.doubleTap('删除岭南单丛茶礼盒') // the second tap falls on the next row, which must stay
  const rows = app.page.getByRole('button', { name: /^删除/ })
  await expect(async () => {
    await app.page.locator('.list-end').scrollIntoViewIfNeeded()
    // One of 26 was deleted. Goods skipped at the page break would leave fewer than 25, and a
    // deleted one that returned would make 26.
    expect(await rows.count()).toBe(25)
  }).toPass()
  await expect(app.find('开启分类')).toBeChecked()

  await app.tap('+添加商品')
  await app.page.getByRole('checkbox', { checked: true }).first().click()
  await app.tap('完成')
  await app.isOn(own)
  await app.quiet()
  await expect(app.find('开启分类')).toBeChecked()
})
