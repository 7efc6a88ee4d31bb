/**
 * The state that all areas share. A commit without a module's name reaches `boss`, which holds the latest sign-in of
 * any area, and `live`.
 */
import { reactive } from 'vue'
import { store as keep, stored } from '@/platform/storage'
import { chat } from './chat'
import { session } from './session'

export type { UserRecord } from './session'

declare module '@/platform/storage' {
  interface StoredValues {
    /** What the résumé wizard has gathered so far. */
    userResume: Record<string, unknown> | null
    /** What an employer has filled in of a job so far. */
    companyUserResume: Record<string, unknown> | null
    broadcaster: Record<string, unknown>
  }
}

/**
 * Group, union and school share the stored `token`, and all but union share `refreshTime`; only
 * the `userinfo` keys differ throughout. What one of them writes is what the others start from:
 * after a restart, the time of a boss sign-in counts for group too.
 */
const group = session({ token: 'token', userinfo: 'group_userinfo', refreshTime: 'refreshTime' })
const union = session({ token: 'token', userinfo: 'union_userinfo', refreshTime: 'union_refreshTime' })
const school = session({ token: 'token', userinfo: 'school_userinfo', refreshTime: 'refreshTime' })
const boss = session({ token: 'boss_token', userinfo: 'userinfo', refreshTime: 'refreshTime' }, {
  userResume: stored('userResume') ?? null,
  companyUserResume: stored('companyUserResume') ?? null,
})
const live = reactive({ broadcaster: stored('broadcaster') ?? {} })

export const state = {
  group: group.state,
  union: union.state,
  school: school.state,
  boss: boss.state,
  live,
  chat: chat.state,
}

/**
 * Accessors, so that each read asks the session again: whether it has run out depends on the
 * clock, and plain values would stay as they were when the module loaded.
 */
export const getters = {
  get group_isLogin() { return group.isLogin() },
  get boss_isLogin() { return boss.isLogin() },
  get union_isLogin() { return union.isLogin() },
  get school_isLogin() { return school.isLogin() },
  get getBroadcaster() { return live.broadcaster },
}

/**
 * `named('group', …)` turns `LOGIN` into `group/LOGIN`. The cast restores the key names, which
 * `Object.fromEntries` loses, so that `commit` can check them.
 */
const named = <Name extends string, M extends object>(name: Name, mutations: M) =>
  Object.fromEntries(Object.entries(mutations).map(([type, run]) => [`${name}/${type}`, run])) as
  { [Type in keyof M & string as `${Name}/${Type}`]: M[Type] }

const mutations = {
  ...boss.mutations,
  ...named('group', group.mutations),
  ...named('union', union.mutations),
  ...named('school', school.mutations),
  // Sets the state for what is open now and storage for the next start, which fills `boss` from
  // it.
  UPDATE_USERRESUME(userResume: Record<string, unknown> | null) {
    boss.state.userResume = userResume
    keep('userResume', userResume)
  },
  UPDATE_CONPANY_USERRESUME(companyUserResume: Record<string, unknown> | null) {
    boss.state.companyUserResume = companyUserResume
    keep('companyUserResume', companyUserResume)
  },
  setBroadcaster({ broadcaster }: { broadcaster: Record<string, unknown> }) {
    live.broadcaster = broadcaster
    keep('broadcaster', broadcaster)
  },
}

export const actions = { 'chat/start': chat.start }

type Mutations = typeof mutations

/**
 * Takes exactly the payload of the mutation named, so `LOGOUT` takes none. The cast is needed as
 * TypeScript can't match a payload to a type that is still open here.
 */
export const commit = <Type extends keyof Mutations>(type: Type, ...payload: Parameters<Mutations[Type]>) =>
  (mutations[type] as (...payload: unknown[]) => void)(...payload)
