import { reactive } from 'vue'
import { isSame, useKeptWriting } from './kept-writing'
import { type Loading, useLoading } from './record'
import { type Finish, type Sending, useSubmit } from './submit'

type Stored<Form> = { [Field in keyof Form]?: Form[Field] | null }

interface Editing<Form, Args extends unknown[]> extends Sending {
  /** Every field of the form, as a new record has it. */
  blank: Form
  /** Gives the stored record; finding none counts as a failure. Left out for a new record. */
  load?: () => Promise<Stored<Form> | null | undefined>
  save: (form: Form, finish: Finish, ...args: Args) => Promise<unknown>
  /** After a failed load the member may fill in the blank form and save that: see `optional` of `WhenLoaded`. */
  savesUnloaded?: boolean
  /** As of `useKeptWriting`. */
  endsWithScreen?: boolean
}

const copy = <T>(record: T) => JSON.parse(JSON.stringify(record)) as T

/**
 * Load, edit, save. Nothing is saved before a good load, for blank fields would erase what is stored. What was entered
 * and not saved outlasts the screen.
 */
export function useEditedRecord<Form extends object, Args extends unknown[] = unknown[]>(
  { blank, load, save, savesUnloaded, endsWithScreen, ...sending }: Editing<Form, Args>,
) {
  const form = reactive(copy(blank)) as Form
  /** What the form held before the member touched it. */
  let untouched = copy(blank)

  const record: Loading<Form> = useLoading(async () => {
    const stored = await load?.()
    if (load && !stored) throw new Error('No such record')
    if (stored) fill(stored)
    return form
  }, { starts: load ? 'now' : 'later' })
  if (!load) record.data = form

  /** What the member has entered stays. */
  function fill(stored: Stored<Form>) {
    const fields = Object.keys(blank) as (keyof Form)[]
    const found = copy(blank)
    for (const field of fields) found[field] = stored[field] ?? found[field]
    for (const field of fields) if (isSame(form[field], untouched[field])) form[field] = found[field]
    untouched = copy(found)
  }

  const submit = useSubmit(async (finish, ...args: Args) => {
    if (!record.data && !(savesUnloaded && record.hasFailed)) return
    const finishSaved = (...ending: unknown[]) => {
      kept.forget()
      if (load) untouched = copy(form)
      finish(...ending as Parameters<Finish>)
    }
    await save(form, finishSaved, ...args)
  }, { isRepeatable: !!load, isKept: true, ...sending })

  const kept = useKeptWriting({
    form,
    untouched: () => untouched,
    isReady: () => !!record.data,
    endsWithScreen,
    isOneOfSeveral: true,
  })
  return { form, record, save: submit }
}
