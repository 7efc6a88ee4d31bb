/** A grade is ordered, then the service is asked to pay the order, then the provider where that is still needed. */
import { DistributionCreateGradeOrder, DistributionUserUpgradePay, type GradeOrder } from '@/api/group'
import { handOver, isOrderWanted } from '@/composables/order'
import { orderTexts, payWith } from '@/features/payment/pay'
import { toast } from '@/platform/feedback'
import { system } from '@/platform/system'
import { submitFormOf } from '@/platform/web-form'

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

/** True once the grade is paid for. Who is sent a form leaves for the provider's own page. */
export async function payGrade(reply: GradePayReply, provider: string) {
  if (isSettled(reply)) {
    toast('订单支付成功', { icon: 'success' })
    return true
  }
  const order = reply.data?.data
  const { html } = Object(order)
  if (!html) return await payWith(provider, order, orderTexts) === 'paid'
  if (!isOrderWanted()) return false
  handOver()
  if (!submitFormOf(html)) toast('订单支付失败')
  return false
}
