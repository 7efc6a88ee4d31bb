import type { AccountType } from '../../data/members'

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

interface TeamMember { id: number, avatar: string, real_name: string, job: string, describe: string }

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
