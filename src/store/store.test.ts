/*
 * Checks what the sessions write to their storage keys, what a newly loaded store reads back, and
 * when a session ends.
 */
import { expect, test, vi } from 'vitest'
import { store, stored } from '@/platform/storage'
import { commit, getters, state } from '.'

test('a sign-in without a module\'s name reaches the latest session alone, and outlives a restart', async () => {
  store('token', 'shared')
  commit('LOGIN', { token: 'secret', userinfo: { nickname: '林晓' } })
  expect(getters.boss_isLogin).toBe(true)
  expect([stored('boss_token'), stored('token'), stored('group_userinfo')]).toEqual(['secret', 'shared', undefined])

  // Drops the loaded modules, so that the next import builds its state from storage as a restart
  // does.
  vi.resetModules()
  const restarted = await import('.')
  expect(restarted.state.boss.userinfo).toEqual({ nickname: '林晓' })
  // Group never signed in here: the shared token and the `refreshTime` that the boss sign-in wrote
  // are enough.
  expect(restarted.getters.group_isLogin).toBe(true)

  commit('LOGOUT')
  expect([stored('boss_token'), stored('userinfo'), stored('refreshTime'), stored('token')])
    .toEqual([undefined, undefined, 0, 'shared'])
  commit('group/LOGOUT')
  expect(stored('token')).toBeUndefined()
})

test('a session lasts seven days to the millisecond', () => {
  vi.useFakeTimers({ now: 1_000_000 })
  commit('union/UPDATE_TOKEN', { token: 'secret' })
  vi.setSystemTime(1_000_000 + state.union.expire)
  expect(getters.union_isLogin).toBe(true)
  vi.advanceTimersByTime(1)
  expect(getters.union_isLogin).toBe(false)
})
