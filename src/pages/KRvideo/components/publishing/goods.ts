import { reactive } from 'vue'
import type { Id } from '@/api/service'
import { type GoodsCategory, videogoodsget } from '@/api/video'
import { usePagedList } from '@/composables/paged-list'

const size = 20

/** The goods that a post may link, by category and search words. */
export function useLinkableGoods() {
  const filter = reactive({
    categories: [] as GoodsCategory[],
    category: undefined as Id | undefined,
    addcommoditysearchval: '',
  })
  // Words that were typed but not searched for must not reach a later page.
  let keyword = ''

  const list = usePagedList(async page => {
    const reply = await videogoodsget({ page, page_size: size, category_id: filter.category, keyword })
    if (!filter.categories.length) {
      filter.categories = reply.data?.category ?? []
      filter.category = filter.categories[0]?.id
    }
    return reply
  }, { rows: data => data.data, size })

  function confirmsearch() {
    keyword = filter.addcommoditysearchval
    return list.restart()
  }

  return { filter, list, confirmsearch }
}
