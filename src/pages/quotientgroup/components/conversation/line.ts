/** The conversation's head and its socket, both made anew each time the screen is shown. */
import { watch } from 'vue'
import { bizgroupchatmain, type ChatMessage, peerOf } from '@/api/bizgroup'
import { HeartbeatSocket, recordIn } from '@/api/heartbeat-socket'
import { useRecord } from '@/composables/record'
import { sockets } from '@/config'
import { toast } from '@/platform/feedback'
import { withQuery } from '@/platform/request'
import { onUnload, type Query } from '@/platform/screens'
import { stored } from '@/platform/storage'
import type { History } from './history'

interface ChatPush {
  code: number | string
  data: { type?: string, data?: ChatMessage }
}

const newId = () => `${Math.floor(Math.random() * 999)}${Date.now()}`

export function useLine(query: Query, history: History) {
  const partner = peerOf(query)
  const main = useRecord(() => bizgroupchatmain(partner), { starts: 'onShow' })
  /** Uploaded, but not handed over yet: coming back from the album has just replaced the socket. */
  const pictures = new Set<string>()
  let socket: HeartbeatSocket | undefined

  watch(() => main.data, () => {
    socket?.close()
    socket = new HeartbeatSocket(withQuery(sockets.bizgroup, { type: 'init', token: stored('token') ?? '' }), 10_000)
    socket.getMessage(frame => hear(recordIn<ChatPush>(frame)))
    socket.onOpen(isLate => {
      sendPictures()
      if (isLate) void history.catchUp()
    })
  })
  onUnload(() => socket?.close())

  function hear({ code, data }: Partial<ChatPush> = {}) {
    const message = String(code) === '0' && data?.type === 'chat' && data.data
    if (message && !isOfThirdMember(message)) void history.add(message)
  }

  const isOfThirdMember = ({ user_id, is_self }: ChatMessage) =>
    partner.user_id && Number(user_id) && Number(is_self) !== 1 && String(user_id) !== partner.user_id

  function send(msg_type: 1 | 2, msg: string, done: () => void) {
    const { avatar = '', url = '', user_id = '' } = main.data ?? {}
    const msg_data = { add_time: '', avatar, is_self: 1, is_show_time: 0, msg, msg_id: newId(), msg_type, url, user_id }
    const to_user_id = partner.user_id ?? partner.bizgroup_id ?? ''
    const frame = { msg_data, token: stored('token') ?? '', type: 'chat', chat_type: partner.type, to_user_id }
    socket?.send(JSON.stringify(frame), () => {
      void history.add(msg_data)
      done()
    })
  }

  function sendPictures() {
    for (const picture of pictures) send(2, picture, () => pictures.delete(picture))
  }

  return {
    main,
    /** `done` runs only where the text was handed over. */
    sendText(text: string, done: () => void) {
      let isSent = false
      send(1, text, () => {
        isSent = true
        done()
      })
      if (!isSent) toast('连接已断开，请稍后再试')
    },
    sendPicture(address: string) {
      pictures.add(address)
      sendPictures()
    },
  }
}
