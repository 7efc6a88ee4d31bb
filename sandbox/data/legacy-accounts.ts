/** What the legacy backend keeps of a member beside the shared record: a password, an `openid` and a full name. */
import { randomUUID, scryptSync } from 'node:crypto'
import { type Call, handlersFor, refuse } from '../service'
import { state } from '../state'
import { type Member, memberById, memberByPhone, memberOf } from './members'

interface Account {
  openid: string
  realname: string
  /** A hash. Whoever has only ever signed in with a code has no password, and is asked to bind the number. */
  password?: string
}

/** The password of the sample members 13800138000 and 13800138001. */
const samplePassword = 'veldra123'
const hash = (password: string, id: number) => scryptSync(password, String(id), 16, { N: 1024 }).toString('hex')
const opened = (realname = ''): Account => ({ openid: randomUUID(), realname })

const accounts = () => state<Record<number, Account>>('legacy-accounts', () => Object.fromEntries(
  [10001, 10002].map(id => [id, { ...opened(memberById(id)?.nickname), password: hash(samplePassword, id) }]),
))

export const accountOf = ({ id }: Member) => accounts()[id] ??= opened()
export const setPassword = (member: Member, password: string) =>
  void (accountOf(member).password = hash(password, member.id))
export const isPassword = (member: Member, password = '') => accountOf(member).password === hash(password, member.id)

/** "o-" and a phone number names a member too, so that a screen can be opened without the sign-in. */
const memberByOpenid = (openid: string) => openid.startsWith('o-')
  ? memberByPhone(openid.slice(2))
  : memberById(Number(Object.entries(accounts()).find(([, account]) => account.openid === openid)?.[0]))

const signInFirst = () => refuse('请先登录', 401)

/** The member who calls: a POST names her by the token, a GET by `openid`. Anybody else gets 401. */
export const legacyMemberOf = (call: Call): Member =>
  call.token ? memberOf(call, signInFirst) : memberByOpenid(call.data.openid ?? '') ?? signInFirst()
export const forLegacyMember = handlersFor(legacyMemberOf)

/** The member who calls, or nobody. */
export const legacyVisitorOf = (call: Call) => call.token || call.data.openid ? legacyMemberOf(call) : undefined
