/** What the journeys through the feed share. */
import { type App, expect } from '../app'

export const feed = '/pages/KRvideo/videoHome/videoHome'

export const cell = ({ page }: App) => page.locator('.screen:not(.covered) .pager-cell:not([inert])')
export const action = (app: App, name: string) => cell(app).getByRole('button', { name, exact: true })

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

/** A post of the test's own member, which leads her feed. */
export const publishPost = (app: App) => app.call<{ id: number }>('video/api.php?s=video/issue', {
  dsp_type: '0',
  video: 'sandbox://videos/sea.mp4',
  image: 'sandbox://videos/sea.jpg',
  classid: 2,
  classid_sub: 21,
  title: `海边 ${app.phone}`,
  browse_type: 0,
})
