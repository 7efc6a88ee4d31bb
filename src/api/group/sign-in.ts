/** The calls that sign a member in or up. They go past the member service's client: no session can expire here. */
import { ask } from '@/api/call'
import type { Flag } from '@/api/service'
import { appConfig } from '@/config'
import { stored } from '@/platform/storage'
import type { UserRecord } from '@/store'
import type { AccountType } from './member'

interface Options {
  method?: 'GET' | 'POST'
  headers?: Record<string, string>
}

const call = async <T>(path: string, data: object, { method, headers }: Options = {}) => (await ask<T>({
  url: `${appConfig.loginURL}group/api.php?s=${path}`,
  method,
  data,
  headers: { 'content-type': 'application/json', 'packageinfo': appConfig.version, ...headers },
})).data

const application = { application: appConfig.port }

export interface SignedIn extends UserRecord {
  token: string
  /** 1: the latest sign-in was with the other account type. */
  is_popout?: Flag
  /** 1: the personal profile is still to be filled in. */
  is_set_info?: Flag
  /** 0: the account has no enterprise yet. */
  is_company_register?: Flag
  /** 1 job seeker, 2 employer. */
  identity?: Flag
}

export interface WechatIdentity {
  openid: string
  unionid: string
  nickname: string
  headimgurl: string
}

const sms = (accounts: string) => ({ accounts, type: 'sms' })
const checked = (accounts: string, verify: string) => ({ accounts, verify, type: 'sms' })

export const sendSignInCode = (phone: string) => call('user/loginverifysend', sms(phone), { method: 'POST' })

export interface SignIn extends WechatIdentity {
  user_type?: AccountType
  referrer: string
}

export function signIn(phone: string, verify: string, details: SignIn, headers = {}) {
  const { openid, unionid, nickname, headimgurl, user_type, referrer } = details
  const data = { ...checked(phone, verify), openid, unionid, nickname, headimgurl, user_type, referrer }
  return call<SignedIn>('user/login', data, { headers: { ...application, ...headers } })
}

/** The WeChat account behind an authorisation code, which was given to the app or to its web page. */
export const wechatIdentity = (code: string, terminal: 'app' | 'h5') =>
  call<WechatIdentity>('user/fromCodeGetWxInfo', { code, terminal }, { headers: application })

export const sendRegistrationCode = (phone: string, method: Options['method']) =>
  call('user/regverifysend', sms(phone), { method })

export const register = (phone: string, verify: string, referrer: string, method: Options['method']) =>
  call<SignedIn>('user/reg', { ...checked(phone, verify), referrer }, { method, headers: application })

export const sendResetCode = (phone: string) => call('user/forgetpwdverifysend', sms(phone))

export const resetPassword = (phone: string, verify: string, pwd: string) =>
  call('user/forgetpwd', { accounts: phone, pwd, verify, type: 'sms' }, { headers: application })

/** Number of the member whom a token belongs to; the service refuses a token that it doesn't know. */
export const numberBehind = async (token: string) =>
  (await call<{ sjh?: string } | null>('user/mobileinfo', {}, { headers: { ...application, token } }))?.sjh ?? ''

/** The code for either end of a change of number: the bound one, then the new one. */
export function sendPhoneChangeCode(phone: string) {
  const token = stored('token')
  return call('user/verifySend', { accounts: phone, type: 'edit_mobile' }, { method: 'POST', headers: token ? { token } : {} })
}
