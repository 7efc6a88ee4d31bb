/*
 * Drives the headline screens in a browser: the home, the channels, the journal, the categories
 * and the search. Each test opens a route, acts by visible text or role, then checks what is on
 * screen or which parameters went to the endpoint matched by `list`. Prepared answers (`refuse`,
 * `hold`, `answer`) have to be in place before the step that sends the request they are meant for.
 */
import { type App, expect, test } from '../app'

/** The ticker asks another service for the same path. */
const list = /top\/api\.php\?s=article\/datalist/
/**
 * Without `exact`, a name would also match longer tab names that contain it.
 */
const tab = (app: App, name: string) => app.page.getByRole('tab', { name, exact: true })
const marked = (app: App) => app.page.getByRole('tab', { selected: true })
const bar = (app: App, name: string) => app.page.getByRole('navigation').getByRole('button', { name })
/**
 * Screens underneath stay in the document, and `evaluate` rejects a locator with several matches,
 * so covered screens are excluded.
 */
const toBottom = (app: App) => app.page.locator('.screen:not(.covered) > .screen-body').evaluate(body => body.scrollTo(0, body.scrollHeight))

test('the home leads to each kind of article, to the end of its list and to a channel', async ({ app }) => {
  await app.open('/pages/top/index', { member: true })
  await app.sees('开店前，先在门口站满三天')
  await expect(app.find('注册登录')).toHaveCount(0)
  await app.hasSent(list, { page: '1', page_size: '18', is_home_recommended: '1' })

  for (const [title, reader] of [[/^开店前/, 'detail?id=101'], [/^陈志远：/, 'videoDetail?id=301'], [/^采购合同范本/, 'fileDetail?id=501']] as const) {
    await app.tap(title)
    await app.isOn(`/pages/top/${reader}`)
    await app.back()
    await app.isOn('/pages/top/index')
  }

  // Each page that loads makes the list longer, so one scroll isn't enough. The block scrolls and
  // looks again until the end mark shows; the short timeout keeps a failed look from using up the
  // time.
  await expect(async () => {
    await toBottom(app)
    await expect(app.find('没有更多了...')).toBeVisible({ timeout: 500 })
  }).toPass()
  // With all pages loaded, an article that two pages both brought would show here as a count of 2.
  await expect(app.page.getByRole('button', { name: '给外国客户寄样品的学问' })).toHaveCount(1)

  await expect(bar(app, '头文')).toHaveAttribute('aria-current', 'page')
  await bar(app, '头文').click()
  await bar(app, '资讯').click()
  await app.isOn('/pages/top/info?cateid=1')
  await expect(bar(app, '资讯')).toHaveAttribute('aria-current', 'page')
  await app.tap('广告')
  await expect.poll(app.route).toMatch(/^\/pages\/(alliance|AIvideo)\//)
})

test('on a narrow phone no floating button covers an article\'s link, and a lost picture leaves no hole', async ({ app }) => {
  await app.page.setViewportSize({ width: 320, height: 568 })
  await app.open('/pages/top/info?cateid=1')
  const link = await app.find('立即查看').boundingBox()
  // Both buttons have to start right of the link's right edge: with x 16 and width 70, beyond 86.
  for (const name of ['客服服务', '注册登录']) {
    expect((await app.find(name).boundingBox())!.x).toBeGreaterThan(link!.x + link!.width)
  }

  const entry = { id: 7, type: 'text', title: '一张图的文章', images: ['https://elsewhere.example/lost.png'] }
  await app.answer(list, { data: [entry], page_total: 1 })
  await app.open('/pages/top/index')
  await app.sees('一张图的文章')
  // `toBeHidden` also passes for an element that doesn't exist, so the title is awaited first to
  // prove that the list has been drawn.
  await expect(app.page.locator('img[src$="/lost.png"]')).toBeHidden()
})

test('the retry in the middle of a channel asks for its tabs too', async ({ app }) => {
  // The pattern matches every request to this service, so the tabs fail along with the articles.
  // One press of retry has to bring back both.
  const mend = await app.refuse(/top\/api\.php/)
  await app.open('/pages/top/knowledge?cateid=5')
  const retry = app.page.locator('.list-end')
  await expect(retry).toContainText('点击重试')
  mend()
  await retry.click()
  await app.sees('采购合同范本')
  await expect(tab(app, '合同范本')).toBeVisible()
})

test('a channel narrows by tab and tag, drops a late reply and recovers from a failure', async ({ app }) => {
  await app.open('/pages/top/info?cateid=1')
  await tab(app, '科技').click()
  await app.hasSent('article/index', { pid: '12', level: '3' })
  await tab(app, '智能制造').click()
  await app.sees('一条老产线的改造账本')
  await app.seesNo('智能客服答不上来的时候')
  await expect(marked(app)).toHaveText(['科技'])

  await app.refuse(list, { once: true })
  await tab(app, '全部').click()
  await app.tap('服务繁忙，点击重试')
  await app.sees('开店前，先在门口站满三天')
  await expect(tab(app, '智能制造')).toHaveCount(0)

  await app.open('/pages/top/knowledge?cateid=5')
  await app.sees('采购合同范本')
  // With `once`, the held request is the one for tab 51; the one for 管理工具 passes. Released
  // afterwards, the older reply must neither bring its articles back nor leave the loading mark
  // on.
  const release = await app.hold(list, { once: true })
  await tab(app, '合同范本').click()
  await app.hasSent(list, { id: '51' })
  await tab(app, '管理工具').click()
  await app.sees('面试评分表')
  release()
  await app.quiet()
  await app.seesNo('采购合同范本')
  await app.seesNo('加载中')

  await app.tap('切换布局')
  await app.sees('每周十分钟，提前两个月看见资金缺口。')
  expect(await app.stored('knowldege_layout_style')).toBe(2)
  await app.open('/pages/top/news?cateid=2')
  await app.tap(/^从车间到海外客厅/)
  await app.isOn('/pages/top/detail?id=201')
})

test('the journal shows one issue, and keeps some for members', async ({ app }) => {
  await app.open('/pages/top/journal?cateid=4')
  await app.sees('十三周的表')
  await tab(app, '会员专享').click()
  await app.tap('暂不登录')
  // An array compares number and order too, so declining the sign-in has to put the mark back on
  // 全部.
  await expect(marked(app)).toHaveText(['全部', '商业月刊'])
  // Exactly one request in the record shows that the members' tab asked for nothing on the guest's
  // behalf.
  expect(app.sent(list)).toEqual([expect.objectContaining({ id: '4', is_user: '0', content_hidden: '0' })])
  await tab(app, '产业季刊').click()
  await app.sees('一百件也接')

  await app.open('/pages/top/journal?cateid=4', { member: true })
  await tab(app, '会员专享').click()
  await app.sees('一只盖碗就够')
  await app.page.locator('.html-view img').click()
  await expect(app.page.locator('.van-image-preview img')).toBeVisible()
})

test('keywords arrive whole, and a search stays in its category', async ({ app }) => {
  // Space, &, =, #, % and + each have a meaning in a query string. Unescaped, `&id=5` would turn
  // into a parameter of its own, which is why the empty `id` is checked as well.
  const keywords = 'A&id=5 #100%+'
  await app.open('/pages/top/index')
  await app.type('输入搜索关键词', keywords)
  await app.tap('搜索')
  await app.hasSent(list, { title: keywords, id: '', page: '1' })
  await app.sees('没有数据或者返回重试')

  // Further pages belong to what was searched for.
  await app.open('/pages/top/search')
  await app.sees('开店前')
  // This text is typed but not submitted, so page 2 still has to go out with the empty title.
  await app.type('搜索你想要的课程', '还没搜')
  await toBottom(app)
  await app.hasSent(list, { title: '', page: '2' })

  await app.open('/pages/top/news?cateid=2')
  await app.tap('全部分类')
  await app.isOn('/pages/top/category?id=2')
  await expect(marked(app)).toHaveText(['天下事'])
  await tab(app, '资讯').click()
  await app.tap('门店')
  await app.isOn('/pages/top/search?id=111')
  await app.sees('菜单砍掉一半')
  await app.type('搜索你想要的课程', '店')
  await app.tap('搜索')
  await app.hasSent(list, { title: '店', id: '111', page: '1' })
  // The three titles separate the cases: this one contains 店, the next was listed in category 111
  // but lacks the word, and the last contains it but must stay out of a search bound to 111.
  await app.sees('打烊前一小时的面包店')
  await app.seesNo('菜单砍掉一半')
  await app.seesNo('在东南亚开店')
})
