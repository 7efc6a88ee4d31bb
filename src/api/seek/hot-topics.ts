/** Hot topics: the members' short articles, their comments, and what they bring their writers. */
import type { Flag, Id, PageQuery } from '@/api/service'
import { type AssistantShare, commonget, commonpostform, type Rows } from './request'

/**
 * Counts arrive as numbers or as their text, so convert before doing sums: `'12' + 1` gives
 * `'121'`, not 13.
 */
type Count = number | string

export interface HotTopic {
  id: Id
  user_id: Id
  avatar?: string
  /** The author, in the feed. */
  name?: string
  /** The author, in the article. */
  nickname?: string
  show_time?: string
  /** In seconds. */
  add_time?: Count
  title?: string
  content?: string
  /** The writer's own list may carry a single address. */
  imgs?: string[] | string | null
  likes?: Count
  comments?: Count
  favorites?: Count
  views?: Count
  /**
   * These flags may come as 0 or as `'0'`, and the text `'0'` is truthy, so compare by number
   * instead of testing the value itself.
   */
  is_like?: Flag
  is_favorite?: Flag
  iscomments?: Flag
  is_follow?: Flag
  /** 1 published, 0 in review, 2 not passed. */
  status?: Count
}

export interface HotTopicDetail {
  detail: HotTopic
  share: AssistantShare
  recommend: { title?: string, desc?: string, list?: HotTopic[] }
}

export interface HotTopicRemark {
  img?: string
  nickname: string
  /** The JSON text of its pieces. */
  content?: string
  /**
   * Typed as text alone, whereas a topic's own `add_time` counts seconds and may be a number.
   */
  add_time: string
  likes?: Count
  is_like?: Flag
  is_self?: Flag
}
/**
 * A comment is known by `id` and a reply by `reply_id`, which is why the remark they share carries
 * neither and the two delete calls below take different parameters.
 */
export type HotTopicComment = HotTopicRemark & { id: Id }
export type HotTopicReply = HotTopicRemark & { reply_id: Id, touser_nickname?: string }

export interface HotTopicIncome {
  total_income: Count
  cash_balance: Count
  exchange_goods: { data?: { images?: string, title: string, price: Count, sales_count: Count }[] }
}

export interface HotTopicFigure {
  img_url?: string
  title: string
  mark: Count
}

export interface HotTopicStatistics {
  data_label: { title: string, mark: Count }[]
  fans_data_name: string
  fans_data: HotTopicFigure[]
  datas_name: string
  datas: HotTopicFigure[]
}

/**
 * The reply may be null and `data_list` may be absent, so a caller guards both before reading
 * rows. `share` stands beside the rows, not in them.
 */
export const hotspotlist = (query: PageQuery) =>
  commonget<Rows<HotTopic> & { share?: AssistantShare }>('seek/hotspotlist', query)
export const hotspotdetail = (id: Id) => commonget<HotTopicDetail>('seek/hotspotdetail', { id })
/**
 * Takes a member's id, not a topic's. Its reply is typed to bring `follow_status`; like and
 * favorite promise no data, so their callers can't count on reading a new state from them.
 */
export const hotspotfollow = (touser_id: Id) => commonget<{ follow_status: Flag }>('seek/hotspotfollow', { touser_id })
export const hotspotlike = (id: Id) => commonget('seek/hotspotlike', { id })
export const hotspotfavorite = (id: Id) => commonget('seek/hotspotfavorite', { id })

export const hotspotcommentlist = (query: { hot_id: Id, page: number }) =>
  commonget<Rows<HotTopicComment>>('seek/hotspotcommentlist', query)
export const hotspotcommentreplylist = (query: PageQuery & { comment_id: Id }) =>
  commonget<Rows<HotTopicReply>>('seek/hotspotcommentreplylist', query)
/**
 * The text travels in the body here, while a reply's text goes out through `commonget` and so
 * stands in the query of the address.
 */
export const hotspotcomment = (body: { id: Id, content: string }) => commonpostform('seek/hotspotcomment', body)
/** An empty `reply_id` answers the comment itself. */
export const hotspotcommentreply = (query: { comment_id: Id, reply_id: Id, content: string }) =>
  commonget('seek/hotspotcommentreply', query)
/**
 * Leaving `reply_id` out names the comment alone; with it the query carries both ids.
 */
export const hotspotcommentlike = (query: { comment_id: Id, reply_id?: Id }) =>
  commonget('seek/hotspotcommentlike', query)
export const hotspotcommentdel = (comment_id: Id) => commonget('seek/hotspotcommentdel', { comment_id })
export const hotspotcommentreplydel = (reply_id: Id) => commonget('seek/hotspotcommentreplydel', { reply_id })

export const hotspotadd = (body: { title: string, content: string, imgs: string[] }) =>
  commonpostform('seek/hotspotadd', body)
export const hotspotmylist = (query: PageQuery & { category?: number, status?: number }) =>
  commonget<Rows<HotTopic>>('seek/hotspotmylist', query)
/**
 * Joins the ids with commas into one parameter: `[3, 5]` goes out as an `id` of `3,5`.
 */
export const hotspotdel = (ids: Id[]) => commonget('seek/hotspotdel', { id: ids.join() })
export const hotspotincome = () => commonget<HotTopicIncome>('seek/hotspotincome')
export const hotspotdatas = (day: Count) => commonget<HotTopicStatistics>('seek/hotspotdatas', { day })
