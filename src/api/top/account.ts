/** A reader's own record, and what she has bought, read, kept and been told. */
import type { Flag, Id, Page, PageQuery } from '@/api/service'
import { request } from './request'

type Figure = number | string

export interface HeadlineUser {
  avatar: string
  nickname: string
  user_name_view: string
  /** The phone number, partly hidden. */
  mobile_security: string
  /** What can be withdrawn, in yuan. */
  balance: Figure
  /** Coins. */
  contribute: Figure
  /** All that her articles have earned, in yuan. */
  income: Figure
}

export interface ArticleOrder {
  sales_user?: Pick<HeadlineUser, 'avatar' | 'user_name_view'>
  items?: { images: string, title: string, price: Figure }[]
}

/** An article in the history or among the favourites. */
export interface KeptArticle {
  article_id: Id
  type: string
  cover: string
  title: string
  user?: Pick<HeadlineUser, 'user_name_view'>
  comment_count: Figure
  like_count: Figure
}

export interface HeadlineMessage {
  /** 1 from another member, 0 from the system. */
  type: Flag
  op_user?: { avatar: string, name: string }
  add_time_text: string
  detail: string
  article?: { id: Id, type: string, cover: string }
}

/** `id` is the articles' ids, joined by commas. */
interface Deletion { id: string }
export type Deleted = { msg?: string } | null

export const userinfo = () => request.get<HeadlineUser>('user/tokenuserinfo')
export const orderIndex = (query: PageQuery & { pay_status: number }) =>
  request.get<Page<ArticleOrder>>('order/index', query)
export const userhistory = (query: PageQuery) =>
  request.get<Page<{ title: string, list?: KeptArticle[] }>>('articlebrowse/mylist', query)
export const articlebrowseDelete = (data: Deletion) => request.post<Deleted>('articlebrowse/delete', data)
export const articleMyFavorlist = (query: PageQuery & { type: string }) =>
  request.get<Page<KeptArticle>>('article/myfavorlist', query)
export const articleFavorDelete = (data: Deletion) => request.post<Deleted>('article/favordelete', data)
export const messageIndex = (query: PageQuery & { type: number }) =>
  request.get<Page<HeadlineMessage>>('message/index', query)
