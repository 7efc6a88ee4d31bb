import { oneForEach } from '@/composables/one-at-a-time'
import { type Modal, toast } from '@/platform/feedback'
import { reloadScreens } from '@/platform/screens'
import { untilGone } from './outcome'
import { type Listed, wantsToDelete } from './questions'

/** Deletes a row, and tells so in the service's words where `remove` gives them. */
export type Removal<Row> = (row: Row) => Promise<{ msg: string } | void>

/** Takes a row out of its list once the service has deleted it. */
export async function takeOut<Row extends Listed>(row: Row, remove: Removal<Row>, rows: () => Row[] | undefined) {
  const place = () => rows()?.findIndex(({ id, tid }) => id === row.id && tid === row.tid) ?? 0
  const reply = await untilGone(remove(row), () => place() >= 0)
  toast(reply?.msg ?? '删除成功', { duration: 3000 })
  if (place() >= 0) rows()?.splice(place(), 1)
  void reloadScreens()
}

/** Deletes a row of a list on the member's word. */
export const useDeletion = <Row extends Listed>(
  rows: () => Row[] | undefined,
  remove: Removal<Row>,
  question?: Modal,
) => oneForEach(async (row: Row) => {
  if (await wantsToDelete(row, question)) await takeOut(row, remove, rows)
}, { reloads: false })
