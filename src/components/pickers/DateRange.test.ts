/*
 * Checks a picker that asks for a start and then for an end, with the clock held at 6 May 2024,
 * 09:05, so that the wheels' first positions and limits are known. The last test calls
 * `dateWheels` directly, for how a chosen date is fitted between two limits.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { dateWheels } from '@/utils/date-wheels'
import { draw } from '../../../tests/draw'
import DateRange from './DateRange.vue'

beforeEach(() => {
  // Months count from 0, so 4 is May. Only `Date` is replaced; timers and promises run on, or the
  // awaited drawing could hang.
  vi.useFakeTimers({ now: new Date(2024, 4, 6, 9, 5), toFake: ['Date'] })
  // Vitest runs a function returned from `beforeEach` after the test.
  return () => vi.useRealTimers()
})

test('asks for a start, then for an end from there on', async () => {
  const dates = await draw(DateRange, { show: true, mode: 'date', daysAhead: 3650 })
  expect(dates.place.textContent).toContain('开始时间')
  await dates.tap('确定')
  expect(dates.place.textContent).toContain('结束时间')
  // The end's wheels begin at the confirmed start, so no earlier end can be chosen.
  expect(dates.wheels().map(wheel => wheel[0])).toEqual(['2024年', '05月', '06日'])
  await dates.turn(2, '20日')
  await dates.tap('确定')
  expect(dates.events).toEqual([['confirm', ['2024-05-06', '2024-05-20']], ['close']])
})

test('given up half-way it starts again, at the start confirmed before', async () => {
  const dates = await draw(DateRange, { show: true })
  await dates.turn(0, '2020年')
  await dates.tap('确定')
  await dates.tap('取消')
  expect(dates.events).toEqual([['close']])
  await dates.tap('确定')
  await dates.tap('确定')
  // The event at 0 is the close from giving up. The start confirmed before it, 2020-05, stands
  // again, and the end begins there too.
  expect(dates.events[1]).toEqual(['confirm', ['2020-05', '2020-05']])
})

test.each([
  ['datetime', ['2024-05-06 09:05:00', '2024-05-06 09:05:00']],
  ['year-month', ['2024-05', '2024-05']],
])('mode %s', async (mode, range) => {
  const dates = await draw(DateRange, { show: true, mode })
  await dates.tap('确定')
  await dates.tap('确定')
  expect(dates.events[0]).toEqual(['confirm', range])
})

test('years run from 1970 to this one', async () => {
  const years = await draw(DateRange, { show: true, mode: 'year' })
  expect(years.wheels()[0]!.at(-1)).toBe('2024')
  await years.turn(0, '1999')
  await years.turn(1, '2003')
  await years.tap('确定')
  expect(years.events).toEqual([['confirm', [1999, 2003]], ['close']])
})

test.each([
  ['a leap day falls back', [2023, 2, 29], [2023, 2, 28]],
  ['the first moment narrows month and day', [1970, 1, 1], [1970, 3, 15]],
  ['a later month is free in its days', [1970, 4, 1], [1970, 4, 1]],
  ['the last moment narrows too', [2030, 12, 31], [2024, 5, 6]],
])('%s', (_, chosen, stands) => {
  // Limits work from the year down: 2030-12-31 becomes 2024, which then caps the month at 5 and
  // the day at 6.
  expect(dateWheels(chosen, [1970, 3, 15], [2024, 5, 6]).map(({ value }) => value)).toEqual(stands)
})
