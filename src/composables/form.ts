import { toast } from '@/platform/feedback'

export type Fault = [isFault: boolean, text: string]

/** Shows the first fault of a form, in the form's order; true when there is none. */
export function isComplete(faults: Fault[], duration = 3000, icon?: 'error') {
  const fault = faults.find(([isFault]) => isFault)
  if (fault) toast(fault[1], { duration, icon })
  return !fault
}

/** A field in a form's table. Each form adds how it draws its own. */
export interface Entry<Field = string> {
  field: Field
  label?: string
  placeholder?: string
  /** Said when the field is empty on sending. Without it the field may stay so. */
  missing?: string
  /** Marks the label with a star, where that doesn't follow from `missing`. */
  required?: boolean
}

/** The form of a table before anything is filled in. */
export const blankOf = <Field extends string>(entries: Entry<Field>[]) =>
  Object.fromEntries(entries.map(({ field }) => [field, ''])) as Record<Field, string>

/** The faults of a table's empty fields, for `isComplete`. Blanks count as a value. */
export function emptyFields(entries: Entry[], form: object): Fault[] {
  const isEmpty = (field: string) => !String((form as Record<string, unknown>)[field] ?? '')
  return entries.flatMap(({ field, missing }) => missing && isEmpty(field) ? [[true, missing]] : [])
}

/** The faults of a phone number, for `isComplete`. */
export const phoneFaults = (number: string): Fault[] => [
  [!number, '请输入手机号码'],
  [number.length !== 11, '请输入正确的手机号码'],
]

const keyboards = [
  ['email', /邮箱|邮件/],
  ['tel', /手机|电话|传真|热线|人号码/],
  ['decimal', /价格|[单总售]价|金额|资本/],
  ['numeric', /排序|顺序|银行卡号/],
] as const

/** The keyboard that comes up for a field with this label, as `inputmode`. It refuses nothing. */
export const keyboardFor = (label = '') => keyboards.find(([, words]) => words.test(label))?.[0]
