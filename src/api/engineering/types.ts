import type { BottomMenuItem } from '@/api/group'
import type { Flag, Id, MenuItem, Page } from '@/api/service'

/** 1 projects, 2 teams. */
export type ListType = 1 | 2

export interface Choice {
  id: Id
  name: string
}

/** A group of categories, or a province with its cities. */
export interface ChoiceGroup extends Choice {
  items?: Choice[] | null
}

/** By filter kind. */
export interface FilterConfig {
  /** Project categories. */
  1: ChoiceGroup[]
  /** Enterprise types. */
  2: { name: string, value: Id }[]
  /** Areas. */
  3: ChoiceGroup[]
  /** Amounts, each a range such as "100,500". */
  4: { title: string, value: string }[]
  /** Team categories. */
  5: ChoiceGroup[]
}

export interface Advert {
  adv_cover: string
  /** 1: `adv_target` is a route, 0: a web address. */
  adv_target_type?: Flag
  adv_target?: string
}

interface Row {
  id: Id
  auth_type_name?: string
  province_city?: string
  /** Makes the entry a block of adverts. */
  adv?: Advert[] | null
}

export interface ProjectRow extends Row {
  tags_icon?: string
  title: string
  price?: Id
  unit?: string
  deadline_time?: string
  access_count?: Id
  /** In the member's own list: 1 while it may be edited. */
  update_status?: Flag
}

export interface TeamRow extends Row {
  avatar?: string
  nickname: string
  introduce?: string
}

export type ShareRecord = Record<'url' | 'title' | 'content' | 'image', string>

export interface SharedPage<T> extends Page<T> {
  share?: ShareRecord
}

export interface InfoBlock {
  title: string
  data?: { name: string, value: Id }[] | null
}

/** What the details of projects and teams have in common. */
export interface Detail {
  province_city?: string
  basic_info?: InfoBlock
  /** Pictures of the buttons that follow and that contact. */
  buttons?: { btn1: string, btn2: string }
  chat_url?: string
}

export interface ProjectDetail extends Detail, Pick<ProjectRow, 'title' | 'tags_icon' | 'price' | 'unit'> {
  deadline?: string
  content_title?: string
  content?: string
}

export interface TeamMember {
  id: Id
  avatar: string
  real_name: string
  job: string
  describe: string
}

export interface TeamDetail extends Detail {
  banners?: string[] | null
  company_name: string
  auth_type_name?: string
  introduce_title?: string
  introduce?: string
  team_title?: string
  team_data?: TeamMember[] | null
  certificates_title?: string
  certificates?: string[] | null
}

export interface DetailReply<Shown> {
  data?: Shown
  share?: ShareRecord
}

/** Pictures, but for `title2` and `desc`. */
export type HomeHead = Record<'back_icon' | 'title_icon' | 'share_icon' | 'title_icon1' | 'title2' | 'desc' | 'btn_icon', string>

export interface Menus {
  index: HomeHead
  index_banner: MenuItem[]
  /** The pictures of the two tabs. */
  index_icon: MenuItem[]
  foot: BottomMenuItem[]
  member1: MenuItem[]
  member2: MenuItem[]
}

export interface UserCentre {
  avatar: string
  user_name_view: string
  mobile_security: string
  article_follow: { name: string, value: Id }
  team_follow: { name: string, value: Id }
  is_vip: Flag
  upgrade: { image: string, url: string }
}
