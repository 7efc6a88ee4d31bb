/** A video's comments and their replies. */
import type { Flag, Id } from '@/api/service'
import { ask } from './request'

/** The JSON text of a list of pieces: `type` "text" or "img", and as `conten` the text or an emoji's number. */
export type CommentContent = string

interface Remark {
  /** The writer's avatar. */
  img?: string
  content: CommentContent
  dateline: string
  is_self?: Flag
  /** Whether the member likes it, and how many do. */
  iszan?: Flag
  zan?: number | string
}

export interface FeedComment extends Remark {
  tid: Id
  username: string
  replys?: { count: number }
}

export interface FeedReply extends Remark {
  replyid: Id
  /** The name shown on the reply. */
  tousername: string
}

export interface CommentPage {
  list?: FeedComment[]
  /** The video's number of comments. */
  count?: number
}

export interface CommentLikes {
  is_zan: Flag
  zan_total: number
}

export const videoCommentlist = (query: { vid: Id, page: number }) => ask<CommentPage>('video/commentlist', query)
export const videoComment = (data: { vid: Id, content: CommentContent }) => ask('video/comment', data)
export const videocommentpraise = (data: { commentid: Id }) => ask<CommentLikes>('video/commentpraise', data)
export const videocommentdel = (data: { commentid: Id }) => ask('video/commentdel', data)

export const videoCommentreplylist = (query: { commentid: Id }) =>
  ask<{ list?: FeedReply[] }>('video/commentreplylist', query)
/** `replyid` is the reply that is answered, or empty for the comment itself. */
export const videoCommentreply = (data: { commentid: Id, replyid: Id, content: CommentContent }) =>
  ask('video/commentreply', data)
export const videocommentreplypraise = (data: { replyid: Id }) => ask<CommentLikes>('video/commentreplypraise', data)
export const videocommentreplydel = (data: { replyid: Id }) => ask('video/commentreplydel', data)
