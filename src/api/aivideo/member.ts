/*
 * Fetches the studio's personal page and the member's profile, and saves profile changes. Every
 * call goes through the shared `get`, so even a save travels as query parameters, and a reply may
 * be null.
 */
import type { Flag } from '@/api/service'
import { stored } from '@/platform/storage'
import { get } from './request'
import type { StudioLink } from './portal'

export interface StudioMyEntry extends StudioLink {
  img_url: string
  title: string
}

export interface StudioMyData {
  is_login: Flag
  avatar: string
  nickname: string
  digit_adv?: { adv_img: string, adv?: string[] }
  /** `balance` counts compute points. */
  account_info?: { balance_img: string, balance: number | string }
  newhand_menu?: StudioMyEntry[]
  menu?: StudioMyEntry[]
}

export interface StudioProfile {
  avatar: string
  nickname: string
  /** 0 undisclosed, 1 female, 2 male. */
  gender: number | string
}

export const digitaimy = () => get<StudioMyData>('digitai/my')
/**
 * The token is read anew at each call, so a later sign-in counts; with none stored, an empty text
 * is sent.
 */
export const usertokenuserinfo = () => get<StudioProfile>('user/tokenuserinfo', { token: stored('token') ?? '' })
/**
 * The type demands all three fields, so a caller changing one passes the other two along.
 */
export const userupdateuserinfo = (profile: StudioProfile) => get('user/updateuserinfo', profile)
/** The path that takes the uploads, asked without a file. */
export const ueditorindex = (query?: object) => get('ueditor/index', query)
