/** A member's stay in a room: joining it, following its anchor, and coming back when the stream is lost. */
import { ref, shallowRef } from 'vue'
import { type JoinedRoom, liveattention, livejoin } from '@/api/live'
import { ServiceFailure } from '@/api/service'
import { oneAtATime } from '@/composables/one-at-a-time'
import { reasonOf } from '@/composables/record'
import { sockets } from '@/config'
import { toast } from '@/platform/feedback'
import { onLoad, onReload, useScreen } from '@/platform/screens'
import { useRoomChat } from '../room-chat'

export function useVisit() {
  const { room_id = '', broadcaster_id = '' } = useScreen().query
  const chat = useRoomChat()
  const room = shallowRef<JoinedRoom>()
  /** Why there is no picture. */
  const trouble = ref('')

  const join = oneAtATime(async () => {
    try {
      const { data } = await livejoin({ room_id, broadcaster_id })
      if (!data) throw new ServiceFailure('直播间不存在')
      room.value = data
      trouble.value = data.play_url ? '' : '暂时没有直播画面'
      chat.open(sockets.liveAudience, { roomid: room_id, uid: data.uid })
    } catch (failure) {
      const isOver = failure instanceof ServiceFailure
      if (isOver || !room.value || trouble.value) trouble.value = reasonOf(failure)
      if (isOver) chat.close()
    }
  })
  onLoad(join)
  onReload({ load: async () => undefined, retry: join, get hasFailed() { return !!trouble.value } })

  const follow = oneAtATime(async () => {
    try {
      const { msg } = await liveattention({ broadcaster_id })
      room.value &&= { ...room.value, is_follow: 1 }
      toast(msg)
    } catch (failure) {
      // The service may have taken it, and the next tap would undo it.
      void join()
      throw failure
    }
  })

  return { chat, room, trouble, join, follow }
}
