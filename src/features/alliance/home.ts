/** A home of the alliance stands on one level of the trades: the first, or with `func` in its query the second. */
import { computed, reactive } from 'vue'
import type { Id } from '@/api/service'
import type { AllianceCategory, AllianceDirectory } from '@/api/union'
import { useRecord } from '@/composables/record'
import { decode, openScreen, useScreen } from '@/platform/screens'
import { searchAnew, useBanner, useCategories, useCompanies } from './directory'
import { allianceLink, categoryLink } from './links'
import { isAll, openSearch, useCompanySearch } from './search'

export const allCategories: AllianceCategory = { id: '', name: '全部', template_type: 'default', icon: '', children: [] }

/** `pid` is the union whose members are listed. */
export function useAllianceHome(service: AllianceDirectory, pid: Id | undefined) {
  const screen = useScreen()
  const { query } = screen
  const isSecondLevel = !!query.func
  const { func = 0, title = '', k = '' } = isSecondLevel ? query : {}
  let funcs: Id = isSecondLevel && query.funcs || func

  const search = useCompanySearch({ func, categoryName: decode(title), words: decode(k) })
  const filter = reactive<{ pid?: Id, category_id: Id }>({ pid, category_id: '' })
  const list = useCompanies(service, () => ({ ...filter, keywords: search.words, city_id: search.cityId }))
  const strip = useRecord(() => service.settleGoodsIndex({ pid: isSecondLevel ? search.func : 0 }))
  const allTrades = isSecondLevel && useCategories(service)
  /** The search's choice. The first level's strip has it already. */
  const tree = computed(() => allTrades || { ...strip, data: strip.data && (strip.data.shop_category ?? []) })
  const banner = useBanner(service, () => search.func)

  function nextLevel(category: AllianceCategory) {
    if (!isSecondLevel || !category.children?.length) return categoryLink(category)
    return allianceLink('threeLevel', { func: category.id, title: category.name })
  }

  function choose(category: AllianceCategory) {
    Object.assign(filter, { pid, category_id: category.id })
    if (category.template_type === 'default') return list.restart()
    list.clear()
    return openScreen(nextLevel(category))
  }

  /** Within a trade the search runs in place, over all unions. */
  function find() {
    if (isAll(funcs)) return openSearch(search)
    funcs = search.categoryId
    Object.assign(filter, { pid: undefined, category_id: funcs })
    return searchAnew(screen, list)
  }

  return { search, filter, list, strip, tree, banner, choose, find }
}
