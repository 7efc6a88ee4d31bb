/** The members that all stand-ins know, with their sessions and their ledgers. */
import { randomUUID } from 'node:crypto'
import dayjs from 'dayjs'
import { type Call, handlersFor, refuse } from '../service'
import { state } from '../state'
import { takeOut } from './rows'
import { ordersBy, rewardDelay } from './team-orders'

export type AccountType = 'person' | 'company'
export type Ledger = 'integral' | 'balance' | 'contribute'

export interface Entry {
  /** Positive for a credit. */
  amount: number
  /** What the ledger holds after it. */
  left: number
  msg: string
  time: string
}

export interface Member {
  id: number
  phone: string
  nickname: string
  avatar: string
  /** 0 unset, 1 female, 2 male. */
  gender: number
  province: string
  city: string
  /** False until the first profile is saved. */
  filled: boolean
  /** The account type of the last sign-in. */
  type: AccountType
  /** The enterprise whose materials were handed in. */
  company: string
  /** 1 job seeker, 2 employer. */
  identity: number
  /** Id of the partner grade; 0 for none. */
  grade: number
  /** Id of the region that the grade holds. */
  region: number
  /** Id of the member who invited this one. */
  referrer: number
  joined: string
  /** Newest first. */
  ledgers: Record<Ledger, Entry[]>
  /** Days signed in on, as 2024-07-05, oldest first. */
  signInDays: string[]
  /** Every other session is over before its first call. */
  losesSessions?: boolean
  signIns: number
  /** The service offers a newer version of the app. */
  outdated?: boolean
  isYoung?: boolean
  hidesAmounts?: boolean
}

export const now = () => dayjs().format('YYYY-MM-DD HH:mm:ss')

/** How long ago that was, in words. */
export function ago(time: string) {
  const minutes = dayjs().diff(time, 'minute')
  if (minutes < 60) return minutes < 1 ? '刚刚' : `${minutes}分钟前`
  return minutes < 1440 ? `${Math.floor(minutes / 60)}小时前` : `${Math.floor(minutes / 1440)}天前`
}

const daysAgo = (days: number) => dayjs().subtract(days, 'day')

export const held = (member: Member, ledger: Ledger) => member.ledgers[ledger][0]?.left ?? 0

/** Books a movement; what isn't there can't be spent. */
export function book(member: Member, ledger: Ledger, amount: number, msg: string, time = now()) {
  const left = Math.round((held(member, ledger) + amount) * 100) / 100
  if (left < 0) refuse({ integral: '积分不足', balance: '余额不足', contribute: '贡献值不足' }[ledger])
  member.ledgers[ledger].unshift({ amount, left, msg, time })
}

export const allMembers = () => state('members', () => seeds.map(([phone, nickname, more = {}], at) =>
  settled({ ...newcomer(phone, at + 10001), nickname, avatar: face(at, more.gender), filled: true, ...more })))

const face = (at: number, gender?: number) =>
  `sandbox://images/avatar${gender ? `-${gender === 1 ? 'woman' : 'man'}-${at + 1}` : ''}.png`

const newcomer = (phone: string, id: number): Member => ({
  id,
  phone,
  nickname: '',
  avatar: 'sandbox://images/avatar.png',
  gender: 0,
  province: '',
  city: '',
  filled: false,
  type: 'person',
  company: '',
  identity: 1,
  grade: 0,
  region: 0,
  referrer: 0,
  joined: now(),
  ledgers: { integral: [], balance: [], contribute: [] },
  signInDays: [],
  signIns: 0,
})

const seeds: [phone: string, nickname: string, more?: Partial<Member>][] = [
  ['13800138000', '林静怡', { gender: 1, province: '广东省', city: '广州市', grade: 3, region: 440106 }],
  ['13800138001', '陈志远', { gender: 2, province: '浙江省', city: '杭州市', grade: 2, type: 'company', identity: 2, company: '杭州云栖智能科技有限公司' }],
  ['13800138002', '', { filled: false }],
  ['13800138003', '周雨桐', { gender: 1, province: '上海市', city: '上海市', grade: 1, type: 'company' }],
  ['13800138004', '黄嘉伟', { gender: 2, province: '四川省', city: '成都市', grade: 3 }],
  ['13800138005', '吴晓东', { gender: 2, province: '湖北省', city: '武汉市', grade: 1, losesSessions: true }],
  ['13800138006', '马思远', { gender: 2, province: '江苏省', city: '南京市', grade: 1, outdated: true }],
  ...['苏慧敏', '郑浩然', '何雅雯', '梁俊杰', '谢婉清', '罗永康', '邓诗涵', '冯国强', '钟美玲', '彭子轩', '袁丽华', '蒋文博', '田晓燕', '许建平']
    .map((name, at): typeof seeds[number] => [`139001390${String(at).padStart(2, '0')}`, name, {
      gender: at % 2 ? 2 : 1,
      province: '广东省',
      city: at % 3 ? '广州市' : '深圳市',
      referrer: at < 9 ? 10001 : 10008,
      grade: at % 4 ? 1 : 2,
    }]),
]

/** What the first sample member has withdrawn, and how many days ago. */
export const pastWithdrawals = [
  { days: 45, money: 200 },
  { days: 20, money: 150, isRefused: true },
  { days: 12, money: 300 },
]

/** The orders of those whom a member of the sample has invited, newest first. */
export const teamOrdersOf = ({ id }: Member) =>
  ordersBy(seeds.filter(([, , more]) => more?.referrer === id).map(([, nickname]) => nickname))

/** Gives a member of the sample a past: some weeks of sign-ins, purchases and commissions. */
function settled(member: Member) {
  if (!member.filled) return member
  member.joined = daysAgo(400 - member.id % 90).format('YYYY-MM-DD HH:mm:ss')
  const past: [days: number, ledger: Ledger, amount: number, msg: string][] = [
    [58, 'integral', 500, '完善资料奖励'],
    [57, 'balance', 880, '商机合作分成'],
    [49, 'contribute', 120, '充值Veldra币'],
    [45, 'integral', 1280, '购买茶礼套装赠送'],
    [41, 'balance', -199, '商城订单抵扣：岭南手信礼盒'],
    [36, 'contribute', 60.5, '联盟推荐企业入驻'],
    [30, 'integral', -600, '兑换贡献值'],
    [30, 'contribute', 6, '积分兑换'],
    [24, 'balance', 326.8, '沙龙讲师酬劳'],
    [18, 'integral', 320, '邀请好友注册'],
    [15, 'balance', -68, '课程抵扣：合同风险二十讲'],
    [11, 'contribute', -20, '兑换展位推荐位'],
    [6, 'balance', 145.6 + member.id % 17 * 23.5, '商机合作分成'],
    [3, 'integral', 88 + member.id % 13 * 10, '发布商机获赞'],
  ]
  for (const { days, money, isRefused } of member.id === 10001 ? pastWithdrawals : []) {
    past.push([days, 'balance', -money, '余额提现'])
    if (isRefused) past.push([days - 1, 'balance', money, '提现失败退回'])
  }
  for (const { status, days, reward } of teamOrdersOf(member)) {
    if (status === '4') past.push([days - rewardDelay, 'balance', reward, '推广订单佣金到账'])
  }
  for (let days = 60; days > 0; days--) {
    const day = daysAgo(days).format('YYYY-MM-DD')
    if (days < 40 && days % 7 !== member.id % 7) sign(member, day)
    if (days % 6 === 0) book(member, 'balance', 36.5, '内容创作奖励', `${day} 10:15:20`)
    if (days % 6 === 3) book(member, 'balance', -18, '园区餐厅抵扣', `${day} 12:08:41`)
    if (days % 5 === 0) book(member, 'contribute', 3, '社群互动奖励', `${day} 09:30:00`)
    for (const [when, ledger, amount, msg] of past) if (when === days) book(member, ledger, amount, msg, `${day} 14:26:08`)
  }
  return member
}

/** Points of one signed day. */
export const dailyPoints = 10
export function sign(member: Member, day: string, time = `${day} 08:${String(10 + member.id % 50)}:32`) {
  member.signInDays.push(day)
  book(member, 'integral', dailyPoints, '每日签到', time)
}

export const memberByPhone = (phone: string) => allMembers().find(member => member.phone === phone)
export const memberById = (id: number) => allMembers().find(member => member.id === id)

/** No id is given twice: a former member's sessions and records would pass to a newcomer. */
const closedIds = () => state<number[]>('closed-accounts', () => [])

/** A number that nobody has used yet becomes a member. */
export function join(phone: string, type: AccountType = 'person', referrer = 0) {
  const id = Math.max(...allMembers().map(({ id }) => id), ...closedIds()) + 1
  const member = { ...newcomer(phone, id), type, referrer }
  allMembers().push(member)
  book(member, 'integral', 100, '新会员注册礼')
  const inviter = memberById(referrer)
  if (inviter) book(inviter, 'integral', 50, '邀请好友注册')
  return member
}

/** Closes an account for good: its number is free again. */
export function leave(member: Member) {
  takeOut(allMembers(), member)
  closedIds().push(member.id)
}

const sessions = () => state<Record<string, { id: number, over: boolean }>>('sessions', () => ({}))

/** Starts a session and gives its token. */
export function startSession(member: Member) {
  const token = randomUUID().replaceAll('-', '')
  sessions()[token] = { id: member.id, over: Boolean(member.losesSessions) && member.signIns % 2 === 0 }
  member.signIns++
  return token
}

const expired = () => refuse('登录失效，请重新登录', -400)

/** Whose session it is. A web page takes whoever has a token that holds no longer for a guest. */
export function holderOf(token = '') {
  const session = sessions()[token]
  return session && !session.over ? memberById(session.id) : undefined
}

/** The member who calls; a service that uses another code for it gives its own `refusal`. */
export const memberOf = ({ token }: Call, refusal: () => never = expired): Member => holderOf(token) ?? refusal()
export const forMember = handlersFor(memberOf)

/** The member who calls, or nobody. A token that holds no longer is refused all the same. */
export const visitorOf = (call: Call) => call.token ? memberOf(call) : undefined
export const forVisitor = handlersFor(visitorOf)
