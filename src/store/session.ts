/*
 * Builds sign-in sessions, each a reactive state over three storage keys that the caller picks.
 * The state starts from storage, and the mutations go through `change`, which updates it and then
 * writes back the fields given. A change of one of those keys elsewhere reads all three anew.
 * Whether the session holds is worked out at each call of `isLogin`.
 */
import { reactive } from 'vue'
import { onStoredElsewhere, store, stored, type StoredValues } from '@/platform/storage'

/** The member as the services describe them; each area reads the fields it knows. */
export type UserRecord = Record<string, unknown>

declare module '@/platform/storage' {
  interface StoredValues {
    boss_token: string | null
    userinfo: UserRecord | null
    group_userinfo: UserRecord | null
    union_userinfo: UserRecord | null
    school_userinfo: UserRecord | null
    refreshTime: number
    union_refreshTime: number
  }
}

interface Keys {
  token: 'token' | 'boss_token'
  userinfo: Extract<keyof StoredValues, `${string}userinfo`>
  refreshTime: 'refreshTime' | 'union_refreshTime'
}

interface SessionState {
  token: string | null
  userinfo: UserRecord | null
  expire: number
  refreshTime: number
}

/** A sign-in session that is written to storage with every change, and so survives a restart. */
export function session<More extends object = object>(keys: Keys, more = {} as More) {
  const kept = () => ({
    token: stored(keys.token) ?? null,
    userinfo: stored(keys.userinfo) ?? null,
    refreshTime: stored(keys.refreshTime) ?? 0,
  })
  /** `expire` is how long a session lasts, in ms: seven days. */
  const state = reactive({ ...more, ...kept(), expire: 604_800_000 }) as SessionState & More
  onStoredElsewhere(key => (Object.values(keys) as (string | null)[]).includes(key) && Object.assign(state, kept()))

  // Asks with `in`, not for a truthy value, as a sign-out has to write its null and 0 too. Fields
  // left out keep their stored value.
  function change(values: Partial<SessionState>) {
    Object.assign(state, values)
    if ('token' in values) store(keys.token, state.token)
    if ('userinfo' in values) store(keys.userinfo, state.userinfo)
    if ('refreshTime' in values) store(keys.refreshTime, state.refreshTime)
  }

  return {
    state,
    // The last millisecond still counts: refreshed at 1,000,000, a session holds through
    // 605,800,000.
    isLogin: () => !!state.token && Date.now() <= state.refreshTime + state.expire,
    mutations: {
      LOGIN: ({ token, userinfo }: { token: string, userinfo: UserRecord }) =>
        change({ token, userinfo, refreshTime: Date.now() }),
      LOGOUT: () => change({ token: null, userinfo: null, refreshTime: 0 }),
      // Leaves `refreshTime` alone, so new details don't prolong the session.
      UPDATE_USERINFO: (userinfo: UserRecord) => change({ userinfo }),
      UPDATE_TOKEN: ({ token }: { token: string }) => change({ token, refreshTime: Date.now() }),
    },
  }
}
