/** Points, balance and contribution value. */
import type { Flag, Money, Page, PageQuery } from '@/api/service'
import { request } from './request'

export type Ledger = 'integral' | 'balance' | 'contribute'

/** A movement of points, balance or contribution value: the amount and what was left stand under the ledger's name. */
export type LedgerRecord = Partial<Record<`operation_${Ledger}` | `new_${Ledger}`, Money>> & {
  /** 1 a credit, anything else a debit. */
  type: Flag
  msg: string
  add_time_time: string
}

export interface Exchange {
  integral: { integral: Money }
  /** Points for one of what they are exchanged into. */
  rate: number
}

export interface SignInDay {
  date: string
  signin: Flag
}

export interface SignInMonth {
  data: SignInDay[]
  /** Days in all. */
  sign_count: number
}

export interface SignInRecord {
  id: number
  signin_date: string
  integral: number
}

export interface RankedMember {
  id: number
  avatar: string
  nickname: string
  integral: number
}

export type Team = Page<Omit<RankedMember, 'id'> & { username: string, add_time_format: string }> & {
  integral_total: number
}

export type PointsGoods = Page<{ id: number, images: string, title: string, price: number }> & { integral: number }

export const userIntegralIndex = (data: PageQuery) => request.get<Page<LedgerRecord>>('userintegral/index', data)
export const userBalanceIndex = (data: PageQuery) => request.get<Page<LedgerRecord>>('userbalance/index', data)
export const usercontributeList = (data: PageQuery) =>
  request.get<Page<LedgerRecord>>('usercontribute/index', data)
export const userbalanceConfig = () => request.get<Exchange>('userbalance/config')
export const userbalanceChange = (data: { integral: string }) => request.post('userbalance/change', data)
export const usercontributeConfig = () => request.get<Exchange>('usercontribute/config')
export const usercontributeChange = (data: { integral: string }) => request.post('usercontribute/change', data)
/** `date` is a month, such as "2024-07". */
export const usersigninIndex = (data: { date: string }) => request.get<SignInMonth>('usersignin/index', data)
export const usersigninAdd = () => request.get('usersignin/add')
export const userSigninList = (data: PageQuery) => request.get<Page<SignInRecord>>('usersignin/list', data)
export const integralRank = () => request.get<{ data: RankedMember[] }>('userintegral/rank')
/** `type` 1 members, 2 the points they brought. */
export const UserintegralTeamRank = (data: PageQuery & { level?: number, type?: number }) =>
  request.get<Team>('Userintegral/TeamRank', data)
export const goodsDataList = (data: PageQuery & Record<'is_top' | 'is_new' | 'is_hot', number>) =>
  request.get<PointsGoods>('goods/datalist', data)
