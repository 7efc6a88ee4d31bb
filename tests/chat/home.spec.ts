/*
 * Follows a guest from the portal to the public groups: paging, switching categories, changing the
 * layout and opening a group's invitation. The requests are watched alongside the screen, since a
 * late or failed answer must not leave the wrong groups showing.
 */
import { expect, test } from '../app'

const home = '/pages/quotientgroup/index'

test('a guest comes from the portal, pages through the public groups and chooses others', async ({ app, page }) => {
  const groups = page.getByRole('button', { name: /群人数/ })
  await app.open('/pages/home/index')
  await app.tap('商微')
  await app.isOn(home)
  await expect(groups).toHaveCount(10)
  await expect(app.find('登录')).toBeVisible()

  // The first page came with the home, and only an empty page is the last.
  const pagesAsked = () => app.sent('bizgroup/grouplist').map(fields => fields.page)
  await expect.poll(async () => {
    await groups.last().evaluate(last => last.scrollIntoView())
    return pagesAsked()
  }).toEqual(['2', '3', '4'])
  await app.sees('天津商友会')

  // The first category's answer is held until the second one is on screen. Arriving late, it must
  // not replace the groups of the category chosen last.
  const release = await app.hold('bizgroup/grouplist', { once: true })
  await app.tap('Veldra群')
  await app.tap('异业联盟群')
  await app.sees('跨境电商资源对接')
  release()
  await app.quiet()
  await app.seesNo('Veldra 官方交流群')

  const mend = await app.drop('bizgroup/grouplist')
  await app.tap('供应链')
  await app.sees(/加载失败/)
  mend()
  await app.tap('供应链')
  await app.sees('珠三角工厂直供')

  await app.tap('分享')
  await app.sees('微信朋友圈')
  await app.back()
  await app.seesNo('微信朋友圈')

  await app.tap('商城')
  await app.isOn('/pages/webview/index')
  expect(decodeURIComponent(await app.route())).toMatch(/title=商城&type=app&url=.*\?token=null$/)
  await app.back()

  await app.tap('切换布局')
  await page.locator('.picture-tile', { hasText: '珠三角工厂直供' }).click()
  await app.isOn('/pages/quotientgroup/businessgroup_joingroupchat')
})
