/** Settling in as a merchant, and a merchant's employees. */
import type { Id, PageQuery } from '@/api/service'
import { type AssistantShare, commonget, type Rows, shopGet, shopPost } from './request'

export interface CategoryNode {
  id: Id
  name: string
  sub_data?: CategoryNode[] | null
}

export interface SettleOptions {
  category: CategoryNode[]
  seek_type: { id: Id, name: string }[]
  department: { name: string }[]
  duty: { name: string }[]
}

export interface RegionNode {
  code: Id
  name: string
  items?: RegionNode[]
}

/** An application or an employee. The service wants it back whole, with the fields that no form shows. */
export type MerchantRecord = Record<string, unknown>

export interface EmployeeRecord {
  id: Id
  avatar?: string
  name?: string
  department?: string
  duty?: string
  describe?: string
}

export interface AddMethod {
  /** 31 shares the invitation, 32 copies its link, 33 opens the form. */
  id: Id
  title: string
  img_url?: string
  url?: string
  share?: AssistantShare
}

export const seekregion = () => commonget<{ regions?: { data?: RegionNode[] } }>('seek/region')
export const shopcategory = () => shopGet<SettleOptions>('category', 'index')
/** An employee; without an id, the member's own application. */
export const shopinfo = (query?: { id: Id }) => shopGet<MerchantRecord>('index', 'info', query)
export const shopapply = (application: MerchantRecord) => shopPost('index', 'apply', application)
export const companymanage = (query: PageQuery) =>
  shopGet<Rows<EmployeeRecord>>('index', 'companymanage', query)
export const companyaddmethod = () => shopGet<AddMethod[]>('index', 'companyaddmethod')
export const companyadd = (employee: MerchantRecord) => shopPost('index', 'companyadd', employee)
/** `status`: 1 sign in first, 2 fill in the form, 3 confirm and be bound, 4 refused. */
export const shopcheck = (pid: string) => shopPost<{ status?: Id }>('index', 'check', { pid })
export const shopbind = (pid: string) => shopGet('index', 'bind', { pid })
