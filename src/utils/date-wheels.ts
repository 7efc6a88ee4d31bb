import { twoDigits } from './clock'

/** A moment as its year, month, day, hour and minute, or as many of them as are asked for. */
export type Moment = number[]

export const momentOf = (date: Date): Moment =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()]

const lowest = [0, 1, 1, 0, 0]
const highest = ([year, month]: Moment) => [9999, 12, new Date(year!, month!, 0).getDate(), 23, 59]

/**
 * What each wheel of a date offers between two moments, and what stands on it: the chosen number, or the nearest
 * that is offered. Only where the wheels before it stand on the first or last moment does that narrow a wheel.
 */
export function dateWheels(chosen: Moment, from: Moment, to: Moment) {
  const value: Moment = []
  return chosen.map((number, unit) => {
    const isFirst = value.every((other, at) => other === from[at])
    const isLast = value.every((other, at) => other === to[at])
    const low = isFirst ? from[unit]! : lowest[unit]!
    const high = isLast ? to[unit]! : highest(value)[unit]!
    value.push(Math.min(Math.max(number, low), high))
    return { low, high, value: value[unit]! }
  })
}

/** The entries of those wheels, such as "03月". */
export const dateColumns = (wheels: ReturnType<typeof dateWheels>) => wheels.map(({ low, high }, unit) => Array.from(
  { length: high - low + 1 },
  (_, at) => ({ text: `${twoDigits(low + at)}${'年月日时分'[unit]}`, value: low + at }),
))
