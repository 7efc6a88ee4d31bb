/*
 * Turns a resume's four kinds of entries into one common shape, so that a single template can show
 * them all. Each section maps its own fields: the title of a wish is its position and pay, that of
 * a job its company. A section that the resume lacks keeps `entries` undefined, which differs from
 * an empty list.
 */
import type { Id } from '@/api/service'
import type { ResumeRecord, ResumeSection } from '@/api/boss/resume'
import { joined } from '../browse/lines'
import { commonPicture } from '../browse/pictures'

/** An entry of any section, as it is shown. */
export interface EntryTexts {
  id?: Id
  title: string
  /**
   * A job or project joins its start and end with 至, while an education entry passes on its stored
   * `edu_date` as it is.
   */
  period?: string
  line?: string
  text?: string
  /**
   * Only education entries have one, and they all share the same logo.
   */
  picture?: string
}

/** The four sections in their order. `projectLabel` stands before a project's description. */
export const sectionsOf = (resume: Partial<ResumeRecord>, projectLabel: string) => [
  { name: 'expect', title: '求职期望', entries: resume.expect?.map(wish => ({
    id: wish.id,
    title: joined(' \u00a0\u00a0\u00a0 ', wish.expect_cate_name, wish.expect_salary),
    line: wish.expect_city,
  })) },
  { name: 'job', title: '工作经历', entries: resume.job?.map(job => ({
    id: job.id,
    title: job.company_name,
    period: joined(' 至 ', job.start_time, job.end_time),
    line: job.industry_name,
    text: job.achievement,
  })) },
  { name: 'project', title: '项目经验', entries: resume.project?.map(project => ({
    id: project.id,
    title: project.project_name,
    period: joined(' 至 ', project.start_time, project.end_time),
    text: joined('', projectLabel, project.memo),
  })) },
  { name: 'edu', title: '教育经历', entries: resume.edu?.map(school => ({
    id: school.id,
    title: school.edu_school,
    period: school.edu_date,
    line: joined(' ', school.edu_degree, school.edu_major),
    picture: commonPicture('logoKrn.png'),
  })) },
] satisfies { name: ResumeSection, title: string, entries?: EntryTexts[] }[]
