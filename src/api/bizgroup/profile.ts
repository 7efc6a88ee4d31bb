/** The member's own page and profile. */
import type { Region } from '@/api/group'
import type { Flag, Id, MenuItem, PageQuery } from '@/api/service'
import { ask } from './request'
import type { BottomMenu, ListPage, TaggedItem } from './types'

/** The member's card in the business chat. */
export interface ChatCard {
  avatar: string
  /** The member's chat ID; empty when they have none. */
  account: string
  nickname: string
}

export interface MyPageMenus extends BottomMenu {
  /** Rows of entries. */
  my_menu?: TaggedItem[][]
}

export interface MyProfile extends ChatCard {
  /** "男" or "女". */
  gender: string
  area: string
  /** The route of the member's QR card. */
  qrcode: string
  sign: string
}

export interface UsedAvatar {
  id: Id
  avatar: string
  is_use: Flag
}

export interface ServiceSection {
  title: string
  items: Pick<MenuItem, 'name' | 'images_url'>[]
}

export type ProfileChange =
    | { nickname: string }
    /** "1" female, "2" male. */
    | { gender: string }
    /** Names, not ids. */
    | { province: string, city: string }
    | { sign: string }
    | { avatar: string }
    | { avatar_id: Id }
    | { account: string }

export interface ChatIdInfo {
  sw_code: string
  desc: string[]
  /** The ID can be changed only while it is 0. */
  modify_times: Flag
  modify_times_toast: string
  /** The bound number; and the same as it may be shown. */
  sjh: string
  mobile: string
}

export const bizgroupmyhomeinfo = () => ask<ChatCard>('bizgroup/myhomeinfo')
export const bizgroupmy = () => ask<MyPageMenus>('bizgroup/my')
export const bizgroupmyinfo = () => ask<MyProfile>('bizgroup/myinfo')
export const bizgroupmyusedavatar = (query: PageQuery) => ask<ListPage<UsedAvatar>>('bizgroup/myusedavatar', query)
export const bizgroupmyservice = () => ask<ServiceSection[]>('bizgroup/myservice')
export const userupdateuserinfo = (change: ProfileChange) => ask('user/updateuserinfo', change)
export const userswcodeinfo = () => ask<ChatIdInfo>('user/swcodeinfo')
export const regionall = (query: { level: number }) => ask<Region[]>('region/all', query)
