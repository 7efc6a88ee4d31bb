import type { BuyRequest, BuyReply } from '@/api/payment'
import type { Flag, Id, MenuItem, PageQuery } from '@/api/service'

export interface Banner {
  images_url: string
  bg_color?: string
  title?: string
}

export interface MemberMenu {
  one?: MenuItem[]
  two?: MenuItem[]
}

export interface CourseCategory {
  id: Id
  name: string
  items?: CourseCategory[] | null
}

export interface ClassroomCategory {
  id: Id
  name: string
  children?: ClassroomCategory[] | null
}

export interface CourseLecturer {
  id: Id
  name: string
  avatar: string
  post: string
  info: string
}

/** A course as lists give it. */
export interface CourseGoods {
  id: Id
  title: string
  images: string
  price: number | string
  /** How many sections it has. */
  section?: number | string
  simple_desc?: string
}

export interface CourseDetail extends CourseGoods {
  play_count?: number | string
  comments_score?: { avg?: number | string }
  user_is_favor?: Flag
  is_buy?: Flag
  shop?: { logo?: string, name?: string, describe?: string }
  lecturer?: CourseLecturer[]
  start_time?: string
  end_time?: string
  /** Those to take first. */
  course?: CourseGoods[]
  content_web?: string
}

/** A course as its own classroom sees it. */
export interface OwnCourse extends Omit<CourseGoods, 'section'> {
  category_ids: Id
  site_type: number
  lecturer?: { lecturer_id: Id, name: string }[]
  section?: SectionDraft[]
  start_time?: string
  end_time?: string
}

export interface SectionDraft {
  url: string
  title: string
}

export interface CourseDraft {
  id?: Id
  title: string
  images: string
  simple_desc: string
  category_id: Id
  site_type: number
  lecturer: Id[]
  /** All of them: the service replaces those it has. */
  section: SectionDraft[]
  price: string
  start_time: string
  end_time: string
}

export interface CourseSection {
  id: Id
  title: string
  /** The video's address in Base64. */
  url?: string
  /** In seconds. */
  file_time?: number | string
  study_count?: number | string
}

export interface CourseQuery extends PageQuery {
  keywords: string
  /** "access": the most visited first. "add": the newest. */
  order_by: string
  /** 1 of enterprises, 0 of individuals, -1 all. */
  type: number
  category_id: Id
}

/** A row of the member's own lists: studied, collected, visited. */
export interface CourseMark extends CourseGoods {
  goods_id: Id
  add_time?: string
  /** "0" until it is visited again. */
  upd_time?: number | string
}

export interface CourseNews {
  id: Id
  title: string
  sort: number | string
  content: string
  add_time?: string
}

export interface CourseComment {
  content?: string
  add_time_date?: string
  add_time_time?: string
  user?: { avatar?: string, user_name_view?: string, city?: string }
}

/** The lists belong together by position. */
export interface Evaluation {
  id: Id
  goods_id: (Id | undefined)[]
  is_anonymous: '1' | 0
  content: string[]
  rating: number[]
}

export interface CourseOrder {
  id: Id
  order_no: string
  /** 1 unpaid, 2 paid, 4 completed, 5 cancelled. */
  status: number | string
  status_name: string
  shop_info?: { name?: string }
  items?: Omit<CourseMark, 'id'>[]
  add_time?: string
  payment_id?: Id
  user_is_comments?: Flag
  comments?: CourseComment[]
}

export interface OrderQuery extends PageQuery {
  status: string
  is_more: 1
  pay_status: ''
  orderno: ''
  is_comments?: string
}

export interface CourseBuyRequest extends BuyRequest {
  address_id: '-1'
  memo: string
}

export interface CourseBuyReply extends BuyReply {
  /** 1: it awaits payment. */
  order_status: unknown
}

export interface ClassroomShop {
  id?: Id
  name: string
  contacts_weixin: string
  /** 0 a lecturer, 1 an institution. */
  auth_type: Flag
  category_id: Id
  status?: number | string
}

export type Profile = Record<'nickname' | 'avatar' | 'city', string>
export type CourseMember = Partial<Profile> & { mobile_security?: string }

export interface HelpArticle {
  id: Id
  title: string
  content: string
  like_count: number | string
  bad_count: number | string
}

export interface EnterpriseShop {
  id: Id
  name: string
  logo?: string
  banner?: string
  describe?: string
  service_weixin_qrcode?: string
  service_line_qrcode?: string
  /** Its shop at the shop service. */
  shop_id?: Id
}

export interface ShopNavEntry {
  id: Id
  icon?: string
  title: string
}

export interface PortalArticle {
  title: string
  content: string
}

export interface DirectoryQuery extends PageQuery {
  category_id: Id
}

/** Enterprises and articles have `logo` and `name`, courses `images` and `title`. */
export interface DirectoryEntry {
  id: Id
  logo?: string
  name?: string
  images?: string
  title?: string
}

export interface DirectoryPage {
  data: DirectoryEntry[]
  /** How many are consulting. */
  study?: number | string
}
