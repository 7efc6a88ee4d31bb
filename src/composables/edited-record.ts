import { reactive } from 'vue'
import { tell } from '@/platform/failures'
import { NoReply } from '@/platform/request'
import { isOnline } from '@/platform/system'
import { unknown } from './order'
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
  const copy = (record: Form) => JSON.parse(JSON.stringify(record)) as Form
  const form = reactive(copy(blank)) as Form
  /** What the form held before the member touched it. */
  let untouched = blank

  const record: Loading<Form> = useLoading(async () => {
    const stored = await load?.()
    if (load && !stored) throw new Error('No such record')
    if (stored) fill(stored)
    return form
  }, { starts: load ? 'now' : 'later' })
  if (!load) record.data = form

  /** What the member has entered meanwhile stays. */
  function fill(stored: Stored<Form>) {
    const found = copy(blank)
    for (const field of Object.keys(blank) as (keyof Form)[]) {
      found[field] = stored[field] ?? found[field]
      if (JSON.stringify(form[field]) === JSON.stringify(untouched[field])) form[field] = found[field]
    }
    untouched = copy(found)
  }

  const submit = useSubmit(async (finish, ...args: Args) => {
    if (!record.data && !(savesUnloaded && record.hasFailed)) return
    try {
      await save(form, finish, ...args)
    } catch (failure) {
      // It may have been saved all the same. The record loads anew and shows that; a new one can't.
      if (failure instanceof NoReply && !load && isOnline()) tell(failure, unknown)
      throw failure
    }
  })
  return { form, record, save: submit }
}
