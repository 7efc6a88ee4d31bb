/*
 * Lists the live videos and starts a broadcast through the shared `liveRequest`; both calls are
 * GETs to an empty path that name their action as `s`.
 */
import { liveRequest } from './request'

export interface LiveVideo {
  videourl: string
  /** The poster. */
  imgurl?: string
}

export interface LiveList {
  video_list?: LiveVideo[] | null
  /** The member as a broadcaster. */
  broadcaster?: Record<string, unknown> | null
}

export const getLiveList = () => liveRequest.get<LiveList | null>('', { s: 'live/list' })

/** Starts a broadcast. */
export const startStart = (query: { title: unknown, category: unknown, live_sdk?: unknown }) =>
  liveRequest.get<{ push_url: string, room_id: number }>('', { s: 'live/start', ...query })
