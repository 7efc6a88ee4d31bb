/** A grade is ordered, then the service is asked to pay the order, then the provider where that is still needed. */
import { DistributionCreateGradeOrder, DistributionUserUpgradePay, type GradeOrder } from '@/api/group'
import { isOrderWanted } from '@/composables/order'
import { canPay, offeredProviders, orderTexts, payWith } from '@/features/payment/pay'
import { toast } from '@/platform/feedback'
import { system } from '@/platform/system'
import { submitFormOf } from '@/platform/web-form'

/** A browser can't pay through WeChat. For Alipay the service has a form, and what comes off the balance needs none. */
export const isPayable = async (provider: string) => provider !== 'Weixin' || canPay(provider)

/** The pay reply; nothing where the service has made no order, or the member has left before it was to be paid. */
export async function orderGrade(order: GradeOrder, isSheetOpen: () => boolean) {
  const made = (await DistributionCreateGradeOrder(order)).data?.params
  if (!made || !isOrderWanted() || !isSheetOpen()) return
  const isPhone = (await offeredProviders()).length > 0
  return DistributionUserUpgradePay({
    id: made.id,
    payment_id: order.payment_id,
    // The installed web app calls itself "android" or "ios", and would be sent no form.
    application_client_type: isPhone ? system.platform : 'devtools',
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
  if (isOrderWanted() && !submitFormOf(html)) toast('订单支付失败')
  return false
}
