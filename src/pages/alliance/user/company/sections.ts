/** The sections of a company's pages, and how one is handed to the screen that edits it. */
import type { CompanyPage } from '@/api/union'
import type { EditedField } from '@/features/sections/fields'
import { decode } from '@/platform/screens'
import { store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The section that was opened last: JSON, encoded as a URI component. Its values are loaded anew. */
    settledobj: string
  }
}

export interface SectionField {
  field: keyof CompanyPage | 'category_id'
  value: string
  type: EditedField['type'] | 'picker'
  title: string
  child?: string
}

export interface PageSection {
  title: string
  required: boolean
  is_complete: boolean
  url: string
  /** Absent where the section has a screen of its own, which `nolist` tells too. */
  list?: SectionField[]
  nolist?: boolean
}

export const handOver = (section: PageSection) => store('settledobj', encodeURIComponent(JSON.stringify(section)))

/** The section that was handed over; an empty one where there is none or it can't be read. */
export function handedSection(): Partial<PageSection> {
  try {
    return JSON.parse(decode(stored('settledobj'))) ?? {}
  } catch {
    return {}
  }
}

type Field = [field: SectionField['field'], type: SectionField['type'], title: string, child?: string]

const row = (title: string, route: string) =>
  ({ title, required: false, is_complete: false, url: `/pages/alliance/user/company/${route}` })
const screen = (title: string, route: string): PageSection => ({ ...row(title, route), nolist: true })
const section = (title: string, fields: Field[], route = 'edit/text'): PageSection =>
  ({ ...row(title, route), list: fields.map(([field, type, title, child]) => ({ field, value: '', type, title, child })) })
const line = (title: string, field: Field[0]) => section(title, [[field, 'text', title]])
const article = (title: string, field: Field[0]) => section(title, [[field, 'editor', title]])
const required = (section: PageSection) => ({ ...section, required: true })

export const pageSections = [
  required(line('页面头部名称', 'name')),
  required(section('顶部轮播图', [['banner', 'imageAll', '轮播图']])),
  required(section('企业类别', [['category_id', 'picker', '企业类别', 'category_other']], 'edit/cate')),
  required(section('基本信息', [
    ['legal_person', 'text', '法定代表人'],
    ['establish', 'text', '成立日期'],
    ['contacts_tel', 'text', '联系电话'],
    ['contacts_mail', 'text', '联系邮箱'],
    ['url', 'text', '官网'],
    ['logo', 'image', '企业LOGO'],
  ])),
  article('企业简介', 'describe'),
  article('经营范围', 'operate'),
  article('企业资质', 'qualifications'),
  article('荣誉证书', 'certificate'),
  article('项目案例', 'project_case'),
  section('二维码', [['service_weixin_qrcode', 'image', '公司二维码'], ['service_line_qrcode', 'image', '法人二维码']]),
  screen('企业部门', 'edit/department'),
  screen('品牌宣传', 'slider'),
  screen('商城', 'edit/shoplist'),
  screen('商户联盟', 'unionlist'),
  screen('联系方式', 'edit/contact'),
  article('其它', 'other'),
]

export const hotlineSection = line('客服热线', 'service_tel')
export const contactSections = [
  required(line('联系电话', 'contacts_tel')),
  line('传真', 'fax'),
  line('邮箱', 'contacts_mail'),
  required(line('地址', 'address')),
]

export const departmentSections = [
  article('行政部', 'admin'),
  article('财务部', 'financial'),
  article('法务部', 'legal'),
  article('市场部', 'market'),
]
