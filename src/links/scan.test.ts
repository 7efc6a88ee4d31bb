/*
 * Runs `openScannedRoute` with a scanner that yields the row's text or fails, and checks which
 * route reaches the mocked `openScreen`.
 */
import { expect, test, vi } from 'vitest'
import { phone, usePhone } from '@/platform/phone'
import { openScreen } from '@/platform/screens'
import { openScannedRoute } from './scan'

vi.mock(import('@/platform/screens'), async original => ({ ...await original(), openScreen: vi.fn() }))

test.each([
  ['https://a.example/pages/ip/ipShow?id=1', '/pages/ip/ipShow?id=1'],
  ['/pages/a/b?to=/pages/c', '/pages/a/b?to='],
  ['6901234567892', undefined],
  [new Error('cancelled'), undefined],
])('the code %s opens %s', async (code, route) => {
  // Without this, a row that opens nothing would still find the call of the row before.
  vi.mocked(openScreen).mockClear()
  usePhone({ ...phone, scanCode: () => typeof code === 'string' ? Promise.resolve(code) : Promise.reject(code) })
  await openScannedRoute()
  expect(vi.mocked(openScreen).mock.lastCall?.[0]).toBe(route)
})
