/** What several of the service's replies share. */
import type { BottomMenuItem } from '@/api/group'
import type { Flag, Id, MenuItem } from '@/api/service'

export interface ListPage<Row> {
  data_list?: Row[]
  total?: number | string
  page_size?: number | string
}

/** A piece of a name or a message. Without a keyword there is one piece. */
export interface NameSegment {
  /** 2: the piece that matched the keyword. */
  type: Flag
  content: string
}

/** An entry whose `tag` says what it does. */
export interface TaggedItem extends MenuItem {
  tag: string
}

/** A row of a conversation's or a group's settings. */
export interface SettingRow {
  tag: string
  name: string
  name_value?: string
  /** The route of a row that opens a screen. */
  event_value?: string
}

export interface BottomMenu {
  menu_bottom: BottomMenuItem[]
  /** Place of the screen's own entry in `menu_bottom`, from 1. */
  bottomnavigationnum: Flag
}

/** A web page for the share sheet. */
export interface SharedPage {
  url: string
  title: string
  content: string
  share_img: string
}

/** A person as a card shows them. */
export interface Person {
  user_id: Id
  avatar: string
  name: string
  /** Address of the gender's icon. */
  gender?: string
  /** The chat ID. */
  account?: string
  district?: string
}
