/** Points, contribution value and the balance: ledgers, daily sign-in, exchanges and rankings. */
import dayjs from 'dayjs'
import { allMembers, book, dailyPoints, type Entry, held, type Ledger, type Member, memberOf, now, sign, visitorOf } from '../../data/members'
import { masked } from '../../data/record'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'

/**
 * Builds the handler for one ledger, whose name also becomes part of the field names, as in
 * `operation_balance` and `new_balance`. The sign of an amount moves into `type`, 1 for gains and
 * 2 for the rest, so the amount itself is shown without it. Ids count down: of three entries the
 * first gets 3 and the last 1. Points are shown whole, the other ledgers with two decimals.
 */
const ledger = (name: Ledger) => (call: Call) => {
  const entries = memberOf(call).ledgers[name]
  return pageOf(entries.map(({ amount, left, msg, time }: Entry, at) => ({
    id: entries.length - at,
    type: amount > 0 ? 1 : 2,
    msg,
    add_time_time: time.slice(0, 16),
    [`operation_${name}`]: name === 'integral' ? Math.abs(amount) : Math.abs(amount).toFixed(2),
    [`new_${name}`]: name === 'integral' ? left : left.toFixed(2),
  })), call.data)
}

/** How many points make one of what they are exchanged for. */
const rate = 100
const exchangeable = (call: Call) => ({ integral: { integral: held(memberOf(call), 'integral') }, rate })

/**
 * Returns the handler for exchanging points into the given ledger; `name` only words the entry in
 * the points ledger.
 */
const exchange = (into: Ledger, name: string) => (call: Call) => {
  const member = memberOf(call)
  const points = Number(need(call.data, { integral: '请输入兑换积分' }).integral)
  // Written as a negation so that text which is no number, being NaN, is refused as well. 250
  // fails too, as it leaves 50 over.
  if (!(points > 0) || points % rate) refuse(`请输入${rate}的倍数`)
  // The points go first: if they cannot be booked, the refusal comes before anything is credited.
  // 300 points become 3 in the other ledger.
  book(member, 'integral', -points, `兑换${name}`)
  book(member, into, points / rate, '积分兑换')
  return new Reply('兑换成功')
}

function signInMonth(call: Call) {
  const { signInDays } = memberOf(call)
  // The date is expected as a year and month, to which the first day is added; without one, the
  // current month is shown.
  const month = dayjs(`${call.data.date || dayjs().format('YYYY-MM')}-01`)
  if (!month.isValid()) refuse('月份格式不正确')
  // The count covers every day the member has ever signed in, while the list has one entry for
  // each day of the chosen month.
  return {
    sign_count: signInDays.length,
    data: Array.from({ length: month.daysInMonth() }, (_, at) => month.add(at, 'day')).map(day =>
      ({ date: day.format('YYYY-MM-DD'), signin: signInDays.includes(day.format('YYYY-MM-DD')) ? 1 : 0 })),
  }
}

function signInToday(call: Call) {
  const member = memberOf(call)
  const today = dayjs().format('YYYY-MM-DD')
  // Must come before `sign`, or a second tap on the same day would reach it again.
  if (member.signInDays.includes(today)) refuse('今天已经签到过了')
  sign(member, today, now())
  return new Reply(`签到成功，获得 ${dailyPoints} 积分`)
}

/**
 * Title, price in points and picture name. Ids follow from the position, 3001 for the first, so a
 * new entry belongs at the end to leave the others' ids alone.
 */
const goods = [
  ['岭南单丛茶礼盒 250g', 2680, 'gift'],
  ['真皮通勤手提包', 5200, 'bag'],
  ['陶瓷咖啡杯碟套装', 1280, 'cup'],
  ['护眼阅读台灯', 3600, 'lamp'],
  ['精装商务笔记本三册', 460, 'paper'],
  ['手作陶瓷花瓶', 1980, 'vase'],
  ['冷榨山茶油 500ml', 1580, 'oil'],
  ['当季鲜果篮', 4680, 'fruit'],
  ['经营管理必读书单', 6800, 'book'],
  ['会员伴手礼', 2280, 'parcel'],
  ['粗陶茶杯', 680, 'tea'],
  ['帆布环保袋', 880, 'cloth'],
] as const

function pointsGoods(call: Call) {
  const flag = ['is_new', 'is_hot'].find(name => call.data[name] === '1')
  const rows = goods.map(([title, price, picture], at) =>
    ({ id: 3001 + at, title, price, images: `sandbox://images/goods-${picture}.png` }))
  // New goods are those from the seventh on; hot ones are every third, starting with the first. If
  // both flags are set, `is_new` wins because it is looked up first.
  const shown = flag === 'is_new' ? rows.slice(6) : flag === 'is_hot' ? rows.filter((_, at) => at % 3 === 0) : rows
  const member = visitorOf(call)
  return { integral: member ? held(member, 'integral') : 0, ...pageOf(shown, call.data, 5) }
}

const person = ({ id, avatar, nickname, phone }: Member) => ({ id, avatar, nickname, username: masked(phone) })

/** Members whom somebody invited: level 1 directly, level 2 through those. */
export function team(leader: Member, level = 1): Member[] {
  // Level 2 calls this again at level 1 for each invited member, so it goes exactly one step
  // further down. If A invited B, and B invited C, then level 1 of A is B and level 2 is C alone.
  const invited = allMembers().filter(({ referrer }) => referrer === leader.id)
  return level === 2 ? invited.flatMap(member => team(member)) : invited
}

function teamRank(call: Call) {
  // A missing or zero level counts as 1. Each member's points are shown as a tenth, rounded down:
  // 1259 gives 125.
  const rows = team(memberOf(call), Number(call.data.level) || 1).map(member => ({
    ...person(member),
    add_time_format: member.joined.slice(0, 16),
    integral: Math.floor(held(member, 'integral') / 10),
  }))
  if (call.data.type === '2') rows.sort((a, b) => b.integral - a.integral)
  // The total adds up the rounded tenths of the whole team, not just those on the page.
  return { integral_total: rows.reduce((sum, { integral }) => sum + integral, 0), ...pageOf(rows, call.data, 20) }
}

export const points: Service['paths'] = {
  'userintegral/index': ledger('integral'),
  'userbalance/index': ledger('balance'),
  'usercontribute/index': ledger('contribute'),
  'userbalance/config': exchangeable,
  'userbalance/change': exchange('balance', '现金'),
  'usercontribute/config': exchangeable,
  'usercontribute/change': exchange('contribute', '贡献值'),
  'usersignin/index': signInMonth,
  'usersignin/add': signInToday,
  'usersignin/list': call => pageOf(memberOf(call).signInDays.map((day, at) =>
    ({ id: at + 1, signin_date: day, integral: dailyPoints })).reverse(), call.data),
  'userintegral/rank': () => ({
    data: allMembers()
      .map(member => ({ ...person(member), integral: held(member, 'integral') }))
      .sort((a, b) => b.integral - a.integral)
      .slice(0, 50),
  }),
  'Userintegral/TeamRank': teamRank,
  'goods/datalist': pointsGoods,
}
