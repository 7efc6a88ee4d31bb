/** How the course screens ask for their lists. */
import { computed, reactive } from 'vue'
import type { BottomMenuItem } from '@/api/group'
import type { Page, PageQuery, ServiceReply } from '@/api/service'
import { usePagedList } from '@/composables/paged-list'
import { type Loading, type Start, useLoading } from '@/composables/record'
import { usePlatform } from './platforms'

/** Twenty to a page; a short page isn't the last. */
export const useCourseList = <Row>(
  load: (query: PageQuery) => Promise<ServiceReply<Page<Row>>>,
  options: { starts?: Start } = {},
) => usePagedList<Row>(page => load({ page, page_size: 20 }), { ends: 'empty', ...options })

/** A screen's banners, entries and menus, each named by its `func`, and the foot menu. */
export function useBannerLists<Lists extends unknown[]>(funcs: { [At in keyof Lists]: number | string }) {
  const { banners } = usePlatform()
  const [foot, ...lists] = ['foot', ...funcs].map(func =>
    useLoading<unknown>(async () => (await banners({ func })).data ?? []))

  return {
    lists: lists as { [At in keyof Lists]: Loading<Lists[At]> },
    foot: foot as Loading<BottomMenuItem[]>,
    /** Of all but the foot menu, which shows its own. */
    state: reactive({
      isMissing: computed(() => lists.some(({ data }) => data === undefined)),
      failure: computed(() => lists.find(({ hasFailed }) => hasFailed)?.failure),
    }),
  }
}
