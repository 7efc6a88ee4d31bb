import { reactive } from 'vue'
import type { ServiceReply } from '@/api/service'

/** Something that a screen asks for; `WhenLoaded` or `LoadState` stands in its place until it is there. */
export interface Loading<Data> {
  /** Nothing until it is there. */
  data: Data | undefined
  /** Whether the latest call failed. */
  hasFailed: boolean
  /** Asks, also anew: what is there stays until the next one comes. Never rejects. */
  load: () => Promise<void>
  /** Asks for another tab, filter or search: what is there goes at once. */
  restart: () => Promise<void>
}

/** Whatever `ask` makes of one call or several. Only its latest answer counts. */
export function useLoading<Data>(ask: () => Promise<Data>) {
  let latest = 0
  const loading: Loading<Data> = reactive({
    data: undefined,
    hasFailed: false,
    async load() {
      const asked = ++latest
      loading.hasFailed = false
      try {
        const data = await ask()
        if (asked === latest) loading.data = data
      } catch {
        if (asked === latest) loading.hasFailed = true
      }
    },
    restart() {
      loading.data = undefined
      return loading.load()
    },
  })
  return loading
}

/** One record of a service; an empty one where the service has none. */
export const useRecord = <T extends object>(ask: () => Promise<ServiceReply<T | null>>) =>
  useLoading<Partial<T>>(async () => (await ask()).data || {})

/** A list that comes whole; an empty one where the service has none. */
export const useRows = <Row>(ask: () => Promise<ServiceReply<Row[] | null>>) => useLoading(async () => {
  const { data } = await ask()
  return Array.isArray(data) ? data : []
})
