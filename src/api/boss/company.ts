import { plugin } from '@/api/paths'
import type { Id, Page, PageQuery } from '@/api/service'
import { bossRequest as request } from './request'

export interface CompanyEntry {
  id: Id
  name: string
  logo: string
  /** The first and the last working day. */
  open_week_name: string
  close_week_name: string
  open_time: string
  close_time: string
}

export interface CompanyCard {
  /** The employer's photo. */
  avatar: string
  contacts_name: string
  company_name: string
  /** The employer's post. */
  job: string
  company_license: string
  contacts_tel: string
}

interface CompanyProfile {
  short_name: string
  logo: string
  describe: string
}

/** An entry of the company's own page. */
export interface CompanyInfoItem {
  id: Id
  info_type: Id
  title: string
  /** Its picture or video. */
  url: string
  content: string
}

export const enterpriseList = (query: { keywords: string }) =>
  request.get<Page<CompanyEntry>>(plugin('index', 'shoplist'), query)

export const companyAdd = (card: CompanyCard) => request.post(plugin('index', 'add'), card)

// The employer's post is read as `contacts_job` and sent as `contact_job`.
export const companyInfo = () => request.get<Partial<CompanyProfile & { contacts_job: string }> | null>(plugin('index', 'info'))
export const companySave = (profile: CompanyProfile & { contact_job: string }) => request.post(plugin('index', 'save'), profile)

export const companyInfoList = (query: { info_type: Id } & (PageQuery | { id: Id })) =>
  request.post<Page<CompanyInfoItem>>(plugin('index', 'infolist'), query)
export const companyInfoSave = (item: Omit<CompanyInfoItem, 'id'> & { id?: Id }) => request.post(plugin('index', 'infosave'), item)
export const companyInfoDel = (item: { id: Id }) => request.post(plugin('index', 'infodelete'), item)
