import type { Flag, Id, PagenumQuery } from '@/api/service'
import { get, type Rows } from './request'

export interface StudioLink {
  /** 1: `url` is a route of the app; 0: a web address. */
  event_type: Flag
  url: string
}

export interface StudioMenuEntry extends StudioLink {
  imgurl: string
  title: string
}

export interface StudioBanner extends StudioLink {
  imgurl: string
  bg_color?: string
}

export interface StudioMainData {
  banner?: StudioBanner[]
  /** The two entries of the top box. */
  menu_digit?: StudioMenuEntry[]
  menu?: StudioMenuEntry[]
  case?: { title: string, title_image: string, list?: { imgurl: string, videourl: string }[] }
}

export interface StudioNewsEntry {
  id: Id
  /** 2 tool news, 3 system news. */
  type: number | string
  avatar: string
  title: string
  txt: string
  /** The shortened text, shown while `is_full_text` is 0. */
  txt_prefix?: string
  is_full_text?: Flag
  video_url?: string
  video_img?: string
  addtime: string
  nickname?: string
  status?: string
}

export const digitaimain = () => get<StudioMainData>('digitai/main')
/** `type` "1" asks for both kinds of news. */
export const digitaidigitlist = (query: PagenumQuery & { type: string }) =>
  get<Rows<StudioNewsEntry>>('digitai/digitlist', query)
