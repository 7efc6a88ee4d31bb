/** Lists of articles, among which the service places its adverts. */
import { type AdvertSlot, articleDatalist, type ArticleQuery, type ListEntry } from '@/api/top'
import { usePagedList } from '@/composables/paged-list'
import { onReachBottom } from '@/platform/screens'

export const isAdvertSlot = (entry: ListEntry): entry is AdvertSlot => Number(entry.id) === 0

/** The pages tell the end: `total` doesn't count the adverts. */
export const useArticles = (query: () => Omit<ArticleQuery, 'page'>) =>
  usePagedList(page => articleDatalist({ ...query(), page }), { ends: 'pages', endToast: '没有更多了...' })

/** Asks at the bottom even when it has ended. */
export function useEndlessArticles(query: Parameters<typeof useArticles>[0]) {
  const list = useArticles(query)
  onReachBottom(list.askAgain)
  return list
}
