/** What the screens that browse the alliance load, from whichever service keeps the directory. */
import type { Id } from '@/api/service'
import type { AllianceDirectory, CompanyQuery } from '@/api/union'
import { usePagedList } from '@/composables/paged-list'
import { type Start, useLoading, useRows } from '@/composables/record'
import { reload, type Screen } from '@/platform/screens'

/** The trades below one, each with its own; the whole tree unless one is named. */
export const useCategories = (service: AllianceDirectory, parent: () => Id = () => 0, starts?: Start) =>
  useLoading(async () => (await service.settleGoodsIndex({ pid: parent() })).data?.shop_category ?? [], { starts })

export const useBanner = (service: AllianceDirectory, category: () => Id) =>
  useRows(() => service.advlist({ pos_id: 2, shop_category_id: category() }))

type Filter = Omit<CompanyQuery, 'page' | 'page_size'>

/** Twenty companies at a time. The filter is read anew for each page; only an empty one ends it. */
export const useCompanies = (service: AllianceDirectory, filter: () => Filter, starts?: Start) => usePagedList(
  page => service.settleGoodsShoplist({ ...filter(), page, page_size: 20 }),
  { ends: 'empty', starts },
)

/** Follows a search in place: with the list goes all that the screen shows for its trade. */
export function searchAnew(screen: Screen, list: ReturnType<typeof useCompanies>) {
  list.clear()
  void reload(screen)
  return list.restart()
}
