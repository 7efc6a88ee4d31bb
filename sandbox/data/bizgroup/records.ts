/** What the business chat keeps. */

export interface Profile {
  /** The chat ID, once the member has chosen one. */
  account?: string
  /** When it was chosen. */
  chosen?: number
  sign: string
  /** Every avatar worn so far, oldest first. */
  avatars: string[]
  /** The member's friends by their id, each with the member's remark for them. */
  friends: Record<number, string>
  /** Remarks for those who aren't friends yet. */
  strangers?: Record<number, string>
}

export const requestStates = { waiting: 0, accepted: 1, refused: 2, expired: 3 }

export interface FriendRequest {
  from: number
  to: number
  source: number
  status: number
  isRead: boolean
  notes: { from: number, text: string }[]
  time: number
}

export const roles = { member: 1, manager: 2, owner: 3 }

export const seat = (id: number, role = roles.member) => ({ id, role, nickname: '', showsNames: true })
export type Seat = ReturnType<typeof seat>

export interface Group {
  id: number
  name: string
  avatar: string
  isPrivate: boolean
  category: number
  industry: number
  /** In the order of joining. A group without any is dissolved. */
  seats: Seat[]
}

export const kinds = { text: 1, picture: 2, hint: 3 }

export interface Message {
  id: string
  /** 0 for a hint line. */
  from: number
  kind: number
  text: string
  time: number
}

/**
 * How one member stands to one conversation. `read` counts the messages that they have read, `hidden` those that are
 * not theirs to see, deleted or from before they came.
 */
export const newPlace = (read = 0) => ({ read, hidden: 0, no_disturbing: false, top: false, show_list: true })
type Place = ReturnType<typeof newPlace>

export const pairRoom = (one: number, other: number) => `pair ${Math.min(one, other)} ${Math.max(one, other)}`
export const groupRoom = (id: number) => `group ${id}`

export interface Chat {
  profiles: Record<number, Profile>
  /** Newest first. */
  requests: FriendRequest[]
  groups: Group[]
  /** The messages of each conversation, oldest first. None is ever taken out. */
  rooms: Record<string, Message[]>
  /** By the member's id and the room, with a space between. */
  places: Record<string, Place>
}
