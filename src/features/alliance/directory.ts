/** What the screens that browse the alliance load, from whichever service keeps the directory. */
import type { Id } from '@/api/service'
import type { AllianceDirectory, CompanyQuery } from '@/api/union'
import { usePagedList } from '@/composables/paged-list'
import { useLoading, useRows } from '@/composables/record'

/** The trades below one, each with its own; the whole tree unless one is named. */
export const useCategories = (service: AllianceDirectory, parent: () => Id = () => 0) =>
  useLoading(async () => (await service.settleGoodsIndex({ pid: parent() })).data?.shop_category ?? [])

export const useBanner = (service: AllianceDirectory, category: () => Id) =>
  useRows(() => service.advlist({ pos_id: 2, shop_category_id: category() }))

type Filter = Omit<CompanyQuery, 'page' | 'page_size'>

/** Twenty companies at a time, once started. The filter is read anew for each page; only an empty one ends it. */
export const useCompanies = (service: AllianceDirectory, filter: () => Filter) => usePagedList(
  page => service.settleGoodsShoplist({ ...filter(), page, page_size: 20 }),
  { ends: 'empty', stopsOnFailure: true, starts: 'later' },
)
