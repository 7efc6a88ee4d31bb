/*
 * Checks pages that the backend defines as a keyed set of blocks: their order, their links, and
 * the blocks with a life of their own, such as the merchant list, the live videos and the floating
 * button. Some tests open the sandbox's numbered pages, while others hand over their own items
 * through `openItems`, which answers the page's request itself. Calls are held, refused or counted
 * where the order of replies matters.
 */
import type { Page } from '@playwright/test'
import { type App, expect, test } from '../app'

const defined = (page: number | string) => `/gallery?section=blocks&page=${page}`
const merchantCall = 'merch.list.getMerchList'

/** Opens a page of these items, written as the backend's text: a record would sort its keys on the way. */
async function openItems(app: App, items: [key: string, item: object | null][], stored = {}) {
  // Building the text by hand keeps the keys in the order given, where an object would move
  // whole-number keys to the front before the app ever saw them.
  const body = `{"error":0,"diypage":{"items":{${items.map(([key, item]) => `"${key}":${JSON.stringify(item)}`)}}}}`
  await app.page.route(/r=diypage/, route => route.fulfill({ body }))
  await app.open(defined(1), { stored })
}

const title = (text: string) => ({ id: 'title', params: { title: text } })
const rows = (page: Page) => page.locator('.picture-row')

async function pickCity(app: App, from: string, city: string) {
  await app.tap(from)
  await app.type('请输入城市名称', city)
  await app.tap(city)
}

test('a defined page is drawn in key order, and loads only the blocks that it has', async ({ app, page }) => {
  const files: string[] = []
  page.on('request', request => files.push(new URL(request.url()).pathname))
  // Whole-number keys come first by value, 2 before 10, then the others as written, b7 before a1.
  // The kinds `Title` and `constructor` are unknown and must draw nothing, like the null item;
  // `constructor` would be found on any plain object by a careless lookup.
  await openItems(app, [
    ['b7', title('三')],
    ['2', title('一')],
    ['x', { id: 'Title', params: { title: '无' } }],
    ['10', title('二')],
    ['y', { id: 'constructor' }],
    ['z', null],
    ['a1', title('四')],
  ])
  await expect(page.locator('.page-blocks h2')).toHaveText(['一', '二', '三', '四'])
  // The block's file ends in .vue or .js depending on how the app is served, so both are accepted.
  expect(files).toContainEqual(expect.stringMatching(/\/Title\.(vue|js)$/))
  expect(files).not.toContainEqual(expect.stringMatching(/\/GoodsTiles\.(vue|js)$/))
  expect(app.sent('live/list'), 'a guest has no live videos').toEqual([])
})

test('blocks of which nothing is set break nothing', async ({ app }) => {
  // Every kind comes with a null style and no params. The title placed last shows that drawing got
  // past all of them.
  const kinds = 'advnew banner fixedsearch goods listmenu listmenu2 menu notice picture pictures picturew richtext search sys_chat'
  await openItems(app, [...kinds.split(' ').map((id): [string, object] => [id, { id, style: null }]), ['z', title('页尾')]])
  await app.sees('页尾')
  await app.quiet()
  await app.tap('全国')
  await app.tap('取消')
  await app.tap('输入关键字进行搜索')
  await app.isOn('/pages/announcementPage/searchTransfer?title=&requestApi=')
})

test('a link that needs the legacy sign-in leads a guest there, and a member on', async ({ app }) => {
  await app.open(defined(217))
  await app.tap('每日签到')
  await app.isOn('/pages/login/login')
  expect(await app.stored('previousPage')).toBe('gallery')

  // The older services know a member by the `openid`.
  await app.open(defined(217), { member: '13800138000', stored: { openid: 'o-13800138000' } })
  // The refusal lasts until mend(), so a member whose legacy session has expired is led to the
  // sign-in just as a guest is.
  const mend = await app.refuse('member.index.check_token_expire', { code: 401 })
  await app.tap('每日签到')
  await app.isOn('/pages/login/login')
  await mend()

  await app.open(defined(217))
  await app.tap('每日签到')
  await app.isOn('/pages/group/user/signIn/index')
})

test('the grid asks whether a web address answers, but never a bare path', async ({ app, page }) => {
  const asked: string[] = []
  page.on('request', request => asked.push(new URL(request.url()).pathname))
  await app.open(defined(211))
  await app.tap('签到排行')
  await app.isOn('/pages/group/user/signIn/rankingList')
  await app.quiet()
  // The entry's bare path was translated into a screen, so it must not have been requested as if
  // it were a web address.
  expect(asked).not.toContain('/sign/rank')
  await app.back()
  await app.tap('严选商城')
  await app.isOn('/pages/announcementPage/webView?loc=true')
  // The address goes through storage, as the route only says `loc=true`.
  expect(await app.stored('loc')).toMatch(/shop\/index\.html$/)
})

test('the search header leaves the mall out and searches the kind that was picked', async ({ app, page }) => {
  await app.open(defined(211))
  await app.tap(/^\s*资讯/)
  await expect(page.locator('.van-picker-column li')).toHaveText(['资讯', '知识', '视频', '好物'])
  await app.tap('知识')
  await app.tap('确定')
  await app.tap('搜索')
  await app.isOn('/pages/announcementPage/searchTransfer?title=知识&requestApi=gethomeinfo/searchknowledgelist')
})

test('the two zones of a picture lead to their own links, and an advert slot to its purchase', async ({ app, page }) => {
  // The older services know a member by the `openid`.
  await app.open(defined(217), { member: '13800138000', stored: { openid: 'o-13800138000' } })
  const picture = page.locator('[data-block="picture"]')
  // Shares of a picture 390 wide: 0.57 is x = 222 and 0.63 is x = 246, so the border between the
  // two zones lies between these clicks.
  for (const [share, route] of [[0.57, '/pages/commercialTenant/enter'], [0.63, '/pages/group/user/signIn/rankingList']] as const) {
    await picture.click({ position: { x: 390 * share, y: 40 } })
    await app.isOn(route)
    await app.back()
  }
  await app.tap('广告位招租')
  await app.isOn('/pages/advertising/buyAdvertising?advpageid=12')
})

test('the merchants of a city come page by page as the screen scrolls', async ({ app, page }) => {
  await app.open(defined(217))
  await pickCity(app, '全国', '广州市')
  // Each pass waits for its rows before scrolling: 10, then 20, and the last scroll brings the
  // remaining 5.
  for (const count of [10, 20]) {
    await expect(rows(page)).toHaveCount(count)
    await page.locator('.screen-body').evaluate(body => body.scrollTo(0, body.scrollHeight))
  }
  await expect(rows(page)).toHaveCount(25)
  await app.sees('没有更多了')
  const query = { merch_begin_id: '0', merch_cate_id: '3', pick_city: '广州市', pick_city_code: '440100' }
  // Comparing the whole array also proves that there were exactly three calls, none beyond the
  // last page.
  expect(app.sent(merchantCall)).toMatchObject(['1', '2', '3'].map(page => ({ ...query, page })))

  await pickCity(app, '广州市', '珠海市')
  await app.sees('这个城市还没有商家')
  await app.tap('珠海市')
  await app.tap('全国')
  await app.sees('岭南茶业')
})

test('a late reply for the city before is dropped, and a refused page can be asked again', async ({ app }) => {
  await app.open(defined(217))
  const release = await app.hold(merchantCall, { once: true })
  await pickCity(app, '全国', '广州市')
  // The held call must be under way before the refusal is set up, or the refusal could hit 广州市
  // instead of 杭州市.
  await app.hasSent(merchantCall, { pick_city: '广州市' })
  await app.refuse(merchantCall, { once: true })
  await pickCity(app, '广州市', '杭州市')
  await app.tap('服务繁忙，点击重试')
  await app.sees('杭州嘉禾茶业')
  // The reply for 广州市 arrives last, when 杭州市 is already shown, and must not replace it.
  await release()
  await app.quiet()
  await app.seesNo('广州嘉禾茶业')
})

test('a member\'s live videos follow the page, and play over it until they are closed', async ({ app, page }) => {
  await app.open(defined(217), { member: '13800138000' })
  await expect(page.getByLabel('播放视频')).toHaveCount(2)
  expect(await app.stored('broadcaster')).toMatchObject({ isbroadcaster: 1 })
  await app.tap('播放视频')
  const video = page.locator('#videoId')
  await expect(video).toHaveAttribute('src', /live-tea\.mp4$/)
  await expect(video).toHaveJSProperty('loop', true)
  await app.tap('关闭')
  await expect(video).toHaveCount(0)
})

/**
 * The numbers act as percentages of the screen. On a width of 390, 30 from the right puts the left
 * edge at 390 × 0.7 = 273, and a width of 10 makes the button 39 wide.
 */
const sphere = {
  id: 'sys_chat',
  style: { registtop: 20, registright: 30, uniapp_style: { width: 10, height: 10 } },
  params: { name: '咨询' },
}

// Only the first stored place is usable. The others lie too far right, lie too far down or can't
// be parsed, and fall back to the place that the block's style gives.
for (const [stored, place] of [
  [{ top: 300, left: 100 }, { x: 100, y: 300 }],
  [{ top: 200, left: 441 }, { x: 273, y: 169 }],
  [{ top: 900, left: 0 }, { x: 273, y: 169 }],
  ['{top', { x: 273, y: 169 }],
] as const) {
  test(`the floating button starts well with ${JSON.stringify(stored)} stored`, async ({ app, page }) => {
    await openItems(app, [['a', sphere]], { levitatedSphere: stored })
    const { x, y } = (await page.getByLabel('咨询').boundingBox())!
    expect({ x: Math.round(x), y: Math.round(y) }).toEqual(place)
  })
}

test('the floating button waits where it was let go, then glides to the nearer edge', async ({ app, page }) => {
  await page.clock.install()
  await openItems(app, [['a', sphere]])
  await page.getByLabel('咨询').hover()
  await page.mouse.down()
  // The button was gripped at its centre, so with the pointer at 120 its left edge is at 120 −
  // 19.5 = 100.5.
  await page.mouse.move(120, 400, { steps: 3 })
  // From here on time moves only by runFor, which makes the wait before the glide measurable.
  await page.clock.pauseAt(Date.now() + 600_000)
  await page.mouse.up()
  await page.clock.runFor(1400)
  // A precision of -1 allows a difference of less than 5. At 1400 ms the button still rests near
  // 100, and by 1600 ms it has reached the left edge.
  expect(await app.stored('levitatedSphere')).toMatchObject({ left: expect.closeTo(100, -1) })
  await page.clock.runFor(200)
  expect(await app.stored('levitatedSphere')).toMatchObject({ left: 0 })
})

test('a round floating button keeps off the title bar, and only a short touch opens its link', async ({ app, page }) => {
  const round = { ...sphere, style: { ...sphere.style, shape_type: 'circle' }, params: { name: '咨询', link_url: '/sign/rank' } }
  await openItems(app, [['a', round]])
  const button = page.getByLabel('咨询')
  await button.click({ delay: 300 })
  expect(await app.stored('levitatedSphere'), 'a long touch is a drag').toMatchObject({ top: 169 })
  // From 273 the button's centre is at 292.5, nearer to the right edge, so it comes to rest at 390
  // − 39 = 351.
  await expect.poll(async () => Math.round((await button.boundingBox())!.x)).toBe(390 - 39)

  await button.hover()
  await page.mouse.down()
  await page.mouse.move(20, 20)
  await page.mouse.up()
  // Following the pointer to 20, 20 would put the button over the title bar, so its top stays at
  // 169 while its left edge goes to 20 − 19.5 = 0.5.
  expect(await app.stored('levitatedSphere')).toMatchObject({ top: 169, left: expect.closeTo(0, -1) })
  expect(await app.route()).toBe(defined(1))
  await button.tap()
  await app.isOn('/pages/group/user/signIn/rankingList')
})

test('the member card offers a guest the sign-in, and asks for the record of a member', async ({ app }) => {
  await app.open(defined('member'))
  await app.tap('登录')
  await app.isOn('/pages/loginAndRegister/login')

  await app.open('/gallery', { member: '13800138000' })
  await app.open(defined('member'), { stored: { openid: 'o-13800138000' } })
  await app.sees('林静怡')
  await app.sees('充值')
  await app.seesNo('请点击下方登录按钮')
  expect(await app.stored('userInfo')).toMatchObject({ id: 10001 })
})
