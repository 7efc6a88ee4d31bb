/** What sign-in screens share: the screen to go on to, and the session that starts. */
import type { AccountType } from '@/api/group'
import { register, sendRegistrationCode, type SignedIn, type WechatIdentity } from '@/api/group/sign-in'
import { untilAnswered } from '@/composables/outcome'
import type { Finish } from '@/composables/submit'
import { decode, encode, isDeclared, type Query, relaunch, type Screen, useScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { commit } from '@/store'
import { admitMember } from './handover'

export const accountTypes: [type: AccountType, name: string][] = [['person', '个人版'], ['company', '企业版']]

/** Sent while no WeChat account is bound. */
export const noWechat: WechatIdentity = { openid: '', unionid: '', nickname: '', headimgurl: '' }

/** The services refuse every sign-in with an id that is none, and a link may carry anything. */
const idIn = (text?: string) => /^\d{1,12}$/.exec(text ?? '')?.[0]

/** Keeps who has invited the member, for the sign-in to come. */
export function keepInviter({ referrer }: Query) {
  if (idIn(referrer)) store('referrer', referrer!)
}

/** Id of the member whose invitation brought this one. */
export const inviter = () => idIn(stored('referrer')) ?? ''

export const memberCentre = '/pages/group/user/index'
export const recruitment = '/pages/recruitment/index'

/** The screen that a member wanted, with its own query. A link may name one that the app doesn't have. */
export function readTarget({ tourl }: Query) {
  const target = decode(tourl)
  return isDeclared(target) ? target : memberCentre
}

/** Hands the wanted screen to another one, its own query whole. */
export const withTarget = (url: string, target: string) =>
  `${url}${url.includes('?') ? '&' : '?'}tourl=${encode(target)}`

/** Tells whether the member goes on with the session that had expired. */
export const startSession = (member: SignedIn, phone: string, screen: Screen) => admitMember({
  phone,
  screen,
  keep() {
    store('token', member.token)
    commit('LOGIN', { token: member.token, userinfo: member })
  },
})

const is = (flag: unknown, value: number) => String(flag) === String(value)

/** Where a member goes after signing in: first to what the account still lacks. */
export function nextScreen(type: AccountType, member: SignedIn, target: string) {
  if (type === 'person' && is(member.is_set_info, 1)) {
    return withTarget('/pages/loginAndRegister/loginfilldata', target)
  }
  if (type === 'company' && is(member.is_company_register, 0)) {
    return withTarget('/pages/loginAndRegister/createenterprise', target)
  }
  if (target !== recruitment) return target
  return `/pages/recruitment/${is(member.identity, 2) ? 'recruit' : 'jobhunt'}/user/index`
}

/** Whether the member has yet to say which account type it should be. */
export const mustChooseType = (member: SignedIn) => is(member.is_popout, 1)

/** What a form does to register a new member, who is signed in at once and finds the app open on a screen. */
export function useRegistration(method: 'GET' | 'POST', target: string) {
  const screen = useScreen()
  return {
    sendCode: (phone: string) => sendRegistrationCode(phone, method),
    async submit(phone: string, code: string, finish: Finish) {
      startSession(await untilAnswered(register(phone, code, inviter(), method)), phone, screen)
      finish('注册成功', 1500, { icon: 'success', mask: true, step: () => relaunch(target) })
    },
  }
}
