/** QR codes and their cards, which the service draws, and forwarding a card. */
import type { Id } from '@/api/service'
import type { ContactGroup } from './contacts'
import type { ConversationRow } from './conversations'
import { ask, post } from './request'
import type { Person, SharedPage, TaggedItem } from './types'

/** "my_qrcode_friend" and "group_qrcode_friend" open the pickers at `event_value`; "my_qrcode_wechat" shares. */
export type ForwardTarget = TaggedItem

export interface MyCodeInfo {
  /** Ways to add a friend. */
  menu: (TaggedItem & { subtitle: string })[]
  /** `user_info_img` is the card that is saved and forwarded. */
  user_info: Person & { user_info_img: string }
  qrcode: string
  share_friend: Person[]
  botton: ForwardTarget[]
  share: SharedPage
}

export interface GroupCodeInfo {
  /** `group_info_img` is the card that is saved and forwarded. */
  group_info: { avatar: string, name: string, members: number | string, group_info_img: string }
  qrcode: string
  share_friend: Person[]
  share_botton: ForwardTarget[]
}

export const bizgroupmyqrcode = () => ask<MyCodeInfo>('bizgroup/myqrcode')
export const bizgroupgroupqrcode = (query: { bizgroup_id?: Id }) => ask<GroupCodeInfo>('bizgroup/groupqrcode', query)

/** One person; or the whole records picked from the message list (1) or the address book (2). */
export type Recipients = { user_id: Id } | { list_type: 1 | 2, ids: (ConversationRow | ContactGroup)[] }

export const bizgroupshare = (data: Recipients & { share_img: string, input_content: string }) =>
  post('bizgroup/share', data)
