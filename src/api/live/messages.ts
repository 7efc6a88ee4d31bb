/** Conversations, friends and system messages. */
import type { Flag, Id, Page, PagenumQuery } from '@/api/service'
import { read } from './request'
import type { LivePage } from './types'

export interface ConversationAction {
  type: 'top' | 'do_not_disturb' | 'hide' | 'delete'
  /** Whether it is on now. */
  value: Flag
  text: string
}

export interface Conversation {
  /** Empty for the system messages. */
  room_id: Id
  to_uid?: Id
  avatar: string
  username: string
  unread_num?: number | string
  last_message_content?: { text?: string } | null
  last_message_time?: string
  operator_menu?: ConversationAction[] | null
}

export interface Friend {
  avatar: string
  username: string
  room_id: Id
  to_uid: Id
}

export interface ChatHistory {
  /** `content` is the JSON text of a record with the message's `text`. */
  datas: { uid: Id, avatar: string, content: string }[] | null
  self_user_id: Id
  /** The socket's address, without a query. */
  chat_websocket: string
}

export interface SystemMessage {
  /** 1 is told by `name` and `title`, any other by `type_text` and `detail`. */
  type: Flag
  title?: string
  name?: string
  type_text?: string
  detail?: string
  add_time_ago?: string
  /** The label of the link, and the route that it opens. */
  text?: string
  url?: string
}

export const chatindex = (query: { status: 0 }) => read<{ chat_list: Conversation[] | null }>('chat/index', query)
export const chatsettop = (query: { top: number, room_id: Id }) => read('chat/settop', query)
export const chatsetdisturb = (query: { disturb: number, room_id: Id }) => read('chat/setdisturb', query)
export const chatsetshow = (query: { show: number, room_id: Id }) => read('chat/setshow', query)
export const chatremove = (query: { room_id: Id }) => read('chat/remove', query)
export const chatfriendlist = (query: PagenumQuery & { keyword: string }) => read<LivePage<Friend>>('chat/friendlist', query)
export const chatchatmessages = (query: PagenumQuery & { roomid: Id }) => read<ChatHistory>('chat/chatmessages', query)
export const messageindex = (query: { page: number, page_size: number }) => read<Page<SystemMessage>>('message/index', query)
