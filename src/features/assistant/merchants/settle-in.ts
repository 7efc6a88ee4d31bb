/** An application to settle in: a new one, or the stored one where the query has an id. */
import { type MerchantRecord, shopapply, shopinfo } from '@/api/seek'
import { useSubmit } from '@/composables/submit'
import { showModal, toast } from '@/platform/feedback'
import { openScreen, useScreen } from '@/platform/screens'
import { useMerchantForm } from './form'

const needed = ['idcard_number', 'province', 'city', 'county', 'address', 'idcard_front', 'idcard_back', 'seek_type']

async function getInfo() {
  const { data } = await shopinfo()
  if (Number(data?.auth_type) === -1) {
    void showModal({ title: '提示', text: '认证审核中,请耐心等待.' }).then(() => openScreen('/pages/brain/my'))
  }
  return data
}

export function useSettleIn(blank: MerchantRecord, nextRoute: string, waitsForOptions = false) {
  const isEditing = Number(useScreen().query.id) > 0
  const merchant = useMerchantForm({ blank, waitsForOptions, load: isEditing ? getInfo : undefined })

  const handleSubmit = useSubmit(async finish => {
    const application = merchant.record()
    if (needed.some(field => !application[field])) return toast('请填写完整信息', { duration: 3000 })
    await shopapply(application)
    finish('提交成功', 1500, { icon: 'success', step: () => openScreen(nextRoute) })
  })

  return { ...merchant, isEditing, handleSubmit }
}

export type SettleIn = ReturnType<typeof useSettleIn>
