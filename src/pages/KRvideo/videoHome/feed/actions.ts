/** What a member does to a video. The service turns a state over, and tells the new one only in words. */
import { type FeedVideo, videoAttention, videoFavorite, videoPraise } from '@/api/video'
import { toast } from '@/platform/feedback'
import { openScreen } from '@/platform/screens'
import { isSignedIn } from '@/store/member'
import { videoFeed } from '@/utils/menu'
import { offerSignIn } from '../../components/links'

/** Whether the member is signed in. A guest is offered the way there. */
function loginIS() {
  if (isSignedIn()) return true
  void offerSignIn(videoFeed)
  return false
}

const named = (video: FeedVideo) => ({ vid: video.cover_id, touid: video.cover_userid })

export async function openAuthor(video: FeedVideo) {
  if (loginIS()) await openScreen(`/pages/KRvideo/my/frienddetails?uid=${video.cover_userid}`)
}

export async function follow(video: FeedVideo) {
  if (!loginIS()) return
  const { msg } = await videoAttention({ touid: video.cover_userid })
  if (msg === '关注成功') video.isgz = 1
  if (msg === '取消关注') video.isgz = 0
  if (msg) toast(msg)
}

export async function like(video: FeedVideo) {
  if (!loginIS()) return
  const { msg } = await videoPraise(named(video))
  const islike = Number(msg === '点赞成功')
  // After a reply that was lost, the state is already the one that the member sees.
  if (!islike && msg !== '取消点赞' || islike === Number(video.islike)) return
  video.islike = islike
  // A count that came as a text such as "1.2万" is too coarse to change.
  const likes = Number(video.cover_like ?? 0)
  if (!Number.isNaN(likes)) video.cover_like = likes + (video.islike ? 1 : -1)
}

export async function collect(video: FeedVideo) {
  if (loginIS()) video.is_favorite = Number((await videoFavorite(named(video))).msg === '收藏成功')
}
