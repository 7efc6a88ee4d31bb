/** Conversations, friends, system messages, and the socket of a private chat. */
import { notices } from '../../data/live'
import { type Chat, chatBetween, chats, friendsOf, otherSide, type Side, sideOf } from '../../data/live/chats'
import { picture } from '../../data/live/menus'
import { ago, forMember, memberOf, now } from '../../data/members'
import { faceOf, nameOf } from '../../data/video/people'
import { type Call, datasOf, type Handler, pageOf, refuse, type Service } from '../../service'
import { peersIn, push, socket } from '../../sockets'
import { chatFrame, pong, type SentFrame } from './room-sockets'

/** Only its two members get at a chat. */
function ownChat(call: Call, room?: string) {
  const { id } = memberOf(call)
  // A chat between others gets the same refusal as one that does not exist. A missing room becomes
  // NaN, which equals no id.
  const chat = chats().find(chat => chat.id === Number(room) && sideOf(chat, id)) ?? refuse('会话不存在')
  return { chat, side: sideOf(chat, id)! }
}

const noticesOf = (id: number) => notices().filter(({ to }) => to === id)
/**
 * Needs a chat with at least one message. chat/index drops chats without visible messages before
 * it sorts or builds rows.
 */
const latestTime = ({ chat }: { chat: Chat }) => chat.messages.at(-1)!.time

function systemRow(id: number) {
  // Takes the first notice as the latest, so notices must be held newest first. With none, the row
  // still appears, without content or time.
  const [latest] = noticesOf(id)
  return {
    room_id: '',
    avatar: picture('icon-bell'),
    username: '系统消息',
    unread_num: noticesOf(id).filter(({ isRead }) => !isRead).length,
    last_message_content: latest && { text: `${latest.name ?? ''}${latest.title}` },
    last_message_time: latest ? ago(latest.time) : '',
    operator_menu: [],
  }
}

/**
 * Unread messages are those past the side's readUpTo: with 12 messages and 9 read there are 3, but
 * a muted chat shows 0.
 */
function chatRow({ chat, side }: { chat: Chat, side: Side }) {
  const other = otherSide(chat, side.member).member
  return {
    room_id: chat.id,
    to_uid: other,
    avatar: faceOf(other),
    username: nameOf(other),
    unread_num: side.isMuted ? 0 : chat.messages.length - side.readUpTo,
    last_message_content: { text: chat.messages.at(-1)!.text },
    last_message_time: ago(latestTime({ chat })),
    operator_menu: [
      { type: 'top', value: Number(side.isPinned), text: side.isPinned ? '取消置顶' : '置顶' },
      { type: 'do_not_disturb', value: Number(side.isMuted), text: side.isMuted ? '取消免打扰' : '免打扰' },
      { type: 'hide', value: Number(side.isShown), text: '不显示' },
      { type: 'delete', value: 0, text: '删除' },
    ],
  }
}

/**
 * Makes the handlers for the three switches. Only the caller's own side changes, and values other
 * than '1' switch it off.
 */
const setting = (name: 'isPinned' | 'isMuted' | 'isShown', field: string): Handler => call => {
  ownChat(call, call.data.room_id).side[name] = call.data[field] === '1'
  return {}
}

export const messages: Service['paths'] = {
  'chat/index': forMember(({ id }) => {
    // Each side counts its own pins, hiding and deletions, so chats are first spread into sides.
    // Pinned ones lead, then the latest message decides, compared as text. The system row stays on
    // top, outside the sort.
    const listed = chats()
      .flatMap(chat => chat.sides.map(side => ({ chat, side })))
      .filter(({ chat, side }) => side.member === id && side.isShown && chat.messages.length > side.deletedUpTo)
      .sort((a, b) => Number(b.side.isPinned) - Number(a.side.isPinned) || latestTime(b).localeCompare(latestTime(a)))
    return { chat_list: [systemRow(id), ...listed.map(chatRow)] }
  }),
  'chat/settop': setting('isPinned', 'top'),
  'chat/setdisturb': setting('isMuted', 'disturb'),
  'chat/setshow': setting('isShown', 'show'),
  'chat/remove'(call) {
    const { chat, side } = ownChat(call, call.data.room_id)
    // Nothing is removed, as the other side still reads the messages. With 8 of them both marks
    // become 8; the ninth brings the chat back, showing that message alone.
    side.deletedUpTo = side.readUpTo = chat.messages.length
    return {}
  },
  'chat/friendlist': forMember(({ id }, { data }) => {
    // Without a keyword the search text is empty, which every name includes.
    const found = friendsOf(id).filter(friend => nameOf(friend).includes(data.keyword?.trim() ?? ''))
    return datasOf(found.map(to_uid =>
      ({ to_uid, room_id: chatBetween(id, to_uid).id, avatar: faceOf(to_uid), username: nameOf(to_uid) })), data)
  }),
  /** The first page holds the latest messages; within a page the oldest comes first. */
  'chat/chatmessages'(call) {
    const { chat, side } = ownChat(call, call.data.roomid)
    // Fetching a page marks the whole chat as read, whichever page it is.
    side.readUpTo = chat.messages.length
    // slice copies, so reversing does not disturb the stored order. With 45 messages and pages of
    // 20, the first page takes 45 down to 26, and the second reverse makes it 26 to 45.
    const { datas } = datasOf(chat.messages.slice(side.deletedUpTo).reverse(), call.data)
    return {
      datas: datas.reverse().map(({ from, text }) =>
        ({ uid: from, avatar: faceOf(from), content: JSON.stringify({ text }) })),
      self_user_id: side.member,
      chat_websocket: `ws://${call.headers.host}/services/live/chat`,
    }
  },
  'message/index'(call) {
    const page = pageOf(noticesOf(memberOf(call).id), call.data)
    // Only the notices on this page are marked as read; those on later pages still count as unread
    // in systemRow.
    for (const notice of page.data) notice.isRead = true
    const data = page.data.map(({ type, title, name, type_text, detail, text, url, time }) =>
      ({ type, title, name, type_text, detail, text, url, add_time_ago: ago(time) }))
    return { ...page, data }
  },
}

/** The sender is who the token names. Both get the text, and it brings a hidden chat back into their lists. */
export const chatSocket = socket<SentFrame>('live/chat', peer => {
  // Done before joining, so someone who is not in the chat is refused and hears nothing of it.
  const { chat, side: own } = ownChat(peer, peer.data.roomid)
  // Each side has a channel of its own, so that it can be seen who is connected.
  const channelOf = ({ member }: Side) => `live chat ${chat.id} ${member}`
  peer.join(channelOf(own))
  return {
    heard(sent) {
      if (sent.type === 'ping') peer.send(pong)
      const frame = chatFrame(own.member, sent)
      if (!frame) return
      if (!frame.data.msg.text.trim()) refuse('消息不能为空')
      // Must come before the loop, where readUpTo takes the new length. The text is stored as
      // typed; trimming serves only the check for emptiness.
      chat.messages.push({ from: own.member, text: frame.data.msg.text, time: now() })
      for (const side of chat.sides) {
        side.isShown = true
        // A side with an open socket counts as having read the message. An absent one keeps its
        // mark, so its unread count grows by one.
        if (peersIn(channelOf(side)).length) side.readUpTo = chat.messages.length
        push(channelOf(side), frame)
      }
    },
  }
})
