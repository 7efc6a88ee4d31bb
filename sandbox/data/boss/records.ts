/** What the recruitment keeps of employers: companies, work addresses, jobs and the entries of a company's page. */
import { state } from '../../state'
import type { Member } from '../members'
import { regionNames } from '../regions'
import { type Job, samples } from './samples'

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
