/** A company as the alliance keeps it, from its application on. */

/** What a company may write on its pages. */
export const pageFields = [
  'name',
  'logo',
  'banner',
  'legal_person',
  'establish',
  'url',
  'service_weixin_qrcode',
  'service_line_qrcode',
  'contacts_tel',
  'contacts_mail',
  'service_tel',
  'fax',
  'address',
  'describe',
  'operate',
  'qualifications',
  'certificate',
  'project_case',
  'other',
  'admin',
  'financial',
  'legal',
  'market',
] as const

export type CompanyPage = Record<typeof pageFields[number], string>

export interface Goods {
  id: number
  name: string
  price: string
  original_price: string
  images_url: string
  sort: number
  /** Its shelf; 0 for none. */
  shop_category_id: number
  /** Whether it comes in several kinds. */
  hasKinds: boolean
}

export const statuses = { underReview: 0, settled: 2, turnedDown: 3 }

export interface Company {
  id: number
  /** Id of the member who runs it; 0 where no member does. */
  owner: number
  /** The company or union whose team it is in; 0 for none. */
  pid: number
  isUnion: boolean
  /** What the reviewers decide, and the time from which that is known. */
  review: { status: number, at: number }
  company_name: string
  province: number
  city: number
  county: number
  category: { category_id: number, category_other: string }[]
  motto: string
  logo_long: string
  page: CompanyPage
  slides: { id: number, name: string, type: number, images_url: string, cover: string }[]
  tools: { id: number, title: string, icon: string, is_show: number, sort: number, content: string }[]
  history: { name: string, images_url: string, target: string }[]
  /** The categories of its goods. */
  shelves: { id: number, name: string, sort: number }[]
  goods: Goods[]
}

export const newCompany = (id: number, owner: number): Company => ({
  id,
  owner,
  pid: 0,
  isUnion: false,
  review: { status: statuses.underReview, at: 0 },
  company_name: '',
  province: 0,
  city: 0,
  county: 0,
  category: [],
  motto: '',
  logo_long: '',
  page: Object.fromEntries(pageFields.map(field => [field, ''])) as CompanyPage,
  slides: [],
  tools: [],
  history: [],
  shelves: [],
  goods: [],
})

/** The alliance's own company, whose home page has a form of its own. */
export const ownCompanyId = 230339
