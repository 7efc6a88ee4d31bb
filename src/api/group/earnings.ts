/** What sharing earns. */
import type { Flag, Money, Page, PageQuery } from '@/api/service'
import { request } from './request'

export interface Earnings<Total = Money> {
  income_total: Total
  /** 1 while the member lets amounts be shown. */
  is_display: Flag
}

export interface Income extends Earnings<{ name: string, value: Money }> {
  list: { name: string, value: Money }[]
  content: string
}

export type IncomeDetails = Earnings & Page<{ name: string, time: string, value: Money }>

export type SharedOrders = Earnings & Page<{
  shop_name: string
  shop_logo: string
  items: { images: string, title: string, total_price: Money, cashback_amount?: Money }[]
}>

export const DistributionIncome = () => request.get<Income>('Distribution/income')
/** `tab` 1 all, 2 awaiting review, 3 awaiting payment, 4 paid, 5 void. */
export const DistributionIncomeDetails = (data: PageQuery & { tab: number }) =>
  request.get<IncomeDetails>('Distribution/IncomeDetails', data)
export const DistributionShareOrders = (data: PageQuery & { status?: string }) =>
  request.get<SharedOrders>('Distribution/ShareOrders', data)
export const DistributionCashbackRecord = (data: PageQuery) => request.get<SharedOrders>('Distribution/CashbackRecord', data)
export const changeIsDisplay = (data: { is_display: 0 | 1 }) => request.post('Distribution/IsDisplay', data)
