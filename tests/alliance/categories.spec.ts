/*
 * Drives the alliance's company lists in a browser and checks both what they show and what they
 * ask of the service. Each test opens a screen by its route, acts on it through `app`, then
 * compares the visible rows with the requests `app` has recorded. The helpers look at the
 * uncovered screen, so rows of a screen beneath don't count. Paging is provoked by scrolling to
 * the end and judged by the sequence of page numbers sent.
 */
import { expect, test } from '../app'
import { onTop, pagesAsked, reachBottom, rows, scrollUntil, shoplist, tab } from './browsing'

test('without a trade the list offers the trades, and one advert plays at a time', async ({ app }) => {
  await app.open('/pages/alliance/index')
  const players = app.page.locator('video')
  const paused = () => players.evaluateAll(all => all.map(video => (video as HTMLVideoElement).paused))
  // Each round expects one more player than the last: after the first tap one video runs, after
  // the second the first is paused and the new one runs.
  for (const state of [[false], [true, false]]) {
    await app.page.getByRole('button', { name: '播放视频' }).first().click()
    // A clip that reaches its end counts as paused by itself. Looping rules that out, so a paused
    // state can only come from the start of the other advert.
    await players.last().evaluate(video => (video as HTMLVideoElement).loop = true)
    await expect.poll(paused).toEqual(state)
  }
  await app.tap('商友对接会')
  expect(await app.stored('krnUrl')).toMatch(/\/pages\/goods-detail\/goods-detail\?id=703$/)
  // Up to here no trade has been chosen, so the company list must not have been asked for at all.
  expect(app.sent(shoplist)).toEqual([])
  await app.tap('餐饮食品')
  await app.isOn('/pages/alliance/index?func=1&title=餐饮食品&funcs=11')
})

test('a region waits for the next request, and a search without a trade leaves the tabs', async ({ app }) => {
  await app.open('/pages/alliance/index?func=1&funcs=11')
  await app.sees('上海半山咖啡有限公司')
  await app.tap('地区')
  await app.tap('广州市')
  // The Shanghai company still stands although Guangzhou has been picked: the choice alone sends
  // nothing. The next tab's request then carries trade and city together.
  await app.sees('上海半山咖啡有限公司')
  await tab(app, '连锁餐饮').click()
  await app.hasSent(shoplist, { category_id: '12', city_id: '440100' })
  await app.tap('搜索')
  // The search drops the trade by sending it empty, but keeps the city picked earlier.
  await app.hasSent(shoplist, { category_id: '', city_id: '440100' })
  await expect(onTop(app).getByRole('tab')).toHaveCount(0)
})

test('a company without a home page opens its profile', async ({ app }) => {
  await app.open('/pages/alliance/index?func=0&k=海河律政')
  await app.tap('天津海河律政咨询有限公司')
  await app.isOn('/pages/alliance/companyinfo?id=160')
})

test('a paid advert says so in every list of companies', async ({ app }) => {
  // Those of the banner have a ground of their own.
  const lists = ['KRalliance', 'category_search', 'index?func=0', 'companyCategory?func=0', 'threeLevel', 'unionlist?id=201']
  for (const screen of lists) {
    await app.open(`/pages/alliance/${screen}`)
    await expect(onTop(app).locator('.advert-picture:not([style])').first().getByAltText('广告')).toBeVisible()
  }
})

test('the third level shows one page, and reloads for a city', async ({ app }) => {
  await app.open('/pages/alliance/threeLevel')
  await expect(rows(app)).toHaveCount(18)
  await reachBottom(app)
  await app.tap('全国')
  await app.tap('上海市')
  await app.sees('上海半山咖啡有限公司')
  await app.seesNo('广州静怡茶业有限公司')
  // Matching an array also fixes its length. Two requests in all prove that reaching the bottom
  // asked for no second page, and that the city starts again from page 1.
  expect(app.sent(shoplist)).toMatchObject([{ page: '1', city_id: '0' }, { page: '1', city_id: '310100' }])
})

test('the list with a strip searches the shop service, by city', async ({ app }) => {
  await app.open('/pages/alliance/companyCategory?func=2&title=科技名录')
  await app.sees('科技名录')
  await app.tap('软件开发')
  await app.seesNo('杭州云栖智能科技有限公司')

  await app.type('输入关键字进行搜索', '咖啡')
  // The results may come between the two.
  await app.doubleTap('搜索')
  await expect(rows(app)).toHaveCount(2)
  await app.seesNo('列表数据')
  // Before a city is picked the field is left out of the request altogether, not sent empty.
  expect(app.sent('product/datalist5')[0]).not.toHaveProperty('city')
  await app.tap('全国')
  await app.type('请输入城市名称', '上海')
  await app.tap('上海市')
  await expect(rows(app)).toHaveText([/上海半山咖啡/])
  await expect(app.page.getByRole('dialog')).toHaveCount(0)
  await app.type('输入关键字进行搜索', '没有这家公司')
  await app.page.keyboard.press('Enter')
  await app.sees('暂无数据')
  await app.tap('取消')
  await app.tap('深圳启航软件有限公司')
  await app.isOn('/pages/alliance/companyDetails')
})

for (const screen of ['companyCategory?func=0', 'category_search', 'unionlist?id=101']) {
  test(`${screen} asks a failed page again when its end is reached anew`, async ({ app }) => {
    await app.open(`/pages/alliance/${screen}`)
    await rows(app).first().waitFor()
    // The count is taken before the requests start failing, so that any growth later must come
    // from the page that failed.
    const first = await rows(app).count()
    const mend = await app.drop(shoplist)
    await reachBottom(app)
    await app.sees('加载失败，点击重试')
    mend()
    // No tap on the retry text is needed here; leaving the end and returning to it is enough.
    await scrollUntil(app, async () => await rows(app).count() > first)
    // A failed page doesn't advance the count, hence 2 twice. The cut to three leaves out later
    // pages that the repeated scrolling may have asked for.
    expect(pagesAsked(app).slice(0, 3)).toEqual([1, 2, 2])
  })
}

test('a search from far down the list shows its results from the first', async ({ app }) => {
  await app.open('/pages/alliance/companyCategory?func=0')
  // Going down to the thirteenth row gives the screen a scroll position that would hide the first
  // result if the search kept it.
  await rows(app).nth(12).scrollIntoViewIfNeeded()
  await app.type('输入关键字进行搜索', '公司')
  await app.tap('搜索')
  await app.sees('取消')
  await expect(rows(app).first()).toBeInViewport()
})

test('from the tree of trades to a company', async ({ app }) => {
  await app.open('/pages/alliance/category?id=2')
  await app.sees('物联网')
  await tab(app, '餐饮食品').click()
  await app.tap('咖啡')
  await app.isOn('/pages/alliance/category_search?id=112&category_name=咖啡')
  await app.type('搜索公司名称', '半山')
  await app.tap('搜索')
  await expect(rows(app)).toHaveText([/上海半山咖啡/])
  await app.tap('上海半山咖啡有限公司')
  await app.isOn('/pages/alliance/companyDetails')
})

test('the search results go on asking for the page after their last', async ({ app }) => {
  // The words find the sample's companies, and none that another journey founds meanwhile.
  await app.open('/pages/alliance/category_search?category_name=全部企业&title=有限公司')
  await scrollUntil(app, () => app.page.getByText('没有更多了...').isVisible())
  // Two equal numbers at the end mean that the empty page was asked for again, without moving on
  // to the one after it.
  await scrollUntil(app, () => pagesAsked(app).at(-1) === pagesAsked(app).at(-2))
  // With 18 rows to a page, 40 rows would fill three pages, so the number asked for last would be
  // 4.
  expect(pagesAsked(app).at(-1)).toBe(Math.ceil(await rows(app).count() / 18) + 1)
})
