/*
 * Fetches a home screen's menu items and blocks for one `func` and identity; both calls go out
 * with `anonymous`, and either may answer null, as any block may be missing.
 */
import type { MenuItem } from '@/api/service'
import { anonymous, bossRequest as request } from './request'

export interface HomeBlocks {
  /** Their `event_value` is an identity. */
  nav_1?: MenuItem[]
  nav_2?: MenuItem[]
  nav_3?: MenuItem[]
  live_info?: { count: number | string, text: string, link: string }
}

interface HomeQuery {
  func: string
  identity: number
}

export const bannerIndex = (query: HomeQuery) => request.get<MenuItem[] | null>('banner/index', query, anonymous)
export const bankuaiIndex = (query: HomeQuery) => request.get<HomeBlocks | null>('bankuai/index', query, anonymous)
