/** A grade is ordered, then the service is asked to pay the order, then the provider where that is still needed. */
import { DistributionCreateGradeOrder, DistributionUserUpgradePay, type GradeOrder } from '@/api/group'
import { orderTexts, payWith } from '@/features/payment/pay'
import { $getCurrentEnvironment } from '@/platform/client'
import { hideLoading, showLoading, toast } from '@/platform/feedback'
import { system } from '@/platform/system'
import { submitFormOf } from '@/platform/web-form'

/** The pay reply; nothing where the service has made no order. */
export async function orderGrade(order: GradeOrder) {
  showLoading('加载中...')
  try {
    const made = (await DistributionCreateGradeOrder(order)).data?.params
    return made && await DistributionUserUpgradePay({
      id: made.id,
      payment_id: order.payment_id,
      application_client_type: system.platform,
    })
  } finally {
    hideLoading()
  }
}

type GradePayReply = NonNullable<Awaited<ReturnType<typeof orderGrade>>>

/** True once the grade is paid for. A browser that is sent a form leaves for the provider's own page. */
export async function payGrade({ data }: GradePayReply, provider: string) {
  if (Number(data?.is_success) === 1) {
    toast('订单支付成功', { icon: 'success' })
    return true
  }
  const { html } = Object(data?.data)
  if (html && $getCurrentEnvironment() !== 'app') {
    if (!submitFormOf(html)) toast('订单支付失败')
    return false
  }
  return await payWith(provider, data?.data, { ...orderTexts, unknown: '暂不支持此支付方式' }) === 'paid'
}
