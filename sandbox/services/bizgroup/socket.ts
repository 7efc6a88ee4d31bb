/** The conversation's socket. A sender gets no echo of their own message. */
import { channelOf, peerFrom, roomOf, sendMessage } from '../../data/bizgroup/messages'
import { memberOf } from '../../data/members'
import { socket } from '../../sockets'
import { opened } from './conversations'

interface Frame {
  type: 'ping' | 'chat'
  token: string
  chat_type: string
  to_user_id: string
  msg_data: { msg_id?: string, msg_type?: number, msg?: string }
}

export const chatSocket = socket<Frame>('bizgroup/9505/wss', peer => {
  const member = memberOf(peer)
  const partner = opened()[peer.token]
  if (partner) peer.join(channelOf(member, roomOf(member, partner)))

  return {
    heard({ type, token = '', chat_type, to_user_id, msg_data: { msg_id, msg_type, msg = '' } = {} }) {
      const sender = memberOf({ ...peer, token })
      if (type === 'ping') peer.send({ code: 0, data: { type: 'pong' } })
      if (type !== 'chat') return
      // A conversation that was opened without a name is written to without one.
      const to = chat_type || !partner ? peerFrom(chat_type, to_user_id) : partner
      sendMessage(sender, to, { kind: Number(msg_type), text: String(msg), id: msg_id })
    },
  }
})
