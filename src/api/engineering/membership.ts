/** A contractor's standing: settling in, the team and its members, the VIP level. */
import type { SharedLink } from '@/api/live/types'
import type { PaymentMethod, PayReply } from '@/api/payment'
import type { Flag, Id, Page } from '@/api/service'
import { uploader } from '@/api/upload'
import { appConfig } from '@/config'
import { get, post } from './request'
import type { ChoiceGroup, TeamMember } from './types'
import { request, shopAction } from './userrequest'

interface Applicant {
  idcard_number: string
  province?: Id
  city?: Id
  address: string
  notice_email: string
  contacts_tel: string
  /** Of a company: its legal person's. */
  idcard_front: string
  idcard_back: string
}

interface Company extends Applicant {
  auth_type: 1
  company_name: string
  company_number: string
  legal_person: string
  /** The day of its founding. */
  create_time: string
  domain: string
  company_license: string
  operator_idcard_front: string
  operator_idcard_back: string
}

export type SettleInRecord = Company | Applicant & { auth_type: 0, idcard_name: string }

export interface TeamCategory extends ChoiceGroup {
  /** 1: the member names the trade in words of their own. */
  other?: Flag
}

export interface TeamCategoryChoice {
  category_id: Id
  name: string
  category_other: string
}

export interface TeamProfile {
  category: TeamCategoryChoice[]
  province: Id
  city: Id
  introduce: string
  banners: string[]
  certificates: string[]
}

export interface VipLevel {
  id: Id
  name: string
  price: number | string
  is_recommend?: Flag
  recommend_icon?: string
}

export const uploadPicture = (kind: 'avatar' | 'banner' | 'business' | 'certificate' | 'idcard') => uploader({
  address: appConfig.engURL,
  action: () => ({ path: `?s=ueditor/index&path_type=${kind}&action=uploadimage&encode=utf-8` }),
})

export const pluginsactionsave = (record: SettleInRecord) => post(shopAction('save'), record)

export const pluginsactionShopCategory = () => request.post<TeamCategory[] | null>(shopAction('ShopCategory'))
export const ArticleTeamSave = (team: TeamProfile) => post('Article/TeamSave', team)

export const pluginsactionShopTeamList = (query: { page: number, pagenum: number }) =>
  request.get<Page<TeamMember>>(shopAction('ShopTeamList'), query)
/** `source` 3 adds by hand; any other joins the team of `team_user_id`. */
export const pluginsactionShopTeamSave = (member: { source: Id, team_user_id?: Id } & Omit<TeamMember, 'id'>) =>
  request.post(shopAction('ShopTeamSave'), member)
export const pluginsactionShopTeamDelete = (members: { ids: Id[] }) => request.post(shopAction('ShopTeamDelete'), members)
export const pluginsactionInviteShareConfig = () => request.post<SharedLink | null>(shopAction('InviteShareConfig'))

export const pluginsactionShopLevel = () => request.get<VipLevel[] | null>(shopAction('ShopLevel'))
export const buypaymentList = () => get<PaymentMethod[] | null>('buy/paymentList')
/** Orders a level. */
export const pluginsactionBuy = (level: { id: Id }) => request.post<{ id: Id } | null>(shopAction('Buy'), level)
export const pluginsactionpay = (order: { id: Id, payment_id?: Id, application_client_type: 'android' }) =>
  request.post<PayReply | null>(shopAction('pay'), order)
