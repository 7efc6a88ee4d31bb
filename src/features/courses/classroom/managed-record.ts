import { type Id, needing, type Page, ServiceFailure, type ServiceReply } from '@/api/service'
import { useEditedRecord } from '@/composables/edited-record'
import { type Fault, isComplete } from '@/composables/form'
import { onLoad, useScreen } from '@/platform/screens'
import { usePlatform } from '../platforms'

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
  const { user, routes } = usePlatform()
  let row: Row | undefined

  async function load() {
    row = (await find({ id: id! })).data?.data?.[0]
    return row && toForm(row)
  }

  /** Nothing is added before the member has applied for a classroom. */
  async function checkClassroom() {
    if (!(await user.userShopInfo()).data?.id) throw new ServiceFailure('请先申请入驻')
  }
  if (!id) onLoad(() => needing(checkClassroom(), routes.join).catch(() => undefined))

  return useEditedRecord<Form>({
    records: list,
    blank,
    load: id ? load : undefined,
    async save(form, finish) {
      if (faults && !isComplete(faults(form))) return
      await needing(send(form, row?.id), routes.join)
      finish('', 2000, { next: list })
    },
  })
}
