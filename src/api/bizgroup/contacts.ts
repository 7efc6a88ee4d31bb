/** The address book, other members' profiles, and friend requests. */
import type { Flag, Id, MenuItem, PageQuery } from '@/api/service'
import { ask } from './request'
import type { BottomMenu, ListPage, NameSegment, Person, SharedPage } from './types'

/** A contact; or, where `letter_title` isn't empty, a heading with nothing else. */
export interface ContactRow {
  letter_title?: string
  id: Id
  user_id: Id
  avatar: string
  name: NameSegment[]
  url: string
  /** Ticked in a picker; the service sends 0. */
  is_active: Flag
}

/** One of the member's groups. */
export type ContactGroup = Omit<ContactRow, 'letter_title' | 'user_id'>

export interface ContactBook extends BottomMenu {
  contact_menu: (MenuItem & { bizgroup_unreadnum?: Flag })[]
  contact: ContactRow[]
  group: ContactGroup[]
}

/** `type` 1 leaves the groups out. */
export const bizgroupcontacts = (query?: { search: string, type?: 1 }) => ask<ContactBook>('bizgroup/contacts', query)
export const bizgroupcontactsgrouplist = () => ask<ContactGroup[]>('bizgroup/contactsgrouplist')

export interface ChatUserProfile {
  is_friend: Flag
  user_info: Person
  remark: string
  common_group: string
  sign: string
  shops: { images: string }[]
  menu_comm: MenuItem[]
  /** Its first entry labels the delete button. */
  menu_func?: { name: string }[]
  share: SharedPage
  /** Why no request can be sent, where none can. */
  add_friend_tips: string
  download_url: string
}

export interface CommonGroup {
  avatar: string
  name: string
  url: string
}

interface Whom {
  user_id?: Id
}

/** Anybody, by id or by phone number or chat ID; the one not known is the empty text. */
export const bizgroupuserdetail = (query: { user_id: Id, search: string }) =>
  ask<ChatUserProfile>('bizgroup/userdetail', query)
export const bizgroupcontactsdetail = (query: Whom) => ask<ChatUserProfile>('bizgroup/contactsdetail', query)
export const bizgroupcontactsmodifyremark = (data: Whom & { remark: string }) =>
  ask('bizgroup/contactsmodifyremark', data)
export const bizgroupcontactscommongroup = (query: PageQuery & Whom) =>
  ask<ListPage<CommonGroup>>('bizgroup/contactscommongroup', query)
export const bizgroupcontactsdel = (data: Whom) => ask('bizgroup/contactsdel', data)

export interface FriendRequest {
  /** Who asks. */
  user_id: Id
  avatar: string
  name: string
  msg: string
  /** 0 waiting, 1 accepted, 2 refused, anything else expired. */
  status: Flag
  /** 1 while unread. */
  is_red: Flag
  url: string
}

export interface FriendRequestDetail {
  user_info: Person
  /** How the asker found the member, in words. */
  source: string
  msg_list: { name: string, content: string }[]
}

export const bizgroupaddfriendmain = () => ask('bizgroup/addfriendmain')
export const bizgroupaddfriendsearch = (query: { search: string, only_result: 1 }) =>
  ask<{ is_data: Flag }>('bizgroup/addfriendsearch', query)
/** `source` 1 is the search; the others come inside the service's routes. */
export const bizgroupaddfriend = (data: Whom & { source?: Flag, msg: string }) => ask('bizgroup/addfriend', data)
export const bizgroupaddfriendnewlist = (query: PageQuery) =>
  ask<ListPage<FriendRequest>>('bizgroup/addfriendnewlist', query)
export const bizgroupaddfriendnewdetail = (query: Whom) =>
  ask<FriendRequestDetail>('bizgroup/addfriendnewdetail', query)
export const bizgroupaddfriendnewreply = (data: Whom & { msg: string }) => ask('bizgroup/addfriendnewreply', data)
/** `status` 1 accepts the request, 2 refuses it. */
export const bizgroupaddfriendconfirm = (data: Whom & { status: 1 | 2 }) => ask('bizgroup/addfriendconfirm', data)
