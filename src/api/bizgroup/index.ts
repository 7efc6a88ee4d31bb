/** The business chat's service: one function for each path, named after it. */
import { bizgroupRequest } from './request'

/** The member's card in the business chat. */
export interface ChatCard {
  avatar: string
  /** The member's number there; empty when they have none. */
  account: string
  nickname: string
}

export const bizgroupmyhomeinfo = (data: object = {}) => bizgroupRequest.get<ChatCard>('', { s: 'bizgroup/myhomeinfo', ...data })
