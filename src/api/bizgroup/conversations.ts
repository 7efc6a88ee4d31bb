/** The message list, and one conversation's history and settings. */
import type { Flag, Id, PageQuery } from '@/api/service'
import { ask } from './request'
import type { BottomMenu, ListPage, NameSegment, SettingRow, TaggedItem } from './types'

export interface ConversationRow {
  id: Id
  avatar: string
  name: string
  /** The last message, and its time as a text. */
  content: string
  add_time: string
  is_read: Flag
  url: string
  /** Ticked in a picker; the service sends 0. */
  is_active: Flag
}

export interface MessageHome extends BottomMenu {
  /** The header's icons; the one tagged "msg_add" has a menu. */
  msg_menu: (TaggedItem & { child?: TaggedItem[] })[]
  msg_list: ListPage<ConversationRow>
}

export const bizgroupmsg = () => ask<MessageHome>('bizgroup/msg')
/** From page 2: the first one comes with `bizgroupmsg`. */
export const bizgroupmsglist = (query: PageQuery) => ask<ListPage<ConversationRow>>('bizgroup/msglist', query)

/** Which conversation: `type` 1 with the other member, 2 with a group. */
export interface ChatPeer {
  type?: Flag
  user_id?: Id
  bizgroup_id?: Id
}

/** The conversation that a screen's query names. */
export const peerOf = ({ type, user_id, bizgroup_id }: ChatPeer): ChatPeer =>
  ({ type, ...Number(type) === 1 && { user_id }, ...Number(type) === 2 && { bizgroup_id } })

export interface ChatMessage {
  msg_id: Id
  /** 1 text, 2 picture, 3 hint line. */
  msg_type: Flag
  /** The text, or the picture's address. */
  msg: string
  is_self: Flag
  is_show_time: Flag
  add_time: string
  avatar: string
  name?: string
  url?: string
  /** The sender. */
  user_id: Id
}

export interface ChatMain {
  to_name: string
  /** The first entry leads to the conversation's settings. */
  msg_set_menu: { event_value: string }[]
  /** The member's own, for the messages that they send. */
  avatar: string
  user_id: Id
  url: string
}

export interface ChatHistoryPage {
  /** Cursors, to be sent back as they came; "max" where nothing older, or newer, remains. */
  start_id: Id
  end_id: Id
  is_show_nickname: Flag | boolean
  /** Oldest first. */
  data_list: ChatMessage[]
}

export interface HistoryQuery extends ChatPeer {
  /** The message that the first page is to hold. */
  msg_id?: Id
  start_id?: Id
  end_id?: Id
  /** 1 newer, 2 older. */
  page_type?: 1 | 2
}

export const bizgroupchatmain = (peer: ChatPeer) => ask<ChatMain>('bizgroup/chatmain', peer)
export const bizgroupchatlist = (query: HistoryQuery) => ask<ChatHistoryPage>('bizgroup/chatlist', query)

export interface ChatSearchHit {
  avatar: string
  name: string
  add_time: string
  msg: NameSegment[]
  url: string
}

export const bizgroupchatsearch = (query: ChatPeer & { search: string }) =>
  ask<ListPage<ChatSearchHit>>('bizgroup/chatsearch', query)

export type ChatSwitch = 'no_disturbing' | 'top' | 'show_list'

export interface ChatSettings extends Record<ChatSwitch, Flag | boolean> {
  /** Sections of rows. */
  private_set: SettingRow[][]
}

export const bizgroupchatsetmain = (query: { user_id?: Id }) => ask<ChatSettings>('bizgroup/chatsetmain', query)
/** One switch at a time. */
export const bizgroupchatset = (data: { user_id?: Id } & Partial<Record<ChatSwitch, boolean>>) =>
  ask('bizgroup/chatset', data)
/** Deletes the member's records of one conversation. */
export const bizgroupchatdel = (data: Omit<ChatPeer, 'type'>) => ask('bizgroup/chatdel', data)
