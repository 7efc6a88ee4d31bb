/*
 * Opens a room's chat page, with `to_uid` 0 where nobody is named.
 */
import type { Id } from '@/api/service'
import { addressOf, openScreen } from '@/platform/screens'

export const tochatpage = ({ room_id, to_uid }: { room_id: Id, to_uid?: Id }) =>
  openScreen(addressOf('/pages/livebroadcast/chatpage', { room_id, to_uid: to_uid ?? 0 }))
