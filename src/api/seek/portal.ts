import type { Flag, Id } from '@/api/service'
import { type AssistantShare, commonget } from './request'

export interface AssistantMenuEntry {
  id: Id
  title: string
  /** A route with its query, or a web address. */
  url: string
  /** In the tab bar, the pictures of the current entry and of the others. */
  img_url?: string
  img_url_no?: string
  /** Anything but 1 signs the member out. */
  type?: Flag
  /** 0: `url` is a web address. */
  event_type?: Flag
}

export interface AssistantHome {
  func_menu?: AssistantMenuEntry[]
  bottom_menu?: AssistantMenuEntry[]
  ad?: { adv_url?: string, title?: string }[]
  share?: AssistantShare
}

export const seekhome = () => commonget<AssistantHome>('seek/home')
export const search = (params: object) => commonget('seek/search', params)
