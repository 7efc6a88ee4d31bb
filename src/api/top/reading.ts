/** One article, and what its readers do with it. */
import type { Flag, Id, Page, PageQuery, PageShare } from '@/api/service'
import { request } from './request'
import type { Article, Author } from './types'

export interface ArticleDetail {
  data: Article
  share?: PageShare
  /** Where there is no neighbour, its record is missing or empty. */
  last_next?: Partial<Record<'last' | 'next', { id?: Id } | null>> | null
}

export interface CommentRecord {
  id: Id
  /** The JSON text of its units. */
  content?: string
  children?: CommentRecord[] | null
  user?: Author | null
  add_time_date?: string
  dateline?: string
  /** Whether the member wrote it. */
  user_comment?: Flag
  user_comment_like?: Flag
  like_count?: number | string
}

export const articleDetail = (query: { id: Id }) => request.get<ArticleDetail | null>('article/detail', query)
/** The author's copy, also of an article that isn't public. */
export const articlemydetail = (query: { id: Id }) => request.get<ArticleDetail | null>('article/mydetail', query)

/** Likes an article, or takes the like back. */
export const articleLike = (fields: { id: Id }) => request.post('article/like', fields)
/** Keeps an article among the favourites, or takes it out. */
export const articleFavor = (query: { id: Id }) => request.get('article/favor', query)

export const articleCommentsList = (query: PageQuery & { article_id: Id }) =>
  request.get<Page<CommentRecord>>('article/commentsList', query)
/** `parent_id` is empty for a comment on the article itself. */
export const articleComments = (fields: { article_id: Id, content: string, parent_id: Id }) =>
  request.post('article/comments', fields)
export const articleCommentsLike = (fields: { comments_id: Id }) =>
  request.post<{ status: Flag } | null>('article/commentslike', fields)
export const articleDeleteComment = (query: { id: Id }) => request.get('article/deleteComment', query)
