import type { Entry } from '@/composables/form'

export type Form = Record<string, unknown>

/** A line of an editor. The kinds `period`, `position` and `city` write two fields at once. */
export interface Row<Field = string> extends Entry<Field> {
  kind: 'text' | 'area' | 'month' | 'period' | 'years' | 'pay' | 'degree' | 'gender' | 'position' | 'city'
  /** The month that its wheel opens on while there is none. */
  usual?: string
}
