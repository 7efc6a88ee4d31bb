import { afterEach, expect, test, vi } from 'vitest'
import { toast } from '@/platform/feedback'
import { openScreen } from '@/platform/screens'
import { pluginsactionUserCenter } from '.'

vi.mock('@/platform/feedback')
vi.mock('@/platform/screens', () => ({ currentRoute: () => '', openScreen: vi.fn() }))
afterEach(() => vi.useRealTimers())

test('without a stored token a call of the member is not sent, and the sign-in opens two seconds later', async () => {
  vi.useFakeTimers()
  const send = vi.spyOn(globalThis, 'fetch')

  await expect(pluginsactionUserCenter()).rejects.toThrow('登录失效')
  expect(toast).toHaveBeenCalledExactlyOnceWith('登录失效', { duration: 2000 })
  await vi.advanceTimersByTimeAsync(1999)
  expect(openScreen).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(openScreen).toHaveBeenCalledExactlyOnceWith('/pages/loginAndRegister/login?pagename=eng&tourl=/pages/engineering/my')
  expect(send).not.toHaveBeenCalled()
})
