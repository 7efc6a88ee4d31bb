/** The member's four ledgers: where each is asked for, and how one of its records reads. */
import { type LedgerRecord, userBalanceIndex, usercontributeList, userIntegralIndex, userSigninList } from '@/api/group'
import type { Page, PageQuery, ServiceReply } from '@/api/service'

export interface LedgerLine {
  title: string
  time: string
  isCredit: boolean
  /** Without its sign. */
  amount: string
  /** What was left after it. */
  rest?: string
}

/**
 * Turns a list call into one that takes a page number and answers with lines in place of rows.
 * `Row` comes from the call, so `read` is checked against that ledger's own record.
 */
const ledger = <Row>(ask: (query: PageQuery) => Promise<ServiceReply<Page<Row>>>, read: (row: Row) => LedgerLine) =>
  async (page: number): Promise<ServiceReply<Page<LedgerLine>>> => {
    const reply = await ask({ page })
    // The other parts of the reply pass through unchanged. A reply without data becomes an empty
    // list with an undefined total.
    return { ...reply, data: { total: reply.data?.total, data: reply.data?.data?.map(read) ?? [] } }
  }

/**
 * Both 1 and '1' count as credit, anything else as a debit. The amount is left to each ledger,
 * since its field differs.
 */
const movement = ({ msg, add_time_time, type }: LedgerRecord) =>
  ({ title: msg, time: add_time_time, isCredit: Number(type) === 1 })

export const ledgers = {
  signIns: ledger(userSigninList, row =>
    ({ title: '签到获得', time: row.signin_date, isCredit: true, amount: `${row.integral} 积分` })),
  points: ledger(userIntegralIndex, row => ({ ...movement(row), amount: `${row.operation_integral} 积分` })),
  vouchers: ledger(userBalanceIndex, row =>
    ({ ...movement(row), amount: `￥${row.operation_balance}`, rest: `剩余消费券：￥${row.new_balance}` })),
  contribution: ledger(usercontributeList, row =>
    ({ ...movement(row), amount: `￥${row.operation_contribute}`, rest: `剩余贡献值：￥${row.new_contribute}` })),
}
