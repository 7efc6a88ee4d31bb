/** Order and choice among sample records. */

/** Of two with the same time, the later added comes first. */
export const newestFirst = <Row extends { time: string }>(rows: Row[]) =>
  [...rows].reverse().sort((one, other) => other.time.localeCompare(one.time))

/** Each of the choices, round and round. */
export const inTurn = <T>(choices: readonly T[], turn: number) => choices[turn % choices.length]!
