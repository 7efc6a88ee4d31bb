/*
 * Tests the advert viewer: which advert it starts at, which service it asks, and what plays while
 * it is swiped. It is opened over the home portal where closing needs a screen to return to, and
 * otherwise straight from its link. A table of queries yields a test per row. Checks of playback
 * come from shared helpers, and are combined here with a look at the cell in sight.
 */
import { type App, expect, test } from '../app'
import { playing, plays, swipe, videoOf } from '../controls/paging'

const viewer = '/components/advertisementpage'
/**
 * Cells out of sight are marked inert, so leaving those out finds the advert on show, be it a
 * picture or a video.
 */
const inSight = ({ page }: App) => page.locator('.pager-cell:not([inert])').locator('img, video')

/** Opens the viewer over the home portal, as a tap on an advert does. */
async function openViewer(app: App, query: string) {
  await app.open('/pages/home/index', { member: '13800138000' })
  // Called inside the running page rather than loaded as a new address, so the portal stays
  // beneath and closing can return to it.
  await app.page.evaluate(url => veldra.openScreen(url), `${viewer}?${query}`)
}

test('the viewer opens at a later advert, is swiped twice quickly, and closes with nothing left playing', async ({ app, page }) => {
  await openViewer(app, 'pagetype=college&sweiperindex=2')
  await plays(app, 'hills')
  await swipe(app, 'up')
  // Follows with no check in between, so the viewer may still be moving; both swipes must count to
  // get from hills to tea.
  await swipe(app, 'up')
  await plays(app, 'tea')
  await swipe(app, 'up')
  await expect(inSight(app)).toHaveAttribute('alt', '广告')
  expect(await playing(app)).toEqual([])
  await swipe(app, 'down')
  await plays(app, 'tea')

  await expect(page.locator('video'), 'the one in sight and its neighbour').toHaveCount(2)
  // Handles are taken before closing, since a locator finds nothing once the elements have left
  // the page, while a handle can still tell whether its video is paused.
  const videos = await page.locator('video').elementHandles()
  await page.locator('.pager-cell:not([inert])').getByLabel('关闭').click()
  await app.isOn('/pages/home/index')
  const paused = () => Promise.all(videos.map(video => video.evaluate(({ paused }: HTMLVideoElement) => paused)))
  await expect.poll(paused).toEqual([true, true])
})

test('the advert that was tapped among the publicity comes first', async ({ app, page }) => {
  await app.open('/pages/group/user/pinxuan', { member: '13800138000' })
  await page.getByLabel('播放视频').nth(1).click()
  await plays(app, 'advert-804')
})

/**
 * A row holds the query, the request it must cause with some of its fields, and the source then on
 * show. Edge cases are among them: index 99 still ends on an advert, and an empty video_id goes
 * out as brand_id 0.
 */
const sources: [query: string, path: RegExp, fields: Record<string, string>, shown: RegExp][] = [
  ['pagetype=home&pinxuanvideoid=802', /group\/api.php\?s=banner\/index/, { id: '802', func: 'footer' }, /advert-802/],
  ['pagetype=home&func=banner&sweiperindex=1', /group\/api.php\?s=banner\/index/, { id: '', func: 'banner' }, /community/],
  ['pagetype=college&sweiperindex=1', /school\/api.php\?s=banner\/index/, { func: '1' }, /sea\.mp4/],
  ['pagetype=finance', /finance\/api.php\?s=banner\/index/, { func: '999' }, /city\.mp4/],
  ['pagetype=legal&sweiperindex=99', /legal\/api.php\?s=banner\/index/, { func: '999' }, /sea\.mp4/],
  ['pagetype=union&sweiperindex=1', /union\/.*advlist/, { pos_id: '3' }, /advert-702/],
  ['pagetype=unionDetail&sweiperindex=1&shop_id=101&video_id=10101', /union\/.*slider/, { shop_id: '101', brand_id: '10101' }, /\.mp4/],
  ['pagetype=ip&sweiperindex=1&shop_id=501&video_id=', /ip\/.*slider/, { shop_id: '501', brand_id: '0' }, /\.mp4/],
]
for (const [query, path, fields, shown] of sources) {
  test(`${query} asks its service once and plays the advert named`, async ({ app }) => {
    await app.open(`${viewer}?${query}`)
    await expect(inSight(app)).toHaveAttribute('src', shown)
    await expect(inSight(app)).toBeInViewport({ ratio: 0.99 })
    await expect.poll(() => playing(app)).toHaveLength(1)
    // An array pattern fixes the length too, so a second request would fail here.
    expect(app.sent(path)).toMatchObject([fields])
  })
}

// Plain objects inherit a member called constructor, so a bare lookup by pagetype would find
// something although no such list is defined.
for (const query of ['pagetype=constructor', 'pagetype=home&func=study_video']) {
  test(`${query} names no list, and leaves the screen black`, async ({ app, page }) => {
    await app.open(`${viewer}?${query}`)
    await expect(page.locator('.viewer')).toBeVisible()
    await app.quiet()
    await expect(page.locator('.pager-cell, .spinner')).toHaveCount(0)
  })
}

test('a list that was refused can be asked for again, or left', async ({ app }) => {
  await openViewer(app, 'pagetype=constructor')
  await app.tap('关闭')
  await app.isOn('/pages/home/index')

  await app.refuse(/legal\/api.php/, { once: true })
  await app.open(`${viewer}?pagetype=legal`)
  await app.sees('服务繁忙')
  await app.tap('重新加载')
  await expect(inSight(app)).toBeVisible()
})

test('an advert of an unknown type waits for the member, and still falls silent when it is swiped away', async ({ app }) => {
  await app.answer('banner/index', [3, 2].map(type => ({ id: type, type, images_url: `/services/videos/type-${type}.mp4` })))
  await app.open(`${viewer}?pagetype=college`)
  // A readyState of 4 means there is enough data to play, so the silence checked next isn't just
  // slow loading.
  await expect(videoOf(app, 'type-3')).toHaveJSProperty('readyState', 4)
  expect(await playing(app)).toEqual([])
  // Plays the part of the member, who has to start this video by hand.
  await videoOf(app, 'type-3').evaluate((video: HTMLVideoElement) => video.play())
  await swipe(app, 'up')
  await plays(app, 'type-2')
})
