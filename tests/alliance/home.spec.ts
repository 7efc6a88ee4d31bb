/*
 * Follows a visitor from the two homes of the alliance to a company, by category, by word and
 * city, and by scrolling. Each test opens a home, acts on it and then checks the route, the rows
 * or the recorded list requests. Several set up a refusal, a delay or a ready answer for the
 * service first, and the moment of doing so decides which request is hit. Checks that something
 * did not happen wait for the traffic to settle where a late reply could still change the screen.
 */
import { expect, test } from '../app'
import { onTop, pagesAsked, reachBottom, rows, scrollTo, scrollUntil, shoplist, tab } from './browsing'

const home = '/pages/alliance/KRalliance'
const ipHome = '/pages/ipmake/unionpage/ip_alliance'

test('by category to a company: in place, and through the next level', async ({ app }) => {
  await app.open(home)
  await app.sees('杭州云栖智能科技有限公司')
  await tab(app, '餐饮食品').click()
  await app.seesNo('杭州云栖智能科技有限公司')
  await app.tap('广州静怡茶业有限公司')
  await app.isOn('/pages/alliance/companyDetails?id=101')
  await app.back()

  await tab(app, '信息技术').click()
  // This category leads to a screen of its own, while the one before it changed the rows in place.
  await app.isOn('/pages/alliance/index?func=2&title=信息技术&funcs=21')
  await app.hasSent(shoplist, { category_id: '21', city_id: '231' })
  await tab(app, '智能硬件').click()
  await app.tap('杭州云栖智能科技有限公司')
  await app.isOn('/pages/alliance/companyDetails?id=102&title=杭州云栖智能科技有限公司')
  await app.back()
  // One step back from the company skips the list of the next level and lands on the home, with
  // the category's own empty list.
  await app.isOn(home)
  await app.sees('暂无信息')
  await app.tap('全部')
  await app.tap('湾区智造联盟')
  await app.isOn('/pages/alliance/unionlist?id=201')
})

test('by word and city to a company', async ({ app }) => {
  await app.open(home)
  await app.type('输入关键字进行搜索', '咖啡')
  await app.tap('地区')
  await app.tap('上海市')
  await app.tap('搜索')
  // Word and city travel in the route, and the trade is passed as empty; without a trade the list
  // shows no tabs.
  await app.isOn('/pages/alliance/index?func=0&funcs=&title=&k=咖啡&city_id=310100&cityName=上海市')
  await expect(rows(app)).toHaveText([/上海半山咖啡/])
  await expect(onTop(app).getByRole('tab')).toHaveCount(0)
  await app.tap('上海半山咖啡有限公司')
  await app.isOn('/pages/alliance/companyDetails')
})

test('words arrive whole', async ({ app }) => {
  await app.open(home)
  // In a query, & would end the value after the R, # would cut off the rest, and a bare % would
  // break decoding. The request has to carry all of them unharmed.
  await app.type('输入关键字进行搜索', 'R&D #1 100%')
  await app.tap('搜索')
  await app.hasSent(shoplist, { keywords: 'R&D #1 100%' })
  await app.sees('暂无信息')
})

test('only an empty page ends the list', async ({ app }) => {
  await app.open(home)
  await scrollUntil(app, async () => await rows(app).count() > 60 && !await onTop(app).locator('.list-end').count())
  await reachBottom(app)
  const pages = pagesAsked(app)
  // The numbers must run 1, 2, 3 and on without gap or repeat. The sum below, with 62 rows as an
  // example: 62 + 2 entries fill 4 pages of 20, and the empty page that ends the list makes 5.
  expect(pages).toEqual(pages.map((_, at) => at + 1))
  // Two adverts stand among the rows.
  expect(pages).toHaveLength(Math.ceil((await rows(app).count() + 2) / 20) + 1)
})

test('a failed page is asked for again by a tap alone', async ({ app }) => {
  await app.open(home)
  await app.sees('广州静怡茶业有限公司')
  // Set after the first page has arrived, so the refusal meets page 2.
  await app.refuse(shoplist, { once: true })
  await reachBottom(app)
  await app.sees('服务繁忙，点击重试')
  await reachBottom(app)
  // Coming to the bottom a second time must send nothing. The retry belongs to the tap that
  // follows.
  expect(pagesAsked(app)).toEqual([1, 2])
  await app.tap('服务繁忙，点击重试')
  await expect.poll(() => rows(app).count()).toBeGreaterThan(20)
})

test('a late reply to an older category is dropped', async ({ app }) => {
  await app.open(home)
  await app.sees('广州静怡茶业有限公司')
  const release = await app.hold(shoplist, { once: true })
  await tab(app, '餐饮食品').click()
  // The older request has to be on its way before the next category is chosen, or there would be
  // no late reply to drop.
  await app.hasSent(shoplist, { category_id: '1' })
  await tab(app, '智能制造').click()
  await app.sees(/精衡/)
  await release()
  // The released reply needs time to arrive. Checked at once, the company would be absent even if
  // the reply were about to be drawn.
  await app.quiet()
  await app.seesNo('广州静怡茶业有限公司')
})

test('the second level searches in place, in the picked trade and beyond its union', async ({ app }) => {
  await app.open(`${home}?func=1&title=美食&pid=101`)
  await app.hasSent(shoplist, { pid: '101', category_id: '' })
  await tab(app, '连锁餐饮').click()
  await app.isOn('/pages/alliance/threeLevel?func=12&title=连锁餐饮')
  await app.back()

  await app.tap('美食')
  const wheels = app.page.getByRole('dialog')
  await wheels.getByText('信息技术').click()
  await wheels.getByText('智能硬件').click()
  await app.tap('确定')
  await app.tap('搜索')
  await app.hasSent(shoplist, { category_id: '22' })
  // A search in a picked trade leaves the union: its id is absent, although the first request of
  // this screen carried it.
  expect(app.sent(shoplist).at(-1)).not.toHaveProperty('pid')
  await expect(tab(app, '软件开发')).toBeVisible()
  await app.sees('杭州云栖智能科技有限公司')
})

test('the first menu entry is told the union, also where it has a query', async ({ app }) => {
  // The target has a query already, so the union's id must be joined with & and not with a second
  // question mark.
  const entry = { name: '加入', images_url: '', event_type: 1, event_value: '/pages/alliance/category?id=2' }
  await app.answer('banner/index', { home_one: [entry] }, { once: true })
  await app.open(`${home}?pid=201`)
  await app.tap('加入')
  await app.isOn('/pages/alliance/category?id=2&pid=201')
})

test('the layout is kept, a video advert plays, and the home can be shared', async ({ app }) => {
  await app.open(home)
  await app.tap('切换为宫格')
  expect(await app.stored('layoutMode')).toBe(2)
  // The choice was made on the other home; the tiles here show that both read the same stored
  // layout.
  await app.open(ipHome)
  await expect(onTop(app).locator('.picture-tile').first()).toBeVisible()
  await app.tap('播放视频')
  await expect(app.page.locator('#myVideo')).toHaveAttribute('src', /advert-702/)
  await app.tap('关闭')
  await app.tap('分享')
  await app.sees('微信朋友圈')
})

test('the IP home asks its own service, reads ahead and gives way to the company', async ({ app }) => {
  await app.open(ipHome)
  await app.sees('Korvan联盟')
  await app.sees('广州静怡茶业有限公司')
  await expect(tab(app, '全部')).toHaveAttribute('aria-selected', 'true')
  expect(app.sent(/shared\/union/)).toEqual([])
  expect(app.sent('banner/index').map(({ func }) => func)).toEqual(['foot', '555'])
  expect(app.sent(shoplist)[0]).not.toHaveProperty('pid')

  await scrollTo(app, 10)
  // The smallest scroll is enough to fetch page 2: two pages of 20 entries, less the two adverts,
  // make 38 rows.
  await expect(rows(app)).toHaveCount(38)
  await scrollTo(app, 1700)
  // Waits for the traffic to end, so that the check for no third page means something. Page 3 is
  // due only a little further down, at 1900.
  await app.quiet()
  expect(pagesAsked(app)).toEqual([1, 2])
  await scrollTo(app, 1900)
  await app.hasSent(shoplist, { page: '3' })

  await app.tap('广州静怡茶业有限公司')
  await app.isOn('/pages/alliance/companyDetails?id=101')
  // The home is gone from the document, not just covered by the company's page. The attribute
  // holds the route without its leading slash.
  await expect(app.page.locator(`[data-route="${ipHome.slice(1)}"]`)).toHaveCount(0)
})
