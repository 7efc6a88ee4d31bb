/** The message list, and a conversation's history, search and settings. */
import { seatIn } from '../../data/bizgroup'
import { chatRoute, messageMenu, route, searchRoute } from '../../data/bizgroup/menus'
import {
  clearHistory,
  historyOf,
  markRead,
  peerFrom,
  placeIn,
  type Room,
  roomOf,
  roomsOf,
  shown,
  timeText,
  unreadIn,
} from '../../data/bizgroup/messages'
import { kinds } from '../../data/bizgroup/records'
import { forMember, type Member, memberOf } from '../../data/members'
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'
import { bottomOf, entryId, holds, listPage, segments } from './replies'

/** Pinned ones first, then by their last message. */
const conversationsOf = (member: Member) => roomsOf(member)
  .flatMap(room => {
    // A room without messages for this member, or one switched off by `show_list`, drops out. A
    // chat whose history was cleared thus returns to the list with its next message.
    const [place, last] = [placeIn(member, room), historyOf(member, room).at(-1)]
    return last && place.show_list ? { room, place, last } : []
  })
  .sort((one, other) => Number(other.place.top) - Number(one.place.top) || other.last.time - one.last.time)
  .map(({ room, last }) => {
    // The sender's name goes before the text only in groups, and not for the member's own messages
    // or those without a name. Of the time, the part before the first space is kept.
    const { name, is_self } = shown(member, room, last)
    return {
      id: entryId(room.partner),
      avatar: room.avatar,
      name: room.name,
      content: (room.group && name && !is_self ? `${name}：` : '') + (last.kind === kinds.picture ? '[图片]' : last.text),
      add_time: timeText(last.time).replace(/ .*/, ''),
      is_read: Number(!unreadIn(member, room)),
      url: chatRoute(room.partner),
      is_active: 0,
    }
  })

/** The conversation that a call names; without a name, the one at the top of the member's list. */
function conversation(call: Call) {
  // An explicit `type` decides which id is read; otherwise a group id wins over a user id. `{
  // user_id: '10002' }` gives ['1', '10002']. With neither, the top entry's id, such as '2-3', is
  // split back into type and id. Handlers that change something must rule out this last case
  // themselves.
  const member = memberOf(call)
  const { user_id, bizgroup_id, type = bizgroup_id ? '2' : user_id && '1' } = call.data
  const named = type ? [type, type === '1' ? user_id : bizgroup_id] : conversationsOf(member)[0]?.id.split('-') ?? []
  return { member, room: roomOf(member, peerFrom(named[0], named[1])) }
}

/** The socket's address names no conversation: it is that which its session has opened last. */
export const opened = () => state<Record<string, Room['partner']>>('bizgroup-opened', () => ({}))

const pageSize = 20

/** Which messages a page holds. The cursors span all that the caller has been given. */
function span(ids: string[], { page_type, start_id, end_id, msg_id = '' }: Record<string, string>) {
  // An id that is no longer in the history, for example after it was cleared, is refused. So is
  // 'max', which means that there is nothing more to ask for at that end.
  const find = (id = '') => ids.includes(id) ? ids.indexOf(id) : refuse('聊天记录已变更，请重新进入')
  // `from` is included and `to` is not. Going back from index 30 gives 10 to 29, from index 8
  // gives 0 to 7. `kept` returns the cursor of the far end, which this page doesn't move.
  if (page_type === '2') return { from: Math.max(find(start_id) - pageSize, 0), to: find(start_id), kept: { end_id } }
  // Starts one after the last message given: with `end_id` at index 29 the page is 30 to 49.
  if (page_type === '1') return { from: find(end_id) + 1, to: find(end_id) + 1 + pageSize, kept: { start_id } }
  // A first page begins ten messages before `msg_id`: index 35 gives 25 to 44. Without one, or
  // with one not found, it is the last page: of 70 messages, 50 to 69. A short history starts at
  // 0.
  const from = Math.max(ids.includes(msg_id) ? find(msg_id) - pageSize / 2 : ids.length - pageSize, 0)
  return { from, to: from + pageSize }
}

const switches = ['no_disturbing', 'top', 'show_list'] as const

export const conversations: Service['paths'] = {
  'bizgroup/msg': forMember(member =>
    ({ msg_menu: messageMenu, msg_list: listPage(conversationsOf(member), {}), ...bottomOf('messages', member) })),
  'bizgroup/msglist': call => listPage(conversationsOf(memberOf(call)), call.data),

  'bizgroup/chatmain'(call) {
    const { member, room: { name, group, partner } } = conversation(call)
    // Kept by session and not by member, so two phones of one member can have different
    // conversations open.
    opened()[call.token] = partner
    const settings = route(group ? `groupchatset?bizgroup_id=${group.id}` : `chatsettings?user_id=${partner.id}`)
    return { to_name: name, msg_set_menu: [{ event_value: settings }], avatar: member.avatar, user_id: member.id, url: '' }
  },
  'bizgroup/chatlist'(call) {
    const { member, room } = conversation(call)
    const history = historyOf(member, room)
    const { from, to, kept } = span(history.map(({ id }) => id), call.data)
    // Fetching any page marks the whole room as read, not just the messages on that page.
    markRead(member, room)
    // Each cursor is the id of the page's outermost message, or 'max' where the history ends;
    // `kept` comes later and so overrides its side. `shown` also gets the message before, even for
    // the first row, where it lies outside the page.
    return {
      start_id: from > 0 && history[from]?.id || 'max',
      end_id: to < history.length ? history[to - 1]?.id : 'max',
      ...kept,
      is_show_nickname: Number(Boolean(room.group && seatIn(room.group, member)?.showsNames)),
      data_list: history.slice(from, to).map((message, at) => shown(member, room, message, history[from + at - 1])),
    }
  },
  /** Without a `type` it looks through all of the member's conversations. */
  'bizgroup/chatsearch': forMember((member, call) => {
    const { search } = need(call.data, { search: '请输入搜索关键词' })
    // Pictures are left out, and the newest hundred hits are returned. Each links to its chat with
    // the `msg_id` around which `chatlist` opens the first page.
    const hits = (call.data.type ? [conversation(call).room] : roomsOf(member))
      .flatMap(room => historyOf(member, room).map(message => ({ room, message })))
      .filter(({ message }) => message.kind === kinds.text && holds(message.text, search))
      .sort((one, other) => other.message.time - one.message.time)
    return {
      data_list: hits.slice(0, 100).map(({ room, message }) => {
        const { avatar, name, add_time, msg, msg_id } = shown(member, room, message)
        return { avatar, name, add_time, msg: segments(msg, search), url: `${chatRoute(room.partner)}&msg_id=${msg_id}` }
      }),
    }
  }),

  'bizgroup/chatsetmain'(call) {
    const { member, room } = conversation(call)
    const { no_disturbing, top, show_list } = placeIn(member, room)
    const row = (tag: string, name: string, event_value = '') => ({ tag: `private_${tag}`, name, event_value })
    const private_set = [
      [row('find_chat', '查找聊天记录', searchRoute(room.partner))],
      [row('no_disturbing', '消息免打扰'), row('top', '置顶聊天'), row('show_list', '在消息列表中显示')],
      [row('del_chat', '删除聊天记录')],
    ]
    return { private_set, no_disturbing, top, show_list }
  },
  'bizgroup/chatset'(call) {
    // Without this check the setting would land on the conversation at the top of the list, which
    // `conversation` falls back to.
    need(call.data, { user_id: '请先选择聊天对象' })
    const { member, room } = conversation(call)
    // One setting for each call: the first of `switches` that is present. Only the text 'true'
    // turns it on; another value turns it off.
    const name = switches.find(name => name in call.data) ?? refuse('缺少设置项')
    placeIn(member, room)[name] = call.data[name] === 'true'
    return new Reply('设置成功')
  },
  'bizgroup/chatdel'(call) {
    const { member, room } = conversation(call)
    // Must come before the clearing: a call that names nobody has been given the top conversation,
    // and that history would be lost.
    if (!call.data.user_id && !call.data.bizgroup_id) refuse('请先选择聊天对象')
    clearHistory(member, room)
    return new Reply('聊天记录已删除')
  },
}
