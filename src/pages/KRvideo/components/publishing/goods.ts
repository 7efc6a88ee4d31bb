/*
 * Pages through the goods 20 at a time, with a filter that each request reads afresh. The
 * categories come with the goods themselves, so the filter is completed from a reply.
 */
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

  const list = usePagedList(async page => {
    const { category: category_id, addcommoditysearchval: keyword } = filter
    const reply = await videogoodsget({ page, page_size: size, category_id, keyword })
    // The first request goes out without a category. The first one in its reply is then marked as
    // chosen, and page 2 is asked for with that id. Later replies leave her choice alone.
    if (!filter.categories.length) {
      filter.categories = reply.data?.category ?? []
      filter.category = filter.categories[0]?.id
    }
    return reply
  }, { rows: data => data.data, size })

  return { filter, list, confirmsearch: list.restart }
}
