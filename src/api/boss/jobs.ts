import { plugin } from '@/api/paths'
import type { Flag, Id, Page, PageQuery } from '@/api/service'
import { bossRequest as request } from './request'
import type { FavouritesQuery, Job, JobBasics, JobTerms } from './types'

/** The open jobs of all companies. */
export const jobsList = (query: PageQuery & { is_recommend?: 1, category_id?: Id, keyword?: string }) =>
  request.get<Page<Job>>(plugin('goods', 'list'), query)

export const jobsDetail = (job: { id: Id }) => request.get<Job | null>(plugin('goods', 'detail'), job)

export interface OwnJobsFilter {
  is_shelves?: 0 | 1
  audit_status?: 1 | 2
}

/** The employer's own jobs. */
export const jobsGoodList = (query: OwnJobsFilter & Partial<PageQuery>) =>
  request.get<Page<Job>>(plugin('goods', 'goodlist'), query)

export interface SavedJob extends JobBasics, JobTerms {
  /** A new job has none. */
  id?: Id
  simple_desc: string
  /** The id of a work address. */
  address: Id
}

export const jobsAdd = (job: SavedJob) => request.post(plugin('goods', 'save'), job)
export const jobsShelves = (job: { id: Id, state: 0 | 1 }) => request.post(plugin('goods', 'shelves'), job)

/** Keeps a job, or drops one that is kept. */
export const JobsFavor = (job: { id: Id }) => request.post('usergoodsfavor/cancel', job)
export const JobsIsFavor = (job: { id: Id }) => request.get<Flag | null>('usergoodsfavor/isFavor', job)
export const JobsFavorList = (query: FavouritesQuery) => request.get<Page<Job & { goods_id: Id }>>('usergoodsfavor/index', query)
