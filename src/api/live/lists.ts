/** Previews, reviews, the union and favourites; a shop's lives. */
import type { Flag, Id, PagenumQuery } from '@/api/service'
import { read } from './request'
import type { Advert, LivePage, SharedLink } from './types'

/** An id names one category, whatever its level. */
export interface LiveCategory {
  id: Id
  title: string
  children?: LiveCategory[] | null
}

export interface ListFilter {
  name: string
  value: Id
}

export interface MixedEntry {
  id?: Id
  img?: string
  time?: string
  title?: string
  /** A count, ready to be shown. */
  book?: number | string
  /** The label of a preview. */
  button?: string
  /** A route of the app. */
  detail_url?: string
  /** An advert has this; a live has it empty. */
  adv?: Partial<Advert> | null
}

export interface MixedList extends LivePage<MixedEntry> {
  slide_adv?: Advert[] | null
  categories?: LiveCategory[] | null
  list_menu?: { sort?: ListFilter[] | null, authType?: ListFilter[] | null } | null
}

export interface ShopLive {
  topic?: string
  title?: string
  img?: string
  view_count?: number | string
  /** 1 running, 2 and 3 have a recording. */
  status?: Flag
  room_id?: Id
  uid?: Id
  video_url?: string
}

export interface ShopLives {
  advance?: ShopLive[] | null
  list?: LivePage<ShopLive> | null
}

export interface Review extends SharedLink {
  video_url: string
  is_favorete: Flag
}

/** Three levels. */
export const livelivecategory = () => read<LiveCategory[]>('live/livecategory')

/** The union is filtered by `cid`; the other lists are ordered by `sort`. */
export const livelivemix = (query: PagenumQuery & { authtype: Id, from: string } & ({ sort: Id } | { cid: Id })) =>
  read<MixedList>('live/livemix', query)

/** `mobile` is the owner's number, sealed. */
export const shoplivelist = (query: PagenumQuery & { mobile: string, status: number }) => read<ShopLives>('live/livelist', query)

export const livelivereviewshare = (query: { id: Id }) => read<Review>('live/livereviewshare', query)

/** Collects a review, or gives it up. */
export const livefavorite = (query: { id: Id }) => read('live/favorite', query)
