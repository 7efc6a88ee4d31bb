/** The member's account on the legacy backend. */
import { $post, legacy } from '.'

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
  legacy.post<{ token?: string, openid?: string }>('member.register.login', data)
/** `tid` and `type` name the greeting video that has invited the newcomer. */
export const memberRegisterSubmit = (data: NewPassword & { tid: string, type: string }) =>
  legacy.post<{ token?: string }>('member.register.submit', data)
export const memberRegisterChangepwd = (data: NewPassword) =>
  legacy.post<{ token?: string }>('member.register.changepwd', data)
export const memberRegisterSendcode = (mobile: string) => legacy.post('member.register.sendcode', { mobile })
/** The old password, the new one, and that once more. */
export const memberRegisterChpwd = (data: { opwd: string, npwd: string, rpwd: string }) =>
  legacy.post('member.register.chpwd', data)

export const smsChangemobile = (mobile: string) => legacy.get('sms.changemobile', { mobile })
/**
 * Binds a first number, with a new password twice, or changes it. The reply comes as it is: `error` 9001 or 9002 is a
 * question to the member, and `confirm` 1 her yes.
 */
export const memberBindSubmit = (
  data: { mobile: string, code: string, password: string } & ({ password1: string } | { confirm: '' | 1 }),
) => $post('&r=member.bind.submit', data)

export const memberInfo = () => legacy.post<{ member?: LegacyProfile }>('member.info')
export const memberInfoUpdate = (profile: LegacyProfile) => legacy.post('member.info.update', profile)
export const feedbackMain = (data: { content: string, images: string[] }) => legacy.post('feedback.main', data)
