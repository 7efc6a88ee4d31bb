/** The portal and its menus. */
import { tokenless } from '@/api/paths'
import type { Flag, MenuItem, PageQuery } from '@/api/service'
import { request } from './request'

export type MemberTitles = Record<`home_usercenter_title${1 | 2 | 3 | 4 | 5 | 6}`, string>

export type MemberMenus = Record<'member' | 'share' | 'manage', MenuItem[]>

export interface PortalBannerItem extends MenuItem {
  /** 1 a picture, 2 a video. */
  type: Flag
  bg_color: string
}

export interface BottomMenuItem extends MenuItem {
  /** 1: drawn `width` units wide. */
  is_home?: Flag
  width?: Flag
  bg_color?: string
  bg_active_color?: string
  bizgroup_unreadnum?: Flag
}

export interface HomePortal {
  banner: PortalBannerItem[]
  float: Partial<Record<'video' | 'member' | 'service', Pick<MenuItem, 'images_url' | 'event_type' | 'event_value'>>>
  home_bizgroup_one: MenuItem[]
  menu_bottom: BottomMenuItem[]
  /** Place of the current entry in `menu_bottom`, from 1. */
  bottomnavigationnum: Flag
}

/** A cell of the main bottom menu. */
export interface FootMenuItem {
  text: string
  images_url_no: string
  /** The fifth cell's icon, by its name in the former web site's icon font. */
  iconPath?: string
  /** A path of the former web site, a route or a web address. */
  linkurl: string
  is_login: boolean | number
  /** -1: `linkurl` is a route of the app. */
  event_type: number | string
  child?: Omit<FootMenuItem, 'images_url_no' | 'child'>[]
}

export interface App extends Omit<MenuItem, 'images_url'> {
  imgurl: string
}

export interface SearchCategory {
  id: number
  name: string
  children: { id: number, name: string }[]
}

export interface SettleIn {
  banner: Pick<PortalBannerItem, 'images_url' | 'bg_color'>[]
  data: { value: number, image: string, image_active: string, data: MenuItem[] }[]
}

export const indexhomebizgroup = (data?: object) => request.get<HomePortal>('index/homebizgroup', data)
export const indexSettleIn = (data: { referrer?: string }) => request.get<SettleIn>('index/SettleIn', data)
export const baseconfig = () => request.get<{ config: MemberTitles }>('base/config')
/** One list for each word in `func`. */
export const navigationQuick = (data: { func: string }) => request.get<MemberMenus>('navigation/quick', data)
export const footMenu = () => request.get<{ list: FootMenuItem[] }>('gethomeinfo/footmenu')
/** Callers name the path: "banner/index", whose lists stand under the word in `func`. */
export const bannerindex = <T = Record<string, MenuItem[]>>(path: string, data: { func: string }) =>
  request.get<T>(path, data, tokenless)
export const searchAppcentermenu = (data: PageQuery & { keywords: string }) =>
  request.get<{ list: App[] }>('gethomeinfo/appcentermenu', data, tokenless)
export const searchAppMenu = <T>(path: string, data: PageQuery & { keywords: string }) =>
  request.get<{ list: T[] }>(path, data, tokenless)
export const searchCategory = () => request.get<{ list: SearchCategory[] }>('gethomeinfo/search', {}, tokenless)
