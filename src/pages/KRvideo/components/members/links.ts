import type { WorkPlace } from '@/api/legacy/videos'
import type { Id } from '@/api/video'
import { videoPicture } from '@/features/short-video/pictures'
import { withQuery } from '@/platform/request'
import { openScreen, switchTab } from '@/platform/screens'
import { videoFeed } from '@/utils/menu'

export const centrePicture = (name: string) => videoPicture(`centre/${name}.png`)

export const openMemberDetail = (uid: Id) => openScreen(`/pages/KRvideo/my/detailedInformation?uid=${uid}`)

/** The tab switch also leaves the query in storage, where the feed looks for it. */
export async function openInFeed({ uid, tid, classid }: WorkPlace) {
  const url = withQuery(videoFeed, { uid, tid, cutTagsId: classid, index: 1 })
  if (await switchTab(url) === 'failed') await openScreen(url)
}
