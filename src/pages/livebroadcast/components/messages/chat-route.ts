import type { Id } from '@/api/service'
import { encode, openScreen } from '@/platform/screens'

export const tochatpage = ({ room_id, to_uid }: { room_id: Id, to_uid?: Id }) =>
  openScreen(`/pages/livebroadcast/chatpage?room_id=${encode(String(room_id))}&to_uid=${encode(String(to_uid ?? 0))}`)
