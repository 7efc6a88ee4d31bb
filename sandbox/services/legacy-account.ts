/** The legacy backend's accounts: sign-in with a password, the bound number, the profile and feedback. */
import { accountOf, forLegacyMember, isPassword, legacyMemberOf, setPassword } from '../data/legacy-accounts'
import { companyForm } from '../data/legacy/company-form'
import { join, memberByPhone, now, startSession } from '../data/members'
import { checkCode, checkPhone, sendCode } from '../data/sms'
import { need, refuse } from '../service'
import { state } from '../state'
import { legacyService } from './legacy'

/**
 * Runs the legacy sign-in, registration, password and number changes, the profile and the
 * feedback. Handlers that prove a phone number need two calls: one sends a code for a purpose, and
 * the next checks it under the same purpose before anything is stored. The purpose legacy covers
 * registering and resetting a password, legacy-number covers binding. Member records are shared
 * with the data layer, while the password and real name sit in the account beside them.
 */
const feedback = () => state<{ member: number, content: string, images: string[], time: string }[]>('legacy-feedback', () => [])

/**
 * Returns the password after both tests pass: at least six ASCII letters or digits, and equal to
 * the repeated one. So abc123 passes, abc12 is too short, and a missing password counts as empty
 * and is refused.
 */
function newPassword(password = '', repeated?: string) {
  if (!/^[A-Za-z\d]{6,}$/.test(password)) refuse('密码须为至少6位字母或数字')
  return password === repeated ? password : refuse('两次输入的密码不一致')
}

const registered = (mobile?: string) => memberByPhone(checkPhone(mobile)) ?? refuse('该手机号尚未注册')

/**
 * Accepts http, https and sandbox addresses. An empty one is refused too, so a profile update must
 * bring an avatar.
 */
function storedPicture(address: string) {
  return /^(https?|sandbox):/.test(address) ? address : refuse('图片地址无效')
}

export default legacyService({
  'member.register.sendcode'(call) {
    sendCode(call, call.data.mobile ?? '', 'legacy', '注册或重置密码', 5)
    return {}
  },
  'member.register.login'({ data }) {
    const member = registered(data.mobile)
    // Asked before the password is compared, so that a member who has none is told how to set one.
    if (!accountOf(member).password) refuse('该账号还没有密码，请通过“忘记密码”设置')
    if (!isPassword(member, data.pwd)) refuse('手机号或密码错误')
    return { token: startSession(member), openid: accountOf(member).openid }
  },
  'member.register.submit'({ data }) {
    const mobile = checkPhone(data.mobile)
    const password = newPassword(data.pwd, data.rpwd)
    if (memberByPhone(mobile)) refuse('该手机号已注册，请直接登录')
    // The code is checked after the other conditions, and the member is created after that, so a
    // refusal leaves no half-made account.
    checkCode(mobile, 'legacy', data.code)
    const member = join(mobile)
    setPassword(member, password)
    return { token: startSession(member) }
  },
  'member.register.changepwd'({ data }) {
    const member = registered(data.mobile)
    const password = newPassword(data.pwd, data.rpwd)
    checkCode(member.phone, 'legacy', data.code)
    setPassword(member, password)
    return { token: startSession(member) }
  },
  'member.register.chpwd': forLegacyMember((member, { data }) => {
    if (!isPassword(member, data.opwd)) refuse('原密码错误')
    setPassword(member, newPassword(data.npwd, data.rpwd))
    return {}
  }),

  'sms.changemobile'(call) {
    sendCode(call, call.data.mobile ?? '', 'legacy-number', '绑定手机号', 5)
    return {}
  },
  /** With `password1` it binds a first number, without it changes the number. */
  'member.bind.submit'(call) {
    const { data } = call
    const member = legacyMemberOf(call)
    const mobile = checkPhone(data.mobile)
    const holder = memberByPhone(mobile)
    // A number the member holds already is not taken; the branches below treat that case
    // separately.
    const isTaken = holder && holder !== member

    if (data.password1 !== undefined) {
      if (accountOf(member).password) refuse('该账号已绑定手机号')
      if (isTaken) refuse('该手机号已绑定其他账号')
      // Called for its refusals; the password is stored at the end from data.password.
      newPassword(data.password, data.password1)
    } else {
      if (!isPassword(member, data.password)) refuse('登录密码错误')
      if (holder === member) refuse('新手机号不能与原手机号相同')
      // The code 9001 marks a question and not a final no: the same call with confirm set goes
      // through and takes the number from its holder.
      if (isTaken && !data.confirm) refuse('该手机号已绑定其他账号，继续将与原账号解绑，是否继续？', 9001)
    }
    checkCode(mobile, 'legacy-number', data.code)
    // The other holder loses the number before the member gets it, so a lookup by phone finds one
    // member.
    if (isTaken) holder.phone = ''
    member.phone = mobile
    // For a first binding this stores the new password. For a change of number it stores again the
    // one that was just verified.
    setPassword(member, data.password!)
    return {}
  },

  'member.info': forLegacyMember(member => {
    const { nickname, avatar } = member
    return { member: { nickname, realname: accountOf(member).realname, avatar }, diyform: companyForm }
  }),
  'member.info.update': forLegacyMember((member, { data }) => {
    const { nickname = '', realname = '', avatar = '' } = data
    // The picture is checked before the assignment, so a refused avatar leaves the nickname and
    // real name untouched. A nickname missing from the call is stored as empty.
    Object.assign(member, { avatar: storedPicture(avatar), nickname })
    accountOf(member).realname = realname
    return {}
  }),
  'feedback.main': forLegacyMember(({ id }, { data }) => {
    const { content } = need(data, { content: '请填写描述信息' })
    // Wrapping and flattening accepts a single address, a list or nothing: one address becomes a
    // list of one, and a missing value an empty list.
    feedback().push({ member: id, content, images: [data.images ?? []].flat().map(storedPicture), time: now() })
    return {}
  }),
})
