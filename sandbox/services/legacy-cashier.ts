/** The legacy backend's cashier, which knows only the bank transfer. */
import { forLegacyMember, legacyMemberOf } from '../data/legacy-accounts'
import { allOrders, handInVoucher, type Order, ordersOf, placeOrder } from '../data/legacy/orders'
import { type Call, refuse } from '../service'
import { legacyService } from './legacy'

/** Price and months of a recruiter's VIP, by `vid`. */
const vipCards: Record<string, [number, number]> = { 1: [199, 1], 2: [1680, 12] }

/**
 * Searches the caller's orders of the given type, so another member's order counts as missing.
 * Both sides are compared as text, which lets a numeric id match the text in the call.
 */
function ownOrder(call: Call, key: keyof Order, value?: string) {
  return ordersOf(legacyMemberOf(call).id, call.data.type ?? '').find(order => String(order[key]) === String(value))
    ?? refuse('订单不存在')
}

/**
 * Hands the order back unless it has a voucher, so it can wrap a lookup.
 */
const unpaid = (order: Order) => order.voucher ? refuse('该订单已提交转账凭证，无需重复提交') : order

export default legacyService({
  'pay.pay'(call) {
    // This first step finds the order by id; the later ones use the orderno that is returned here.
    const { orderno, total } = unpaid(ownOrder(call, 'id', call.data.orderid))
    return { order: { orderno, total } }
  },
  'employ.company.buyvip': forLegacyMember(({ id }, { data }) => {
    const card = vipCards[data.vid ?? '']
    if (!card) return { error: 1, result: { message: '该会员套餐已下架' } }
    // The card spreads into price and months, so vid 2 orders 1680 for 12 months. Joining jid and
    // vid keeps the orders of different jid values apart.
    return { orderid: placeOrder(id, 'evo', `${data.jid}/${data.vid}`, ...card).id, type: 'evo' }
  }),
  'pay.pay.offline'(call) {
    // The result is not needed; the call refuses when the order is not the member's own.
    ownOrder(call, 'orderno', call.data.ordersn)
    return {
      offline: {
        bankname: '岭南商业银行天河支行',
        banknum: '6200 0000 1234 5678 901',
        mobile: '广州商友网络科技有限公司',
        wxqrcode: 'sandbox://images/qrcode-31.png',
        alipayqrcode: 'sandbox://images/qrcode-32.png',
      },
    }
  },
  'pay.pay.offlineupload'(call) {
    const order = unpaid(ownOrder(call, 'orderno', call.data.ordersn))
    const form = call.data.diyform as { f_data?: { pay?: { images?: { url?: string }[] } } } | undefined
    // A missing form, an empty picture list and an empty address all end in the refusal.
    handInVoucher(order, form?.f_data?.pay?.images?.[0]?.url || refuse('请上传转账截图'))
    return { message: '凭证已提交，请等待审核。' }
  },
  /** The sandbox's own: the clerk checks the member's vouchers at once. */
  'sandbox.orders.check': forLegacyMember(({ id }) => {
    for (const order of allOrders()) {
      // A check time still ahead is pulled back to now, and one already past stays. Orders without
      // checkedAt are left alone.
      if (order.memberId === id && order.checkedAt) order.checkedAt = Math.min(order.checkedAt, Date.now())
    }
    return {}
  }),
})
