/** Comments, and the replies below them. */
import { type Member, now } from '../../data/members'
import { toggle } from '../../data/rows'
import { nextId, videos } from '../../data/video'
import { faceOf, nameOf } from '../../data/video/people'
import { commentsOn, deleteRemark, postAsked } from '../../data/video/works'
import type { Remark } from '../../data/video/records'
import { type Call, pageOf, refuse, Reply, type Service } from '../../service'
import { listIn } from '../union/records'
import { forSignedIn, shown, signedIn, viewerOf } from './calls'

/**
 * The field a call uses also states the level: `commentid` means a comment, `replyid` a reply.
 */
type Field = 'commentid' | 'replyid'

/** It is out of reach together with its post. */
function remarkAsked(call: Call, field: Field) {
  // A comment has parent 0, so `!parent` is true and only `commentid` finds it; a reply with
  // parent 7 gives false and is found only by `replyid`. An id sent in the wrong field is
  // therefore refused.
  const remark = videos().remarks.find(({ id, parent }) => id === Number(call.data[field]) && !parent === (field === 'commentid'))
    ?? refuse('评论不存在或已删除')
  // Called only for its refusal when the viewer may not reach the post; the result is not needed.
  postAsked(remark.post, viewerOf(call))
  return remark
}

const repliesTo = ({ id }: Remark) => videos().remarks.filter(({ parent }) => parent === id)

/**
 * Without a viewer, `viewer?.id` is undefined and matches nobody, so `is_self` and `iszan` are 0.
 */
const view = ({ by, pieces, time, likedBy }: Remark, viewer?: Member) => ({
  img: faceOf(by),
  content: JSON.stringify(pieces),
  dateline: shown(time),
  is_self: Number(by === viewer?.id),
  iszan: Number(likedBy.some(id => id === viewer?.id)),
  zan: likedBy.length,
})

function write(member: Member, content: string | undefined, place: Pick<Remark, 'post' | 'parent'>) {
  // Missing or unreadable content gives an empty list, which ends in the refusal for empty content
  // below.
  const pieces = listIn<Remark['pieces'][number]>(content)
  // `piece?.type` lets a null in the list be refused here instead of throwing a TypeError.
  if (pieces.some(piece => !['text', 'img'].includes(piece?.type) || typeof piece.conten !== 'string')) refuse('内容格式有误')
  // Pieces of type 'img' count too, so a comment of pictures alone is not empty, and their
  // `conten` adds to the 300. Trimming serves these checks only; the pieces are stored as sent.
  const text = pieces.map(({ conten }) => conten).join('').trim()
  if (!text) refuse('内容不能为空')
  if (text.length > 300) refuse('内容不能超过 300 个字')
  videos().remarks.push({ id: nextId(), by: member.id, time: now(), pieces, likedBy: [], ...place })
  return new Reply('评论成功')
}

const like = (field: Field) => (call: Call) => {
  const { id } = signedIn(call)
  const { likedBy } = remarkAsked(call, field)
  // The order matters: `toggle` changes the stored list first, so `zan_total` already includes or
  // lacks this like.
  return { is_zan: Number(toggle(likedBy, id)), zan_total: likedBy.length }
}

const deleteOwn = (field: Field) => (call: Call) => {
  const member = signedIn(call)
  const { id, by } = remarkAsked(call, field)
  if (by !== member.id) refuse('只能删除自己的评论')
  deleteRemark(id)
  return new Reply('删除成功')
}

export const comments: Service['paths'] = {
  'video/commentlist'(call) {
    const viewer = viewerOf(call)
    // Reversed before paging, so the first page holds the latest comments. `reverse` works in
    // place, so `commentsOn` must hand out an array of its own, not a stored one.
    const { data, total, page_total } = pageOf(commentsOn(postAsked(call.data.vid, viewer)).reverse(), call.data)
    const list = data.map(comment => ({
      tid: comment.id,
      username: nameOf(comment.by),
      ...view(comment, viewer),
      replys: { count: repliesTo(comment).length, is_show: 0 },
    }))
    return { list, count: total, pagecount: page_total }
  },
  'video/commentreplylist': call => ({
    list: repliesTo(remarkAsked(call, 'commentid'))
      .map(reply => ({ replyid: reply.id, tousername: nameOf(reply.by), ...view(reply, viewerOf(call)) })),
  }),
  'video/comment': forSignedIn((member, { data }) =>
    write(member, data.content, { post: postAsked(data.vid, member).id, parent: 0 })),
  'video/commentreply': forSignedIn((member, call) => {
    const { id, post } = remarkAsked(call, 'commentid')
    // The reply being answered must sit below the same comment. It is only checked: answering
    // reply 8 under comment 5 stores parent 5, which keeps replies one level deep.
    if (call.data.replyid && remarkAsked(call, 'replyid').parent !== id) refuse('评论不存在或已删除')
    return write(member, call.data.content, { post, parent: id })
  }),
  'video/commentpraise': like('commentid'),
  'video/commentreplypraise': like('replyid'),
  'video/commentdel': deleteOwn('commentid'),
  'video/commentreplydel': deleteOwn('replyid'),
}
