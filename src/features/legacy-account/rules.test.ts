/*
 * Checks the mobile and password rules and the countdown between two codes, the latter on a faked
 * clock.
 */
import { expect, test, vi } from 'vitest'
import { secondsLeft, startWait } from './code-wait'
import { isIssuedMobile, isMobile, passwordFault } from './rules'

test('the sign-in refuses prefixes that the other forms take', () => {
  // The 70 prefixes run from 130 to 199.
  const prefixes = Array.from({ length: 70 }, (_, at) => 130 + at)
  expect(prefixes.every(prefix => isMobile(`${prefix}00138000`))).toBe(true)
  expect(prefixes.filter(prefix => !isIssuedMobile(`${prefix}00138000`)))
    .toEqual([142, 143, 154, 160, 161, 163, 164, 168, 169, 179, 194])
  expect(['12800138000', '1380013800', '138001380000'].some(text => isMobile(text) || isIssuedMobile(text))).toBe(false)
})

test.each([['abc12', true], ['abc_123', true], ['abc 123', true], ['Abc123', false], ['a'.repeat(30), false]])(
  'the password %j is at fault: %s',
  (password, isFault) => expect(passwordFault(password)[0]).toBe(isFault),
)

// The clock starts 700 ms into a second. Both times are cut to whole seconds, so 59,000 ms later
// exactly 1 s is left; a clock set back gives a negative span and no wait.
test.each([[0, 60], [15_000, 45], [59_000, 1], [60_000, 0], [-3_600_000, 0]])('%i ms after a code, %i seconds are left', (ms, left) => {
  vi.useFakeTimers({ now: 1_800_000_000_700 })
  startWait('countDown')
  vi.setSystemTime(Date.now() + ms)
  expect(secondsLeft('countDown')).toBe(left)
  // A wait under one key leaves the other key free.
  expect(secondsLeft('verificationCodeTime')).toBe(0)
})
