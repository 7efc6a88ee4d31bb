/** The chat's public front. */
import type { Id, MenuItem, PageQuery } from '@/api/service'
import { ask } from './request'
import type { ListPage, SharedPage } from './types'

export interface GroupCard {
  avatar: string
  name: string
  members: number | string
  url: string
}

export interface GroupType {
  id: Id
  name?: string
  icon: string
  items?: { id: Id, name: string }[]
}

export interface GroupHome {
  banner: { images_url: string }[]
  menu_one: MenuItem[]
  category: GroupType[]
  /** The first page of the first type's first sub-category. */
  group_list: ListPage<GroupCard>
  /** The icon of the layout switch, and a link. */
  float_one: MenuItem[]
  /** A floating button for guests, and one for everybody. */
  float: MenuItem[]
  menu_bottom: MenuItem[]
  share: SharedPage
}

export const bizgrouphome = () => ask<GroupHome>('bizgroup/home')
export const bizgroupgrouplist = (query: PageQuery & { category_id: Id }) =>
  ask<ListPage<GroupCard>>('bizgroup/grouplist', query)
