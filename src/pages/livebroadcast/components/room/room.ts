/** What the anchor's room and the audience's have in common. */
import type { Id } from '@/api/service'
import { picture } from '@/config'
import { withQuery } from '@/platform/request'

export const roomPicture = (name: string) => picture(`live/${name}.png`)

/** Where a running live is watched. */
export const roomAddress = (room_id?: Id, broadcaster_id?: Id) =>
  withQuery('/pages/livebroadcast/audiencelive', { room_id, broadcaster_id })
