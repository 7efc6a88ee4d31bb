/** A grade is ordered, then the service is asked to pay the order, then the provider where that is still needed. */
import { DistributionCreateGradeOrder, DistributionUserUpgradePay, type GradeOrder, userinfo } from '@/api/group'
import { beginAnew, putAtStake, whileUnderWay } from '@/composables/doubts'
import { isOrderWanted, untilShown } from '@/composables/order'
import { hasProvider, orderTexts, payWith } from '@/features/payment/pay'
import { toast } from '@/platform/feedback'
import { onShow, reloadScreens, useScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { system } from '@/platform/system'
import { submitFormOf } from '@/platform/web-form'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The grade that is being paid for on a provider's page. */
    tab_grade: string
  }
}

/** The pay reply; nothing where the service has made no order, or the member has left before it was to be paid. */
export async function orderGrade(order: GradeOrder, provider: string, isSheetOpen: () => boolean) {
  const made = (await DistributionCreateGradeOrder(order)).data?.params
  const isPaidThere = await hasProvider(provider)
  if (!made || !isOrderWanted() || !isSheetOpen()) return
  // What no provider is asked for comes off the balance with this call.
  if (!isPaidThere) putAtStake()
  return DistributionUserUpgradePay({
    id: made.id,
    payment_id: order.payment_id,
    application_client_type: system.platform,
  })
}

type GradePayReply = NonNullable<Awaited<ReturnType<typeof orderGrade>>>

/** Whether the balance has paid already, and no provider is needed. */
export const isSettled = ({ data }: GradePayReply) => Number(data?.is_success) === 1

const isBought = (grade: string) => async () => (await userinfo()).data?.grade_name === grade

/** Ends once the grade is booked. Who is sent a form leaves for the provider's own page: see `useReturn`. */
export async function payGrade(reply: GradePayReply, provider: string, grade = '') {
  if (isSettled(reply)) {
    toast('订单支付成功', { icon: 'success' })
    return reloadScreens()
  }
  const order = reply.data?.data
  const { html } = Object(order)
  if (html) {
    if (!isOrderWanted()) return
    store('tab_grade', grade)
    // What she pays there is unclear until she is back.
    if (submitFormOf(html)) return false
    toast('订单支付失败')
  } else if (await payWith(provider, order, orderTexts) === 'paid') {
    return untilShown(isBought(grade))
  }
}

/** The provider's page tells the app nothing. Back from there, she reads what has become of her purchase. */
export function useReturn() {
  const screen = useScreen()
  onShow(async () => {
    const grade = stored('tab_grade')
    if (!grade) return
    forget('tab_grade')
    const booking = untilShown(async () => {
      const isBooked = await isBought(grade)()
      if (isBooked) beginAnew(screen)
      return isBooked
    }, '若已付款，稍后生效')
    if (await whileUnderWay(screen.shownUrl, booking)) toast(orderTexts.paid)
  })
}
