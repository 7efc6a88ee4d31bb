import type { Id, Page } from '@/api/service'
import { bossRequest } from './request'
import type { ResumeDetail, ResumeEntries, ResumeEntry, ResumeRecord, ResumeSection, UserResume } from './resume-types'

export type * from './resume-types'

interface ResumeQuery {
  page: number
  page_size: number
  /** A position; 0 for all. */
  cate_id?: Id
  keyword?: string
  is_recommend?: number
}

export const resumeList = (query: ResumeQuery) => bossRequest.get<Page<ResumeEntry>>('resume/list', query)
/** A list of one. */
export const userResumeDetail = (query: { id: Id }) => bossRequest.get<ResumeDetail[]>('resume/detail', query)

/** The member's own resume, as a list of one or none. */
export const userResumeInfo = () => bossRequest.get<ResumeRecord[]>('resume/info')
export const resumeAdd = (resume: UserResume) => bossRequest.post('resume/add', resume)
export const userResumeSace = (fields: { id: Id, advantage: string }) => bossRequest.post('resume/save', fields)
export const userAvatarDefault = () => bossRequest.get<{ avatar: string }[]>('Personal/userAvatarDefault')

/** From here on `id` is the resume's. */
type Saved<Section extends ResumeSection> = { id: Id } & Record<Section, ResumeEntries[Section][]>

export const userResumeExpectsave = (fields: Saved<'expect'>) => bossRequest.post('resume/expectsave', fields)
export const userJobsave = (fields: Saved<'job'>) => bossRequest.post('resume/jobsave', fields)
export const userProjectsave = (fields: Saved<'project'>) => bossRequest.post('resume/projectsave', fields)
export const userEdusave = (fields: Saved<'edu'>) => bossRequest.post('resume/edusave', fields)

export const userResumeExpectdel = (ids: { id: Id, expect_id: Id }) => bossRequest.delete('resume/expectdel', ids)
export const userJobdel = (ids: { id: Id, job_id: Id }) => bossRequest.delete('resume/jobdel', ids)
export const userProjecdel = (ids: { id: Id, project_id: Id }) => bossRequest.delete('resume/projectdel', ids)
/** The service calls an education's id `project_id` too. */
export const userEdudel = (ids: { id: Id, project_id: Id }) => bossRequest.delete('resume/edudel', ids)
