/** The personal centre, other members' pages, search and reports. */
import { type App, expect, test } from '../app'
import { feed } from './feed'
import { centre, publishWorks } from './own-works'

const tiles = (app: App) => app.page.locator('.work-tile')

test('the centre pages through the works under tabs that stay in sight, and hands one to the viewer', async ({ app }) => {
  await app.open(centre('my'), { member: '13800138000' })
  await app.sees('Veldra号:10001')
  // The first page brings ten works. Scrolling to the end fetches the second, which adds the last
  // four.
  await expect(tiles(app)).toHaveCount(10)
  await tiles(app).last().scrollIntoViewIfNeeded()
  await app.page.locator('.screen-body').evaluate(body => body.scrollTo(0, body.scrollHeight))
  await expect(tiles(app)).toHaveCount(14)
  await expect(app.find('店铺')).toBeInViewport()

  await app.tap('作品')
  // Matching against an array also fixes its length: two requests, so tapping the tab that is
  // already open asked for nothing more.
  expect(app.sent('video/mylist')).toMatchObject([{ category: '1', page: '1', pagenum: '10' }, { page: '2' }])
  await tiles(app).first().click()
  await app.isOn('/pages/KRvideo/components_android/myvideo')
  await expect(app.page.locator('video')).toBeVisible()

  await app.back()
  // On return the profile is asked for a second time, but the list is not: its tiles and its count
  // of two requests stay as they were.
  await expect.poll(() => app.sent('video/my')).toHaveLength(2)
  await app.quiet()
  await expect(tiles(app)).toHaveCount(14)
  expect(app.sent('video/mylist')).toHaveLength(2)
})

test('a failed page is asked again at the bottom, and another tab starts under the strip', async ({ app }) => {
  await app.open(centre('my'), { member: '13800138000' })
  await expect(tiles(app)).toHaveCount(10)
  // The listener may be added after scrollTo because the browser reports a scroll later, with the
  // next frame. No event comes if the position doesn't change, so each call has to move the body
  // or it would wait until the test times out.
  const scroll = (top: number) => app.page.locator('.screen-body').evaluate(async (body, top) => {
    body.scrollTo(0, top)
    await new Promise(resolve => body.addEventListener('scroll', resolve, { once: true }))
  }, top)
  // Dropped only after the first ten works are there, so it is the second page that fails.
  const mend = await app.drop('video/mylist')
  await scroll(9999)
  await app.sees('加载失败')
  // The bottom has to be left and reached again, as arriving there is what asks for the page.
  // `mend` comes in between so that the new request gets through.
  await scroll(0)
  mend()
  await scroll(9999)
  await expect(tiles(app)).toHaveCount(14)

  await scroll(0)
  await scroll(9999)
  await app.tap('店铺')
  await app.sees('供应链')
  const top = async (selector: string) => (await app.page.locator(selector).boundingBox())!.y
  // Allows less than one pixel of rounding either way. An offset of -0.4 becomes 0.4 and then 0,
  // whereas flooring it without Math.abs would give -1.
  expect([await top('.works-tabs'), await top('.tab-strip')].map(Math.abs).map(Math.floor)).toEqual([0, 0])
})

test('the shop tab leads to the supply store, and a late page of another tab is dropped', async ({ app }) => {
  await app.open(centre('my'), { member: '13800138000' })
  await expect(tiles(app)).toHaveCount(10)
  // The list for 喜欢 is held back until 店铺 is open. Its answer then arrives under the wrong tab and
  // must draw no tiles there.
  const release = await app.hold('video/mylist')
  await app.tap('喜欢')
  await app.tap('店铺')
  release()
  await app.hasSent('shop/index/detail', { id: '101' })
  await app.quiet()
  await expect(tiles(app)).toHaveCount(0)
  await app.tap('供应链')
  await app.isOn(centre('supply?id=10001'))

  // The centre loads anew, under the tab that was chosen.
  await app.back()
  await app.quiet()
  await app.sees('供应链')
})

test('the centre shows a changed profile and a new work on return', async ({ app }) => {
  await app.open(centre('my'), { member: true })
  await app.sees('没有更多数据')
  await app.tap('编辑资料')
  await app.type('昵称', '茶山小何')
  // The work is published while the profile form is open, so the centre has two changes to show
  // when the save leads back to it.
  await publishWorks(app, '第一条')
  await app.tap('保存')
  await app.isOn(centre('my'))
  await app.sees('茶山小何')
  await expect(app.find(/^第一条/)).toBeVisible()
})

test('the settle-in guide opens the shop\'s page for the member', async ({ app }) => {
  await app.open(centre('my'), { member: '13800138000' })
  await app.tap('商家入驻')
  await app.page.getByRole('button', { name: '立即入驻' }).click()
  await expect(app.page.frameLocator('iframe').getByText('林静怡，您好！')).toBeVisible()
})

test('following a member, and one who is suggested, is kept', async ({ app }) => {
  await app.open(centre('frienddetails?uid=10002'), { member: true })
  await app.hasSent('video/mylist', { category: '', uid: '10002' })
  const own = app.page.locator('.follow-row .small-button')
  const suggested = app.page.getByRole('listitem').filter({ hasText: '周雨桐' }).getByRole('button')
  await own.click()
  await app.sees('关注成功')
  // Following the member of this page must leave the suggested one alone. Further down the same
  // holds for unfollowing, after the page was opened anew.
  await expect(suggested).toHaveText('+ 关注')
  await suggested.click()
  await expect(suggested).toHaveText('已关注')

  await app.open(centre('frienddetails?uid=10002'))
  await expect(own).toHaveText('已关注')
  await own.click()
  await expect(own).toHaveText('+ 关注')
  await expect(suggested).toHaveText('已关注')
  await app.tap('推荐关注')
  await app.seesNo('你可能感兴趣')
})

test('a search that finds nothing says so, and one that finds leads to the feed with its words whole', async ({ app }) => {
  // In an address, & and # would end the value, so the title reaches the feed whole only if it is
  // encoded on the way.
  const title = `茶&点 #${app.phone}`
  await publishWorks(app, title)
  await app.open('/pages/KRvideo/videoHome/videosearch', { member: true })
  await app.sees('猜你想搜')
  await app.type('请输入您的搜索关键词', '恐龙')
  await app.page.keyboard.press('Enter')
  await app.sees('没有搜到对应的内容')
  await app.seesNo('猜你想搜')
  await app.type('请输入您的搜索关键词', title)
  await app.page.keyboard.press('Enter')
  await app.isOn(feed)
  await app.hasSent('video/list', { search: title })

  await app.open('/pages/KRvideo/videoHome/videosearch')
  // This time the title is tapped instead of typed, so the search screen must offer the earlier
  // words by itself.
  await app.tap(title)
  await app.isOn(feed)
})

test('a report needs a kind and a description, and its picture keeps its place', async ({ app }) => {
  await app.open(centre('reportPage?video_id=103&touser_id=10003'), { member: true })
  await app.tap('提交反馈')
  await app.sees('请选择举报类型！')
  await app.tap('低俗内容')
  await app.tap('提交反馈')
  await app.sees('请填写举报说明！')
  await app.page.locator('textarea').fill('与事实不符')
  // The second of the picture places is filled while the first stays empty, which is what the
  // request below has to preserve.
  await app.pick(app.page.getByLabel('添加图片').nth(1), 'proof.png')
  await app.sees('1/3')

  await app.refuse('report/index', { once: true })
  await app.tap('提交反馈')
  await app.sees('服务繁忙')
  await app.tap('提交反馈')
  await expect.poll(app.route).not.toContain('reportPage')
  // The three places are joined by commas with the empty ones kept. A picture in the second place
  // therefore reads `,http…,` and one in the first would read `http…,,`.
  await app.hasSent('report/index', {
    content: '与事实不符',
    video_id: '103',
    touser_id: '10003',
    img: expect.stringMatching(/^,http[^,]+,$/),
  })
})

test('a profile that has failed does not read as one without fans', async ({ app, page }) => {
  // Without `once` the profile keeps failing until `mend` is called, so the placeholders can be
  // checked at leisure.
  const mend = await app.drop('video/my')
  await app.open('/pages/KRvideo/my/my', { member: true })
  await app.sees('加载失败')
  // Dashes, not zeros: a zero would claim that the member has no fans when the number is simply
  // unknown.
  await expect(page.locator('.figure-row b')).toHaveText(['--', '--', '--', '--'])
  await app.seesNo('暂无简介')
  mend()
  await app.tap('重新加载')
  // Repeats one pattern for all four figures, so each of them must have turned into a number.
  await expect(page.locator('.figure-row b')).toHaveText(Array(4).fill(/^\d+$/))
})
