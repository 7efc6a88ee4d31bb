/** A grade is ordered, then the service is asked to pay the order, then the provider where that is still needed. */
import { DistributionCreateGradeOrder, DistributionUserUpgradePay, type GradeOrder, userinfo } from '@/api/group'
import { isOrderWanted, untilShown } from '@/composables/order'
import { useRecord } from '@/composables/record'
import { orderTexts, payWith } from '@/features/payment/pay'
import { toast } from '@/platform/feedback'
import { onShow } from '@/platform/screens'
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
export async function orderGrade(order: GradeOrder, isSheetOpen: () => boolean) {
  const made = (await DistributionCreateGradeOrder(order)).data?.params
  if (!made || !isOrderWanted() || !isSheetOpen()) return
  return DistributionUserUpgradePay({
    id: made.id,
    payment_id: order.payment_id,
    application_client_type: system.platform,
  })
}

type GradePayReply = NonNullable<Awaited<ReturnType<typeof orderGrade>>>

/** Whether the balance has paid already, and no provider is needed. */
export const isSettled = ({ data }: GradePayReply) => Number(data?.is_success) === 1

/** True once the grade is paid for. Who is sent a form leaves for the provider's own page: see `useReturn`. */
export async function payGrade(reply: GradePayReply, provider: string, grade = '') {
  if (isSettled(reply)) {
    toast('订单支付成功', { icon: 'success' })
    return true
  }
  const order = reply.data?.data
  const { html } = Object(order)
  if (!html) return await payWith(provider, order, orderTexts) === 'paid'
  if (!isOrderWanted()) return false
  store('tab_grade', grade)
  if (!submitFormOf(html)) toast('订单支付失败')
  return false
}

/** The provider's page tells the app nothing. Back from there, she reads what has become of her purchase. */
export function useReturn() {
  const member = useRecord(userinfo, { starts: 'later' })
  onShow(async () => {
    const grade = stored('tab_grade')
    if (!grade) return
    forget('tab_grade')
    await member.load()
    const isBought = () => member.data?.grade_name === grade
    await untilShown(isBought, '若已付款，稍后生效')
    if (isBought()) toast(orderTexts.paid)
  })
}
