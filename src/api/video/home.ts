/** The platform's menus and settings, and its search. */
import type { Id } from '@/api/service'
import { ask } from './request'

export interface FeedLink {
  /** Only a category has one. */
  id?: Id
  title: string
  /** 1: `url` is a route of the app, 0 a web address. */
  event_type: number | string
  url: string
}

export interface VideoTabItem {
  text: string
  /** The entry's kind, as a path of the former web site, such as "/dsp/show". */
  linkurl: string
  /** The route that it opens. */
  url: string
}

export interface VideoCategory {
  tid: Id
  title: string
  detail?: { id: Id, title: string }[]
}

export interface GreetingPerson {
  /** 0: nobody in particular, drawn without an avatar. */
  user_id?: Id
  user_name?: string
  user_avatar?: string
}

export interface VideoHomeConfig {
  /** The feed's categories; the first is the default. */
  category_module?: FeedLink[]
  more?: FeedLink[]
  bottom_menu?: { data?: VideoTabItem[] }
  /** What a post may be filed under. */
  category?: VideoCategory[]
  /** Base of a shared link. It holds a query already. */
  app_share_link?: string
  send_user?: GreetingPerson
  to_user?: GreetingPerson
  /** The greeting picture. */
  dsp_year_img?: string
  /** Stands beside the sender's name. */
  year_share_image?: string
  shareData?: { title?: string, desc?: string }
  /** The pictures of a greeting's three buttons. */
  year_more_tem_img?: string
  year_share_other_img?: string
  year_share_friends_img?: string
}

export interface ShareMenuEntry {
  /** 54 a WeChat chat, 55 the WeChat timeline, 59 a report. */
  id: Id
  title: string
  img_url: string
  /** 1: `url` is a route of the app, otherwise a web address. */
  event_type: number | string
  url: string
}

export interface ShareMenu {
  line_one?: ShareMenuEntry[]
  line_two?: ShareMenuEntry[]
}

export interface SearchWords {
  search_recommend?: { title: string, icon: string }[]
  /** The member's earlier searches. */
  search_record?: { search: string }[]
}

export const videoMain = () => ask<VideoHomeConfig>('video/main')
export const videosharemenulist = () => ask<{ menu?: ShareMenu }>('video/sharemenulist')
export const videoSearchweb = () => ask<SearchWords>('video/searchweb')
/** Gives 1 when the words find videos. */
export const videosearchlist = (query: { search: string }) => ask<number | string>('video/searchlist', query)
