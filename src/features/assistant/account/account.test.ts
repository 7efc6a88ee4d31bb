/*
 * Runs openEntry against mocked ways out and checks which one was called, then has byYear group
 * four movements. The signOut mock never calls the callback it is given, so the sign-out rows end
 * there without opening a screen.
 */
import { expect, test, vi } from 'vitest'
import { signOut } from '@/features/sign-in/sign-out'
import { openLink, openWebPage } from '@/links/menu'
import { openEntry } from './menu'
import { byYear } from './years'

vi.mock('@/features/sign-in/sign-out', () => ({ signOut: vi.fn() }))
vi.mock('@/links/menu', () => ({ openLink: vi.fn(), openWebPage: vi.fn() }))

const outcomes = { 'follows its link': openLink, 'opens a web page': openWebPage, 'signs out': signOut }

test.each([
  [{ url: '/pages/a' }, 'follows its link'],
  [{ url: '/pages/a', type: '1', event_type: '1' }, 'follows its link'],
  [{ url: 'https://a.example', type: 2, event_type: '0' }, 'opens a web page'],
  [{ url: '/pages/a', type: 2 }, 'signs out'],
  [{ url: '/pages/brain/Logout' }, 'signs out'],
])('the entry %o %s', (entry, outcome) => {
  // The mocks are shared by the rows: calls from an earlier row would count here too.
  vi.clearAllMocks()
  void openEntry(entry)
  const happened = Object.entries(outcomes).filter(([, run]) => vi.mocked(run).mock.calls.length)
  expect(happened.map(([name]) => name)).toEqual([outcome])
})

test('movements are grouped by year, newest first, and none is lost', () => {
  // '刚刚' has no year to parse, so '2' takes 2025 from the movement before it.
  const movements = ['2024-12-01', '2025-01-02', '刚刚', '2024/03/04'].map((add_time, at) => ({ name: `${at}`, add_time }))
  expect(byYear(movements).map(({ year, list }) => [year, list?.map(({ name }) => name)]))
    .toEqual([[2025, ['1', '2']], [2024, ['0', '3']]])
})
