import { expect, test, vi } from 'vitest'
import { toast } from '@/platform/feedback'
import { openScreen } from '@/platform/screens'
import { pluginsactionUserCenter } from '.'

vi.mock('@/platform/feedback')
vi.mock('@/platform/screens', async original => ({
  ...await original<object>(),
  openScreen: vi.fn(() => Promise.resolve('refused')),
}))

test('without a stored token a call of the member is not sent, and the sign-in opens', async () => {
  const send = vi.spyOn(globalThis, 'fetch')

  await expect(pluginsactionUserCenter()).rejects.toThrow('登录失效')
  expect(toast).toHaveBeenCalledExactlyOnceWith('登录失效', { duration: 2000 })
  expect(openScreen).toHaveBeenCalledExactlyOnceWith('/pages/loginAndRegister/login?pagename=eng&tourl=/pages/engineering/my')
  expect(send).not.toHaveBeenCalled()
})
