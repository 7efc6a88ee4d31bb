/*
 * Covers what surrounds a sign-in: the screen that follows it, the inviter's id kept for it, and
 * the drafts that change hands. The last two work on the real storage module, so what one step
 * stores is what the next one reads.
 */
import { expect, test } from 'vitest'
import type { AccountType } from '@/api/group'
import type { SignedIn } from '@/api/group/sign-in'
import { store, stored } from '@/platform/storage'
import { admitMember } from './handover'
import { inviter, keepInviter, nextScreen } from './sign-in'

const recruitment = '/pages/recruitment/index'

// Flags count alike as number or text. A missing profile or enterprise goes before the target,
// even before recruitment. In the last row `&` becomes `%26`, so that `c=2` stays part of the
// target's query.
test.each<[string, AccountType, Partial<SignedIn>, target: string, next: string]>([
  ['a settled member', 'person', { is_set_info: 0, is_company_register: 0 }, '/pages/a?b=1&c=2', '/pages/a?b=1&c=2'],
  ['a company with its enterprise', 'company', { is_set_info: 1, is_company_register: '1' }, '/pages/a', '/pages/a'],
  ['a reply without flags', 'company', {}, '/pages/a', '/pages/a'],
  ['an employer', 'person', { identity: '2' }, recruitment, '/pages/recruitment/recruit/user/index'],
  ['anyone else in recruitment', 'company', {}, recruitment, '/pages/recruitment/jobhunt/user/index'],
  ['a person without a profile', 'person', { is_set_info: '1', identity: 2 }, recruitment, '/pages/loginAndRegister/loginfilldata?tourl=/pages/recruitment/index'],
  ['a company without an enterprise', 'company', { is_company_register: 0 }, '/pages/a?b=1&c=2', '/pages/loginAndRegister/createenterprise?tourl=/pages/a?b=1%26c=2'],
])('leads %s on', (_, type, member, target, next) => {
  expect(nextScreen(type, { token: 't', ...member }, target)).toBe(next)
})

test('only an id is kept of who has invited, and sent', () => {
  keepInviter({ referrer: '10001' })
  // None of these is one to twelve digits, so the id kept before stays.
  for (const referrer of ['', '1'.repeat(13), '12a', '1&type=x', undefined]) keepInviter({ referrer })
  expect(stored('referrer')).toBe('10001')
  expect(inviter()).toBe('10001')
  // Storing directly passes by the check in `keepInviter`; `inviter` has to check again as it
  // reads.
  store('referrer', 'x'.repeat(9000)) // by a former version
  expect(inviter()).toBe('')
})

test('what was written while a session had expired is the next member\'s, and hers waits for her', () => {
  const [her, next] = ['13800138000', '13800138001']
  const signIn = (phone: string) => admitMember({ phone, keep: () => store('token', phone) })
  const change = (is: string) => [{ path: ['text'], is }]
  signIn(her)
  store('written_/pages/a text', change('hers'))
  // Only the token goes. The holder stays, so the next sign-in still knows whose drafts to shelve.
  store('token', null)
  store('begun_/pages/a text', change('a guest\'s'))
  // Her draft moves to her shelf first, then the guest's `begun_` entry becomes a `written_` one
  // under the same path.
  signIn(next)
  expect(stored('written_/pages/a text')).toEqual(change('a guest\'s'))
  signIn(her)
  expect(stored('written_/pages/a text')).toEqual(change('hers'))
})
