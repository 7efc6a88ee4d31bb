import { computed, reactive, ref } from 'vue'
import { goodsDataList } from '@/api/group'
import { usePagedList } from '@/composables/paged-list'

/** The goods that are priced in points, under three tabs: 0 recommended, 1 newest, 2 most wanted. */
export function usePointsGoods(ask = goodsDataList) {
  const tab = ref(0)
  const flag = (own: number) => Number(tab.value === own)
  const list = usePagedList(
    page => ask({ page_size: 5, page, is_top: flag(0), is_new: flag(1), is_hot: flag(2) }),
    { ends: 'pages', endToast: '没有更多了...' },
  )

  function switchTab(chosen: number) {
    tab.value = chosen
    return list.restart()
  }

  /** The member's points come with every page; nothing until the first is there. */
  const integral = computed(() => list.reply && (list.reply.integral ?? 0))
  return reactive({ tab, list, integral, switchTab })
}
