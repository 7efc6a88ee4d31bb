import { onBeforeMount, reactive } from 'vue'
import type { Page, ServiceReply } from '@/api/service'

interface Options {
  /** Rows of a full page, where the service tells neither a total nor a number of pages. */
  size?: number
}

/**
 * A list that comes page by page, the first as soon as the screen is set up. It ends by the total, the number of pages,
 * a short page or an empty one, whichever the service tells.
 */
export function usePagedList<T>(load: (page: number) => Promise<ServiceReply<Page<T>>>, { size = 1 }: Options = {}) {
  const list = reactive({
    rows: [] as T[],
    state: 'waiting' as 'waiting' | 'loading' | 'failed' | 'ended',
    /** Number of the last page that came. */
    page: 0,
    /** Asks the next page, or the one that failed. */
    next: () => list.state === 'loading' || list.state === 'ended' ? Promise.resolve() : ask(due),
    /** Asks the first page again; the old rows stay until it comes. */
    refresh: () => ask(1),
    /** Starts anew for another tab, filter or search. */
    restart() {
      list.rows = []
      list.page = 0
      return ask(1)
    },
  })

  // A reply to an older tab, filter or search comes too late.
  let latest = 0
  let due = 1

  async function ask(page: number) {
    const asked = ++latest
    due = page
    list.state = 'loading'
    try {
      const { data } = await load(page)
      if (asked !== latest) return
      const rows = data.data ?? []
      list.rows = (page === 1 ? rows : [...list.rows, ...rows]) as typeof list.rows
      list.page = page
      due = page + 1
      list.state = hasEnded(data, rows.length) ? 'ended' : 'waiting'
    } catch {
      if (asked === latest) list.state = 'failed'
    }
  }

  function hasEnded({ total, page_total: pages }: Page<T>, came: number) {
    if (!came) return true
    if (total !== undefined) return list.rows.length >= Number(total)
    return pages !== undefined ? list.page >= Number(pages) : came < size
  }

  onBeforeMount(list.next)
  return list
}

export type PagedList<T = unknown> = Omit<ReturnType<typeof usePagedList>, 'rows'> & { rows: T[] }
