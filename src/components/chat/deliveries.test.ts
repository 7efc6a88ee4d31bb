/*
 * Plays the service and the line for useDeliveries: isUp decides whether a message can be handed
 * over, held what a check finds. Faked time then drives the looks that mark a message as late or
 * take it out as arrived. The tests set both between steps and read the outcome from the shared
 * map.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { hideToast, notice } from '@/platform/feedback'
import { onScreen } from '../../../tests/on-screen'
import { type Deliveries, useDeliveries } from './deliveries'

const hello = { msg_id: 1 }
let isUp: boolean
let sent: Deliveries<typeof hello>
/** The ids that the service holds; nothing while it doesn't answer. */
let held: string[] | undefined
/**
 * Reads isUp at each call, and mockClear forgets the calls but keeps this behaviour.
 */
const hand = vi.fn(() => isUp)
const renew = vi.fn()

/**
 * Has to be called within a test, as it takes the map that beforeEach has just made.
 */
const open = () => onScreen(() => useDeliveries(sent, {
  hand,
  async check() {
    held?.forEach(id => sent.delete(id))
    return !!held
  },
  renew,
})).made

beforeEach(() => {
  vi.useFakeTimers()
  isUp = true
  sent = new Map()
  held = []
  for (const mock of [hand, renew]) mock.mockClear()
  hideToast()
})
afterEach(() => void vi.useRealTimers())

test('a text needs a connection, a picture waits for one, and a line that swallows it is made anew', async () => {
  const { send, release } = open()
  isUp = false
  expect(send(hello)).toBe(false)
  expect(notice.value?.text).toBe('连接已断开，请稍后再试')
  expect(sent.size).toBe(0)

  expect(send(hello, true)).toBe(true)
  isUp = true
  // Twice the patience of ten seconds passes without a failure, because a message that was never
  // handed over has no time to count from.
  await vi.advanceTimersByTimeAsync(20_000)
  expect(sent.get('1')).toEqual({ message: hello })
  release()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(sent.get('1')).toMatchObject({ failure: '未送达' })
  expect(renew).toHaveBeenCalledOnce()
})

test.each([
  ['refused', 0, '对方还不是你的好友'],
  ['late', 60_000, '未送达'],
])('one that was %s and has arrived all the same is found', async (_, delay, failure) => {
  const { send, refuse } = open()
  held = undefined
  send(hello)
  if (!delay) refuse(failure)
  await vi.advanceTimersByTimeAsync(delay)
  expect(sent.get('1')).toMatchObject({ failure })
  held = ['1']
  // A failed message is looked for after a tenth of its age, at least a second: at 60 seconds that
  // is 6 at most, so 8 are enough.
  await vi.advanceTimersByTimeAsync(8000)
  expect(sent.size).toBe(0)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(vi.getTimerCount()).toBe(0)
})

test('it is sent again only where it has surely not arrived', async () => {
  const { send, refuse, sendAgain, release } = open()
  // The counts add up over the rounds. Unable to tell, it isn't handed over again; surely absent,
  // it is, once for two calls; found, it is taken out instead.
  for (const [holds, times] of [[undefined, 1], [[], 2], [['1'], 2]] as const) {
    if (!sent.size) send(hello)
    refuse()
    held = holds && [...holds]
    // The first call marks the message as on its way before it waits for the check, so the second
    // call and release both pass it over.
    await Promise.all([sendAgain(hello), sendAgain(hello), release()])
    expect(hand).toHaveBeenCalledTimes(times)
  }
  expect(sent.size).toBe(0)
})
