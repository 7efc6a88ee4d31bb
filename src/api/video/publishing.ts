/** Publishing a post, and the lists that its form chooses from. */
import type { Id, PagenumQuery } from '@/api/service'
import { ask, request } from './request'

/** Who may see a post: 0 everyone, 1 all but `no_browse`, 2 mutual followers, 3 only `browse`, 4 the author alone. */
export type Visibility = 0 | 1 | 2 | 3 | 4

export interface VideoIssueRecord {
  /** "0" a video, "1" pictures. */
  dsp_type: '0' | '1'
  video?: string
  /** A video's cover, or every picture followed by a comma. */
  image: string
  classid: Id
  classid_sub: Id
  title: string
  content: string
  /** Empty for none. */
  collection_id: Id
  browse_type: Visibility
  goods_id?: Id
  goods_name?: string
  goods_url?: string
  /** Members' ids. A list travels in the query as JSON text. */
  no_browse?: Id[]
  browse?: Id[]
}

/** An article of the headlines as a post. It brings its own category and place. */
export interface MirroredArticle extends Pick<VideoIssueRecord, 'video' | 'image' | 'title' | 'content'> {
  scene: 'top'
  dsp_type: 0 | 1
  is_privacy: number | string
}

export interface VideoFriend {
  id: Id
  avatar: string
  nickname: string
}

export interface VideoGoods {
  id: Id
  title: string
  /** One picture. */
  images: string
  price: number | string
  goods_url: string
}

export interface GoodsCategory {
  id: Id
  name: string
}

export const videoIssue = (post: VideoIssueRecord | MirroredArticle) => ask('video/issue', post)
export const myVideoIssue = videoIssue
export const videofriendlist = (query: PagenumQuery & { search: string }) => ask<VideoFriend[]>('video/friendlist', query)
export const videogoodsget = (query: { page: number, page_size: number, category_id?: Id, keyword: string }) =>
  request.post<{ category?: GoodsCategory[], data?: VideoGoods[] }>('?s=video/goodsget', query)
