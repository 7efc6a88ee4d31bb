/*
 * Signs a member in and reads or changes their record at the recruitment service. The calls differ
 * in what they tell of the caller: as the tests beside them expect, `userinfo` sends token and
 * application, `login` the application alone, `userIdentitysave` the token alone, and
 * `loginVerify` neither.
 */
import { anonymous, bossRequest as request } from './request'
import type { BossUser, PersonalRecord } from './types'

export interface SignIn {
  accounts: string
  pwd: string
  verify: string
  type: 'sms'
  /** The client's key. */
  uuid: string
}

export const login = (form: SignIn) =>
  request.get<BossUser & { token: string }>('user/login', form, { noToken: false })

/** `time` is the seconds until another code may be asked for. */
export const loginVerify = (to: { mobile: string }) =>
  request.get<{ time?: number }>('user/appmobilebindverifysend', to, anonymous)

export const userinfo = () => request.get<BossUser | null>('user/TokenUserinfo')

export const userIdentitysave = (role: { identity: number | string }) =>
  request.post<BossUser | null>('personal/identitysave', role, { platform: false })

/**
 * Takes either the whole personal record or `job_status` alone; a record that lacks one of its
 * fields does not compile.
 */
export const userPersonalsave = (fields: PersonalRecord | { job_status: number }) => request.post('personal/save', fields)

/**
 * A counter may be missing, and may come as text, so convert it before adding or comparing.
 */
export type JobHuntCounters = Partial<Record<'is_contact' | 'is_send' | 'interviewed' | 'interview' | 'favor', number | string>>

export const userCenter = () => request.get<JobHuntCounters | null>('user/center')

export const userGoodsBrowse = () => request.get('usergoodsbrowse/index')
export const userGoodsBrowseDelete = () => request.get('usergoodsbrowse/delete')
export const userGoodsFavor = () => request.get('usergoodsfavor/index')
export const userGoodsFavorCancel = () => request.get('usergoodsfavor/cancel')
