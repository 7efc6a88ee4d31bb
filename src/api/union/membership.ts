/** Signing in to the alliance, and applying to join it. */
import { getCityJson as regionFile } from '@/api/boss/regions'
import { tokenless, plugin, tokenOptional } from '@/api/paths'
import type { Flag, Id } from '@/api/service'
import { appConfig } from '@/config'
import type { UserRecord } from '@/store'
import type { CompanyPage, RegionNames } from './company'
import type { AllianceIndex } from './directory'
import { request } from './request'

/** One of the trades that a company has chosen, as its forms send it. */
export interface CategoryRow {
  label: string
  required: boolean
  /** 0 while nothing is picked. */
  category_id: Id
  category_other: string
  name: string
  showChild: boolean
}

export interface Application {
  /** The union applied to; 0 for the alliance itself. */
  pid: Id
  company_name: string
  province: Id
  city: Id
  county: Id
  address: string
  category: CategoryRow[]
}

/** The member's application, which becomes the company's record. Until there is one, `id` is 0 or missing. */
export interface SettleRecord extends Partial<CompanyPage & RegionNames & Omit<Application, 'category'>> {
  id?: Id
  /** 0 under review, 3 turned down. */
  status?: Flag
  category?: { category_id: Id, name: string, category_other?: string }[]
  /** The first of `category`. */
  category_id?: Id
  base_config?: { is_service_info?: Flag }
}

export type AllianceMember = UserRecord & {
  avatar: string
  nickname: string
  mobile_security: string
  grade_info?: '' | { grade_name: string } | null
  /** 2 once the member's company is settled. */
  shop_status?: Flag
}

export const loginVerify = (data: { accounts: string, type: string }) =>
  request.post<{ time?: number }>('user/loginverifysend', data, tokenless)
export const login = (data: { accounts: string, verify: string, type: string, uuid?: string }) =>
  request.get<AllianceMember & { token: string }>('user/login', data, tokenless)
export const userinfo = () => request.get<AllianceMember>('user/tokenuserinfo')

/** 1 when the member's company is settled. */
export const settleIsShop = () => request.get<Flag>(plugin('index', 'isshop'), {}, tokenOptional)
export const settleInfo = () => request.get<SettleRecord>(plugin('index', 'info'))
/** The whole tree of trades. */
export const settleCate = () => request.get<AllianceIndex>(plugin('index', 'index'))
export const settle = (data: Application) => request.post(plugin('index', 'apply'), data)

/** The region files as the alliance service offers them. */
export const getCityJson = <Kind extends 1 | 2 = 1>(kind?: Kind) => regionFile(kind, appConfig.unionURL)
