/** The positions that jobs and resumes are matched by. */
import type { Id } from '@/api/service'
import { anonymous, bossRequest } from './request'

/** A category, a group in it, or, without `children`, a position. */
export interface JobCategory {
  id: Id
  name: string
  children?: JobCategory[] | null
}

export interface WorkExample {
  cate_name: string
  work_text: string
}

export interface SkillGroup {
  name: string
  /** Joined by commas. */
  hotskill_text?: string | null
}

export const jobsCategory = (query: { parentid: number, cate_name?: string }) =>
  bossRequest.get<JobCategory[]>('AppHomeNav/index2', query, anonymous)

export const jobsCategoryWork = (query: { cate_id?: Id }) => bossRequest.get<WorkExample[]>('Goods/categorywork', query)

export const jobsCategoryHotsKill = (query: { cate_id?: Id }) =>
  bossRequest.get<SkillGroup[]>('Goods/categoryhotskill', query)
