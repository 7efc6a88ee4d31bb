/*
 * Turns the pages of a vertical video pager by each kind of input and checks which clip plays
 * afterwards. The gallery numbers its clips from 0, so the expected name follows from the count of
 * turns. `plays` is awaited between most steps, because a turn has to have ended before the next
 * input can be judged on its own.
 */
import { type App, expect, test } from '../app'
import { playing, plays, swipe, videoOf } from './paging'

async function openPager(app: App) {
  await app.open('/gallery?section=pager')
  await plays(app, 'clip-0')
}

test('finger, mouse, wheel and keys each turn one page, and none goes before the first', async ({ app, page }) => {
  await openPager(app)
  await swipe(app, 'down')
  await plays(app, 'clip-0')
  // The callback runs while the finger is still down: a drag alone mustn't change the clip that
  // plays.
  await swipe(app, 'up', async () => expect(await playing(app)).toEqual(['clip-0']))
  await plays(app, 'clip-1')

  await page.mouse.move(120, 600)
  await page.mouse.down()
  await page.mouse.move(120, 250, { steps: 4 })
  await page.mouse.up()
  await plays(app, 'clip-2')

  // One stroke on a touchpad.
  await page.locator('.vertical-pager').evaluate(pager => {
    // Five events of one stroke, 212 pixels in all, may turn only one page: from clip-2 to clip-3,
    // not to clip-7.
    for (const deltaY of [10, 60, 90, 40, 12]) pager.dispatchEvent(new WheelEvent('wheel', { deltaY }))
  })
  await plays(app, 'clip-3')
  await page.keyboard.press('ArrowUp')
  await plays(app, 'clip-2')
})

test('a tap pauses and resumes; the next video is ready, and the last one back at its beginning', async ({ app, page }) => {
  await openPager(app)
  await page.touchscreen.tap(120, 300)
  await expect.poll(() => playing(app)).toEqual([])
  await app.tap('播放')
  await plays(app, 'clip-0')

  // A `readyState` of 4 is HAVE_ENOUGH_DATA, so the next clip can start without waiting for the
  // network.
  await expect(videoOf(app, 'clip-1')).toHaveJSProperty('readyState', 4)
  await swipe(app, 'up')
  await plays(app, 'clip-1')
  await expect(videoOf(app, 'clip-0')).toHaveJSProperty('currentTime', 0)
})

test('two hundred pages are shown with the same three video elements', async ({ app, page }) => {
  await openPager(app)
  await page.keyboard.press('ArrowDown')
  await plays(app, 'clip-1')
  await expect(page.locator('video')).toHaveCount(3)
  // The handles stay bound to these very elements. The count would still be three if they were
  // replaced by new ones, but then `isConnected` would be false.
  const first = await page.locator('video').elementHandles()
  // Starts on clip-1, so 200 presses end on clip-201. They don't wait for each other, which also
  // tries quick turning.
  for (let turns = 0; turns < 200; turns++) await page.keyboard.press('ArrowDown')
  await plays(app, 'clip-201')
  await expect(page.locator('video')).toHaveCount(3)
  const kept = await Promise.all(first.map(video => video.evaluate(({ isConnected }) => isConnected)))
  expect(kept).toEqual([true, true, true])
})

test('nothing plays in the background or under another screen', async ({ app, page }) => {
  const setHidden = (value: boolean) => page.evaluate(value => {
    // An own property hides the getter that `document` inherits. It has to be configurable, or the
    // second call couldn't define it again.
    Object.defineProperty(document, 'hidden', { value, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, value)
  await openPager(app)
  await setHidden(true)
  await expect.poll(() => playing(app)).toEqual([])
  await setHidden(false)
  await plays(app, 'clip-0')

  await page.evaluate(() => veldra.openScreen('/gallery'))
  await expect.poll(() => playing(app)).toEqual([])
  // Pressed while the other screen lies on top. If the pager below still listened, clip-1 would
  // play after the step back.
  await page.keyboard.press('ArrowDown')
  await app.back()
  await plays(app, 'clip-0')
})

test('where the browser refuses to start with sound, a play mark starts the video', async ({ app, page }) => {
  // As a phone does before its first tap; whatever a test runs in the page counts as one for the browser itself.
  await page.addInitScript(() => {
    const { play } = HTMLMediaElement.prototype
    HTMLMediaElement.prototype.play = () => Promise.reject(new DOMException('', 'NotAllowedError'))
    // Listening on the window in the capture phase puts the real `play` back before the click
    // reaches the play mark's own handler.
    addEventListener('click', () => HTMLMediaElement.prototype.play = play, true)
  })
  await app.open('/gallery?section=pager')
  await app.tap('播放')
  await plays(app, 'clip-0')
  await expect(page.getByLabel('播放')).toHaveCount(0)
})
