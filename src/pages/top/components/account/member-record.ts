import type { ServiceReply } from '@/api/service'
import { type Loading, useRecord, useRows } from '@/composables/record'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'

/** Asks anew each time the screen shows. For a guest it asks nothing, and holds `empty`. */
function forMembers<Data>(loading: Loading<Data>, empty: NoInfer<Data>) {
  if (stored('token')) onShow(loading.load)
  else loading.data = empty
  return loading
}

export const useMemberRecord = <T extends object>(ask: () => Promise<ServiceReply<T | null>>) =>
  forMembers(useRecord(ask), {})

export const useMemberRows = <Row>(ask: () => Promise<ServiceReply<Row[] | null>>) => forMembers(useRows(ask), [])
