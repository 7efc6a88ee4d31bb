/** Signing in, registering and the member's own record. */
import { createHash } from 'node:crypto'
import { type AccountType, forMember, join, type Member, memberByPhone, memberOf, startSession } from '../../data/members'
import { record } from '../../data/record'
import { checkCode, checkPhone, sendCode } from '../../data/sms'
import { wechatAccounts } from '../../phone/accounts'
import { type Call, need, refuse, Reply, type Service } from '../../service'

/**
 * The common answer to registering and logging in. It starts a session every time, so call it only
 * once the code has been accepted. `is_popout` is 1 when the type chosen at login differs from the
 * account's own; without a choice the two are equal and it is 0.
 */
const welcome = (member: Member, chosen = member.type) => ({
  ...record(member),
  token: startSession(member),
  is_popout: member.type === chosen ? 0 : 1,
  is_set_info: member.filled ? 0 : 1,
  is_company_register: member.company ? 1 : 0,
})

/**
 * Everything but the exact word `company` means a person, a missing type included.
 */
const accountType = (type?: string): AccountType => type === 'company' ? 'company' : 'person'

function register({ data }: Call) {
  const { accounts } = need(data, { accounts: '请输入手机号码' })
  // Checked before anything is created, so a wrong code leaves no account behind.
  checkCode(accounts, 'reg', data.verify)
  // Looked up again here, although the number was checked when the code was sent: it may have been
  // registered since.
  if (memberByPhone(accounts)) refuse('该手机号码已注册，请直接登录')
  return new Reply('注册成功', welcome(join(accounts, 'person', Number(data.referrer))))
}

/**
 * One reply shared by all the handlers that send a code, so it must not be changed for a single
 * call.
 */
const sent = new Reply('验证码已发送', { time: 60 })

/** What the codes that a screen asks for by name are good for. */
const purposes: Record<string, string> = {
  ope_mobile: '验证经办人手机号',
  legal_mobile: '验证法人手机号',
  edit_mobile: '更换绑定手机号',
  edit_accounts: '安全验证',
}

function sendFor(call: Call) {
  const { accounts, type } = need(call.data, { accounts: '请输入手机号码', type: '缺少参数 type' })
  // `type` also says what the code is for, so `user/smscheckmobile` has to be called with the same
  // one. A type without an entry in `purposes` still gets a code, under a general wording.
  sendCode(call, accounts, type, purposes[type] ?? '身份验证')
  return sent
}

/**
 * Codes work in pairs of handlers, one sending and one checking. The word that both pass, such as
 * `login` or `reg`, has to stay the same on either side.
 */
export const signIn: Service['paths'] = {
  'user/loginverifysend'(call) {
    sendCode(call, call.data.accounts ?? '', 'login', '登录')
    return sent
  },
  'user/login'({ data }) {
    const { accounts } = need(data, { accounts: '请输入手机号码' })
    checkCode(accounts, 'login', data.verify)
    const type = accountType(data.user_type)
    // An unknown number is registered on the spot, with the chosen type. For a known one the
    // choice changes nothing on the account and only decides `is_popout`.
    const member = memberByPhone(accounts) ?? join(accounts, type, Number(data.referrer))
    return new Reply('登录成功', welcome(member, type))
  },
  'user/regverifysend'(call) {
    const accounts = checkPhone(call.data.accounts)
    // Refused before sending, so no message goes out for a number that cannot register.
    if (memberByPhone(accounts)) refuse('该手机号码已注册，请直接登录')
    sendCode(call, accounts, 'reg', '注册')
    return sent
  },
  'user/reg': register,
  'user/forgetpwdverifysend'(call) {
    const accounts = checkPhone(call.data.accounts)
    if (!memberByPhone(accounts)) refuse('该手机号码尚未注册')
    sendCode(call, accounts, 'forgetpwd', '重置密码')
    return sent
  },
  'user/forgetpwd'({ data }) {
    const { accounts, pwd } = need(data, { accounts: '请输入手机号码', pwd: '请输入新密码' })
    // Comes before the code is checked, so that a password that is too short does not cost the
    // member the code.
    if (pwd.length < 6) refuse('密码至少 6 位')
    checkCode(accounts, 'forgetpwd', data.verify)
    if (!memberByPhone(accounts)) refuse('该手机号码尚未注册')
    return new Reply('修改成功')
  },
  'user/tokenuserinfo': call => record(memberOf(call)),
  'user/usertypeswitch': forMember((member, { data }) => {
    // Changes the member's record itself, so the next login compares its choice with the new type.
    member.type = accountType(need(data, { user_type: '请选择账号类型' }).user_type)
    return new Reply('切换成功')
  }),
  /** The same authorisation code always leads to the same WeChat account. */
  'user/fromCodeGetWxInfo'({ data }) {
    const { code } = need(data, { code: '缺少微信授权码' })
    // The known accounts have fixed codes, `wx-` followed by their openid.
    const known = wechatAccounts.find(({ openid }) => code === `wx-${openid}`)
    if (known) return known
    // Any other code is hashed, and the first 28 of the 40 hex digits serve as the openid. Nothing
    // has to be stored to give the same answer again.
    const openid = createHash('sha1').update(code).digest('hex').slice(0, 28)
    return { openid, unionid: `u${openid}`, nickname: '微信用户', headimgurl: 'sandbox://images/avatar-wechat.png' }
  },
  'user/verifysend': sendFor,
  'user/verifySend': sendFor,
  'user/smscheckmobile'({ data }) {
    const { accounts, type } = need(data, { accounts: '请输入手机号码', type: '缺少参数 type' })
    checkCode(accounts, type, data.verify)
    return new Reply('验证通过')
  },
}
