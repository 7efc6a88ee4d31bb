/** A member's page on the platform. */
import type { LegacyWork } from '@/api/legacy/videos'
import type { Flag, Id } from '@/api/service'
import { ask } from './request'

export interface ProfileLink {
  icon: string
  text: string
  /** A route of the app, or a web address. */
  path: string
}

export interface WorksTab {
  /** Sent as `category` with `myVideoList`. */
  id: Id
  /** "shop" marks the shop's tab. */
  tag: string
  title: string
}

export interface SuggestedMember {
  id: Id
  avatar: string
  nickname: string
  follower?: number | string
  is_follow: Flag
}

export interface VideoProfile {
  uid: Id
  nickname: string
  avatar?: string
  /** Likes received, followers, members followed, comments. */
  praise: number | string
  fans: number | string
  follow: number | string
  remark: number | string
  intro?: string
  company?: string
  city?: string
  menu?: ProfileLink[]
  menu_more?: ProfileLink | '' | null
  /** Buttons, each with a route of the app. */
  menu_two?: { title: string, url: string }[]
  category?: WorksTab[]
  shop_id: Id
  show_tag?: { img?: string, title: string }[]
  show_list?: { showcase?: { icon: string, title: string, subtitle: string } } | '' | null
  /** 0 while the viewer doesn't follow this member. */
  follow_status: Flag
  interesting?: SuggestedMember[]
}

/** The same member in the legacy backend's words, which the reply holds beside the profile. */
export interface MemberDetail {
  uid: Id
  m?: { avatar?: string, realname?: string, sex?: string, bio?: string }
  /** The grade's name. */
  vipname?: string
  /** Whether the viewer follows this member. */
  isgz?: Flag
  /** Followers, likes, comments, collections. */
  gznum?: number | string
  zannum?: number | string
  booknum?: number | string
  collectionnum?: number | string
  /** The first page of the works, and the number of all. */
  items?: LegacyWork[]
  total?: number
  /** Set when the viewer is this member. */
  tongren?: Flag | boolean
}

/** Without `uid`, the signed-in member's own. */
export const myVideoInfo = (query?: { uid?: Id }) => ask<VideoProfile & MemberDetail>('video/my', query)
