import { reactive } from 'vue'
import type { ServiceReply } from '@/api/service'

/** One record of a service, and whether the latest call for it failed; `LoadState` stands in its place meanwhile. */
export function useRecord<T extends object>(ask: () => Promise<ServiceReply<T>>) {
  const record = reactive({
    /** Nothing until it is there; an empty one where the service has none. */
    data: undefined as Partial<T> | undefined,
    hasFailed: false,
    /** Asks, also anew: the old record stays until the next one comes. */
    async load() {
      record.hasFailed = false
      try {
        record.data = ((await ask()).data || {}) as typeof record.data
      } catch {
        record.hasFailed = true
      }
    },
  })
  return record
}
