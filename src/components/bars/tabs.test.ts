/*
 * Covers two rows of tabs: one that is tapped, where the events tell whether the choice has
 * changed, and one that scrolls by itself, where a faked interval and fixed sizes make each step
 * countable.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { draw } from '../../../tests/draw'
import ScrollingTabs from './ScrollingTabs.vue'
import TabStrip from './TabStrip.vue'

afterEach(() => vi.useRealTimers())

test('a tap on the current tab changes nothing, also where a query gave its number as text', async () => {
  // The text '0' has to match the tab 0, but not the tab '', although Number('') is 0 too.
  const strip = await draw(TabStrip, { tabs: [['', '全部'], [0, '待审核'], [1, '已通过']], modelValue: '0' })
  await strip.tap('待审核')
  await strip.tap('全部')
  expect(strip.events).toEqual([['tap', 0, 1], ['update:modelValue', ''], ['tap', '', 0]])
})

test('categories wander to their end and back, until they are touched', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  const { place } = await draw(ScrollingTabs, { tabs: [{ name: '餐饮' }, { name: '农业' }] })
  // 420 - 300 leaves 120 to scroll: two steps of 60 to the end, then two back.
  const row = Object.defineProperties(place.firstElementChild!, {
    clientWidth: { value: 300 },
    scrollWidth: { value: 420 },
    scrollTo: { value: ({ left }: { left: number }) => row.scrollLeft = left },
  })
  // advanceTimersByTime returns vi, which is truthy, so the result is the position after the step.
  const afterASecond = () => vi.advanceTimersByTime(1000) && row.scrollLeft

  expect(Array.from({ length: 5 }, afterASecond)).toEqual([60, 120, 60, 0, 60])
  row.dispatchEvent(new Event('pointerdown'))
  expect(afterASecond()).toBe(60)
})
