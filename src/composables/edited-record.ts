import { onBeforeMount, reactive } from 'vue'
import { type Loading, useLoading } from './record'
import { type Finish, useSubmit } from './submit'

type Stored<Form> = { [Field in keyof Form]?: Form[Field] | null }

interface Editing<Form, Args extends unknown[]> {
  /** Every field of the form, as a new record has it. */
  blank: Form
  /** Gives the stored record; finding none counts as a failure. Left out for a new record. */
  load?: () => Promise<Stored<Form> | null | undefined>
  save: (form: Form, finish: Finish, ...args: Args) => Promise<unknown>
  /** After a failed load the member may fill in the blank form and save that: see `AfterLoading`. */
  savesUnloaded?: boolean
}

/** Load, edit, save. Nothing is saved before a good load, for blank fields would erase what is stored. */
export function useEditedRecord<Form extends object, Args extends unknown[] = unknown[]>(
  { blank, load, save, savesUnloaded }: Editing<Form, Args>,
) {
  const form = reactive(JSON.parse(JSON.stringify(blank))) as Form

  const record: Loading<Form> = useLoading(async () => {
    const stored = await load?.()
    if (load && !stored) throw new Error('No such record')
    if (stored && !record.data) fill(stored)
    return form
  })

  /** What the member has entered meanwhile stays. */
  function fill(stored: Stored<Form>) {
    for (const field of Object.keys(blank) as (keyof Form)[]) {
      const isUntouched = JSON.stringify(form[field]) === JSON.stringify(blank[field])
      if (isUntouched) form[field] = stored[field] ?? form[field]
    }
  }

  if (load) onBeforeMount(record.load)
  else record.data = form

  const maySave = () => record.data || savesUnloaded && record.hasFailed
  return { form, record, save: useSubmit(async (finish, ...args: Args) => maySave() && save(form, finish, ...args)) }
}
