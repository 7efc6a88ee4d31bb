/** The business opportunities that a member wants to hear of. */
import type { Id, Page, PageQuery } from '@/api/service'
import { get, post } from './request'

export interface SubscriptionRecord {
  id: Id
  title: string
  province: Id
  city: Id
  province_city: string
  business?: string[]
}

interface SentSubscription extends Pick<SubscriptionRecord, 'title' | 'province' | 'city'> {
  /** Joined by commas. */
  business: string
  company: string
  /** Of the subscription that is edited. */
  id?: Id
}

export const ArticleUserSubscribeList = (query: PageQuery) =>
  get<Page<Omit<SubscriptionRecord, 'province' | 'city'>>>('Article/UserSubscribeList', query)
export const ArticleUserSubscribeInfo = (query: { id: Id }) =>
  get<{ data?: Omit<SubscriptionRecord, 'id' | 'province_city'> } | null>('Article/UserSubscribeInfo', query)
export const ArticleUserSubscribeSave = (subscription: SentSubscription) => post('Article/UserSubscribeSave', subscription)
export const ArticleSubscribeDelete = (subscription: { ids: Id }) => post('Article/SubscribeDelete', subscription)
