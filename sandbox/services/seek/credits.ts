/** Compute credits: what the assistant's answers are paid with. */
import dayjs from 'dayjs'
import { type Member, memberOf, now, visitorOf } from '../../data/members'
import { pointOffer, pointOrders } from '../../data/point-shop'
import { pageOf, refuse, type Service } from '../../service'
import { state } from '../../state'

/**
 * Keeps a ledger of movements for each member and works out the balance as their sum, so no
 * separate total can drift from it. Any first look at a ledger, even for reading the balance,
 * creates it with the welcome gift. Spending and topping up both go through bookCredits, which
 * checks the balance and puts the new movement in front.
 */
interface Movement {
  name: string
  amount: number
  time: string
}

type Holder = Pick<Member, 'id'>

const gift = (time: string): Movement => ({ name: '新用户赠送', amount: 20, time })

function sampleLedger() {
  const daysAgo = (days: number) => dayjs().subtract(days, 'day').subtract(days * 7, 'minute').format('YYYY-MM-DD HH:mm:ss')
  // Places 4, 13 and 22 are top-ups and the other twenty are consultations: 900 - 100 + 20 from
  // the gift leaves 820. The days run from 1 to 375, so the gift at 380 stays the oldest.
  const movements = Array.from({ length: 23 }, (_, at) =>
    ({ ...at % 9 === 4 ? { name: '充值', amount: 300 } : { name: 'AI咨询', amount: -5 }, time: daysAgo(1 + at * 17) }))
  return [...movements, gift(daysAgo(380))]
}

const ledgers = () => state<Record<number, Movement[]>>('seek-credits', () => ({ 10001: sampleLedger() }))

/** Newest first. */
const ledgerOf = ({ id }: Holder) => ledgers()[id] ??= [gift(now())]

const creditsOf = (member: Holder) => ledgerOf(member).reduce((sum, { amount }) => sum + amount, 0)

/** Books a movement; credits that aren't there can't be spent. */
export function bookCredits(member: Holder, amount: number, name: string) {
  // Has to come before the booking. Spending down to exactly zero is allowed.
  if (creditsOf(member) + amount < 0) refuse('算力不足，请先充值')
  ledgerOf(member).unshift({ name, amount, time: now() })
}

/**
 * Without a member the value is 0, and no ledger is created.
 */
export const accountInfo = (member?: Holder) => ({ name: '我的算力', value: member ? creditsOf(member) : 0 })

export const credits: Service['paths'] = {
  ...pointOrders('seek', (id, amount) => bookCredits({ id }, amount, '充值')),
  'seek/hashrategoodslist'(call) {
    const { goods_list, payment_list } = pointOffer(call)
    return {
      goods_list: goods_list.map(({ id, hashrate, price, price_unit }) => ({ id, title: `${hashrate}算力`, price, price_unit })),
      payment_list,
      account_info: accountInfo(visitorOf(call)),
    }
  },
  'seek/hashrateaccountdetail'(call) {
    // Numbers the rows from the oldest, which is 1, so a row keeps its id when newer movements are
    // put in front of it.
    const records = ledgerOf(memberOf(call)).map(({ name, amount, time }, at, all) =>
      ({ id: all.length - at, name, add_time: time, cost: amount > 0 ? `+${amount}` : amount, unit: '算力' }))
    return { datas: pageOf(records, call.data).data }
  },
}
