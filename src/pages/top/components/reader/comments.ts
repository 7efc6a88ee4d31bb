/*
 * Keeps an article's comments, the text being written and whom it answers. Sending, liking and
 * deleting each ask for a sign-in first, then call the service, and only then change what is
 * shown, so a rejected request leaves the counts alone. Sending reloads the list, while the other
 * two adjust the loaded comments in place.
 */
import { ref } from 'vue'
import type { Id } from '@/api/service'
import {
  type Article,
  articleComments,
  articleCommentsLike,
  articleCommentsList,
  articleDeleteComment,
  type CommentRecord,
} from '@/api/top'
import { oneAtATime } from '@/composables/one-at-a-time'
import { usePagedList } from '@/composables/paged-list'
import { showModal, toast } from '@/platform/feedback'
import { counted } from '@/utils/counts'
import { is_login } from '../sign-in-check'
import { commentContent } from './content'
import { isSet } from './reader'

/** The comments of one article, and what a member does with them. `sent` runs when her comment has arrived. */
export function useComments(article: () => Article, sent: () => void) {
  // The article is read at each request through its getter. Nothing loads until `startAnew` is
  // called, so the article's id has to be there by then.
  const list = usePagedList(page => articleCommentsList({ article_id: article().id, page_size: 20, page }), {
    ends: 'pages',
    endToast: '没有更多了...',
    starts: 'later',
  })
  const commentInput = ref('')
  /** Replies are filed under the top comment, whoever is answered. */
  const answering = ref<{ parent_id: Id, name: string }>()

  // Drops the draft and the person being answered along with the old pages, so a reply can't end
  // up under a thread of another article.
  function startAnew() {
    commentInput.value = ''
    answering.value = undefined
    void list.restart()
  }

  // Writes to the article object itself, so whatever else shows that object's count follows.
  const count = (change: number) => article().comment_count = counted(article().comment_count, change)

  const commentSubmit = oneAtATime(async () => {
    if (!is_login()) return
    const { msg } = await articleComments({
      article_id: article().id,
      content: commentContent(commentInput.value),
      parent_id: answering.value?.parent_id ?? '',
    })
    toast(msg)
    count(1)
    startAnew()
    sent()
  })

  const articleCommentsLikeEvent = oneAtATime(async (comment: CommentRecord) => {
    if (!is_login()) return
    const { data } = await articleCommentsLike({ comments_id: comment.id })
    comment.user_comment_like = data?.status
    // The direction comes from the status in the reply, not from what was shown before: a set
    // status adds one, any other takes one off.
    comment.like_count = counted(comment.like_count, isSet(data?.status) ? 1 : -1)
  })

  const delComment = oneAtATime(async (thread: CommentRecord, comment: CommentRecord) => {
    if (!is_login() || !await showModal({ title: '提示', text: '确定要删除吗?' })) return
    await articleDeleteComment({ id: comment.id })
    // Compared by identity, so a top comment has to be passed as the same object for both
    // arguments. A reply is filtered out of its thread, which stays in the list.
    if (comment === thread) list.remove(thread)
    else thread.children = thread.children?.filter(reply => reply !== comment)
    count(-1)
  })

  return { list, commentInput, answering, startAnew, commentSubmit, articleCommentsLikeEvent, delComment }
}
