import { effectScope } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { useSmsCode } from './sms-code'

beforeEach(() => {
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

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
  vi.setSystemTime(Date.now() + 50_000)
  await vi.advanceTimersByTimeAsync(1000)
  expect(code.label).toBe('9秒后重新获取')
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
