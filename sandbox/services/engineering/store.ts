/** What the engineering service keeps. Lists stand newest first. */
import type { Member } from '../../data/members'
import { state } from '../../state'
import { sampleProjects, sampleTeams } from './samples'

/**
 * Holds the projects, teams and accounts that the engineering handlers share and change in place.
 */
export type Kind = 'projects' | 'teams'

export interface Account {
  /** Id of the paid VIP level; 0 for none. */
  level: number
  followed: Record<Kind, number[]>
  seen: Record<Kind, number[]>
}

export const store = () => state('engineering', () => ({
  lastId: 1000,
  projects: sampleProjects(),
  teams: sampleTeams(),
  accounts: {
    10001: {
      level: 0,
      followed: { projects: [2, 5, 9], teams: [2, 4] },
      seen: { projects: [1, 2, 3, 5, 9], teams: [2, 3, 4] },
    },
  } as Record<number, Account>,
}))

/**
 * Starts above the sample ids, so the first new id is 1001. Projects, teams, team members, orders
 * and subscriptions share the counter.
 */
export const newId = () => ++store().lastId

/**
 * Stores the empty account on first use, so that later changes to it last.
 */
export const accountOf = ({ id }: Member) =>
  store().accounts[id] ??= { level: 0, followed: { projects: [], teams: [] }, seen: { projects: [], teams: [] } }
