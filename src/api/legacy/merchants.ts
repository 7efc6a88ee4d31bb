/** Becoming a merchant of the legacy backend. */
import type { Id } from '@/api/service'
import { $get, $post, legacy } from '.'
import type { DiyFormRecord } from './forms'

/** What a reply's `error` says of the applicant. */
export const standing = { mustBindPhone: 101, lacksInformation: 102, isMerchant: 103 }

export interface MerchantApplication {
  province?: string
  city?: string
  area?: string
  street?: string
  companyindustry?: string
  companyscale?: string
  /** The positions of the category on its two levels. */
  categoryIndex?: number[]
  status?: number | string
}

export interface TradeCategory {
  id?: Id
  catename: string
  child?: TradeCategory[]
}

export interface MerchantInformation {
  /** The business. */
  salecate?: string
  desc?: string
  /** The contact person. */
  realname?: string
  mobile?: string
  /** 0 waiting, -1 rejected for `reason`. */
  status?: number | string | null
  reason?: string
  sourcetype?: Id
}

// These two give the reply as it comes, for its `standing`.
export const merchRegisterForm = () =>
  $get<{ categoryTree?: TradeCategory[], diyform?: DiyFormRecord, info?: MerchantApplication | null }>(
    '',
    { r: 'merch.register', comefrom: 'wxapp' },
  )
export const merchRegister = (application: { info: MerchantApplication, diyform: DiyFormRecord, category: Id }) =>
  $post('&r=merch.register', application)

/** The address of the merchant's back office. */
export const getMerchUrl = () => legacy.post<{ merchurl: string }>('merch.register.getMerchUrl')

export const merchInformation = () =>
  legacy.get<{ reg?: MerchantInformation | null, diyform?: unknown, sourcetypearr?: { value: Id, title: string }[] }>(
    'merch.register.info',
    { comefrom: 'wxapp' },
  )
/** Takes its own record back whole. */
export const merchInformationSave = (information: MerchantInformation & { diyform: unknown }) =>
  legacy.post('merch.register.info', information)
