/** Buying compute points, and their ledger. */
import dayjs from 'dayjs'
import { pointOffer, pointOrders } from '../../data/point-shop'
import type { Call, Service } from '../../service'
import { accountFor, accountOf, book } from './accounts'

function ledger(call: Call) {
  const { ledger } = accountOf(call)
  const yearOf = ({ time }: { time: number }) => dayjs(time).year()
  // A `Set` keeps the order of first sight, so a ledger that stands newest first gives the newest
  // year first. Gains become text with a sign, 1000 as '+1000', while -8 stays a number.
  return [...new Set(ledger.map(yearOf))].map(year => ({
    year,
    list: ledger.filter(line => yearOf(line) === year).map(({ name, amount, time }) =>
      ({ name, add_time: dayjs(time).format('MM-DD HH:mm'), cost: amount > 0 ? `+${amount}` : amount, unit: '算力' })),
  }))
}

/**
 * A purchase is booked as a positive amount, so the ledger shows it with a plus sign.
 */
export const points: Service['paths'] = {
  ...pointOrders('studio', (id, bought) => book(accountFor({ id }), bought, '充值')),
  'digitai/goodslist': pointOffer,
  'digitai/accountdetail': call => ({ datas: ledger(call) }),
}
