/** What the IP service keeps. */
import type { Goods } from '../alliance/company'

/** The sections that are HTML, with the entries that lead to them on a page. */
export const texts = [
  ['info', '个人简介', 'user-round', 'teal'],
  ['introduction', '公司介绍', 'building', 'blue'],
  ['qualifications', '资质与荣誉', 'award', 'amber'],
  ['project_case', '项目案例', 'folder-open', 'violet'],
  ['operate', '直播', 'radio', 'rose'],
  ['other', '视频', 'clapperboard', 'coral'],
] as const

/** Shown only to those who have exchanged contacts with the owner. */
export const contacts = [
  ['contacts_tel', '电话', 'phone', 'teal'],
  ['contacts_mail', '邮箱', 'mail', 'blue'],
  ['address', '地址', 'map-pin', 'coral'],
] as const

export const companyCodes = ['service_line_qrcode', 'service_wx_qrcode', 'service_share_qrcode'] as const

export const sectionNames = [
  ...['name', 'company_name', 'banner', 'logo', 'service_weixin_qrcode'] as const,
  ...companyCodes,
  ...[...texts, ...contacts].map(([field]) => field),
]

export type Sections = Record<typeof sectionNames[number], string>

export const blankSections = () => Object.fromEntries(sectionNames.map(name => [name, ''])) as Sections

export interface Page {
  id: number
  /** A member's id. */
  owner: number
  template_type: string
  /** Until its template is bought, only its owner sees it. */
  isPublished: boolean
  sections: Sections
  news: { image: string, title: string, news_time: string }[]
  /** Newest first, one for each member and day. */
  visits: { member: number, time: string }[]
  followers: number[]
}

export interface Slide {
  id: number
  title: string
  /** "1" a picture, "2" a video, empty without a file. */
  type: string
  cover: string
  images_url: string
  is_top: boolean
}

/** What all pages of a member share. */
export interface Belongings {
  slides: Slide[]
  goods: (Goods & { is_enable: number })[]
}

/** Between two members, by their ids. */
export interface Exchange {
  from: number
  to: number
  isAgreed: boolean
}

export interface Order {
  id: number
  page: number
  isPaid: boolean
}
