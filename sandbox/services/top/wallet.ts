/** Buying coins. They are the member's `contribute`, and that ledger is the record of her recharges. */
import dayjs from 'dayjs'
import { book, memberById, memberOf } from '../../data/members'
import { type Call, pageOf, refuse, type Service } from '../../service'
import { state } from '../../state'
import { methodOf, payable } from '../payment'
import { groupedBy } from './views'

/**
 * Starts unpaid in create and turns paid only in the callback of payFor.
 */
interface Recharge { id: number, member: number, coins: number, isPaid: boolean }

/**
 * Amounts in coins. The config path and create both work from this list, so a new offer is shown
 * and accepted at once.
 */
const offers = [60, 120, 300, 680, 1280, 3280]
/**
 * Ten coins cost one yuan: 60 coins cost 6, and 1280 cost 128.
 */
const priceOf = (coins: number) => coins / 10
/**
 * Also the mark by which `wallet/recharge/index` finds recharges in the ledger. Changing the text
 * would hide those booked under the old one.
 */
const booked = '充值Veldra币'

const recharges = () => state<Recharge[]>('headline-recharges', () => [])
const rechargeById = (id: unknown) => recharges().find(recharge => recharge.id === Number(id))

/**
 * The coins are booked before `isPaid` is set, so a refusal for a missing member leaves the
 * recharge unpaid.
 */
const payFor = payable('headline-recharge', id => {
  const recharge = rechargeById(id)!
  book(memberById(recharge.member) ?? refuse('用户不存在'), 'contribute', recharge.coins, booked)
  recharge.isPaid = true
})

function create(call: Call) {
  const member = memberOf(call).id
  const { contribute, money } = call.data
  // Coins and price must belong together: 60 with "6.00" passes, 60 with "1" does not.
  const coins = offers.find(coins => coins === Number(contribute) && priceOf(coins) === Number(money)) ?? refuse('充值金额有误')
  // Length plus one is unique only while recharges are never removed.
  const id = recharges().length + 1
  recharges().push({ id, member, coins, isPaid: false })
  return { recharge_id: id }
}

function pay(call: Call) {
  const { id } = memberOf(call)
  const recharge = rechargeById(call.data.recharge_id)
  // An unknown recharge and one of another member are refused alike.
  if (recharge?.member !== id) refuse('充值订单不存在')
  if (recharge.isPaid) refuse('订单已支付')
  const payment = methodOf(call)
  // The amount comes from the stored coins; the request has no say in it.
  const bill = { order: recharge.id, title: `充值 ${recharge.coins} Veldra币`, amount: priceOf(recharge.coins) }
  return { payment, data: payFor(payment.payment, bill) }
}

export const wallet: Service['paths'] = {
  'wallet/recharge/config': () => ({
    data: offers.map(coins => ({ contribute: coins, money: priceOf(coins).toFixed(2) })),
    title_contribute: 'Veldra币',
    title_money: '元',
  }),
  'wallet/recharge/create': create,
  'wallet/recharge/pay': pay,
  'wallet/recharge/index': call => pageOf(groupedBy(
    memberOf(call).ledgers.contribute.filter(({ msg }) => msg === booked),
    ({ time }) => dayjs(time).format('YYYY 年 M 月'),
    ({ time, amount }) => ({ add_time_text: time.slice(5, 16), money: priceOf(amount).toFixed(2) }),
  ), call.data),
}
