/** A chat of two members. What is shown is the history's; its socket only tells that there is something new. */
import { recordIn } from '@/api/heartbeat-socket'
import { chatchatmessages, type ChatHistory } from '@/api/live'
import { useDeliveries } from '@/components/chat/deliveries'
import { type HistoryPage, useHistory, type Wanted } from '@/components/chat/history'
import { outboxOf } from '@/components/chat/outbox'
import type { Message } from '@/components/chat/transcript'
import type { KeptPlace } from '@/platform/kept-place'
import type { Query } from '@/platform/screens'
import { stored } from '@/platform/storage'
import { useRoomSocket } from '../room-socket'

/** A text of the member's own, with the latest page at that time: what has come since may be that text. */
interface OwnMessage extends Message {
  seen?: Message[]
}

const pageSize = 20
/** So many texts in a row are no chance. */
const certain = 5
let lastId = Date.now()

/** A content that is no record is shown as it stands. */
function textOf(content: string) {
  const record = recordIn<{ text: string }>({ data: content })
  return record ? record.text ?? '[暂不支持的消息]' : content
}

const isSame = (one: Message, other: Message) => one.msg === other.msg && Number(one.is_self) === Number(other.is_self)

const messageOf = (msg: string, isOwn: boolean, avatar = ''): Message =>
  ({ msg_id: ++lastId, msg_type: 1, msg, avatar, is_self: Number(isOwn) })

/** Where the page begins among the known messages, below 0 for an older one; at their end where it doesn't join on. */
function placeOf(page: Message[], known: Message[], isOlder: boolean) {
  let at = known.length - page.length
  if (!isOlder) at = Math.max(at, 0)
  const readsOn = () => page.every((message, place) => isSame(message, known[at + place] ?? message))
  while (at < known.length && !readsOn()) at++
  return at > 0 && known.length - at < certain ? known.length : at
}

export function usePrivateChat({ room_id, to_uid }: Query, place: KeptPlace) {
  const roomid = room_id || 0
  const sent = outboxOf(`live_${roomid}`)
  const history = useHistory({ place, sent, ask: getchatchatmessages })
  const socket = useRoomSocket(({ code, msg, data }) => {
    if (Number(code)) deliveries.refuse(msg)
    else if (data?.type === 'chat') void history.refresh()
  }, () => history.refresh())
  const deliveries = useDeliveries(sent, {
    hand: ({ msg }) => socket.say(msg),
    check: history.refresh,
    renew: socket.renew,
  })
  let isConnected = false

  const shown = () => history.pages.value.flatMap(({ messages }) => messages)

  async function getchatchatmessages(wanted: Wanted): Promise<HistoryPage> {
    const isOlder = wanted === 'older'
    // Counted from the end, which moves meanwhile, so that an older page comes with all that follows it.
    const pagenum = isOlder ? shown().length + pageSize : pageSize
    const { data } = await chatchatmessages({ page: 1, pagenum, roomid })
    const page = (data?.datas ?? []).map(({ uid, avatar, content }) =>
      messageOf(textOf(content), String(uid) === String(data?.self_user_id), avatar))
    if (data?.chat_websocket && !isConnected) watchSocket(data)
    return { data_list: numbered(page, isOlder), start_id: page.length < pagenum ? 'max' : 0, end_id: 'max' }
  }

  /** The service numbers no messages: they are told by how the page reads on from those known. */
  function numbered(page: Message[], isOlder: boolean) {
    const onTheirWay = [...sent.values()].map(({ message }) => message as OwnMessage)
    const known = shown().length ? shown() : onTheirWay.at(-1)?.seen ?? []
    const at = placeOf(page, known, isOlder)
    if (isOlder) return page.slice(0, Math.max(-at, 0))
    return page.map((message, place) => {
      const own = known[at + place] ? -1 : onTheirWay.findIndex(one => isSame(one, message))
      const { msg_id } = known[at + place] ?? onTheirWay.splice(own, own < 0 ? 0 : 1)[0] ?? message
      return { ...message, msg_id }
    })
  }

  function watchSocket({ chat_websocket, self_user_id: uid }: ChatHistory) {
    isConnected = true
    setTimeout(() => socket.open(chat_websocket, { roomid, uid }, { touid: to_uid || 0, token: stored('token') ?? '' }), 100)
  }

  return {
    history,
    send(text: string) {
      const message: OwnMessage = { ...messageOf(text, true), seen: shown().slice(-pageSize) }
      const isBegun = deliveries.send(message)
      if (isBegun) void history.follow()
      return isBegun
    },
    sendAgain: deliveries.sendAgain,
  }
}
