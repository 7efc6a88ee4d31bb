import { isComplete } from '@/utils/form'

export type Form = Record<string, unknown>

/** A line of an editor. The kinds `period`, `position` and `city` write two fields at once. */
export interface Row<Field = string> {
  field: Field
  kind: 'text' | 'area' | 'month' | 'period' | 'years' | 'pay' | 'degree' | 'gender' | 'position' | 'city'
  label?: string
  placeholder?: string
  /** The month that its wheel opens on while there is none. */
  usual?: string
  /** What is said while it is empty. Without that it may stay so. */
  missing?: string
}

export const isFilledIn = (form: Form, rows: Row[]) =>
  isComplete(rows.map(({ field, missing = '' }) => [!!missing && (form[field] ?? '') === '', missing]))
