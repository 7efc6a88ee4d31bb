/** The resumes that an employer keeps. */
import { plugin } from '@/api/paths'
import type { Flag, Id, Page } from '@/api/service'
import { bossRequest as request } from './request'
import type { ResumeEntry } from './resume-types'
import type { FavouritesQuery } from './types'

/** Keeps a resume, or drops one that is kept. */
export const resumeFavor = (resume: { id: Id }) => request.post(plugin('resumefavor', 'favor'), resume)
export const resumeIsFavor = (resume: { id: Id }) => request.post<Flag | null>(plugin('resumefavor', 'isFavor'), resume)
export const resumeFavorList = (query: FavouritesQuery) =>
  request.post<Page<ResumeEntry & { resume_id: Id }>>(plugin('resumefavor', 'index'), query)
