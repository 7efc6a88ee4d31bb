/** Buying coins. The coins themselves, cards and withdrawals are the member service's. */
import type { Id, Page } from '@/api/service'
import { payRequest } from './paying'
import { request } from './request'

export interface RechargeAmount {
  /** The coins that it buys. */
  contribute: number | string
  /** Its price, in yuan. */
  money: number | string
}

export interface RechargeConfig {
  data: RechargeAmount[]
  /** The units of an amount's two figures. */
  title_contribute: string
  title_money: string
}

/** The movements of one stretch of time. */
export interface MoneyGroup {
  title: string
  list?: { add_time_text: string, money: number | string }[]
}

const rechargePath = 'plugins/index/pluginsname/wallet/pluginscontrol/recharge/pluginsaction/'

export const rechargeConfig = () => request.get<RechargeConfig>(`${rechargePath}config`)
/** The service wants its own entry back. */
export const rechargeCreate = (amount: RechargeAmount & { checked: true }) =>
  request.get<{ recharge_id: Id }>(`${rechargePath}create`, amount)
export const rechargePay = (order: { payment_id: Id, recharge_id: Id }) => payRequest(`${rechargePath}pay`, order)
export const rechargeIndex = (query: Record<'contribute' | 'status' | 'is_group' | 'page_size' | 'page', number>) =>
  request.get<Page<MoneyGroup>>(`${rechargePath}index`, query)
