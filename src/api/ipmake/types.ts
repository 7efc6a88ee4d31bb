/** What the IP service sends and takes. Ids and flags come as a number or its text. */
import type { BottomMenuItem } from '@/api/group'
import type { Flag, Id, MenuItem, PageShare } from '@/api/service'

export type IpTextField = 'name' | 'contacts_tel' | 'company_name' | 'contacts_mail' | 'address'
export type IpHtmlField = 'info' | 'introduction' | 'qualifications' | 'project_case' | 'operate' | 'other'
/** Each the JSON of a list of at most one `IpCodeEntry`. */
export type IpCodeField = 'service_weixin_qrcode' | 'service_line_qrcode' | 'service_wx_qrcode' | 'service_share_qrcode'

export interface IpCodeEntry {
  url: string
  codename: string
}

/** What a member writes. `banner` is the JSON of a list of records with a `url`. Each may be empty or missing. */
export type IpSections = Partial<Record<IpTextField | IpHtmlField | IpCodeField | 'banner' | 'logo', string>>

/** A member has one page for each template type. */
export interface IpPage extends IpSections {
  id: Id
  template_type: string
  slider?: IpSlide[]
  goods?: IpGoods[]
  /** The first names the goods that publishing buys. */
  price?: { goods_id: Id }[]
  /** A route. */
  preview_url?: string
  /** 1 when the member who looks follows the page. */
  is_favor: Flag
  share?: PageShare
}

/** A picture or a video of the brand publicity, which belongs to the member rather than to one page. */
export interface IpSlide {
  /** Empty until it is stored. */
  id: Id
  /** 1 a picture, 2 a video; empty while it has no file. */
  type: Flag
  cover: string
  /** The picture, or the video. */
  images_url: string
  is_top: boolean
  /** "广告" in it marks an advertisement. */
  title?: string
}

export interface IpGoodsDraft {
  /** 0 for new goods. */
  id: Id
  name: string
  price: string
  images_url: string
  sort: Flag
}

export interface IpGoods extends IpGoodsDraft {
  is_enable: Flag
}

/** A page in a list. */
export interface IpPageEntry {
  logo: string
  name: string
  simple_desc: string
  /** A route. */
  url: string
}

export interface IpAdvert {
  adv_cover: string
  /** 1: `adv_target` is a route, 0: a web address. */
  adv_target_type: Flag
  adv_target: string
}

/** `type` 1 holds pages, any other adverts. */
export interface IpGroup {
  type: Flag
  list: IpPageEntry[] | { adv?: IpAdvert[] }
}

/** Somebody asks the member to exchange contacts. Nobody does while `title` is empty. */
export interface Invitation {
  title: string
  avatar: string
  content: string
  to_shop_id: Id
  button?: Partial<Record<'cancel' | 'ok', { name: string }>>
}

export interface IpDirectory {
  data: IpGroup[]
  interchange_info?: Invitation
  share?: PageShare
}

export interface InvitationSent {
  content: string
  button?: { know?: { name: string } }
}

/** Whoever has no page of their own has nothing to exchange. */
export interface PageSuggestion {
  content: string[]
  button?: { cancel?: { name: string }, ok?: { name: string, url: string } }
}

export interface IpContact {
  name?: string
  images_url: string
  /** A route that has a query already. */
  event_value: string
}

export interface IpPageDetail {
  shop: IpPage
  /** Web address of its customer service. */
  chat: string
  brand: IpSlide[]
  contact: IpContact[]
  /** The contacts are locked while both are 0. */
  is_self: Flag
  is_interchange: Flag
  contact_tip: string
}

export interface IpNavEntry {
  icon: string
  title: string
  /** "navigateTo": `url` is a route, otherwise a web address. */
  type: string
  url: string
}

export type IpNavigation = Partial<Record<'one' | 'two' | 'three', { title: string, data?: IpNavEntry[] }>>

export interface IpVisitor {
  avatar: string
  gender_icon: string
  gender: string
  nickname: string
  user_name_view: string
  mobile: string
  add_time_text: string
}

export interface IpNews {
  image: string
  title: string
  news_time: string
}

export interface IpTemplateCategory {
  category_name: string
  describe: string
  data: { id: Id, title: string, template_type: string }[]
}

export interface IpMember {
  avatar: string
  nickname: string
  mobile_security: string
  /** A picture of the member's page, and the route that manages it. */
  ip_image: string
  ip_url: string
}

export interface IpMenus {
  /** The directory's carousel and its grid. */
  888: MenuItem[]
  555: MenuItem[]
  foot: BottomMenuItem[]
  /** Here an `event_type` of 5 signs out. */
  member: MenuItem[]
}
