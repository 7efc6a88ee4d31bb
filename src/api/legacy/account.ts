/** The member's account on the legacy backend. */
import { $get, $post, asServiceReply } from '.'

interface Credentials {
  mobile: string
  pwd: string
}

interface NewPassword extends Credentials {
  /** The password once more. */
  rpwd: string
  code: string
}

export interface LegacyProfile {
  nickname: string
  realname: string
  avatar: string
}

export const memberRegisterLogin = (data: Credentials) =>
  $post<{ token?: string, openid?: string }>('&r=member.register.login', data).then(asServiceReply)
/** `tid` and `type` name the greeting video that has invited the newcomer. */
export const memberRegisterSubmit = (data: NewPassword & { tid: string, type: string }) =>
  $post<{ token?: string }>('&r=member.register.submit', data).then(asServiceReply)
export const memberRegisterChangepwd = (data: NewPassword) =>
  $post<{ token?: string }>('&r=member.register.changepwd', data).then(asServiceReply)
export const memberRegisterSendcode = (mobile: string) =>
  $post('&r=member.register.sendcode', { mobile }).then(asServiceReply)
/** The old password, the new one, and that once more. */
export const memberRegisterChpwd = (data: { opwd: string, npwd: string, rpwd: string }) =>
  $post('&r=member.register.chpwd', data).then(asServiceReply)

export const smsChangemobile = (mobile: string) => $get('', { r: 'sms.changemobile', mobile }).then(asServiceReply)
/**
 * Binds a first number, with a new password twice, or changes it. The reply comes as it is: `error` 9001 or 9002 is a
 * question to the member, and `confirm` 1 her yes.
 */
export const memberBindSubmit = (
  data: { mobile: string, code: string, password: string } & ({ password1: string } | { confirm: '' | 1 }),
) => $post('&r=member.bind.submit', data)

export const memberInfo = () => $post<{ member?: LegacyProfile }>('&r=member.info').then(asServiceReply)
export const memberInfoUpdate = (profile: LegacyProfile) => $post('&r=member.info.update', profile).then(asServiceReply)
export const feedbackMain = (data: { content: string, images: string[] }) =>
  $post('&r=feedback.main', data).then(asServiceReply)
