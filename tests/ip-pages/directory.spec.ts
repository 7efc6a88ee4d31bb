/*
 * Tests the directory of IP pages, the pages themselves, their visitors and followers, and the
 * member's own screen. Some tests use fixed pages such as 502; the one about following publishes a
 * fresh page through `publishPage`, so that it starts from a known state. Replies are refused,
 * dropped or held before the step that asks for them.
 */
import { type App, expect, newPhone, test } from '../app'
import { publishPage } from './own-page'

const directory = '/pages/ipmake/index'
const company = '杭州云栖智能科技有限公司'
const footEntry = (app: App, name: string) => app.page.getByRole('navigation').getByRole('button', { name })

test('from the directory to a page, and to what it leads to', async ({ app }) => {
  await app.open(directory)
  await app.sees('林静怡')
  await app.tap('企业IP')
  await app.tap(company)
  await app.isOn('/pages/ipmake/personIP6?id=502')

  await app.tap('资质与荣誉')
  await app.sees('AAA 级信用企业')
  await expect(app.page.getByRole('heading', { name: '资质与荣誉' })).toBeVisible()
  await app.back()
  await app.tap('二维码')
  await app.sees('企业二维码')
  await app.back()
  await app.tap('合作须知')
  await app.isOn('/pages/webview/index')
  await app.back()
  await expect(app.page.locator('img[src$="advFloat.png"]')).toHaveCount(1)

  await app.tap('分享给好友')
  await app.sees('微信朋友圈')
  await app.back()
  // The step back closes the share panel and leaves the page open.
  await app.seesNo('微信朋友圈')
  await app.isOn('/pages/ipmake/personIP6?id=502')

  // Shown again, the directory lists what its address asks for.
  await app.back()
  await app.sees('林静怡')
  await app.seesNo(company)
})

test('a video of the brand publicity opens the viewer at its place', async ({ app }) => {
  await app.open('/pages/ipmake/personIP6?id=502')
  await app.tap('播放视频')
  await app.isOn('/components/advertisementpage?sweiperindex=1&pagetype=ip&shop_id=502&video_id=10201')
})

test('a shared link draws no header, and a late list does not replace the one asked for since', async ({ app }) => {
  // The list held back is the one that the address asks for. When it arrives after the change of
  // tab, it must not replace the persons now shown.
  const release = await app.hold('shop/index/shoplist', { once: true })
  await app.open(`${directory}?share=1&auth_type=1`)
  await app.tap('个人IP')
  await app.sees('林静怡')
  release()
  await app.quiet()
  await app.seesNo(company)
  await expect(app.find('分享')).toHaveCount(0)
})

test('each piece of a page that failed can be asked for again, while the others show', async ({ app }) => {
  await app.drop('shop/news/list', { once: true })
  await app.open('/pages/ipmake/personIP6?id=502')
  await app.sees('公司介绍')
  // A list that failed to load must not pass for an empty one.
  await app.seesNo('暂无资讯')
  await app.tap('加载失败，点击重试')
  await app.sees('商友开放日圆满结束')
})

test('following a page, and being seen among its visitors', async ({ app }) => {
  // The page belongs to a new phone number, so the member who visits it isn't its owner.
  const { id, name } = await publishPage(app, newPhone())
  // Hides the middle four digits: 13800138000 becomes 138****8000.
  const masked = app.phone.replace(/(\d{3})\d{4}/, '$1****')
  await app.open(`/pages/ipmake/personIP6?id=${id}`, { member: true })

  await app.refuse('shop/shopfavor/favor', { once: true })
  await app.tap('关注')
  await app.sees('服务繁忙')
  const release = await app.hold('shop/shopfavor/favor')
  await app.tap('关注')
  await app.tap('关注')
  release()
  await app.sees('已关注')
  // One refused request and one held: the second tap during the wait must not send a third, which
  // could undo the follow.
  expect(app.sent('shop/shopfavor/favor')).toHaveLength(2)

  await app.open('/pages/ipmake/interestPage')
  await app.sees('还没有关注的IP')
  await app.tap('个人IP')
  await app.tap(name)
  await app.tap(/^访客/)
  await expect(app.page.getByRole('dialog', { name: '访客名片' })).toContainText(masked)
  await app.back()
  await app.tap('已关注')
  await app.find('关注').waitFor()
  await app.tap('更多')
  await app.isOn(`/pages/ipmake/recentlyvisitor?id=${id}`)
  await app.sees(masked)
})

test('the visitors come page by page until one is empty', async ({ app }) => {
  await app.open('/pages/ipmake/recentlyvisitor?id=501')
  // Each round brings the last visitor into view, which asks for the next page. Page 3 is the
  // empty one, and the exact list shows that no page is asked for twice.
  await expect.poll(async () => {
    await app.page.locator('.visitor').last().scrollIntoViewIfNeeded()
    return app.sent('shop/visit/list').map(({ page }) => page)
  }).toEqual(['1', '2', '3'])
})

test('a guest looks at a template, signs in on her own screen and out again', async ({ app }) => {
  await app.open('/pages/ipmake/ipmakemy')
  await app.page.getByRole('button', { name: '制作我的IP' }).click()
  await app.tap('查看品牌官网')
  await app.sees('怎样发布')
  await app.tap('我要制作')
  await footEntry(app, '我的').click()

  await app.tap('立即登录')
  await app.signIn('13800138000')
  // The sign-in has to lead back to the screen it was started from.
  await app.isOn('/pages/ipmake/ipmakemy')
  await app.page.getByRole('button', { name: '我的IP', exact: true }).click()
  await app.isOn('/pages/ipmake/fillininfo?template_type=default')
  await app.back()

  await app.tap('退出登录')
  await app.sees('退出成功')
  await app.sees('立即登录')
  expect(await app.stored('token')).toBeNull()
})

test('a screen has the bottom menu only where the menu has an entry for it', async ({ app }) => {
  // All four entries carry the same address, so the address can't decide which of them is current.
  const entry = (id: number) => ({ id, name: `入口${id}`, images_url: '', event_type: 1, event_value: directory })
  await app.answer(/func=foot/, [1, 2, 3, 4].map(entry))
  await app.open('/pages/ipmake/ipmakelist')
  await expect(footEntry(app, '入口4')).toHaveAttribute('aria-current', 'page')
  await app.open('/pages/ipmake/ipmakemy')
  await app.sees('退出登录')
  // A menu that came late would be missed without this wait.
  await app.quiet()
  await app.seesNo('入口4')
})
