/** The records that several screens of the headlines read. */
import type { Flag, Id, MenuItem, Page, PageShare } from '@/api/service'

/** Any other word than "text" and "video" is a file article. */
export type ArticleType = 'text' | 'video' | 'file' | string & {}

export interface Author {
  avatar: string
  nickname?: string
  user_name_view: string
}

/** An article as the lists give it. */
export interface ArticleEntry {
  id: Id
  type: ArticleType
  title: string
  describe?: string
  /** Rich text, plain for a video. Lists give it only with `content_hidden` 0. */
  content?: string
  cover: string
  images?: string[] | null
  user?: Author | null
  /** In yuan. */
  price?: number | string
  time_text: string
  add_time_text: string
  access_count?: number | string
  like_count: number | string
  comment_count: number | string
  favor_count: number | string
}

/** An article as the readers get it. */
export interface Article extends ArticleEntry {
  user_id: Id
  /** JSON text of a list: the video's address, or those of the documents. Empty text for none. */
  video?: string
  /** The documents' formats. */
  file_type?: string[] | null
  is_buy: Flag
  /** 1 until the reader has bought a paid article. */
  is_lock: Flag
  user_like: Flag
  user_favor: Flag
}

export interface Advert extends Pick<MenuItem, 'event_type' | 'event_value'> {
  adv_cover: string
}

/** The place of a list where adverts turn: its `id` is 0. */
export interface AdvertSlot {
  id: Id
  adv?: Advert[] | null
}

export type ListEntry = ArticleEntry | AdvertSlot

export interface ArticlePage extends Page<ListEntry> {
  share?: PageShare
}

/** A node of the tree, which is three levels deep. */
export interface HeadlineCategory {
  id: Id
  name: string
  /** The media that an article in it takes. */
  add_type: 'text' | 'video' | 'file'
  /** 1 when its articles are sold. */
  is_buy: Flag
  child_data?: HeadlineCategory[] | null
}
