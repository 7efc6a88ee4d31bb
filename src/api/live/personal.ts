/** The member's own page. */
import type { Flag, Id } from '@/api/service'
import type { ProfileLink } from '@/api/video'
import { read } from './request'

export interface ProfileButton {
  title: string
  /** "my_set" opens `url`, "start_live" starts a live. */
  tag: string
  url?: string
}

export interface LiveProfile {
  uid: Id
  avatar: string
  nickname: string
  fans: number | string
  follow: number | string
  intro: string
  company: string
  city: string
  menu: ProfileLink[] | null
  menu_more: ProfileLink | null
  menu_two: ProfileButton[] | null
  /** The second is the shop. */
  category: { title: string, tag: string }[] | null
  /** 1 when the member may broadcast. */
  check_status: Flag
  /** The web address of the shop's chat. */
  chat?: string
}

/** Goes to the own-video viewer whole, with whatever else the service sent. */
export interface OwnWork {
  cover_id: Id
  cover_url: string
  cover_img: string
  views: number | string
}

export interface OwnWorks {
  datas?: OwnWork[] | null
  /** Colours for the tiles. */
  my_color?: string[] | null
}

export interface ShopPicture {
  cover: string
}

export const personalinfo = () => read<LiveProfile>('personal/info')

/** The shop's tag is answered with its pictures, all at once. */
export const personalcategorylist = <Entries extends OwnWorks | ShopPicture[]>(
  query: { tag: string, page: number, pagesum: number },
) => read<Entries>('personal/categorylist', query)
