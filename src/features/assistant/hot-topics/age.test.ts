/*
 * Fixes the clock, then reads ages around the limits of the units, and one that lies in the
 * future.
 */
import { expect, test, vi } from 'vitest'
import { formatTime } from './age'

const day = 86_400

test.each([
  [-300, '刚刚'],
  [59, '刚刚'],
  [60, '1分钟前'],
  [day - 60, '23小时前'],
  [day, '1天前'],
  [30 * day - 3600, '29天前'],
  [30 * day, '1月前'],
  [400 * day, '13月前'],
])('an age of %i seconds reads %s', (age, text) => {
  vi.spyOn(Date, 'now').mockReturnValue(1_800_000_000_000)
  expect(formatTime(String(1_800_000_000 - age))).toBe(text)
})
