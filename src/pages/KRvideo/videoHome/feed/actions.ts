/** What a member does to a video. */
import { type FeedVideo, videoFavorite, videoPraise } from '@/api/video'
import { videoFeed } from '@/links/menu'
import { openScreen } from '@/platform/screens'
import { isSignedIn } from '@/store/member'
import { counted } from '@/utils/counts'
import { setFollow } from '../../components/follow'
import { offerSignIn } from '../../components/links'
import { turnTo } from '../../components/turn'

/** Whether the member is signed in. A guest is offered the way there. */
export function loginIS() {
  if (isSignedIn()) return true
  // The offer runs on by itself; the caller gets its `false` at once and can drop the action.
  void offerSignIn(videoFeed)
  return false
}

const named = (video: FeedVideo) => ({ vid: video.cover_id, touid: video.cover_userid })

export const openAuthor = (video: FeedVideo) => openScreen(`/pages/KRvideo/my/frienddetails?uid=${video.cover_userid}`)

/**
 * Asks for the followed state whatever the video shows, so a first call that ends an existing
 * follow is turned back by a second.
 */
export const follow = (video: FeedVideo) => setFollow(video.cover_userid, true)

export async function like(video: FeedVideo) {
  const words = { on: '点赞成功', off: '取消点赞' }
  const msg = await turnTo(Number(video.islike) !== 1, () => videoPraise(named(video)), words)
  const islike = Number(msg === words.on)
  // A reply with neither text leaves the video as it was. The count moves only with the mark: from
  // 0, 点赞成功 gives 1 and adds one like, while a final 取消点赞 changes nothing.
  if (!islike && msg !== words.off || islike === Number(video.islike)) return
  video.islike = islike
  video.cover_like = counted(video.cover_like, islike ? 1 : -1)
}

export async function collect(video: FeedVideo) {
  const on = '收藏成功'
  // No `off` text is named, so any reply other than 收藏成功 counts as not collected, here and in
  // `turnTo`.
  const msg = await turnTo(Number(video.is_favorite) !== 1, () => videoFavorite(named(video)), { on })
  video.is_favorite = Number(msg === on)
}
