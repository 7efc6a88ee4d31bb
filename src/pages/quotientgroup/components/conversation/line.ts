/** The conversation's head and its socket, both made anew each time the screen is shown. */
import { watch } from 'vue'
import { bizgroupchatmain, type ChatMessage, peerOf } from '@/api/bizgroup'
import { uploadImage } from '@/api/bizgroup/file'
import { HeartbeatSocket, recordIn } from '@/api/heartbeat-socket'
import { useDeliveries } from '@/components/chat/deliveries'
import type { History } from '@/components/chat/history'
import { idOf, isLocal, type Message } from '@/components/chat/transcript'
import { useRecord } from '@/composables/record'
import { sockets } from '@/config'
import { chooseFiles } from '@/platform/media'
import { withQuery } from '@/platform/request'
import { onUnload, type Query } from '@/platform/screens'
import { stored } from '@/platform/storage'
import { currentTurn } from '@/store/member'

interface ChatPush {
  code: number | string
  /** Why a frame was refused. */
  msg: string
  data: { type?: string, data?: ChatMessage }
}

/**
 * Up to three random digits stand before the milliseconds, so that two messages made in the same
 * millisecond seldom share an id.
 */
const newId = () => `${Math.floor(Math.random() * 999)}${Date.now()}`

/**
 * The head comes first: new data in `main` replaces the socket, and an opened socket releases what
 * `deliveries` holds before the history is refreshed. Text goes straight to `deliveries`; a
 * picture is uploaded in between and keeps its id throughout.
 */
export function useLine(query: Query, history: History) {
  const partner = peerOf(query)
  const main = useRecord(() => bizgroupchatmain(partner), { starts: 'onShow' })
  // Kept for comparison after an upload: a picture whose upload ends in another turn is not sent.
  const turn = currentTurn()
  const { sent } = history
  // `renew` reads `socket` only when it is called, which must not happen before the declaration
  // below has run.
  const deliveries = useDeliveries(sent, { hand, check: history.refresh, renew: () => socket?.renew() })
  let socket: HeartbeatSocket | undefined
  let uploads = 0
  let isLeft = false

  watch(() => main.data, () => {
    // The old socket is closed before its variable is overwritten, as nothing else here could
    // reach it afterwards.
    socket?.close()
    socket = new HeartbeatSocket(withQuery(sockets.bizgroup, { type: 'init', token: stored('token') ?? '' }), 10_000)
    socket.getMessage(frame => hear(recordIn<ChatPush>(frame)))
    socket.onOpen(() => {
      deliveries.release()
      void history.refresh()
    })
  })

  /** A picture that is still going up is sent although the member has left. */
  function closeUnused() {
    // Both ends call this, leaving and each finished upload. With two uploads under way on
    // leaving, the socket closes after the second.
    if (isLeft && !uploads) socket?.close()
  }
  onUnload(() => {
    isLeft = true
    closeUnused()
  })

  function hear({ code, msg, data }: Partial<ChatPush> = {}) {
    // The code may be 0 or "0". A frame without one is neither a message nor a refusal, because
    // `Number(undefined)` is NaN.
    const message = String(code) === '0' && data?.type === 'chat' && data.data
    if (Number(code)) deliveries.refuse(msg)
    if (message && !isOfThirdMember(message)) history.add(message)
  }

  // Applies only where the partner is a single user. With partner "7", a message from 9 is dropped
  // unless `is_self` is 1; one whose `user_id` is 0 or missing is kept.
  const isOfThirdMember = ({ user_id, is_self }: ChatMessage) =>
    partner.user_id && Number(user_id) && Number(is_self) !== 1 && String(user_id) !== partner.user_id

  function hand(msg_data: Message) {
    if (isLocal(msg_data)) return false
    const to_user_id = partner.user_id ?? partner.bizgroup_id ?? ''
    const frame = { msg_data, token: stored('token') ?? '', type: 'chat', chat_type: partner.type, to_user_id }
    // Turns true only if the socket calls back before `send` returns; without a socket it stays
    // false.
    let isHanded = false
    socket?.send(JSON.stringify(frame), () => isHanded = true)
    return isHanded
  }

  function messageOf(msg_type: 1 | 2, msg: string) {
    // Before the head has loaded, the message is made with empty member details.
    const { avatar = '', url = '', user_id = '' } = main.data ?? {}
    return { add_time: '', avatar, is_self: 1, is_show_time: 0, msg, msg_id: newId(), msg_type, url, user_id }
  }

  /** It waits for a connection: coming back from the album has just replaced the socket. */
  async function sendPicture(message: Message) {
    deliveries.send(message, true)
    uploads++
    try {
      const msg = await uploadImage({ fileUrl: message.msg })
      // The copy keeps `msg_id` and changes only `msg`, so it counts as the same message and no
      // longer as a second one.
      if (turn === currentTurn()) deliveries.send({ ...message, msg }, true)
    } catch (reason) {
      sent.set(idOf(message), { message, failure: (reason as Error).message })
    }
    // Reached after success and failure alike, and before `closeUnused`, which needs the new
    // count.
    uploads--
    closeUnused()
  }

  return {
    main,
    /** False where it could not even begin. */
    send(text: string) {
      const isBegun = deliveries.send(messageOf(1, text))
      if (isBegun) void history.follow()
      return isBegun
    },
    async choosePicture() {
      const [picture] = await chooseFiles()
      if (!picture) return
      void sendPicture(messageOf(2, picture))
      void history.follow()
    },
    sendAgain: (message: Message) => isLocal(message) ? sendPicture(message) : deliveries.sendAgain(message),
  }
}
