/** The sockets of a room, the anchor's and the audience's. Everybody in it gets each chat text, the sender too. */
import { memberById } from '../../data/members'
import { faceOf, nameOf } from '../../data/video/people'
import { type Connect, refuse } from '../../service'
import { peersIn, push, socket } from '../../sockets'
import { runningLive } from './rooms'

export interface SentFrame {
  type: string
  data: { msg?: { text?: unknown } }
}

/** What the others get of a member's chat frame; nothing for a frame of another kind. */
export function chatFrame(uid: number, { type, data }: Partial<SentFrame>) {
  const text = data?.msg?.text
  if (type !== 'chat' || typeof text !== 'string') return
  return { data: { type, user: { uid, nickname: nameOf(uid), avatar: faceOf(uid) }, msg: { text, type: 'text' } } }
}

/** Answers a heartbeat. */
export const pong = { data: { type: 'pong' } }

const seat = (role: 'anchor' | 'audience'): Connect<SentFrame> => peer => {
  const live = runningLive(peer.data.roomid)
  const { id: uid } = memberById(Number(peer.data.uid)) ?? refuse('用户不存在')
  if (role === 'anchor' && uid !== live.anchor) refuse('您不是这个直播间的主播')
  const room = `live room ${live.id}`
  peer.join(room)
  peer.join(`${room} ${role}`)

  function tellAudience() {
    const members = [...new Set(peersIn(`${room} audience`).map(({ data }) => Number(data.uid)))]
    push(room, { data: { type: 'notice', data: { top: members.map(faceOf).filter(Boolean).slice(0, 3), line_num: members.length } } })
  }
  tellAudience()

  return {
    heard(frame) {
      if (frame.type === 'ping') peer.send(pong)
      const chat = chatFrame(uid, frame)
      if (chat) push(room, chat)
    },
    left: tellAudience,
  }
}

export const roomSockets = [socket('live/9901', seat('anchor')), socket('live/9902', seat('audience'))]
