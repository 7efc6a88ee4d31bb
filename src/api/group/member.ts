/** Signing in by a text message, and the member's own record. */
import { tokenless } from '@/api/paths'
import type { Flag, Money, PageShare } from '@/api/service'
import type { UserRecord } from '@/store'
import type { GradePromptData, PictureButton } from './grades'
import { request } from './request'

export type AccountType = 'person' | 'company'

export interface SmsRequest {
  accounts: string
  /** "sms" for a sign-in, otherwise what the code is for, such as "edit_mobile". */
  type: string
}

export interface SmsCheck extends SmsRequest {
  verify: string
}

export interface Profile {
  avatar: string
  nickname: string
  /** 0 unset, 1 female, 2 male. */
  gender: number
  province: string
  city: string
}

export type Member = UserRecord & Profile & {
  balance: Money
  contribute: Money
  integral: Money
  /** The phone number with its middle hidden. */
  mobile_security: string
  /** The invitation code. */
  number_code: number | string
  /** Days signed in without a gap. */
  signin_day: number
  grade_name: string
  /** `agent_type`: the kind of region the grade holds, 1 province to 4 street. */
  grade_info: '' | { agent_type: Flag }
  /** -1 while the grade asks for a region to be claimed. */
  grade_status: Flag
  grade_prop_data?: GradePromptData
  select_area_btn?: PictureButton
}

export interface Region {
  name: string
  items?: Region[]
}

export interface ShareCode {
  avatar: string
  user_name_view: string
  qrcode: string
  share: PageShare
}

export const loginVerify = (data: SmsRequest) => request.post<{ time?: number }>('user/loginverifysend', data, tokenless)
export const login = (data: SmsCheck & { uuid?: string }) =>
  request.get<UserRecord & { token: string }>('user/login', data, tokenless)
export const userinfo = () => request.get<Member>('user/tokenuserinfo')
export const usercenter = (_path?: string, data: object = {}) => request.get<Member>('user/center', data)
export const userinfoSave = (data: Partial<Profile>) => request.post('personal/save', data)
export const userusertypeswitch = (data: { user_type: AccountType }) => request.get('user/usertypeswitch', data)
export const userverifysend = (data: SmsRequest) => request.get('user/verifysend', data, tokenless)
export const usersmscheckmobile = (data: SmsCheck) => request.post('user/smscheckmobile', data)
/** `sjh` is the whole number, `mobile` the one to show. */
export const usermobileinfo = () => request.get<{ mobile: string, sjh: string }>('user/mobileinfo')
export const usereditMobile = (data: SmsCheck) => request.post('user/editMobile', data)
export const usershareqrcode = (data: { referrer?: string }) => request.get<ShareCode>('user/shareqrcode', data, tokenless)
/** The regions down to a level: 1 provinces, 2 cities. */
export const groupregionall = (data: { level: number }) => request.get<Region[]>('region/all', data, tokenless)
