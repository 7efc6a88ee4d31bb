/** What the engineering service keeps. Lists stand newest first. */
import type { AccountType, Member } from '../../data/members'
import { state } from '../../state'
import { sampleProjects, sampleTeams } from './samples'

export interface Project {
  id: number
  /** The member who published it. */
  owner: number
  auth: AccountType
  /** Ids of the second level; the group and the province follow from them. */
  category: number
  city: number
  title: string
  /** Plain text. */
  content: string
  /** The product to buy, or the winning unit. */
  target: string
  /** In ten thousands of yuan. */
  price: number
  /** As 2025-03-05, or empty. */
  deadline: string
  views: number
  added: string
}

export interface TeamMember { id: number, avatar: string, real_name: string, job: string, describe: string }

export interface Team {
  id: number
  owner: number
  auth: AccountType
  name: string
  avatar: string
  /** The free-text category has its group's id and the team's own name for it. */
  trades: { id: number, name: string }[]
  city: number
  introduce: string
  banners: string[]
  certificates: string[]
  members: TeamMember[]
  added: string
}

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

export const newId = () => ++store().lastId

export const accountOf = ({ id }: Member) =>
  store().accounts[id] ??= { level: 0, followed: { projects: [], teams: [] }, seen: { projects: [], teams: [] } }
