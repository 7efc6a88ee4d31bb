/** What the recruitment keeps of employers: companies, work addresses, jobs and the entries of a company's page. */
import { state } from '../../state'
import type { Member } from '../members'
import { regionNames } from '../regions'
import { samples } from './samples'

export interface Company {
  id: number
  /** Id of the member whose card it is. */
  owner: number
  name: string
  short_name: string
  logo: string
  describe: string
  license: string
  scale: string
  finance: string
  capital: string
  contacts_avatar: string
  contacts_name: string
  contacts_job: string
  contacts_tel: string
}

export interface Address {
  id: number
  owner: number
  name: string
  tel: string
  province: number
  city: number
  /** 0 in a city without districts. */
  county: number
  address: string
  is_default: number
}

export interface Job {
  id: number
  /** Ids of its company and its work address. */
  company: number
  address: number
  title: string
  shop_category_id: number
  job_type: number
  content_web: string
  job: string
  edu: string
  salary: string
  salary_other: string
  is_shelves: number
  audit_status: number
  is_recommend: boolean
}

export interface InfoItem {
  id: number
  company: number
  info_type: number
  title: string
  url: string
  content: string
}

export const recruitment = () => state('boss-employers', samples)
export const nextId = () => ++recruitment().lastId

export const companyOf = (member: Member) => recruitment().companies.find(({ owner }) => owner === member.id)
export const jobById = (id?: number | string) => recruitment().jobs.find(job => job.id === Number(id))

export const isOpen = (job: Job) => job.is_shelves === 1 && job.audit_status === 1
/** What job seekers find, the newest postings first. */
export const openJobs = () => recruitment().jobs.filter(isOpen)

/** A job as the service hands it out, with its company and its address as text. */
export function shownJob({ company: companyId, address: address_id, ...job }: Job) {
  const company = recruitment().companies.find(({ id }) => id === companyId)!
  const place = recruitment().addresses.find(({ id }) => id === address_id)!
  const { city_name, county_name } = regionNames(place)
  const { scale, finance, capital, contacts_avatar, contacts_name, contacts_job } = company
  return {
    ...job,
    address_id,
    address_city: city_name,
    address: county_name + place.address,
    shop_user_id: company.owner,
    shop_name: company.name,
    shop_short_name: company.short_name || company.name,
    scale,
    finance,
    capital,
    contacts_avatar,
    contacts_name,
    contacts_job,
    share: {
      url: `sandbox://boss_site/?s=goods/index/id/${job.id}.html`,
      title: `${job.title} ${job.salary}`,
      content: `${company.name}正在招聘`,
      image: company.logo,
    },
  }
}
