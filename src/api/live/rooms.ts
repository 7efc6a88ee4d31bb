/** The anchor's room and the audience's. */
import type { Flag, Id } from '@/api/service'
import { read } from './request'

export interface LiveMenuEntry {
  id: Id
  img: string
  name: string
}

export interface LiveAgreement {
  is_agreement: Flag
  content: string
  /** The two texts of the consent line. */
  url?: string[] | null
}

export interface AnchorFront {
  broadcaster: { uid: Id, avatar: string, name: string } | null
  menu: LiveMenuEntry[] | null
  bottom_menu: LiveMenuEntry[] | null
  live_agreement: LiveAgreement[] | null
}

/**
 * The `room_id` given here is the one that `liveend` asks for when the broadcast is over.
 */
export interface StartedLive {
  push_url: string
  room_id: Id
}

export interface JoinedRoom {
  play_url: string
  uid: Id
  avatar: string
  name: string
  is_follow: Flag
}

/**
 * The reply is typed as possibly null by `read`, and its lists may be null as well, so check both
 * levels before going through a menu.
 */
export const livestartmain = () => read<AnchorFront>('live/startmain')

/** Starts a broadcast. */
export const startStart = (query: { title: unknown, category: unknown, is_agreement?: 1, live_sdk?: unknown }) =>
  read<StartedLive>('live/start', query)

/**
 * Sent as a GET although it changes something: `read` puts the path in `s` and `room_id` beside
 * it.
 */
export const liveend = (query: { room_id: Id }) => read('live/end', query)
export const livejoin = (query: { room_id?: Id, broadcaster_id?: Id }) => read<JoinedRoom>('live/join', query)

/** Follows an anchor, or stops following. */
export const liveattention = (query: { broadcaster_id: Id }) => read('live/attention', query)
