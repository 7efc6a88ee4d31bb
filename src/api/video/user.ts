/** The member's record and shop. */
import { plugin } from '@/api/paths'
import type { Id } from '@/api/service'
import type { UserRecord } from '@/store'
import { request } from './parameterrequest'

export interface VideoUser {
  nickname: string
  avatar: string
  city: string
}

export interface ShopDetail {
  /** `describe` is HTML. */
  shop?: { describe?: string }
  /** Web address of the shop's customer-service chat. */
  chat?: string
}

export const userinfo = () => request.get<UserRecord & VideoUser>('user/tokenuserinfo')
export const userinfoSave = (data: VideoUser) => request.post('personal/save', data)
export const pluginsindexdetail = (query: { id: Id }) =>
  request.get<ShopDetail>(plugin('index', 'detail'), query)
