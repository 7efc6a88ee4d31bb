import { shallowReactive } from 'vue'

/**
 * What is ticked in a picker, in the order it was. Rows with the same key are one: a contact in the list, and among
 * those found.
 */
export function usePicks<Row>(keyOf: (row: Row) => unknown) {
  const rows: Row[] = shallowReactive([])
  const placeOf = (row: Row) => rows.findIndex(picked => keyOf(picked) === keyOf(row))
  return {
    rows,
    has: (row: Row) => placeOf(row) >= 0,
    toggle(row: Row) {
      const at = placeOf(row)
      if (at < 0) rows.push(row)
      else rows.splice(at, 1)
    },
    clear: () => void rows.splice(0),
  }
}

export type Picks<Row> = ReturnType<typeof usePicks<Row>>
