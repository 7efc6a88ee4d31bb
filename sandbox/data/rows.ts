/** Ways with any list of records. */

/** Of two with the same time, the later added comes first. */
export const newestFirst = <Row extends { time: string }>(rows: Row[]) =>
  [...rows].reverse().sort((one, other) => other.time.localeCompare(one.time))

/** Each of the choices, round and round. */
export const inTurn = <T>(choices: readonly T[], turn: number) => choices[turn % choices.length]!

/** An id that none of them has. */
export const nextIdIn = (rows: { id: number }[]) => Math.max(0, ...rows.map(({ id }) => id)) + 1

/** Takes a row out of a list where it is in, and gives whether it was. */
export function takeOut<T>(rows: T[], row: T | undefined) {
  const at = rows.indexOf(row as T)
  if (at >= 0) rows.splice(at, 1)
  return at >= 0
}

/** Puts an id on top of a list or takes it off, as a like or a follow does; true where it is on it now. */
export function toggle(ids: number[], id: number) {
  if (takeOut(ids, id)) return false
  ids.unshift(id)
  return true
}
