/** The goods that a partner has chosen for the own shop, and its switches. Unsaved, they outlast a reload alone. */
import { reactive, watch } from 'vue'
import { DistributionselectGoods, DistributionselectGoodsSave, type ShopGoods, type ShopSwitches } from '@/api/group'
import { oneAtATime } from '@/composables/one-at-a-time'
import { usePagedList } from '@/composables/paged-list'
import { useSubmit } from '@/composables/submit'
import { toast } from '@/platform/feedback'
import { reloadScreens, useScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { pageSize, paging } from '../../distribution'

declare module '@/platform/storage' {
  interface StoredValues {
    /** What the member has changed and not saved. */
    tab_selection: ShopSwitches
  }
}

export function useSelection() {
  if (!useScreen().isRestored) forget('tab_selection')
  const changed = stored('tab_selection')
  const form = reactive<ShopSwitches>(
    changed ?? { synchronizationvideo: 1, open_select_goods: 1, open_category: 0, goods_ids: '' },
  )
  // Only the first reply fills the form: a later one would undo what the member has changed meanwhile.
  let isFilled = !!changed
  // At once, or the first reply would count as a change.
  watch(form, () => isFilled && store('tab_selection', form), { flush: 'sync' })
  const list = usePagedList(async page => {
    // Asked for no goods, the service would answer with the saved ones.
    if (isFilled && !form.goods_ids) return { code: 1, msg: '', data: { ...form, data: [] } }
    return DistributionselectGoods({ page, page_size: pageSize, goods_ids: form.goods_ids })
  }, paging)

  watch(() => list.reply, reply => {
    if (isFilled || !reply || reply.redirect) return
    form.goods_ids = String(reply.goods_ids ?? form.goods_ids)
    form.synchronizationvideo = reply.synchronizationvideo ?? form.synchronizationvideo
    form.open_select_goods = reply.open_select_goods ?? form.open_select_goods
    form.open_category = reply.open_category ?? form.open_category
    isFilled = true
  })

  function getGoodsIds({ goods_ids }: Pick<ShopSwitches, 'goods_ids'>) {
    form.goods_ids = goods_ids
    void list.restart()
  }

  const deleteGoods = oneAtATime((goods: ShopGoods) => {
    form.goods_ids = form.goods_ids.split(',').filter(id => id !== String(goods.id)).join()
    list.remove(goods)
  })

  const formSubmit = useSubmit(async () => {
    const { msg } = await DistributionselectGoodsSave({
      synchronizationvideo: String(form.synchronizationvideo),
      open_select_goods: String(form.open_select_goods),
      open_category: String(form.open_category),
      goods_ids: form.goods_ids,
    })
    forget('tab_selection')
    toast(msg, { icon: 'success', duration: 3000 })
    await reloadScreens()
  }, { isRepeatable: true })

  return { form, list, getGoodsIds, deleteGoods, formSubmit }
}
