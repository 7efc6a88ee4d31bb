/** Becoming an anchor, or a member of a team. */
import type { City, CityTree } from '@/api/boss/regions'
import type { Id } from '@/api/service'
import { read, write } from './request'

export interface Applicant {
  real_name: string
  /** Sealed. */
  idcard_number: string
  province: Id
  city: Id
  county: Id
  address: string
  intro: string
  idcard_front: string
  idcard_back: string
  avatar: string
}

export interface PersonApplication extends Applicant {
  auth_type: 0
  /** The chosen categories, as JSON text. */
  category: string
}

export interface CompanyApplication extends Applicant {
  auth_type: 1
  category: string
  company_name: string
  company_number: string
  describe: string
  company_license: string
  handler_idcard_front: string
  handler_idcard_back: string
  logo_long: string
}

export interface TeamApplication extends Applicant {
  /** The team to join. */
  pid: Id
}

/** What the service knows of the member already. */
export interface KnownApplicant {
  /** Province, city and district. */
  area?: City[] | null
  idcard_number?: string
  address?: string
}

/** The service's part of the key that numbers are sealed with, in Base64. */
export const liveEncrypt = () => read<{ value: string }>('live/encrypt')

export const regionindex = () => read<{ data?: CityTree[] | null }>('region/index')
export const personalindex = () => read<{ data?: KnownApplicant | null }>('personal/index')
export const broadcasterCertification = () => read('live/certification')

export const livecertification = (application: CompanyApplication | PersonApplication | TeamApplication) =>
  write('live/certification', application)

/** Adds somebody to the member's own team. `mobile` is sealed. */
export const liveteammember = (member: Applicant & { mobile: string }) => write('live/teammember', member)
