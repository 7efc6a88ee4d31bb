/** Signing in, the two roles, the personal record and the uploads. */
import { profileOf, userRecord } from '../../data/boss/people'
import { forMember, join, memberByPhone, memberOf, startSession } from '../../data/members'
import { checkCode, sendCode } from '../../data/sms'
import { editorUpload } from '../../data/uploads'
import { need, refuse, Reply, type Service } from '../../service'

/**
 * Fields that are stored as the text they arrive in. Gender and job_status are kept as numbers, so
 * personal/save converts them apart from these.
 */
const texts = ['avatar', 'realname', 'birthday', 'work_time', 'weixin', 'email', 'address'] as const

export const account: Service['paths'] = {
  'user/appmobilebindverifysend'(call) {
    sendCode(call, call.data.mobile ?? '', 'boss-login', '登录直聘')
    return new Reply('验证码已发送', { time: 60 })
  },
  'user/login'({ data }) {
    const { accounts } = need(data, { accounts: '请输入手机号码' })
    // The purpose 'boss-login' has to match the one given when the code was sent. The check comes
    // before join, so a call stopped here adds no member.
    checkCode(accounts, 'boss-login', data.verify)
    // An unknown number becomes a new member, so signing up and signing in are the same call.
    const member = memberByPhone(accounts) ?? join(accounts)
    return new Reply('登录成功', { ...userRecord(member), token: startSession(member) })
  },
  'user/TokenUserinfo': call => userRecord(memberOf(call)),
  'personal/identitysave': forMember((member, { data }) => {
    const identity = Number(data.identity)
    if (identity !== 1 && identity !== 2) refuse('身份类型有误')
    member.identity = identity
    return new Reply('切换成功', userRecord(member))
  }),
  /** Takes the personal record, or the job state alone. */
  'personal/save'(call) {
    const profile = profileOf(memberOf(call))
    const { data } = call
    // The three checks come before the first assignment, so a refused call leaves the profile as
    // it was. Absent fields pass them.
    if (data.job_status && !/^[1-4]$/.test(data.job_status)) refuse('求职状态有误')
    if (data.realname?.trim() === '') refuse('请填写姓名')
    if (data.email && !/^\S+@\S+\.\S+$/.test(data.email)) refuse('邮箱格式不正确')
    // An absent field keeps its old value, while an empty one clears it. This lets the job state
    // be sent alone.
    for (const name of texts) profile[name] = data[name] ?? profile[name]
    for (const name of ['gender', 'job_status'] as const) profile[name] = Number(data[name] ?? profile[name])
    return new Reply('保存成功')
  },
  'Personal/userAvatarDefault': () =>
    Array.from({ length: 8 }, (_, at) => ({ avatar: `sandbox://images/avatar-${at % 2 ? 'woman' : 'man'}-${at + 31}.png` })),
  'Personal/userAvatarUpload': async call => (await editorUpload(call)).url,
  'ueditor/index': editorUpload,
}
