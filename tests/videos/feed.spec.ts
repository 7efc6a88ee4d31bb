/*
 * Exercises the video feed: swiping, paging, sound, seeking, shared links, categories, collections
 * and the bar below. Most tests open `feed`, wait with `playsPost` until a certain video is the
 * one playing, act, and then name the video expected next. Screens that are opened on top stay in
 * the page as covered ones, so several checks count screens or leave the covered ones out. Which
 * video follows which is fixed by the service's data, with ten posts to a page.
 */
import { expect, test } from '../app'
import { swipe } from '../controls/paging'
import { action, cell, feed, playsPost, sounding } from './feed'

test('swiping through two pages plays one video at a time, and a failed page can be asked again', async ({ app, page }) => {
  test.slow()
  await app.open(feed)
  await playsPost(app, 101)
  // The first page is already there, so the loss hits the second one. It shows at 110, the last of
  // the first ten, where the loop mends it and goes on.
  const mend = await app.drop('video/list')
  for (let post = 102; post <= 112; post++) {
    await swipe(app, 'up')
    await playsPost(app, post)
    if (post !== 110) continue
    await app.sees('加载失败，点击重试')
    mend()
    await app.tap('加载失败，点击重试')
    // However far the feed is swiped, three video elements are in the page. The same count is
    // checked again at the end.
    await expect(page.locator('video')).toHaveCount(3)
  }
  await app.hasSent('video/list', { category: '1', page: '2', pagenum: '10', search: '' })
  await swipe(app, 'down', () => expect(page.getByRole('progressbar')).toBeHidden())
  await playsPost(app, 111)
  await expect(page.locator('video')).toHaveCount(3)
})

test('a tap soon after a flick is heard', async ({ app, page }) => {
  await app.open(feed)
  await playsPost(app, 101)
  // Measured once and used for all videos, since the button stays in place. The raw tap further
  // down skips the waiting that a click on the locator would do and so would hide a tap that is
  // lost.
  const { x, y } = (await action(app, '静音').boundingBox())!
  // The values alternate because muting carries over to the next video: each tap reverses what the
  // one before has left.
  for (const muted of [true, false, true, false, true, false]) {
    await swipe(app, 'up')
    await page.waitForTimeout(400)
    await page.touchscreen.tap(x + 10, y + 10)
    await expect(action(app, '静音')).toHaveAttribute('aria-pressed', String(muted))
  }
})

test('a feed that could not start does so when the network is back', async ({ app, page }) => {
  const mend = await app.drop('video/main')
  await app.open(`${feed}?tid=104`)
  await app.sees('重新加载')
  mend()
  // Only the browser's event is sent and no button tapped, so the feed has to start again by
  // itself.
  await page.evaluate(() => dispatchEvent(new Event('online')))
  await playsPost(app, 104)
})

test('only a video that was watched for five seconds counts as seen', async ({ app, page }) => {
  // Has to come before the feed opens, so that the page's timers run on the clock the test moves.
  await page.clock.install()
  await app.open(feed)
  await playsPost(app, 101)
  // Two presses in a row pass over 102, which must not count as seen.
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('ArrowDown')
  await playsPost(app, 103)
  await page.clock.fastForward(5000)
  await app.hasSent('video/readlog', { vid: '103' })
  // 101 is left out of the count, as it was open for an uncertain time at the start. What remains
  // is the single entry for 103.
  expect(app.sent('video/readlog').filter(({ vid }) => vid !== '101')).toHaveLength(1)
})

test('nothing sounds under a covering screen or in the background', async ({ app, page }) => {
  const hide = (hidden: boolean) => page.evaluate(value => {
    // An own property on the document covers the browser's read-only one. It must be configurable,
    // or the second call, which sets it back, would throw.
    Object.defineProperty(document, 'hidden', { value, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, hidden)
  await app.open(feed)
  await playsPost(app, 101)
  await app.tap('搜索')
  await expect.poll(() => sounding(app)).toEqual([])
  await app.back()
  await playsPost(app, 101)
  await hide(true)
  await expect.poll(() => sounding(app)).toEqual([])
  await hide(false)
  await playsPost(app, 101)
  await app.tap('美食')
  await playsPost(app, 102)
  await app.hasSent('video/list', { category: '2' })
})

test('feeds that pile up let go of their files, and play again when uncovered', async ({ app, page }) => {
  const loaded = () => page.locator('.screen.covered video')
    .evaluateAll((videos: HTMLVideoElement[]) => videos.filter(video => video.readyState).length)
  await app.open(feed)
  await playsPost(app, 101)
  await app.tap('美食')
  await playsPost(app, 102)
  await app.tap('经营')
  await playsPost(app, 107)
  // Two feeds lie covered by now, and just one video among them may keep its file. Going back then
  // has to load the other one again.
  await expect.poll(loaded).toBe(1)
  await app.back()
  await playsPost(app, 102)
  await app.back()
  await playsPost(app, 101)
})

test('a start that the browser refuses leaves the cover and a play mark', async ({ app, page }) => {
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype
    HTMLMediaElement.prototype.play = () => Promise.reject(new DOMException('', 'NotAllowedError'))
    // Puts the real `play` back during the capture of the first press, before the click that
    // follows, so that the same tap on the play mark can already start the video.
    addEventListener('pointerdown', () => HTMLMediaElement.prototype.play = play, { capture: true })
  })
  await app.open(feed)
  await expect(cell(app).locator('video')).toHaveAttribute('poster', /\.jpg$/)
  await action(app, '播放').click()
  await playsPost(app, 101)
})

test('the strip seeks and resumes a paused video, and muting holds for the next', async ({ app, page }) => {
  await app.open(feed)
  await playsPost(app, 101)
  await page.mouse.click(120, 200)
  await expect(action(app, '播放')).toBeVisible()
  const strip = (await page.getByRole('progressbar').boundingBox())!
  await page.mouse.move(20, strip.y + 10)
  await page.mouse.down()
  // The finger ends 200 pixels above the strip, so seeking must go on outside it. At 0.6 of the
  // width a video of six seconds stands at 3.6, shown as 00:03.
  await page.mouse.move(strip.width * 0.6, strip.y - 200, { steps: 3 })
  await app.sees('00:03 / 00:06')
  // The promise is wrapped in an object because evaluateHandle would wait for a bare one. This way
  // the listener is in place before the mouse is let go.
  const seeking = await cell(app).locator('video').evaluateHandle((video: HTMLVideoElement) => ({
    to: new Promise<number>(resolve => video.onseeking = () => resolve(video.currentTime)),
  }))
  await page.mouse.up()
  // With a precision of 0 the position may differ from 3.6 by less than half a second.
  expect(await seeking.evaluate(({ to }) => to)).toBeCloseTo(3.6, 0)
  await playsPost(app, 101)
  await action(app, '静音').click()
  await swipe(app, 'up')
  await playsPost(app, 102)
  await expect(cell(app).locator('video')).toHaveJSProperty('muted', true)
})

test('a shared link starts at its video, also on a later page, and says so where it is gone', async ({ app }) => {
  await app.open('', { platform: 'android', launch: { view_type: 'dsp_show', tid: 107, uid: 10002, classid: 1 } })
  await playsPost(app, 107)
  // The launch data is used up by the first start; left in storage, it could steer a later one.
  expect(await app.stored('dsp_show')).toBeNull()
  await app.open(`${feed}?tid=126`)
  await playsPost(app, 126)
  // Shared out of a list that this member's isn't, and deleted since.
  await app.open(`${feed}?tid=104&classid=9`)
  await playsPost(app, 104)
  await app.open(`${feed}?tid=9999&classid=3&cutTagsId=2`)
  await app.sees('没有找到该视频')
  await playsPost(app, 101)
  // The feed falls back to its first video, and the list was asked for by `cutTagsId`, not by
  // `classid`.
  expect(app.sent('video/list')).toContainEqual(expect.objectContaining({ category: '2' }))
})

test('a feed goes by its own query, not by what a switch-tab call has left, and stays when uncovered', async ({ app }) => {
  await app.open(feed, { stored: { tabberData: { cutTagsId: '2' } } })
  // Category 2 would begin with 102, as the test with 美食 shows, so 101 proves that the stored
  // value was passed over.
  await playsPost(app, 101)
  await app.quiet()
  const asked = app.sent('video/list').length
  await app.tap('搜索')
  await app.back()
  await playsPost(app, 101)
  // Uncovering the feed must not ask for the list again, so the number of requests stays what it
  // was before the search opened.
  expect(app.sent('video/list')).toHaveLength(asked)
})

test('the header marks the open category, which opens no second feed, and none over what was searched for', async ({ app, page }) => {
  // Covered screens keep their headers in the page, so without the filter their marks would be
  // counted too.
  const marked = page.locator('.screen:not(.covered) header [aria-current]')
  await app.open(`${feed}?search=单丛`)
  await playsPost(app, 102)
  await expect(marked).toHaveCount(0)
  // The rest of a collection may read otherwise.
  await cell(app).getByText('点击展开').click()
  await app.tap('摇青为什么要摇一整夜')
  await playsPost(app, 112)
  await expect(marked).toHaveText('推荐')
  await marked.click()
  await app.tap('美食')
  await playsPost(app, 102)
  // The tap on the open category added nothing, and 美食 added one screen: two in all.
  await expect(page.locator('.screen')).toHaveCount(2)
})

test('a row of a collection leads to its video, also on a later page that was loaded', async ({ app, page }) => {
  await app.open(feed)
  await app.tap(cell(app).getByText('点击展开'))
  await app.sees('合集*3')
  const rows = page.getByRole('dialog').locator('.works').getByRole('button')
  await app.tap(rows.nth(1))
  await playsPost(app, 109)
  // 109 lies on the first page, and by now the second one has been fetched too. The wait that
  // follows lets it settle before its 118 is chosen.
  await app.hasSent('video/list', { page: '2' })
  await app.quiet()
  await app.tap(cell(app).getByText('点击展开'))
  await app.tap(rows.nth(2))
  await playsPost(app, 118)
})

test('a video is shared with its link, and reported', async ({ app }) => {
  await app.open(feed)
  await action(app, '分享').click()
  await app.tap('朋友圈')
  // The link names the video as `cover_id` and adds its author and category; the greeting's link
  // further down carries `tid` alone.
  await app.sees(/s=share&cover_id=101&uid=10002&classid=1$/)
  await app.tap('发表')
  await app.tap('举报')
  await app.isOn('/pages/KRvideo/my/reportPage?video_id=101&touser_id=10002')
})

test('a greeting video is shared', async ({ app, page }) => {
  await app.open(`${feed}?tid=105&is_year=1&index=1&uid=0`, { member: true })
  await playsPost(app, 105)
  await expect(page).toHaveTitle('拜年视频')
  await expect(cell(app)).toContainText(/新会员\s*给\s*各位亲朋好友/)
  // Joining both locators checks with one count that neither the navigation nor the like button is
  // there.
  await expect(page.getByRole('navigation').or(action(app, '点赞'))).toHaveCount(0)
  await action(app, '送给好友').click()
  await app.tap('微信好友')
  await app.sees('送你一份新春祝福')
  await app.sees(/s=share&tid=105$/)
  await app.tap('发送')
  await action(app, '更多模板').click()
  await app.isOn('/pages/KRvideo/videoHome/newYearVideoTemplate')
})

test('the bar marks the feed that is open, piles up none, and replaces it by the portal', async ({ app, page }) => {
  const marked = page.locator('.screen:not(.covered) .video-tabs [aria-current]')
  await app.open(feed, { member: true })
  await app.tap('朋友')
  await app.hasSent('video/list', { category: '9' })
  await expect(marked).toHaveText('朋友')
  await app.tap('朋友')
  // The second tap on 朋友 must not open another feed. 视频 then uncovers the first one, and the count
  // falls back to one.
  await expect(page.locator('.screen')).toHaveCount(2)
  await app.find('视频').click()
  await app.isOn(feed)
  await expect(marked).toHaveText('视频')
  await expect(page.locator('.screen')).toHaveCount(1)
  await app.tap('首页')
  await app.isOn('/pages/home/index')
  // Still one screen: the portal has taken the feed's place instead of lying on top of it.
  await expect(page.locator('.screen')).toHaveCount(1)
})

test('help that is refused says why, and can be asked for again', async ({ app }) => {
  await app.open('/pages/KRvideo/my/customerService', { member: true })
  await app.sees('怎样发布作品？')
  // Set only after a first successful load, so it is the reload that is refused and the button
  // that recovers from it.
  await app.refuse('dsp.show.my_help', { once: true })
  await app.page.reload()
  await app.sees('服务繁忙')
  await app.tap('重新加载')
  await app.sees('怎样发布作品？')
})

test('on a phone on its side, every action of a video is in reach', async ({ app, page }) => {
  await page.setViewportSize({ width: 844, height: 390 })
  await app.open(feed)
  await playsPost(app, 101)
  for (const name of ['作者主页', '点赞', '评论', '收藏', '分享', '静音']) {
    // A ratio of 1 asks for the whole button to be in view; one cut off at the edge of the low
    // screen would fail.
    await expect(action(app, name)).toBeInViewport({ ratio: 1 })
  }
})
