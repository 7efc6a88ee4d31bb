import type { Flag, Id, PageQuery, PageShare } from '@/api/service'

/** The eight fields that a member keeps of themself. */
export interface PersonalRecord {
  avatar: string
  realname: string
  /** 2 male, 1 female, 0 not told. */
  gender: number | string
  /** Month of birth. */
  birthday: string
  /** Month of the first job. */
  work_time: string
  weixin: string
  email: string
  address: string
}

/** The member, as the recruitment service knows them. */
export type BossUser = Partial<PersonalRecord> & {
  id?: Id
  /** 2 an employer; anything else a job seeker. */
  identity?: number | string
  /** 1 once the chosen role has its resume or its company card. */
  is_complete?: Flag
  /** How soon a job seeker would take a job, 1 to 4. */
  job_status?: number | string
  nickname?: string
  gender_text?: string
  age?: number | string
  /** Years of work, as text. */
  work?: string
  /** The highest degree. */
  qualification?: string
  mobile_security?: string
  email_security?: string
  /** An employer's post. */
  post?: string
  /** How many resumes an employer keeps. */
  favor_count?: number | string
}

/** What the first step of posting asks. */
export interface JobBasics {
  /** The name of the position. */
  title: string
  shop_category_id: Id
  /** 1 to 4: full time, graduates, interns, abroad. */
  job_type: number | string
  /** The description as it was typed. */
  content_web: string
}

export interface JobTerms {
  /** Experience wanted. */
  job: string
  /** The lowest degree. */
  edu: string
  /** Such as "5-8K". */
  salary: string
  /** Salaries a year, such as "13薪". */
  salary_other: string
}

export interface Job extends JobBasics, JobTerms {
  id: Id
  /** In a list of favourites, the job's own id. */
  goods_id?: Id
  /** The work address as text, without its city. */
  address: string
  address_city?: string
  address_id?: Id
  is_shelves?: Flag
  /** 1 passed, 2 failed, anything else not reviewed yet. */
  audit_status?: number | string
  /** The member who posted it. */
  shop_user_id?: Id
  shop_name?: string
  shop_short_name?: string
  scale?: string
  finance?: string
  capital?: string
  contacts_avatar?: string
  contacts_name?: string
  contacts_job?: string
  share?: PageShare
}

export interface FavouritesQuery extends PageQuery {
  type: false
}
