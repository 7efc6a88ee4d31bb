import type { App } from '../app'

export const centre = (screen: string) => `/pages/KRvideo/my/${screen}`
export const video = (path: string) => `video/api.php?s=video/${path}`

/** Publishes a video under each title as the test's own member, and gives their ids. */
export async function publishWorks(app: App, ...titles: string[]) {
  const clip = { dsp_type: '0', video: 'sandbox://videos/sea.mp4', image: 'sandbox://videos/sea.jpg' }
  const ids: number[] = []
  for (const title of titles)
    ids.push((await app.call<{ id: number }>(video('issue'), { ...clip, classid: 2, classid_sub: 21, title, browse_type: 0 })).id)
  return ids
}
