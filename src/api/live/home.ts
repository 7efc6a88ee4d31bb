/** The live home, its bottom menu, and the videos of the portal's pages. */
import type { Flag, Id, MenuItem } from '@/api/service'
import { read } from './request'
import type { Advert, LivePage } from './types'

export interface LiveVideo {
  videourl: string
  /** The poster. */
  imgurl?: string
}

export interface LiveList {
  video_list?: LiveVideo[] | null
  /** The member as a broadcaster. */
  broadcaster?: Record<string, unknown> | null
}

/** A room, or with `adv` an advert, which may carry a room's fields too. */
export interface ListedRoom {
  room_id?: Id
  /** The anchor. */
  uid?: Id
  /** 1 running, 2 ended with a recording. */
  status?: Flag
  cover_img?: string
  play_url?: string
  title?: string
  visit?: number | string
  hold_time?: string
  /** A label for the cover. */
  is_book?: string
  adv?: Advert | null
}

export interface AnnouncedLive {
  img: string
  time: string
  title: string
  /** How many have booked it. */
  book: number | string
}

export interface LiveHome {
  ad?: { img: string }[] | null
  /** An entry's name also decides what it does. */
  menu?: { img: string, name: string }[] | null
  advance_sec?: { topic: string, list?: AnnouncedLive[] | null } | null
  list?: LivePage<ListedRoom> | null
  broadcaster?: { isbroadcaster?: Flag } | null
}

export const getLiveList = () => read<LiveList>('live/list')
export const liveMain = () => read<LiveHome>('live/main')
export const bannerindex = (query: { func: 'foot' }) => read<MenuItem[]>('banner/index', query)
