/** The companies of the alliance, as they are now. */
import { type Call, refuse } from '../../service'
import { state } from '../../state'
import { memberOf } from '../members'
import { type Company, statuses } from './company'
import { sampleCompanies } from './samples'
import { tradeById } from './trades'

const alliance = () => state('alliance', () => ({ lastId: 30_000_000, companies: sampleCompanies() }))

/** For a company, or for anything that one keeps. */
export const nextId = () => ++alliance().lastId

/** With those that have only applied. */
export const allCompanies = () => alliance().companies

export const statusOf = ({ review }: Company) => Date.now() < review.at ? statuses.underReview : review.status
export const isSettled = (company?: Company) => company !== undefined && statusOf(company) === statuses.settled

export const settledCompanies = () => allCompanies().filter(isSettled)
export const findCompany = (id: unknown) => settledCompanies().find(company => company.id === Number(id))
export const companyById = (id: unknown) => findCompany(id) ?? refuse('企业不存在或尚未入驻')
export const teamOf = ({ id }: Company) => settledCompanies().filter(({ pid }) => pid === id)

/** What a member has applied with, whatever has become of it. */
export const applicationOf = (member: { id: number }) => allCompanies().find(({ owner }) => owner === member.id)

/** The settled company of the member who calls. */
export function companyOf(call: Call) {
  const company = applicationOf(memberOf(call))
  return company && isSettled(company) ? company : refuse('您的企业尚未入驻联盟')
}

export const tradeNames = ({ category }: Company) =>
  category.map(({ category_id, category_other }) => category_other || tradeById(category_id)!.name)

/** Whether words stand in a company's name, its motto or its trades. */
export const mentions = (company: Company, words = '') =>
  [company.page.name, company.motto, ...tradeNames(company)].join(' ').toLowerCase().includes(words.trim().toLowerCase())

export const inOrder = <T extends { sort: number }>(rows: T[]) => [...rows].sort((one, other) => one.sort - other.sort)
