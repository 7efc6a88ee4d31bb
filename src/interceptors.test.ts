/*
 * Runs the installed switch-tab hook and reads back what it left in storage.
 */
import { expect, test } from 'vitest'
import { installInterceptors } from './interceptors'
import { switchTab } from './platform/screens'
import { stored } from './platform/storage'

installInterceptors(() => '')

test('a switch-tab call fails and leaves its query, an earlier one\'s never', async () => {
  // Splitting drops "?more=4" and the "=x" after %26; the later uid wins, and the malformed %2
  // stays undecoded.
  expect(await switchTab('/feed?uid=1&tid=2&uid=3&index&word=%E6%9E%97%26=x&bad=%2?more=4')).toBe('failed')
  expect(stored('tabberData')).toEqual({ uid: '3', tid: '2', index: '', word: '林&', bad: '%2' })
  expect(await switchTab('/feed')).toBe('failed')
  expect(stored('tabberData')).toBeUndefined()
})
