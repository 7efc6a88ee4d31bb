import { toRaw } from 'vue'
import type { ServiceReply } from '@/api/service'
import { toast, whileWaiting } from '@/platform/feedback'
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
  const underWay = new WeakSet<Row>()

  return async (row: Row) => {
    if (underWay.has(toRaw(row))) return
    underWay.add(toRaw(row))
    const { msg } = await whileWaiting(send(row)).finally(() => underWay.delete(toRaw(row)))
    const isOn = !Number(row[mark])
    Object.assign(row, { [mark]: Number(isOn) })
    if (count) Object.assign(row, { [count]: counted(row[count], isOn ? 1 : -1) })
    if (tells) toast(msg)
  }
}
