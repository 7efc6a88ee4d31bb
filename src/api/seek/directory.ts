/** The enterprises and persons that can be consulted, and the member's favourites among them. */
import type { Flag, Id, PageQuery } from '@/api/service'
import { type AssistantShare, type Rows, shopGet } from './request'

export interface SettleListEntry {
  id: Id
  /** The partner of a consultation. */
  user_id: Id
  name?: string
  avatar?: string
  company_name?: string
  logo?: string
  desc?: string
  department?: string
  duty?: string
  url?: string
  is_favorite?: Flag
  favorites?: number | string
  /** Tells how many have consulted. */
  seeks?: string
}

export interface DirectoryCategory {
  id: Id
  name: string
  sub_data?: DirectoryCategory[]
}

/** The names of the two kinds: the persons', then the enterprises'. */
export type KindNames = { name: string }[]

export interface SettleList {
  data?: SettleListEntry[]
  sub_category_list?: DirectoryCategory[]
  auth_type_list?: KindNames
  share?: AssistantShare
}

export interface CompanyMembers extends Rows<SettleListEntry> {
  department_list?: { id: Id, name: string }[]
  ad_list?: { adv_url: string, adv_name?: string }[]
  share?: AssistantShare
}

export interface FavoriteEntry extends Pick<SettleListEntry, 'id' | 'name' | 'avatar' | 'company_name' | 'logo' | 'desc' | 'seeks'> {
  /** Of a person, the partner of a consultation. */
  uid?: Id
}

export interface FavoriteMemberEntry {
  uid: Id
  avatar?: string
  name?: string
  description?: string
}

/** `cid` 1: those settled in, by `type` enterprises (1) or persons (0). `cid` 2: all consultants. */
export const settlelist = (query: PageQuery & { cid: 1 | 2, sub_cid: Id, wd: string, type?: number }) =>
  shopGet<SettleList>('index', 'settlelist', query)
export const companymember = (query: PageQuery & { id?: Id, search: string, department: Id }) =>
  shopGet<CompanyMembers>('index', 'companymember', query)
/** Turns the mark over. */
export const favorite = ({ id }: { id: Id }) => shopGet('index', 'favorite', { id })
export const favoritelist = (query: { type: number }) =>
  shopGet<Rows<FavoriteEntry> & { auth_type_list?: KindNames }>('index', 'favoritelist', query)
export const favoritememberlist = (query: { id: Id }) =>
  shopGet<Rows<FavoriteMemberEntry>>('index', 'favoritememberlist', query)
