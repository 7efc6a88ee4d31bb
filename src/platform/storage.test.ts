/*
 * Checks that what the browser's storage refuses is kept and read from memory, until a later write
 * succeeds.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { forget, store, stored } from './storage'

function refuse(): never {
  throw new DOMException('refused')
}

afterEach(() => {
  // The real storage has to be back first: a refused forget would hold a null in memory for the
  // next test.
  vi.unstubAllGlobals()
  forget('token')
})

test.each([
  ['full', { getItem: () => '"old"', setItem: refuse, removeItem: refuse }],
  ['blocked', { getItem: refuse, setItem: refuse, removeItem: refuse }],
])('what a %s storage refuses holds until the app closes', (_, storage) => {
  vi.stubGlobal('localStorage', storage)
  store('token', 'new')
  expect(stored('token')).toBe('new')
  // The held null hides the "old" that getItem still returns.
  forget('token')
  expect(stored('token')).toBeUndefined()
})

test('once there is room again, what was held gives way', () => {
  vi.stubGlobal('localStorage', { setItem: refuse })
  store('token', 'held')
  vi.unstubAllGlobals()
  store('token', 'saved')
  expect([stored('token'), localStorage.getItem('token')]).toEqual(['saved', '"saved"'])
})
