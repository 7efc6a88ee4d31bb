import { shallowReactive } from 'vue'

export interface Picks<Row> {
  /** In the order they were ticked. */
  rows: Row[]
  has: (row: Row) => boolean
  toggle: (row: Row) => void
  clear: () => void
}

/** What is ticked in a picker. Rows with the same key are one: a contact in the list, and among those found. */
export function usePicks<Row>(keyOf: (row: Row) => unknown): Picks<Row> {
  const rows = shallowReactive<Row[]>([])
  const placeOf = (row: Row) => rows.findIndex(picked => keyOf(picked) === keyOf(row))
  return {
    rows,
    has: row => placeOf(row) >= 0,
    toggle(row) {
      const at = placeOf(row)
      if (at < 0) rows.push(row)
      else rows.splice(at, 1)
    },
    clear: () => void rows.splice(0),
  }
}
