import { reactive, toRaw, watch } from 'vue'
import type { Page, ServiceReply } from '@/api/service'
import { toast } from '@/platform/feedback'
import { onReload } from '@/platform/screens'
import { begin, reasonOf, type Start } from './record'

export interface PagedList<Row = unknown, Data = unknown> {
  rows: Row[]
  /** "idle": nothing asked yet. */
  state: 'idle' | 'waiting' | 'loading' | 'failed' | 'ended'
  /** Why the latest call has failed. */
  failure: string
  /** Number of the last page that came. */
  page: number
  /** The `data` of the latest reply, for what it tells besides the rows. */
  reply?: Partial<Data>
  /** Asks the next page, or the one that failed. */
  next: () => Promise<void>
  /** Asks the next page of a list that has begun, also whether one that has ended has grown since. */
  askAgain: () => Promise<void>
  /** Asks the first page again; the old rows stay until it comes. */
  refresh: () => Promise<void>
  /** Starts anew for another tab, filter or search. */
  restart: () => Promise<void>
  /** Empties the list and asks nothing until it is started again. */
  clear: () => void
  /** Takes out a row that the service has deleted. */
  remove: (row: Row) => void
}

interface Options<Row, Data> {
  /** What tells the last page, besides an empty one. Unnamed, the first of "total", "pages" and "short" that can. */
  ends?: 'total' | 'pages' | 'short' | 'empty' | ((data: Data, held: { rows: number, page: number }) => boolean)
  /** What a row is known by. Where others are added in front, a later page repeats some rows, which are left out. */
  id?: (row: Row) => unknown
  /** Rows of a full page. */
  size?: number
  /** Shown for a second when the last of several pages has come. */
  endToast?: string
  starts?: Start
  /** False for a feed that the member is in the middle of: a save elsewhere doesn't bring it back to its first page. */
  reloads?: boolean
  /** The tab, filter or search that the rows belong to: when it changes, the list starts anew. */
  filter?: () => unknown
}

type Load<Data> = (page: number) => Promise<ServiceReply<Data>>
type RowsOf<Data, Row> = (data: NonNullable<Data>) => Row[] | null | undefined

/** A list that comes page by page. Its rows stand under `data`, or where `rows` finds them. */
export function usePagedList<Row, Data>(
  load: Load<Data>,
  options: Options<Row, Data> & { rows: RowsOf<Data, Row> },
): PagedList<Row, Data>
export function usePagedList<Row, Data = Page<Row>>(
  load: Load<Data & Page<Row>>,
  options?: Options<Row, Data>,
): PagedList<Row, Data>
export function usePagedList<Row>(
  load: Load<Page<Row>>,
  options: Options<Row, Page<Row>> & { rows?: RowsOf<Page<Row>, Row> } = {},
) {
  const { rows: rowsOf = data => data.data, size, endToast, starts = 'now', reloads = true, filter, id } = options

  // A reply to an older tab, filter or search comes too late.
  let latest = 0
  let isFirstDue = true
  let fullPage = 0
  let pagesWithRows = 0
  let hasLostRows = false

  const list: PagedList<Row, Page<Row>> = reactive({
    rows: [],
    state: 'idle',
    failure: '',
    page: 0,
    reply: undefined,
    next: async () => list.state === 'waiting' || list.state === 'failed' ? ask() : undefined,
    askAgain: async () => list.state === 'idle' || list.state === 'loading' ? undefined : ask(),
    refresh() {
      isFirstDue = true
      return ask()
    },
    restart() {
      list.clear()
      return list.refresh()
    },
    clear() {
      latest++
      Object.assign(list, { rows: [], page: 0, state: 'idle' })
    },
    remove(row: Row) {
      const at = list.rows.findIndex(held => toRaw(held) === toRaw(row))
      if (at < 0) return
      list.rows.splice(at, 1)
      hasLostRows = true
      // A page on its way may have been cut before the row was gone.
      if (list.state === 'loading' || (list.state === 'waiting' && !list.rows.length)) void ask()
    },
  })

  /** What is on show anew, so that a member who comes back finds her place; no more than twenty pages of it. */
  function renew() {
    isFirstDue = true
    return ask(Math.min(Math.max(pagesWithRows, 1), 20))
  }

  /** Behind a deleted row all others move up, so the next row may stand on a page that is partly known. */
  function due() {
    if (isFirstDue) return { page: 1, known: 0 }
    if (!hasLostRows) return { page: pagesWithRows + 1, known: 0 }
    return { page: Math.floor(list.rows.length / fullPage) + 1, known: list.rows.length % fullPage }
  }

  async function ask(pages = 1) {
    const asked = ++latest
    const { page, known } = due()
    list.state = 'loading'
    try {
      const replies = await Promise.all(Array.from({ length: pages }, (_, at) => load(page + at)))
      if (asked !== latest) return
      replies.forEach(({ data }, at) => take(data, page + at, known))
      if (pages === 1) tellEnd()
    } catch (failure) {
      if (asked !== latest) return
      list.state = 'failed'
      list.failure = reasonOf(failure)
    }
  }

  function tellEnd() {
    const { state, reply, page } = list
    if (endToast && state === 'ended' && Number(reply?.page_total ?? page) > 1) toast(endToast, { duration: 1000 })
  }

  function take(data: Page<Row> | null, page: number, known: number) {
    const found = data && rowsOf(data)
    const came = Array.isArray(found) ? found : []
    if (page === 1) fullPage = came.length
    const held = isFirstDue ? [] : list.rows as Row[]
    const ids = new Set(id && held.map(id))
    const fresh = came.slice(known).filter(row => !id || !ids.has(id(row)))
    list.rows = [...held, ...fresh]
    if (isFirstDue || !fresh.length) hasLostRows = false
    list.page = page
    pagesWithRows = came.length ? page : page - 1
    list.reply = data ?? {}
    isFirstDue = false
    list.state = !data || came.length <= known || isLast(data, came.length) ? 'ended' : 'waiting'
  }

  function isLast(data: Page<Row>, came: number) {
    const { total, page_total: pages } = data
    const { ends = total != null ? 'total' : pages != null ? 'pages' : 'short' } = options
    if (typeof ends === 'function') return ends(data, { rows: list.rows.length, page: list.page })
    return {
      total: list.rows.length >= Number(total),
      pages: list.page >= Number(pages),
      short: came < (size ?? 1),
      empty: false,
    }[ends]
  }

  begin(renew, starts)
  onReload({
    load: async () => reloads && list.state !== 'idle' ? renew() : undefined,
    comesOnShow: starts === 'onShow',
    retry: list.next,
    get hasFailed() { return list.state === 'failed' },
    get isUnderWay() { return list.state === 'loading' },
  })
  if (filter) watch(filter, list.restart, { deep: true })
  return list
}
