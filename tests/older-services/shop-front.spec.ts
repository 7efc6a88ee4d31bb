/*
 * Opens the shop front after a refused first load, follows its links to a web page and a section,
 * and switches the section's layout there and back.
 */
import { expect, test } from '../app'

test('the shop front opens routes and web pages, and a section switches its layout', async ({ app }) => {
  await app.refuse('Index/index_new', { once: true })
  await app.open('/pages/shop/index')
  await app.sees('服务繁忙')
  await app.tap('重新加载')

  await app.tap('严选商城')
  await app.isOn('/pages/webview/index')
  await app.back()
  await app.tap('食品茶饮')
  await app.isOn('/pages/shop/bankuaipage')
  await app.sees('智能家居/照明/安防')
  await app.tap('切换布局')
  await app.seesNo('智能家居/照明/安防')
  await app.tap('切换布局')
  await app.sees('智能家居/照明/安防')

  await app.back()
  await expect(app.page.getByRole('tab', { selected: true })).toHaveText('推荐')

  // An entry may come without a target; tapping it must leave the shop front where it is.
  await app.answer('Index/index_new', { nav: [{ name: '筹备中', event_type: 1, event_value: null }] })
  await app.open('/pages/shop/index')
  await app.tap('筹备中')
  await app.isOn('/pages/shop/index')
})
