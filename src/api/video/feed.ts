/** The feed, and what a member does to one of its videos. */
import type { Flag, Id, PagenumQuery } from '@/api/service'
import { ask } from './request'

export interface FeedVideo {
  cover_id: Id
  /** The author. */
  cover_userid: Id
  /** The video file. A post of pictures has none. */
  cover_url?: string
  cover_img?: string
  cover_desc?: string
  /** The author's avatar. */
  cover_face?: string
  /** The author's name. */
  shop_name?: string
  /** The category's name. */
  module_name?: string
  /** Number of likes. */
  cover_like?: number | string
  /** Number of comments. */
  cover_books?: number | string
  islike?: Flag
  is_favorite?: Flag
  /** Whether the member follows the author. */
  isgz?: Flag
  /** 0 for none. */
  collection_id?: Id
  collection_title?: string
  next_cover_title?: string
  /** The linked goods. */
  shopping_car?: { name: string, shopping_car_img: string, url: string } | '' | null
  /** 1 shows the greeting picture. */
  year_type?: number
  /** 0: no greeting overlay, 1: only while paused, 2: always. */
  name_show_type?: number
  /** `user_img_style` 1 lays the sender's avatar and name side by side. */
  name_show_style?: { user_img_style?: number }
  /** The picture of the greeting's template. */
  tem_img?: string
}

export interface FeedPage {
  datas?: FeedVideo[]
  /** The number of pages, where the request's field of this name is their size. */
  pagenum?: number
}

interface AuthorsVideo {
  vid: Id
  /** Its author. */
  touid: Id
}

export const videoList = (query: PagenumQuery & { category: Id, search: string }) =>
  ask<{ video_list?: FeedPage }>('video/list', query)
export const videoReadlog = (data: { vid: Id }) => ask('video/readlog', data)

// Each of these three turns its state over, and tells the new one only by `msg`.
/** "关注成功" or "取消关注". */
export const videoAttention = (data: { touid: Id }) => ask('video/attention', data)
/** "点赞成功" or "取消点赞". */
export const videoPraise = (data: AuthorsVideo) => ask('video/praise', data)
/** "收藏成功", or any other text when the video is collected no longer. */
export const videoFavorite = (data: AuthorsVideo) => ask('video/favorite', data)
