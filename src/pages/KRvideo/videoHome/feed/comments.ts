/*
 * Keeps the comments of the current video and sends each action to the endpoint for comments or
 * for replies, depending on the kind of remark. `getCommentData` comes first, as it sets the video
 * id that the list and `send` use. The caller sets `answering` to reply to a remark; `send` then
 * remembers its thread, so that its replies unfold once the list has loaded again.
 */
import { ref, watch } from 'vue'
import type { Id } from '@/api/service'
import { type FeedComment, type FeedReply, videoComment, videocommentdel, videoCommentlist, videocommentpraise, videoCommentreply, videocommentreplydel, videoCommentreplylist, videocommentreplypraise } from '@/api/video'
import { oneAtATime, oneRemovalAtATime } from '@/composables/one-at-a-time'
import { usePagedList } from '@/composables/paged-list'
import { toPieces } from '@/features/comments/pieces'
import { toast } from '@/platform/feedback'

export type Remark = FeedComment | FeedReply
/** A comment has its replies once they are unfolded. */
export type Thread = FeedComment & { replyslist?: FeedReply[] }

/**
 * The mere presence of the key `username` marks a comment, whatever its value.
 */
const isReply = (remark: Remark): remark is FeedReply => !('username' in remark)
export const writerOf = (remark: Remark) => isReply(remark) ? remark.tousername : remark.username

/** The comments of one video at a time, and what a member does with them. */
export function useComments() {
  let vid: Id = ''
  /** The comment that was answered last: it is unfolded whenever it is loaded again. */
  let answered: Id | undefined
  /** What the text being written answers; nothing for a comment on the video. */
  const answering = ref<{ thread: Thread, remark: Remark }>()

  const list = usePagedList(page => videoCommentlist({ vid, page }), {
    rows: (data): Thread[] | undefined => data.list,
    // With a `count` of 25 and 20 rows loaded there is more to come; at 25 rows the list ends. A
    // missing `count` becomes NaN, which is never greater, so the list ends then too.
    ends: (data, { rows }) => !(Number(data.count) > rows),
    starts: 'later',
  })

  function getCommentData(video: Id) {
    // Another video's comments mustn't stay in sight while the new ones load. For the same video
    // the rows are kept during the refresh.
    if (video !== vid) list.clear()
    vid = video
    return list.refresh()
  }

  async function unfold(thread: Thread) {
    thread.replyslist = (await videoCommentreplylist({ commentid: thread.tid })).data?.list ?? []
  }

  // Fires when the answered thread turns up as a new row object. If its replies can't be loaded,
  // the thread just stays folded.
  watch(
    () => list.rows.find(({ tid }) => tid === answered),
    thread => void (thread && unfold(thread).catch(() => undefined)),
  )

  async function send(typed: string) {
    const content = JSON.stringify(toPieces(typed))
    if (!answering.value) return videoComment({ vid, content })
    const { thread, remark } = answering.value
    answered = thread.tid
    // An empty `replyid` means that the comment itself is answered, not one of its replies.
    return videoCommentreply({ commentid: thread.tid, replyid: isReply(remark) ? remark.replyid : '', content })
  }

  const like = oneAtATime(async (remark: Remark) => {
    const { data } = await (isReply(remark)
      ? videocommentreplypraise({ replyid: remark.replyid })
      : videocommentpraise({ commentid: remark.tid }))
    // The total and the mark are taken from the reply, not counted here, so likes by others are
    // included.
    if (data) Object.assign(remark, { zan: data.zan_total, iszan: data.is_zan })
  })

  const remove = oneRemovalAtATime(async (remark: Remark) => {
    await (isReply(remark)
      ? videocommentreplydel({ replyid: remark.replyid })
      : videocommentdel({ commentid: remark.tid }))
    toast('删除成功')
    await list.refresh()
  })

  return { list, answering, getCommentData, unfold: oneAtATime(unfold), send, like, remove }
}
