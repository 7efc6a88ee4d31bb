/** Settings, agreements, feedback and the version check. */
import { tokenless } from '@/api/paths'
import type { Flag } from '@/api/service'
import { request } from './request'

export interface Agreement {
  name: string
  /** HTML. */
  value: string
}

export interface Settings {
  /** The entry tagged "logOut" signs out, any other opens its `url`. */
  menu: { title: string, tag: string, url: string }[]
}

export interface YoungMode {
  img: string
  title: string
  content: string[]
  button_title: string
  button_no_title: string
}

export interface FeedbackForm {
  content?: { title: string, max_len: number, tips: string }
  img?: { title: string }
}

/** What the version check says. */
export interface UpdateInfo {
  version: string
  user_version: string
  /** 1 when a newer version is offered. */
  update: Flag
  /** Only the text "0" lets the member put the update off. */
  is_force: Flag
  update_type: string
  update_title: string
  update_log: string
  /** The resource package. */
  updatekrnurl: string
  updatekrn_text: string
  /** The full package for Android. */
  updateapkurl: string
  updateapk_text: string
  updateiosurl: string
  bottom: string
  image: string
  name: string
  company_name: string
  copyright: string
  menu?: { about: { name: string, tag: string, event_value: string }[] }
}

export const menulistset = () => request.get<Settings>('menulist/set')
export const versionupdate = (data: { platform: string }) => request.get<UpdateInfo>('version/update', data)
export const agreementindex = (data: { document?: string }) => request.get<Agreement>('agreement/index', data, tokenless)
export const useryoungmain = () => request.get<YoungMode>('user/youngmain')
export const useryoungset = () => request.get('user/youngset')
export const feedbackmain = () => request.get<FeedbackForm>('feedback/main', {}, tokenless)
export const feedbackindex = (data: { content: string, img?: string }) => request.get('feedback/index', data)
/** What a member should know before closing the account. */
export const safetylogoutmain = () => request.get<{ content: string[] }>('safety/logoutmain')
/** Closes the member's account for good. */
export const safetylogout = () => request.get('safety/logout')
