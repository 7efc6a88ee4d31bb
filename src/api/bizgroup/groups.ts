/** Making a group, its settings and its members. */
import type { Flag, Id, PageQuery } from '@/api/service'
import type { ContactRow } from './contacts'
import { ask, post } from './request'
import type { ListPage, SettingRow } from './types'

/** An entry of a tree of two levels. A group's category is always of the second. */
export interface GroupCategory {
  id: Id
  name: string
  items?: GroupCategory[]
}

export interface CreateMode {
  name: string
  /** 1: `event_value` is a route; otherwise `linkurl` is a web address. */
  event_type: Flag
  event_value: string
  linkurl: string
}

export interface GroupCreateMain {
  create_mode?: { title: string, data: CreateMode[] }
  contact?: { title: string, data: ContactRow[] }
}

export interface NewGroup {
  /** Ids, joined by commas. */
  user_id: string
  /** 0 public, 1 members only. */
  type: number
  category_id: Id
  industry_category_id: Id
  name: string
}

export const bizgroupgroupcreatemain = () => ask<GroupCreateMain>('bizgroup/groupcreatemain')
export const bizgroupgroupcategory = () => ask<GroupCategory[]>('bizgroup/groupcategory')
export const bizgroupindustrycategory = () => ask<GroupCategory[]>('bizgroup/industrycategory')
/** Gives the route of the new group's conversation. */
export const bizgroupgroupcreate = (data: NewGroup) => ask<{ url: string }>('bizgroup/groupcreate', data)

export type GroupSettingRow = SettingRow

export interface GroupMember {
  user_id: Id
  avatar: string
  nickname: string
}

export interface GroupDetail {
  member_list: GroupMember[]
  /** 1 a plain member; 2 and 3 manage the group. */
  role: Flag
  /** Sections of rows. */
  group_set: GroupSettingRow[][]
  is_show_nickname: Flag | boolean
  /** 0 public, 1 members only. */
  permission: Flag
  /** The first level, with the chosen entry first in its `items`. */
  sel_category?: GroupCategory | '' | null
  sel_industry_category?: GroupCategory | '' | null
}

/** One of them at a time. */
export interface GroupChange {
  name?: string
  my_nickname?: string
  category_id?: Id
  industry_category_id?: Id
  permission?: number
  is_show_nickname?: boolean
}

interface Which {
  bizgroup_id?: Id
}

export const bizgroupgroupdetail = (query: Which) => ask<GroupDetail>('bizgroup/groupdetail', query)
export const bizgroupgroupset = (data: Which & GroupChange) => post('bizgroup/groupset', data)
export const bizgroupgroupquit = (data: Which) => ask('bizgroup/groupquit', data)

export const bizgroupgroupmemberlist = (query: PageQuery & Which) =>
  ask<ListPage<GroupMember>>('bizgroup/groupmemberlist', query)
/** `user_id`: ids, joined by commas. */
export const bizgroupgroupdelmember = (data: Which & { user_id: string }) => ask('bizgroup/groupdelmember', data)
/** The member's contacts who aren't in the group yet. */
export const bizgroupgroupaddcontacts = (query: Which & { search?: string }) =>
  ask<ListPage<ContactRow>>('bizgroup/groupaddcontacts', query)
/** Invites a list of contacts; or joins by a code, with the member's own id and that of who shared it. */
export const bizgroupgroupaddmember = (data: Which & { user_id?: Id | Id[], share_user_id?: Id }) =>
  ask('bizgroup/groupaddmember', data)

export interface GroupJoinInfo {
  avatar: string
  name: string
  is_member: Flag
  /** The group's conversation. */
  url: string
  /** Handed back in joining. */
  user_id: Id
  bizgroup_id: Id
}

export const bizgroupgroupaddmembermain = (query: Which) => ask<GroupJoinInfo>('bizgroup/groupaddmembermain', query)
