/** Comments, newest first, each with its replies in the order they were written. */
import { forMember, forVisitor, type Member, now } from '../../data/members'
import { newestFirst, toggle } from '../../data/rows'
import { articleFor, commentsOn, headlines, nextId, notify } from '../../data/top'
import type { Comment } from '../../data/top/records'
import { pageOf, refuse, Reply, type Service } from '../../service'
import { authorView, timeText } from './views'

/**
 * Compares numerically, so the text id of a request matches, and an absent id becomes NaN and
 * matches nothing. Callers use the result without a test, which holds as long as refuse does not
 * return.
 */
const commentById = (id?: string) => headlines().comments.find(comment => comment.id === Number(id)) ?? refuse('评论不存在或已删除')

/**
 * Calls itself for the replies, which keep their order in the stored array. The nesting ends at
 * the second level, because `article/comments` turns down a reply to a reply. Without a viewer,
 * both `user_comment` and `user_comment_like` come out as 0.
 */
const view = (comment: Comment, viewer?: Member): object => ({
  id: comment.id,
  content: comment.content,
  user: authorView(comment.author),
  add_time_date: comment.time.slice(0, 10),
  dateline: timeText(comment.time),
  user_comment: Number(comment.author === viewer?.id),
  user_comment_like: Number(comment.likedBy.some(member => member === viewer?.id)),
  like_count: comment.likedBy.length,
  children: headlines().comments.filter(({ parent }) => parent === comment.id).map(reply => view(reply, viewer)),
})

/** A comment as plain text. Each unit of text must be 16 bits, and each emoji one of the 75. */
function wordsOf(content = '') {
  // The two units {type: 'text', conten: '好'} and {type: 'img', conten: '12'} become "好[表情]". An
  // emoji thus counts as four characters towards the limit of 500.
  try {
    return (JSON.parse(content) as { type: string, conten: string }[]).map(({ type, conten }) => {
      if (type === 'text' && conten.length === 1) return conten
      if (type === 'img' && Number(conten) >= 1 && Number(conten) <= 75) return '[表情]'
      throw new RangeError('no unit')
    }).join('')
  } catch {
    // Bad JSON, a value that is no array and the RangeError above all end in this one message.
    return refuse('评论内容有误')
  }
}

export const comments: Service['paths'] = {
  'article/commentsList': forVisitor((viewer, call) => {
    // Replies are dropped before paging, so that a page counts threads; view then puts each reply
    // under its parent.
    const threads = commentsOn(articleFor(call.data.article_id, viewer)).filter(({ parent }) => !parent)
    const page = pageOf(newestFirst(threads), call.data)
    return { ...page, data: page.data.map(comment => view(comment, viewer)) }
  }),

  'article/comments': forMember((member, { data }) => {
    const { article_id, parent_id, content = '' } = data
    const article = articleFor(article_id, member)
    // The plain words serve the checks and the notice only. What is stored is `content` as it was
    // sent, with its units.
    const words = wordsOf(content).trim() || refuse('请输入评论内容')
    if (words.length > 500) refuse('评论最多500字')
    const parent = parent_id ? commentById(parent_id) : undefined
    // Keeps threads two levels deep and inside one article. Both view and the deletion below count
    // on that depth.
    if (parent && (parent.parent || parent.article !== article.id)) refuse('不能回复这条评论')
    const place = { article: article.id, parent: parent?.id ?? 0 }
    headlines().comments.push({ id: nextId(), ...place, author: member.id, content, time: now(), likedBy: [] })
    // A reply is reported to the author of the comment it answers, not to the author of the
    // article.
    notify((parent ?? article).author, member.id, article, `${parent ? '回复了你的评论' : '评论了你的作品'}：${words}`)
    return new Reply(parent ? '回复成功' : '评论成功')
  }),

  'article/commentslike': forMember((member, { data }) =>
    ({ status: Number(toggle(commentById(data.comments_id).likedBy, member.id)) })),

  'article/deleteComment': forMember((member, { data }) => {
    const { id, author } = commentById(data.id)
    if (author !== member.id) refuse('只能删除自己的评论')
    // One pass removes the comment and its replies, as replies have none of their own. The array
    // is replaced, so a reference taken earlier would still show the old rows.
    headlines().comments = headlines().comments.filter(comment => comment.id !== id && comment.parent !== id)
    return new Reply('删除成功')
  }),
}
