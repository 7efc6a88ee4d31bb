/** What sharing earns. */
import dayjs from 'dayjs'
import { type Member, memberOf, teamOrdersOf } from '../../data/members'
import { type Call, pageOf, Reply, type Service } from '../../service'
import { team } from './points'

/** Only what has been paid for, and not given back, earns. */
const sumOf = (orders: ReturnType<typeof teamOrdersOf>) =>
  orders.filter(({ status }) => ['2', '4'].includes(status)).reduce((sum, { reward }) => sum + reward, 0).toFixed(2)

/** The eye hides sums, not single entries. */
const amounts = (member: Member) => ({
  is_display: member.hidesAmounts ? 0 : 1,
  // Takes text that is already formatted, so a hidden sum of 0.00 also reads as asterisks and does
  // not give itself away.
  show: (value: string) => member.hidesAmounts ? '****' : value,
})

/**
 * Works out each sum from the one list of team orders. The total includes what is still pending:
 * sumOf keeps statuses 2 and 4, and the pending line is the share of that with status 2.
 */
function summary(call: Call) {
  const member = memberOf(call)
  const orders = teamOrdersOf(member)
  const { is_display, show } = amounts(member)
  // Counts back from today, so the periods overlap: an order 5 days old is in both the 7-day and
  // the 30-day sum.
  const lately = (days: number) => orders.filter(order => order.days <= days)
  return {
    is_display,
    income_total: { name: '累计收益', value: show(sumOf(orders)) },
    list: [
      { name: '近 7 日收益', value: show(sumOf(lately(7))) },
      { name: '近 30 日收益', value: show(sumOf(lately(30))) },
      { name: '待入账', value: show(sumOf(orders.filter(({ status }) => status === '2'))) },
      { name: '团队人数', value: `${team(member).length + team(member, 2).length} 人` },
    ],
    content: '好友通过您的分享下单，确认收货七日后，佣金自动计入消费券。退款订单不计算收益。',
  }
}

function incomeDetails(call: Call) {
  const member = memberOf(call)
  const { is_display, show } = amounts(member)
  // The tabs: 2 awaiting review, 3 awaiting payment, 4 paid, 5 void.
  const wanted = { 2: '1', 3: '2', 4: '4', 5: '5' }[Number(call.data.tab)]
  // A missing or unknown tab leaves `wanted` undefined, and then every order is listed. Tab 3, for
  // example, lists the orders with status 2.
  const rows = teamOrdersOf(member).filter(({ status }) => !wanted || status === wanted)
    .map(({ buyer, product, days, reward }) => ({
      name: `${buyer} 购买${product.name}`,
      time: dayjs().subtract(days, 'day').format('YYYY-MM-DD 16:08'),
      value: `+${reward.toFixed(2)}`,
    }))
  // The total covers all team orders whichever tab is open, and only the total is masked; the rows
  // keep their amounts.
  return { is_display, income_total: show(sumOf(teamOrdersOf(member))), ...pageOf(rows, call.data, 20) }
}

/**
 * The outer call fixes the kind of list when the paths are registered, the inner one answers
 * requests. Cashback pins the status to 4 and adds the reward to each item; otherwise the caller
 * picks the status, and an empty or missing one lists all.
 */
const orderList = (isCashback: boolean) => (call: Call) => {
  const member = memberOf(call)
  const { is_display, show } = amounts(member)
  const orders = teamOrdersOf(member)
  const status = isCashback ? '4' : call.data.status
  const rows = orders.filter(order => !status || order.status === status).map(({ id, product, reward }) => ({
    id,
    shop_name: '岭南优品旗舰店',
    shop_logo: 'sandbox://images/logo-shop.png',
    items: [{
      images: product.images,
      title: product.name,
      total_price: product.price,
      ...isCashback && { cashback_amount: reward.toFixed(2) },
    }],
  }))
  // Summed from the unfiltered orders, so choosing a status changes the rows but not the total.
  return { is_display, income_total: show(sumOf(orders)), ...pageOf(rows, call.data, 20) }
}

export const income: Service['paths'] = {
  'Distribution/income': summary,
  'Distribution/IncomeDetails': incomeDetails,
  'Distribution/ShareOrders': orderList(false),
  'Distribution/CashbackRecord': orderList(true),
  'Distribution/IsDisplay'(call) {
    // Only the exact text 0 hides the sums; any other value, or none, shows them. The choice is
    // kept on the member, where `amounts` reads it on later calls.
    memberOf(call).hidesAmounts = call.data.is_display === '0'
    return new Reply('设置成功')
  },
}
