/*
 * Checks that `finishWith` runs the next step only if the screen on top at its call is still
 * stacked when the delay ends.
 */
import { expect, test, vi } from 'vitest'
import { type Screen, stack } from '@/platform/screens'
import { finishWith } from './form'

test.each([['stays', true], ['has stepped back', false]])('a member who %s is led on: %s', async (_, isLed) => {
  vi.useFakeTimers()
  stack.push({ route: 'a' } as Screen, { route: 'b' } as Screen)
  const step = vi.fn()
  void finishWith('已保存', 1000, step)
  if (!isLed) stack.pop()
  await vi.advanceTimersByTimeAsync(1000)
  expect(step).toHaveBeenCalledTimes(Number(isLed))
})
