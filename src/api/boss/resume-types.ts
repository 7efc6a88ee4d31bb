import type { Id } from '@/api/service'

/** What the wizard gathers, and sends whole at its end. Months are written "2024-05". */
export type UserResume = Partial<{
  identity: number
  name: string
  /** 2 male, 1 female. */
  sex: number
  birthday: string
  /** 1 has worked, 2 student. */
  identity_job: number
  job_status: number
  work_time: string
  cate_id: Id
  cate_name: string
  company_name: string
  job_time: string
  job_memo: string
  /** Joined by "|". */
  hot_skill: string
  edu_degree: string
  edu_start_time: number
  edu_end_time: number
  /** Joined by commas, as are the names and the cities. */
  expect_cate_id: string
  expect_cate_name: string
  city: string
  /** "5K-8K", where every other pay reads "5-8K". */
  salary: string
  advantage: string
  avatar: string
}>

/** The entry of each of a resume's lists. A new one has no `id`, or 0. */
export interface ResumeEntries {
  expect: {
    id?: Id
    resume_id: Id
    expect_type: Id
    expect_cate_id: Id
    expect_cate_name: string
    expect_salary: string
    expect_city: string
    expect_city_id: Id | null
    expect_industry: string | null
  }
  job: {
    id?: Id
    company_name: string
    industry_id: Id
    industry_name: string
    start_time: string
    end_time: string
    /** The pay in that job. */
    memo: string
    achievement: string
    url: string
  }
  project: {
    id?: Id
    project_name: string
    project_role: string
    url: string
    start_time: string
    end_time: string
    memo: string
    project_achievement: string
  }
  edu: {
    id?: Id
    edu_school: string
    edu_degree: string
    edu_major: string
    /** "2015-2019". */
    edu_date: string
    edu_thesis_title: string
    edu_thesis_content: string | null
    memo: string
  }
}

export type ResumeSection = keyof ResumeEntries

export type ResumeRecord = { id: Id, advantage?: string | null } & {
  [Section in ResumeSection]?: ResumeEntries[Section][] | null
}

/** What a card and the detail both tell of a resume's owner. */
interface ResumeOwner {
  avatar?: string
  resume_name?: string
  work?: string
  age?: string
  job_status?: Id
}

export interface ResumeDetail extends ResumeRecord, ResumeOwner {
  user_id: Id
  gender_text?: string
  edu_name?: string
  mobile_security?: string
  email_security?: string
}

/** A resume in an employer's lists. */
export interface ResumeEntry extends ResumeOwner {
  id: Id
  /** Among the favourites, where `id` is the favourite's own. */
  resume_id?: Id
  /** 1 female. */
  gender?: Id
  salary?: string
  company_name?: string
  cate_name?: string
  scale?: string
  finance?: string
  capital?: string
  qualification?: string
  hot_skill?: string[] | null
  /** HTML. */
  advantage?: string
}
