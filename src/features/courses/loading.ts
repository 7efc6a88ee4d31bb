/** How the course screens ask for their lists. */
import { computed, reactive } from 'vue'
import type { BottomMenuItem } from '@/api/group'
import type { Page, PageQuery, ServiceReply } from '@/api/service'
import { usePagedList } from '@/composables/paged-list'
import { type Loading, useLoading } from '@/composables/record'
import { usePlatform } from './platforms'

/** Twenty to a page; a short page isn't the last. */
export const useCourseList = <Row>(
  load: (query: PageQuery) => Promise<ServiceReply<Page<Row>>>,
  options: { starts?: 'later' } = {},
) => usePagedList<Row>(page => load({ page, page_size: 20 }), { ends: 'empty', ...options })

/** A screen's banners, entries and menus, each named by its `func`, and behind them the foot menu. */
export function useBannerLists<Lists extends unknown[]>(...funcs: { [At in keyof Lists]: number | string }) {
  const { banners, asksInTurn } = usePlatform()
  const all: Loading<unknown>[] = [...funcs, 'foot'].map((func, at) => useLoading(async () => {
    const { data } = await banners({ func })
    if (asksInTurn) void all[at + 1]?.load()
    return data ?? []
  }))
  const lists = all.slice(0, -1)

  return {
    lists: lists as { [At in keyof Lists]: Loading<Lists[At]> },
    foot: all.at(-1) as Loading<BottomMenuItem[]>,
    load: () => (asksInTurn ? all.slice(0, 1) : all).forEach(list => void list.load()),
    /** Of all but the foot menu, which shows its own. */
    state: reactive({
      isMissing: computed(() => lists.some(({ data }) => data === undefined)),
      hasFailed: computed(() => lists.some(({ hasFailed }) => hasFailed)),
      retry: () => all.forEach(list => void (list.hasFailed && list.load())),
    }),
  }
}
