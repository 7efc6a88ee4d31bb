/** An article's comments in two views: all of them, or one with its replies. */
import { computed, ref } from 'vue'
import { hotspotcomment, hotspotcommentdel, hotspotcommentlike, hotspotcommentlist, hotspotcommentreply, hotspotcommentreplydel, hotspotcommentreplylist, type HotTopicComment, type HotTopicReply } from '@/api/seek'
import type { Id } from '@/api/service'
import { oneForEach } from '@/composables/one-at-a-time'
import { type PagedList, usePagedList } from '@/composables/paged-list'
import { readPieces, toPieces } from '@/features/comments/pieces'
import { NoReply } from '@/platform/request'
import { useToggle } from '../frame/toggle'

export type Remark = HotTopicComment | HotTopicReply

/**
 * `thread` chooses between two paged lists, and the functions below work through `list` on the one
 * that is shown. Both lists wait for show() to start them.
 */
export function useComments(id: Id) {
  /** The comment whose replies are shown. */
  const thread = ref<HotTopicComment>()
  /** The reply that is being answered. */
  const target = ref<HotTopicReply>()

  const comments = usePagedList(
    page => hotspotcommentlist({ hot_id: id, page }),
    { rows: data => data.data_list, id: ({ id }) => id, starts: 'later' },
  )
  // The `!` relies on `list` choosing this one only while a thread is set.
  const replies = usePagedList(
    page => hotspotcommentreplylist({ comment_id: thread.value!.id, page, page_size: 10 }),
    { rows: data => data.data_list, id: ({ reply_id }) => reply_id, starts: 'later' },
  )
  const list = computed(() => (thread.value ? replies : comments) as PagedList<Remark, { total: number | string }>)

  /** A comment's replies; without one, all comments. */
  function show(comment?: HotTopicComment) {
    thread.value = comment
    // A reply chosen in the former view must not be answered from the next.
    target.value = undefined
    list.value.reply = undefined
    return list.value.restart()
  }

  /** How many of the member's own, among those shown, have this content. */
  const countOwn = (content: string) => list.value.rows.filter(({ is_self, content: stored }) =>
    Number(is_self) === 1 && JSON.stringify(readPieces(stored)) === content).length

  async function send(typed: string) {
    // Blank pieces are dropped. countOwn brings stored comments into the same JSON form, so the
    // two can be compared as texts.
    const content = JSON.stringify(toPieces(typed).filter(({ conten }) => conten.trim()))
    // Counted before sending, because the member may have written the same earlier: with one
    // before and two after the refresh, this one has arrived.
    const before = countOwn(content)
    const [comment, reply] = [thread.value, target.value]
    target.value = undefined
    try {
      await (comment
        ? hotspotcommentreply({ comment_id: comment.id, reply_id: reply?.reply_id ?? '', content })
        : hotspotcomment({ id, content }))
    } catch (failure) {
      // It may have arrived all the same, and must not be sent twice.
      if (failure instanceof NoReply) await list.value.refresh()
      // Counts as sent, so the caller sees no failure.
      if (countOwn(content) > before) return
      // Takes up the reply again for another try, unless the member has changed the view or chosen
      // another reply meanwhile.
      if (thread.value === comment) target.value ??= reply
      throw failure
    }
    // Not awaited: the sending is over before the list has come anew.
    void list.value.restart()
  }

  const like = useToggle<Remark>(
    remark => hotspotcommentlike(isReply(remark)
      ? { reply_id: remark.reply_id, comment_id: thread.value!.id }
      : { comment_id: remark.id }),
    { mark: 'is_like', count: 'likes' },
  )

  const remove = oneForEach(async (remark: Remark) => {
    await (isReply(remark) ? hotspotcommentreplydel(remark.reply_id) : hotspotcommentdel(remark.id))
    // An answer can no longer refer to a reply that is gone.
    if (target.value === remark) target.value = undefined
    list.value.remove(remark)
    await list.value.refresh()
  })

  // Compares the object, not its id: within a thread, whatever isn't the opened comment itself
  // counts as a reply, even a copy of that comment. The choice of path in `like` and `remove`
  // hangs on this.
  const isReply = (remark: Remark): remark is HotTopicReply => !!thread.value && remark !== thread.value

  return { list, thread, target, isReply, show, send, like, remove }
}
