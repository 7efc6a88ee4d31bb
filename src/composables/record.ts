import { onBeforeMount, reactive } from 'vue'
import type { ServiceReply } from '@/api/service'
import { Failure } from '@/platform/failures'
import { NoReply } from '@/platform/request'
import { onReload, onShow } from '@/platform/screens'

/** "later" waits for `load` or `restart`; "onShow" also loads anew each time the member returns. */
export type Start = 'now' | 'later' | 'onShow'

export function begin(load: () => unknown, starts: Start) {
  if (starts === 'now') onBeforeMount(() => void load())
  if (starts === 'onShow') onShow(load)
}

/** What a failed load reads, beside its retry. */
export const reasonOf = (failure: unknown) =>
  failure instanceof Failure && !(failure instanceof NoReply) ? failure.message : '加载失败'

/** Something that a screen asks for; `WhenLoaded` or `LoadState` stands in its place until it is there. */
export interface Loading<Data> {
  /** Nothing until it is there. */
  data: Data | undefined
  /** Whether the latest call failed, and why. */
  readonly hasFailed: boolean
  failure: string
  /** Asks, also anew: what is there stays until the next one comes. Never rejects. */
  load: () => Promise<void>
  /** Asks for another tab, filter or search: what is there goes at once. */
  restart: () => Promise<void>
}

/** Whatever `ask` makes of one call or several. Only its latest answer counts. */
export function useLoading<Data>(ask: () => Promise<Data>, { starts = 'now' }: { starts?: Start } = {}) {
  let latest = 0
  let answered = 0
  const loading: Loading<Data> = reactive({
    data: undefined,
    failure: '',
    get hasFailed() {
      return !!loading.failure
    },
    async load() {
      const asked = ++latest
      loading.failure = ''
      try {
        const data = await ask()
        if (asked === latest) loading.data = data
      } catch (failure) {
        if (asked === latest) loading.failure = reasonOf(failure)
      }
      answered = Math.max(answered, asked)
    },
    restart() {
      loading.data = undefined
      return loading.load()
    },
  })
  begin(loading.load, starts)
  onReload({
    load: async () => latest ? loading.load() : undefined,
    comesOnShow: starts === 'onShow',
    get hasFailed() { return loading.hasFailed },
    get isUnderWay() { return answered < latest },
  })
  return loading
}

/** One record of a service; an empty one where the service has none. */
export const useRecord = <T extends object>(ask: () => Promise<ServiceReply<T | null>>, options?: { starts?: Start }) =>
  useLoading<Partial<T>>(async () => (await ask()).data || {}, options)

type Rows<Row> = Row[] | { data?: Row[] | null } | null

/** A list that comes whole, by itself or as its only page; an empty one where the service has none. */
export const useRows = <Row>(ask: () => Promise<ServiceReply<Rows<Row>>>, options?: { starts?: Start }) =>
  useLoading(async () => {
    const { data } = await ask()
    const rows = Array.isArray(data) ? data : data?.data
    return Array.isArray(rows) ? rows : []
  }, options)
