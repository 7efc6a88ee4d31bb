import type { ServiceReply } from '@/api/service'
import { oneForEach } from '@/composables/one-at-a-time'
import { toast } from '@/platform/feedback'
import { counted } from '@/utils/counts'

interface Toggle<Row> {
  /** The field that is 1 or 0. */
  mark: keyof Row
  /** The field that counts the marks. */
  count?: keyof Row
  /** Shows the reply's message. */
  tells?: boolean
}

/**
 * A like, favourite or follow. The service turns it over with one path for both ways, so the row changes only once it
 * has, and takes no second tap meanwhile.
 */
export function useToggle<Row extends object>(
  send: (row: Row) => Promise<ServiceReply>,
  { mark, count, tells }: Toggle<Row>,
) {
  return oneForEach(async (row: Row) => {
    const { msg } = await send(row)
    const isOn = !Number(row[mark])
    Object.assign(row, { [mark]: Number(isOn) })
    if (count) Object.assign(row, { [count]: counted(row[count], isOn ? 1 : -1) })
    if (tells) toast(msg)
  })
}
