import type { Id, Page, ServiceReply } from '@/api/service'
import { useEditedRecord } from '@/composables/edited-record'
import { type Fault, isComplete } from '@/composables/form'
import { useScreen } from '@/platform/screens'

interface Managed<Row, Form> {
  blank: Form
  /** The list's own call, which gives one row for an `id`. */
  find: (query: { id: Id }) => Promise<ServiceReply<Page<Row> | null>>
  /** Where the form's fields differ from the row's. */
  toForm?: (row: Row) => Partial<Form>
  faults?: (form: Form) => Fault[]
  /** `id` is that of the row which was loaded. */
  send: (form: Form, id?: Id) => Promise<unknown>
  /** Route of the list. */
  list: string
}

/** The form behind a `ClassroomList`: it edits the row that its query names, or adds one. */
export function useManagedRecord<Row extends { id: Id }, Form extends object>(managed: Managed<Row, Form>) {
  const { blank, find, toForm = (row: object) => row, faults, send, list } = managed
  const { id } = useScreen().query
  let row: Row | undefined

  async function load() {
    row = (await find({ id: id! })).data?.data?.[0]
    return row && toForm(row)
  }

  return useEditedRecord<Form>({
    blank,
    load: id ? load : undefined,
    async save(form, finish) {
      if (faults && !isComplete(faults(form))) return
      await send(form, row?.id)
      finish('', 2000, { next: list })
    },
  })
}
