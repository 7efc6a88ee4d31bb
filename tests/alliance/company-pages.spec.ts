/** A visitor reads the pages of a company, and of a union. */
import { type App, expect, test } from '../app'
import { onTop, pagesAsked, rows, scrollUntil, shoplist, tab } from './browsing'

const alliance = '/pages/alliance'
const home = (id: number) => `${alliance}/companyDetails?id=${id}`
const detail = 'shop/index/detail'
/**
 * Gives the address handed to the web view, decoded. The split keeps only what stands before a
 * second question mark, so an address with a query of its own comes back whole only if it was
 * encoded.
 */
const shownPage = async (app: App) => {
  await app.isOn('/pages/webview/index')
  return new URLSearchParams((await app.route()).split('?')[1]).get('url')
}

test('from a company\'s home to each of its pages', async ({ app }) => {
  await app.open(home(101))
  await app.tap('企业简介')
  await app.sees('成立于2014年')
  await app.tap('企业部门')
  await app.sees('负责合同审核')
  await app.tap('联系我们')
  await app.sees('hello101@example.com')
  await app.back()

  for (const [entry, text] of [['合作政策', '首单享九折'], ['历史回顾', '供应链店铺开业'], ['二维码', '法人二维码']] as const) {
    await app.tap(entry)
    await app.sees(text)
    await app.back()
    // Each entry is entered from the same home, so one step back has to land there before the next
    // can be tapped.
    await app.isOn(home(101))
  }

  await onTop(app).getByLabel('查看广告').last().click()
  await app.isOn('/components/advertisementpage?sweiperindex=2&pagetype=unionDetail&shop_id=101&video_id=10102')
  await app.back()

  await app.sees(/^入驻$/)
  await app.tap('关于我们')
  await app.sees('广东省广州市天河区')
  await app.tap('官网')
  expect(await shownPage(app)).toMatch(/^http/)
})

test('the alliance\'s own home plays adverts, and tells a refusal of the shop', async ({ app }) => {
  // The refusal is set before the page opens so that it meets the first request. It holds once,
  // which lets the retry by tap succeed.
  await app.refuse('bankuai/index', { once: true, message: '板块维护中' })
  await app.open(home(230339), { member: '13800138000' })
  await app.sees('板块维护中')
  await app.tap('确定')
  await app.tap('板块维护中，点击重试')
  await app.sees('餐饮食品')
  await app.sees('管理中心')
  await expect(app.page.locator('img[src*=propaganda], img[src*=heading]')).toHaveCount(0)

  await app.tap('播放视频')
  await expect(app.page.locator('#myVideo')).toHaveAttribute('src', /\.mp4/)
})

test('a malformed banner counts as none, and an empty one gives the profile two of its own', async ({ app }) => {
  // The banner is JSON that breaks off, and the web address lacks a scheme. The page must still
  // open, and the link must gain https while keeping both of its parameters.
  const shop = { id: 7, name: '青禾茶社', banner: '[{"url"', is_korvanel: 0, union_url: 'www.example.com/a?b=1&c=2' }
  await app.answer(detail, { shop }, { once: true })
  await app.open(home(7))
  await app.sees('企业中心')
  await app.tap('分享')
  await app.sees('微信朋友圈')
  await app.back()
  // The sharing panel counts as a step of its own: going back closes it and leaves the company's
  // page open.
  await app.seesNo('微信朋友圈')
  await app.page.getByRole('button', { name: '联盟' }).click()
  expect(await shownPage(app)).toBe('https://www.example.com/a?b=1&c=2')

  await app.open(`${alliance}/companyinfo?id=160`)
  await expect(app.page.locator('.picture-carousel img')).toHaveCount(2)
})

test('a union lists its members to the end and by trade', async ({ app }) => {
  await app.open(`${alliance}/unionlist?id=101`)
  await scrollUntil(app, () => app.page.getByText('没有更多了').count())
  // The exact list shows that no page was asked for twice while scrolling to the end. The slice
  // below relies on these three requests.
  expect(pagesAsked(app)).toEqual([1, 2, 3])

  await tab(app, '信息技术').click()
  // What leaves room on the screen asks on by itself.
  const inTrade = { pid: '101', category_id: '2' }
  // Skips the three requests made before the trade was picked. The trade starts again at page 1,
  // with the union's id still beside it.
  await expect.poll(() => app.sent(shoplist).slice(3)).toMatchObject([{ ...inTrade, page: '1' }, { ...inTrade, page: '2' }])
  await app.seesNo('佛山石湾印象陶瓷')

  await app.tap('申请加入')
  await app.isOn('/pages/loginAndRegister/login')
  await app.back()
  // The application screen lies beneath the sign-in that it led to, so a guest needs one step back
  // to reach it and another to reach the union.
  await app.isOn(`${alliance}/settle?pid=101`)
  await app.back()
  await rows(app).filter({ hasText: '启航软件' }).click()
  await app.isOn(home(103))
})
