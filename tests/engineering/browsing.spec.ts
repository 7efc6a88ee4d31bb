/*
 * Walks through the project and team lists: filters, tabs, search, adverts, following, the history
 * and the way of a guest. The helpers look only at the uncovered screen or the filter panel,
 * because earlier screens remain in the document. Each filter step taps in the panel, then checks
 * both the parameters sent and the rows shown. Later steps build on filters set before them, so
 * their order within a test matters.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app'

const home = '/pages/engineering/index'
// The headline ticker asks another service for a path of the same name.
const projects = /\/eng\/.*dataList/
const teams = 'Article/TeamList'

const cardsOf = (page: Page) => page.locator('.screen:not(.covered)').locator('.project-card, .team-card')
const inPanel = (page: Page, text: string) => page.locator('.filter-bar section').getByText(text, { exact: true })

/**
 * The taps run one after another in the given order, since a city can be tapped only once its
 * province is open. Hidden panels may hold the same text, hence the filter.
 */
async function tapInPanel(page: Page, ...texts: string[]) {
  for (const text of texts) await inPanel(page, text).filter({ visible: true }).click()
}

/** Others may publish meanwhile, so the rows are told by what each of them must read. */
async function listsOnly(page: Page, text: string | RegExp) {
  // An empty list gives 'no rows' instead of an empty array, so it cannot pass as a list in which
  // every row fits. Polling gives the new rows time to replace the old ones.
  await expect.poll(async () => {
    const rows = await cardsOf(page).allInnerTexts()
    return rows.length ? rows.filter(row => !row.match(text)) : 'no rows'
  }).toEqual([])
}

test('each filter narrows the projects, and counts only once it is confirmed', async ({ app, page }) => {
  await app.open('/pages/group/user/application', { member: true })
  await app.tap('工程联盟')
  await app.hasSent(projects, { is_home_recommended: '1', page: '1', page_size: '20', id: '0', type: '', city: '0', price_between: '' })
  await expect(cardsOf(page)).toHaveCount(20)
  await cardsOf(page).last().scrollIntoViewIfNeeded()
  // A page holds 20 rows; scrolling to the last one adds the second page, which makes 40.
  await expect(cardsOf(page)).toHaveCount(40)

  await app.tap('项目类型')
  await tapInPanel(page, '中标结果')
  // Closing and reopening the panel without confirming must keep the choice marked but send
  // nothing. The two requests counted below are the two pages loaded so far.
  await app.tap('项目类型')
  await app.tap('项目类型')
  await expect(inPanel(page, '中标结果')).toHaveAttribute('aria-selected', 'true')
  expect(app.sent(projects)).toHaveLength(2)
  await app.doubleTap(inPanel(page, '确定').filter({ visible: true }))
  await app.hasSent(projects, { id: '3', page: '1' })
  await app.sees('中标公告')
  // Every card's picture must be of the chosen kind, so no picture with another address may
  // remain.
  await expect(cardsOf(page).locator('img:not([src*="tag-3"])')).toHaveCount(0)
  await app.isOn(home)

  await app.tap('地区')
  // The province is tapped again after the city. The request must still carry the city, so the
  // second tap does not clear it.
  await tapInPanel(page, '广东省', '深圳市', '广东省', '确定')
  await app.hasSent(projects, { id: '3', province: '440000', city: '440300' })
  await listsOnly(page, '广东省 深圳市')
  await app.tap('地区')
  await tapInPanel(page, '重置', '确定')
  await app.tap('企业')
  await tapInPanel(page, '个人认证')
  await app.hasSent(projects, { type: '1', province: '0' })
  await listsOnly(page, '个人认证')

  await page.getByRole('button', { name: '金额' }).click()
  await app.type('最低金额', '5')
  await tapInPanel(page, '5000万以上', '确定')
  // Choosing a ready-made range locks the typed bounds, and the 5 typed before must not count.
  await expect(app.find('最低金额')).toBeDisabled()
  // Matches whole amounts from 5000 up: four digits starting with 5 to 9, or five digits and more.
  // 4999 fails.
  await listsOnly(page, /总量\s*([5-9]\d{3}|\d{5,})万元/)
  await tapInPanel(page, '重置', '确定')
  await expect(inPanel(page, '不限')).toHaveAttribute('aria-pressed', 'true')
  // Both bounds are empty after the reset, which leaves only the comma. With an upper bound alone
  // it becomes ',99'.
  await app.hasSent(projects, { price_between: ',' })
  await app.type('最高金额', '99')
  await tapInPanel(page, '确定')
  await app.hasSent(projects, { price_between: ',99' })
  // At most two digits may stand before the decimal point, so 86.5 fits and 100 does not.
  await listsOnly(page, /总量\s*\d\d?(\.\d+)?万元/)
})

test('teams have filters of their own, a tab starts afresh, and the search follows the tab', async ({ app, page }) => {
  const release = await app.hold(projects, { once: true })
  await app.open(home)
  await app.hasSent(projects)
  await app.tap('团队')
  await app.hasSent('banner/index', { type: '2' })
  await app.sees('施工队')
  // The held reply belongs to the projects, but the tab now shows teams. Arriving late, it must
  // not put project cards into the team list.
  release()
  await app.quiet()
  await expect(cardsOf(page)).toHaveCount(20)
  await app.seesNo('总量')
  await app.seesNo('金额')

  await app.tap('项目类型')
  await tapInPanel(page, '土建施工', '钢结构', '确定')
  await app.sees('成都鼎立钢构')
  await app.seesNo('广州华筑建筑')
  await app.tap('企业')
  await tapInPanel(page, '企业认证')
  await listsOnly(page, '企业认证')
  await app.tap('地区')
  await tapInPanel(page, '四川省', '确定')
  await listsOnly(page, '四川省')
  await app.hasSent(teams, { cate_id: '1103', type: '2', province: '510000' })
  expect(app.sent(teams).at(-1)).not.toHaveProperty('price_between')

  await app.type('请输入关键词搜索', 'A&B=5% #?')
  await app.tap('搜索')
  // The search starts with no category although the list behind it is filtered by one.
  await app.hasSent(teams, { keyword: 'A&B=5% #?', cate_id: '0' })
  await app.sees('暂无相关团队')
  await app.tap('地区')
  await app.type('请输入关键词搜索', '幕墙')
  await app.tap('搜索')
  await listsOnly(page, '幕墙')
  await app.seesNo('四川省')

  await app.back()
  // The list at home kept its own region while the search ran without it.
  await listsOnly(page, '四川省')
  await app.tap('项目')
  await app.sees('总量')
  // Changing the tab drops the filters: the region chosen for teams must not reach the projects.
  await app.hasSent(projects, { id: '0', type: '', province: '0' })
  expect(await app.stored('engineeringtype')).toBe(1)
})

test('a failed step can be tried again, and an advert leads to its entry at home but to its target in the search', async ({ app, page }) => {
  await app.refuse('Article/FilterConfig', { once: true })
  await app.drop(projects, { once: true })
  await app.open(home)
  await app.sees('服务繁忙')
  // The list waits for the filter settings. While these fail no project is requested, so the
  // dropped reply is met only after the retry.
  expect(app.sent(projects)).toEqual([])
  await app.tap('服务繁忙，点击重试')
  await app.hasSent(projects)
  await app.tap('加载失败，点击重试')
  // The event goes straight to the element, so it need not be in view or free of others lying over
  // it.
  await page.getByLabel('广告').first().dispatchEvent('click')
  await app.isOn('/pages/engineering/projectdetails')

  await app.open('/pages/engineering/findpage', { member: true })
  await page.getByLabel('广告').first().dispatchEvent('click')
  await app.isOn('/pages/engineering/upgradevip')
})

test('a project and a team are followed, and found again among the followed and the seen', async ({ app, page }) => {
  await app.open('/pages/engineering/findpage?searchval=杭州余杭安置房', { member: true })
  await app.tap('杭州余杭安置房项目商品混凝土采购')
  await app.sees('C30 商品混凝土')
  await app.doubleTap('关注')
  await app.sees('关注成功')
  await expect(app.find('关注').locator('img')).toHaveAttribute('src', /followed/)
  // The list has one entry, so the double tap must follow once and not follow and unfollow.
  expect(app.sent('Article/SwitchFollow')).toMatchObject([{ article_id: '2' }])
  await app.tap('分享')
  await app.sees('微信朋友圈')
  // Going back closes the share sheet only; the next tap still needs the project page.
  await app.back()
  await app.seesNo('微信朋友圈')
  await app.tap('联系')
  await expect(page.frameLocator('iframe').getByText('杭州余杭安置房')).toBeVisible()

  await app.open('/pages/engineering/teamdetails?id=3')
  await app.sees('赵立新')
  await app.tap('关注')
  await app.sees('关注成功')

  await app.open(home)
  await app.tap('我的')
  await page.getByRole('button', { name: '1 关注项目' }).click()
  await expect(cardsOf(page)).toHaveText([/杭州余杭安置房/])
  await app.type('请输入关键词搜索', '隧道')
  await page.keyboard.press('Enter')
  await app.sees('暂无关注')
  await app.tap('清空')
  await expect(cardsOf(page)).toHaveText([/杭州余杭安置房/])
  await app.back()
  await app.tap('关注团队')
  await cardsOf(page).filter({ hasText: '深圳远大路桥施工队' }).click()
  await app.tap('关注')
  await app.sees('已取消关注')
  await app.back()
  await app.back()
  // The count has to be fetched anew on return, as it was 1 before the team was dropped in the
  // details.
  await expect(page.getByRole('button', { name: '0 关注团队' })).toBeVisible()

  await app.tap('浏览记录')
  await expect(cardsOf(page)).toHaveText([/杭州余杭安置房/])
  await app.tap('团队')
  await expect(cardsOf(page)).toHaveText([/深圳远大路桥施工队.*专注道路桥梁/])
})

test('a guest sees the menus of the centre, is led to sign in, and comes back to it', async ({ app }) => {
  await app.open('/pages/engineering/my')
  await app.sees('登录失效')
  await app.isOn('/pages/loginAndRegister/login')
  await app.back()
  await app.sees('发布项目')
  // Coming back unsigned must not lead to the sign-in again by itself; only the retry does. Up to
  // then the centre has sent no request for the member's data.
  await app.tap('登录失效，点击重试')
  await app.isOn('/pages/loginAndRegister/login')
  expect(app.sent('shop/shop/usercenter')).toEqual([])
  await app.signIn('13900139011')
  await app.isOn('/pages/engineering/my')
  await app.sees('蒋文博')
})
