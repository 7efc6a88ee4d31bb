import type { ServiceReply } from '@/api/service'
import { useRecord } from '@/composables/record'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'

/** A record of the member's, asked anew each time the screen shows. A guest's is empty. */
export function useMemberRecord<T extends object>(ask: () => Promise<ServiceReply<T | null>>) {
  const record = useRecord(ask)
  if (stored('token')) onShow(record.load)
  else record.data = {}
  return record
}
