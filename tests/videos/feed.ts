/** What the journeys through the feed share. */
import { type App, expect } from '../app'

export const feed = '/pages/KRvideo/videoHome/videoHome'

export const cell = ({ page }: App) => page.locator('.screen:not(.covered) .pager-cell:not([inert])')
export const action = (app: App, name: string) => cell(app).getByRole('button', { name: RegExp(`^${name}( |$)`) })

/** The sample posts whose videos are not paused, whether seen or not. */
export const sounding = ({ page }: App) => page.locator('video').evaluateAll((videos: HTMLVideoElement[]) =>
  videos.filter(video => !video.paused).map(video => Number(/(\d+)[^/]*\.mp4$/.exec(video.src)?.[1])))

/** Waits until this sample post alone plays, in sight, and has really moved. */
export async function playsPost(app: App, post: number) {
  await expect.poll(() => sounding(app)).toEqual([post])
  const video = cell(app).locator('video')
  await expect(video).toBeInViewport({ ratio: 0.99 })
  await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.played.length)).toBeGreaterThan(0)
}
