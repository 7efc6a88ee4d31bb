/** For journeys through a vertical pager with videos. */
import { type App, expect } from '../app'

/** A finger's stroke over the middle of the screen; "up" brings the next page. `held` runs before it lifts. */
export async function swipe(
  { page }: App,
  way: 'up' | 'down',
  held?: () => Promise<unknown>,
  heights = [560, 500, 400, 300, 240],
) {
  // What still slides in takes no finger, and what is about to leave takes it from the page.
  await page.waitForFunction(() => !document.querySelector('[class*=-leave-active]')
    && !document.getAnimations().some(({ playState, effect }) =>
      playState === 'running' && effect?.getComputedTiming().endTime !== Infinity))
  const touch = await page.context().newCDPSession(page)
  for (const [at, y] of (way === 'up' ? heights : [...heights].reverse()).entries()) {
    await touch.send('Input.dispatchTouchEvent', { type: at ? 'touchMove' : 'touchStart', touchPoints: [{ x: 120, y }] })
    // Moves that come at once are taken for one, and a browser scrolls only from the second.
    await page.waitForTimeout(20)
  }
  await held?.()
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await touch.detach()
}

/** The names of the videos that are not paused, whether seen or not. */
export const playing = ({ page }: App) => page.locator('video').evaluateAll((videos: HTMLVideoElement[]) =>
  videos.filter(video => !video.paused).map(video => /([^/]*)\.mp4$/.exec(video.src)?.[1]))

export const videoOf = ({ page }: App, name: string) => page.locator(`video[src$="/${name}.mp4"]`)

/** Waits until this video alone plays, wholly in sight, and has really moved. */
export async function plays(app: App, name: string) {
  await expect.poll(() => playing(app)).toEqual([name])
  const video = videoOf(app, name)
  await expect(video).toBeInViewport({ ratio: 0.99 })
  await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.currentTime)).toBeGreaterThan(0)
}
