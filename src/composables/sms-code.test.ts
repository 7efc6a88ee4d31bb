/*
 * Runs the button's countdown on fake timers: when it starts, how long it lasts and what ends it
 * early. `spendCode` is given no button; it reaches the countdowns through a set that the module
 * shares, so a failed call also ends the one that a test has open.
 */
import { effectScope, nextTick, ref } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { spendCode, useSmsCode } from './sms-code'

beforeEach(() => {
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

/**
 * `useSmsCode` ties its clean-up to the current scope, and no component provides one here.
 */
const open = (...args: Parameters<typeof useSmsCode>) => effectScope().run(() => useSmsCode(...args))!

test('sends once and counts down until another code may be asked for', async () => {
  const send = vi.fn(() => Promise.resolve(true))
  const code = open(send, { seconds: 3 })
  expect(code.label).toBe('获取验证码')
  await Promise.all([code.ask(), code.ask()])
  expect(code.label).toBe('3秒后重新获取')
  await vi.advanceTimersByTimeAsync(2000)
  await code.ask()
  expect(code.label).toBe('1秒后重新获取')
  expect(send).toHaveBeenCalledTimes(1)
  await vi.advanceTimersByTimeAsync(1000)
  expect(code).toMatchObject({ isCounting: false, label: '获取验证码' })
  await code.ask()
  expect(send).toHaveBeenCalledTimes(2)
})

test('counts by the clock where the browser slows timers down', async () => {
  const code = open(() => Promise.resolve(true))
  await code.ask()
  // Moves the clock without firing a timer. After the next tick 51 of the 60 seconds are gone,
  // which leaves 9, where counting ticks would leave 59.
  vi.setSystemTime(Date.now() + 50_000)
  await vi.advanceTimersByTimeAsync(1000)
  expect(code.label).toBe('9秒后重新获取')
})

test('the countdown ends with a code that didn\'t pass, and with a corrected number', async () => {
  const number = ref('13700000001')
  const code = open(() => Promise.resolve(true), { number: () => number.value })
  await code.ask()
  await spendCode(Promise.resolve())
  expect(code.isCounting).toBe(true)
  await expect(spendCode(Promise.reject(new Error('No reply')))).rejects.toThrow('No reply')
  expect(code.isCounting).toBe(false)

  await code.ask()
  number.value = '13700000002'
  // The watcher that stops the countdown runs only with the next flush.
  await nextTick()
  expect(code.isCounting).toBe(false)
})

test.each([
  ['a service sets the time', () => Promise.resolve(120), '120秒后重新获取'],
  ['a number that fails its check sends nothing', () => Promise.resolve(false), '获取验证码'],
  ['after a failure another code may be asked for at once', () => Promise.reject(new Error('No reply')), '获取验证码'],
])('%s', async (_, send, label) => {
  const code = open(send)
  await code.ask().catch(() => undefined)
  expect(code.label).toBe(label)
})
