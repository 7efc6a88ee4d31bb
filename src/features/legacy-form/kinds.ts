import type { DiyFormField } from '@/api/legacy/forms'

export type Entry = 'line' | 'lines' | 'choice' | 'ticks' | 'pictures' | 'region' | 'none'

export interface Kind {
  entry: Entry
  /** Wears the "*" whatever `tp_must` says. */
  alwaysMarked?: boolean
  /** In place of the field's `placeholder`. */
  hint?: (field: DiyFormField) => string
}

/** How a form draws each `data_type`. A kind that it doesn't name is drawn as `other`, or not at all. */
export type Kinds = Record<string, Kind | undefined>

export const companyKinds: Kinds = {
  0: { entry: 'line', alwaysMarked: true },
  1: { entry: 'lines' },
  2: { entry: 'choice' },
  3: { entry: 'ticks' },
  5: { entry: 'pictures' },
  6: { entry: 'line', alwaysMarked: true },
  7: { entry: 'none', alwaysMarked: true },
  8: { entry: 'none', alwaysMarked: true },
  9: { entry: 'region', alwaysMarked: true },
  13: { entry: 'region', alwaysMarked: true },
  14: { entry: 'none' },
  15: { entry: 'pictures' },
}
