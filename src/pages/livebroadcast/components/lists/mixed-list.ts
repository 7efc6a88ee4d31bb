/** Previews, reviews, the union and favourites: one list of the service, with its filters. */
import { computed, ref, shallowRef, watch } from 'vue'
import { type ListFilter, livelivemix, type MixedList } from '@/api/live'
import type { Id } from '@/api/service'
import { usePagedList } from '@/composables/paged-list'

const pagenum = 20

export function useMixedList(from: string, category: Id = 0) {
  const isUnion = from === 'union'
  /** The union's category, or the order of any other list. */
  const tab = ref<Id>(isUnion ? category : 0)
  const chosen = shallowRef<ListFilter>()
  /** What the first page has brought besides its entries. */
  const head = shallowRef<MixedList | null>()

  const filters = computed(() => (isUnion ? undefined : head.value?.list_menu?.authType) ?? [])
  const filter = computed({ get: () => chosen.value ?? filters.value[0], set: value => chosen.value = value })
  const tabs = computed(() => isUnion
    ? head.value?.categories?.map(({ id, title }) => [id, title] as const)
    : head.value?.list_menu?.sort?.map(({ value, name }) => [value, name] as const))
  const slides = computed(() => head.value?.slide_adv?.map(({ adv_cover }) => ({ images_url: adv_cover })))

  const ask = (page: number) => livelivemix({
    page,
    pagenum,
    authtype: filter.value?.value ?? 1,
    ...isUnion ? { cid: tab.value } : { sort: tab.value },
    from,
  })
  const list = usePagedList(ask, {
    rows: data => data.datas,
    // Adverts stand among the entries without being counted.
    ends: (data, { page }) => Math.ceil(Number(data?.total) / pagenum) < page,
    filter: () => [tab.value, chosen.value],
  })
  watch(() => list.reply, reply => list.page === 1 && (head.value = reply))

  return { list, slides, tabs, tab, filters, filter }
}
