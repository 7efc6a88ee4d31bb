/*
 * Pins the comparison of versions as numbers, place by place, where a missing place counts as 0
 * and an empty offer is never newer.
 */
import { expect, test } from 'vitest'
import { isNewer } from './version'

test.each([
  ['10.0.0', '5.0.0', true],
  ['5.0.10', '5.0.9', true],
  ['5.0.0.1', '5.0.0', true],
  ['5.0.0', '5.0.0', false],
  ['5.0.0', '5.0', false],
  ['4.9.9', '5.0.0', false],
  ['5.9.0', '5.10.0', false],
  ['', '5.0.0', false],
])('%s is newer than %s: %s', (offered, installed, expected) => {
  expect(isNewer(offered, installed)).toBe(expected)
})
