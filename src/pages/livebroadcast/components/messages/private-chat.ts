/** A chat of two members: its latest messages, and below them what comes over its socket. */
import { computed } from 'vue'
import { recordIn } from '@/api/heartbeat-socket'
import { chatchatmessages, type ChatHistory } from '@/api/live'
import { useRecord } from '@/composables/record'
import type { Query } from '@/platform/screens'
import { stored } from '@/platform/storage'
import { useRoomChat } from '../room-chat'

/** A content that is no record is shown as it stands. */
function textOf(content: string) {
  const record = recordIn<{ text: string }>({ data: content })
  return record ? record.text ?? '[暂不支持的消息]' : content
}

export function usePrivateChat({ room_id, to_uid }: Query) {
  const roomid = room_id || 0
  const history = useRecord(getchatchatmessages)
  const { lines, open, send } = useRoomChat(history.load)
  let isConnected = false

  async function getchatchatmessages() {
    const covered = new Set(lines.value)
    const reply = await chatchatmessages({ page: 1, pagenum: 20, roomid })
    lines.value = lines.value.filter(line => !covered.has(line))
    if (reply.data?.chat_websocket && !isConnected) watchSocket(reply.data)
    return reply
  }

  function watchSocket({ chat_websocket, self_user_id: uid }: ChatHistory) {
    isConnected = true
    setTimeout(() => open(chat_websocket, { roomid, uid }, { touid: to_uid || 0, token: stored('token') ?? '' }), 100)
  }

  const messages = computed(() => [
    ...(history.data?.datas ?? []).map(({ uid, avatar, content }) => ({ uid, avatar, text: textOf(content) })),
    ...lines.value.map(({ user, msg }) => ({ uid: user?.uid, avatar: user?.avatar, text: msg?.text })),
  ].map(({ uid, avatar, text }) => ({ avatar, text, isOwn: String(uid) === String(history.data?.self_user_id) })))

  return { history, messages, send }
}
