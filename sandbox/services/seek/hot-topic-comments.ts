/** Comments on the hot topics, and the replies to them. Both come newest first. */
import dayjs from 'dayjs'
import { memberById, memberOf, visitorOf } from '../../data/members'
import { takeOut, toggle } from '../../data/rows'
import { type Call, refuse, type Service } from '../../service'
import { board, nextId, type Remark } from './hot-topic-store'
import { topicOf } from './hot-topics'
import { dataList, nameOf } from './replies'

/**
 * Serves comments and replies straight from the topics on the board, where each comment holds its
 * own replies in one flat list. Handlers find a remark by its id, refusing unknown ones, and
 * change the stored object in place. New remarks go to the front of their list, which is what
 * keeps the newest first without sorting. Comments and replies share the same shape, so showing,
 * writing and withdrawing are done by the same functions for both.
 */
const allComments = () => board().topics.flatMap(({ comments }) => comments)
const among = <Row extends Remark>(remarks: Row[], id?: string) =>
  remarks.find(remark => String(remark.id) === id) ?? refuse('评论不存在')
const commentOf = ({ data }: Call) => among(allComments(), data.comment_id)

function shown({ by, content, time, likers }: Remark, call: Call) {
  // Zero stands for a reader who is no member, and leaves is_like and is_self at 0 for the remarks
  // of members.
  const reader = visitorOf(call)?.id ?? 0
  return {
    img: memberById(by)?.avatar,
    nickname: nameOf(by),
    content,
    add_time: dayjs(time).format('MM-DD HH:mm'),
    likes: likers.length,
    is_like: Number(likers.includes(reader)),
    is_self: Number(by === reader),
  }
}

function written(call: Call): Remark {
  const by = memberOf(call).id
  const { content = '' } = call.data
  // The content is JSON text made of pieces, each with a `conten` key, so an empty list of pieces
  // is told by the lack of that key.
  if (!content.includes('"conten"')) refuse('评论内容不能为空')
  return { id: nextId(), by, content, time: Date.now(), likers: [] }
}

/** Takes the member's remark out of whichever list holds it. */
function withdraw(call: Call, lists: Remark[][], id?: string) {
  const remark = among(lists.flat(), id)
  if (remark.by !== memberOf(call).id) refuse('只能删除自己的评论')
  // The search runs over a flattened copy, which doesn't tell whose list held the remark, so the
  // removal is tried on each real list. A comment takes its replies with it.
  for (const remarks of lists) takeOut(remarks, remark)
}

export const hotTopicComments: Service['paths'] = {
  'seek/hotspotcommentlist': call => dataList(topicOf(call, call.data.hot_id).comments.map(comment =>
    ({ id: comment.id, ...shown(comment, call) })), call.data),
  'seek/hotspotcommentreplylist': call => dataList(commentOf(call).replies.map(reply =>
    ({ reply_id: reply.id, touser_nickname: nameOf(reply.to), ...shown(reply, call) })), call.data),
  'seek/hotspotcomment': call => void topicOf(call).comments.unshift({ ...written(call), replies: [] }),
  'seek/hotspotcommentreply'(call) {
    const { by, replies } = commentOf(call)
    // A reply to a reply is kept beside it under the same comment; only `to` tells whom it
    // answers. Without a reply_id it is the comment's writer.
    replies.unshift({ ...written(call), to: call.data.reply_id ? among(replies, call.data.reply_id).by : by })
  },
  'seek/hotspotcommentlike'(call) {
    const comment = commentOf(call)
    // With a reply_id the like goes to that reply, which has to belong to the given comment. A
    // second like takes the first back.
    toggle((call.data.reply_id ? among(comment.replies, call.data.reply_id) : comment).likers, memberOf(call).id)
  },
  'seek/hotspotcommentdel': call => withdraw(call, board().topics.map(({ comments }) => comments), call.data.comment_id),
  'seek/hotspotcommentreplydel': call => withdraw(call, allComments().map(({ replies }) => replies), call.data.reply_id),
}
