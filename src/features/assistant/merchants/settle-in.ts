/** An application to settle in: a new one, or the stored one where the query has an id. */
import { type MerchantRecord, shopapply, shopinfo } from '@/api/seek'
import { showModal, toast } from '@/platform/feedback'
import { proceedTo, useScreen } from '@/platform/screens'
import { useMerchantForm } from './form'

/**
 * Names the three parts of the region, not `region`, because `useMerchantForm` has split it before
 * `save` runs.
 */
const needed = ['idcard_number', 'province', 'city', 'county', 'address', 'idcard_front', 'idcard_back', 'seek_type']

export function useSettleIn(blank: MerchantRecord, nextRoute: string) {
  const screen = useScreen()
  // A missing id becomes NaN, which isn't above 0, so the form starts blank. The id decides
  // nothing else here: `shopinfo` is called without it.
  const isEditing = Number(screen.query.id) > 0

  async function tellReview() {
    const answer = await showModal({ title: '提示', text: '认证审核中,请耐心等待.' }, screen)
    if (answer !== undefined) await proceedTo('/pages/brain/my', screen)
  }

  async function load() {
    const { data } = await shopinfo()
    // Not awaited, so the stored record fills the form while the notice is open.
    if (Number(data?.auth_type) === -1) void tellReview()
    return data
  }

  const merchant = useMerchantForm({
    blank,
    load: isEditing ? load : undefined,
    async save(application, finish) {
      // Returns without calling `finish`, and nothing is sent.
      if (needed.some(field => !application[field])) return toast('请填写完整信息', { duration: 3000 })
      await shopapply(application)
      finish('提交成功', 1500, { icon: 'success', next: nextRoute })
    },
  })

  return { ...merchant, isEditing }
}

export type SettleIn = ReturnType<typeof useSettleIn>
