/** A double tap is one tap, however fast the service answers the first. */
import { type App, expect, test } from '../app'
import { tapTwice } from '../taps'
import { plays, videoOf } from './paging'

const member = '13800138000'

/** Two taps of a finger, the second after the first has been answered. */
async function tapSlowlyTwice(app: App, [x, y]: [number, number]) {
  // The first tap gets 150 ms for its answer; after the second there is no fixed pause, just the
  // wait for quiet.
  for (const pause of [150, 0]) {
    await app.page.touchscreen.tap(x, y)
    await app.page.waitForTimeout(pause)
  }
  await app.quiet()
}

for (const { route, name, path } of [
  { route: '/pages/top/detail?id=101', name: '点赞', path: 'article/like' },
  { route: '/pages/top/detail?id=101', name: '收藏', path: 'article/favor' },
  { route: '/pages/group/user/signIn/index', name: '点击签到', path: 'usersignin/add' },
  { route: '/pages/group/user/income', name: '隐藏金额', path: 'Distribution/IsDisplay' },
]) {
  test(`"${name}" on ${route} takes a double tap for one, and a later tap for another`, async ({ app }) => {
    await app.open(route, { member: true })
    // A counter's name goes on with its count.
    const button = app.find(new RegExp(`^${name}( \\d+)?$`))
    await expect(button).toBeVisible()
    // The taps go to a fixed point, so nothing may still be loading that could shift the button
    // after it is measured.
    await app.quiet()
    const { x, y, width, height } = (await button.boundingBox())!
    // A point is tapped rather than the element, so the second tap hits whatever lies there by
    // then, as a finger would.
    const middle: [number, number] = [x + width / 2, y + height / 2]
    await tapSlowlyTwice(app, middle)
    expect(app.sent(path)).toHaveLength(1)
    // The next pair starts at least 600 ms after the last tap, which must be enough to count as a
    // new intention.
    await app.page.waitForTimeout(600)
    await tapSlowlyTwice(app, middle)
    // The count is a total: one request from the first pair and one from the second, though four
    // taps were made.
    expect(app.sent(path)).toHaveLength(2)
  })
}

test('the bottom menu\'s list stays open', async ({ app }) => {
  await app.open('/pages/group/user/index', { member: true })
  // One tap opens the list and another would close it, so a second tap that counted would leave
  // nothing to see.
  await app.doubleTap('名片')
  await app.sees('IP制作')
})

test('a wheel turns with each of two quick taps', async ({ app }) => {
  // The calendar starts from the current month, so the clock is fixed for the labels to be known.
  await app.page.clock.setFixedTime('2024-07-05T12:00:00')
  await app.open('/pages/group/user/signIn/index', { member: true })
  await app.tap('2024年07月')
  // Here both taps must count. The first turns the wheel from 07 to 06, which brings 05 under the
  // finger, and the second turns it to 05.
  await app.doubleTap('06月')
  await app.tap('确定')
  await app.sees('2024年05月')
})

test('a picture stays open until another tap closes it', async ({ app }) => {
  await app.open('/pages/top/detail?id=101')
  await app.doubleTap('查看图片')
  const viewer = app.page.locator('.van-image-preview')
  await expect(viewer).toBeVisible()
  await app.page.waitForTimeout(500) // the kit closes late
  await app.tap(viewer.locator('img'))
  await expect(viewer).toBeHidden()
})

test('a video pauses and goes on, though the play button has come up under the finger', async ({ app }) => {
  await app.open('/gallery?section=pager')
  await plays(app, 'clip-0')
  // The first tap pauses, and the second falls on the play button that has just appeared. If it
  // were swallowed as a repeat, the clip would stay paused.
  await app.doubleTap(videoOf(app, 'clip-0'))
  await plays(app, 'clip-0')
})

test('comments that are liked in turn are all liked', async ({ app }) => {
  await app.open('/pages/KRvideo/videoHome/videoHome', { member: true })
  await app.tap(app.page.getByRole('button', { name: /^评论/ }).first())
  const hearts = app.page.getByRole('dialog').getByRole('button', { name: /^赞/ })
  await expect(hearts.nth(2)).toBeVisible()
  // With the answers held, all three requests are under way together. A guard that blocks every
  // heart while one request is pending would lose the second and third.
  const release = await app.hold('video/commentpraise')
  for (const at of [0, 1, 2]) await app.tap(hearts.nth(at))
  await expect.poll(() => app.sent('video/commentpraise')).toHaveLength(3)
  release()
  for (const at of [0, 1, 2]) await expect(hearts.nth(at)).toHaveAttribute('aria-pressed', 'true')
})

test('one file chooser opens', async ({ app, page }) => {
  let choosers = 0
  page.on('filechooser', () => choosers++)
  await app.open('/pages/top/user/release', { member: true })
  await app.doubleTap('上传图片')
  // A second chooser could come up a little later, so the count is read after a pause.
  await page.waitForTimeout(300)
  expect(choosers).toBe(1)
})

// What deletes without a question: the next row moves under the finger, and must outlast the second tap.

test('of a form\'s pictures, one goes', async ({ app }) => {
  await app.open('/pages/KRvideo/components_android/uploadfile', { member })
  await app.pick('上传图片', 'a.png', 'b.png', 'c.png')
  const marks = app.page.getByLabel(/^删除图片/)
  await expect(marks).toHaveCount(3)
  await tapTwice(marks)
  await expect(marks).toHaveCount(2)
})

test('of the further QR codes, each a field of its own, one goes', async ({ app }) => {
  await app.open('/pages/alliance/user/company/edit/qrcode', { member })
  // The first three figures are fixed fields; the further codes begin with the fourth.
  const marks = app.page.locator('figure:nth-child(n + 4)').getByLabel('删除图片')
  // Each code brings a field of its own, so the next is picked once the previous one shows its
  // mark.
  for (const count of [1, 2]) {
    await app.pick('其他二维码')
    await expect(marks).toHaveCount(count)
  }
  await tapTwice(marks)
  await expect(marks).toHaveCount(1)
})

test('of the brand publicity rows, one goes', async ({ app }) => {
  await app.open('/pages/ipmake/brandpublicizelist', { member: true })
  await app.tap('添加')
  await app.tap('添加')
  const bins = app.page.getByLabel('删除')
  await tapTwice(bins)
  // The two rows added join one that was there from the start: three less one leaves two.
  await expect(bins).toHaveCount(2)
})

test('of a company\'s trades, one goes', async ({ app }) => {
  const category = ['茶', '酒', '花'].map((name, at) => ({ category_id: at + 1, name }))
  await app.answer('shop/index/info', { company_name: '青禾茶社', category })
  await app.open('/pages/alliance/user/company/edit/cate', { member })
  const marks = app.page.getByLabel(/^删除/)
  // Three trades are given but just two can be removed, so one mark is left after the tap.
  await expect(marks).toHaveCount(2)
  await tapTwice(marks)
  await expect(marks).toHaveCount(1)
})
