/** The address book, profiles of others, and friend requests. */
import {
  accountOf,
  areFriends,
  chat,
  friendById,
  groupsOf,
  nameOf,
  personById,
  profileOf,
  requestsTo,
  seatIn,
  statusOf,
} from '../../data/bizgroup'
import { chatRoute, contactMenu, entries, route } from '../../data/bizgroup/menus'
import { clearHistory, hint, roomOf, sendMessage } from '../../data/bizgroup/messages'
import { kinds, requestStates } from '../../data/bizgroup/records'
import { allMembers, forMember, type Member, memberOf, visitorOf } from '../../data/members'
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { bottomOf, contactRows, entryId, holds, listPage, person, segments, waitingRequests } from './replies'
import { addingWays, sharedCard } from './sharing'

const groupRows = (member: Member, keyword?: string) => groupsOf(member)
  .filter(({ name }) => holds(name, keyword))
  .map(({ id, avatar, name }) => {
    const partner = { type: 2, id }
    return { id: entryId(partner), avatar, name: segments(name, keyword), url: chatRoute(partner), is_active: 0 }
  })

/**
 * Finds a member by the whole phone number or account, ignoring case and outer spaces. A blank
 * search finds nobody, as the empty `word` fails the test for every member.
 */
function lookUp(search = '') {
  const word = search.trim().toLowerCase()
  return allMembers().find(member => word && [member.phone, accountOf(member).toLowerCase()].includes(word))
}

const commonGroups = (viewer: Member, other: Member) => groupsOf(viewer).filter(group => seatIn(group, other))

/**
 * Direction matters: this is what `from` has asked of `to`. A request the other way round is a
 * separate record.
 */
const requestOf = (from: Member, to: Member) => requestsTo(to).find(request => request.from === from.id)

/**
 * Gives the reason why a request can't be sent, or '' if it can. Only the member's own waiting
 * request stands in the way: after a refusal or expiry they may ask again, and a request from the
 * other side doesn't block theirs.
 */
function whyNoRequest(member: Member, other: Member) {
  if (member === other) return '不能添加自己为好友'
  if (areFriends(member, other)) return '你们已经是好友了'
  const request = requestOf(member, other)
  return request && statusOf(request) === requestStates.waiting ? '已发送申请，请等待对方验证' : ''
}

/**
 * Hands out the stored map itself, so callers can write to it. A friend's remark lives in
 * `friends`, anyone else's in `strangers`, which is created at first use.
 */
const remarksFor = (member: Member, other: Member) =>
  areFriends(member, other) ? profileOf(member).friends : profileOf(member).strangers ??= {}

/**
 * The same card serves friends, strangers and, where `viewer` is undefined, visitors, who get no
 * remark, no common groups and no tips. Only a friend's card has the entries for chatting and for
 * ending the friendship.
 */
function profile(viewer: Member | undefined, other: Member) {
  const isFriend = Boolean(viewer && areFriends(viewer, other))
  // The picture number is the remainder of the id by 5: 10002 gives `goods-tea-2.png`.
  const goods = other.grade > 1 ? ['tea', 'gift', 'lamp'] : []
  return {
    is_friend: Number(isFriend),
    user_info: person(other),
    remark: viewer && remarksFor(viewer, other)[other.id] || '',
    common_group: `${viewer ? commonGroups(viewer, other).length : 0}个`,
    sign: profileOf(other).sign,
    shops: goods.map(name => ({ images: `sandbox://images/goods-${name}-${other.id % 5}.png` })),
    menu_comm: isFriend ? entries(['发消息', 'tab-message-circle', chatRoute({ type: 1, id: other.id })]) : [],
    ...isFriend && { menu_func: [{ name: '删除好友' }] },
    share: sharedCard(other),
    add_friend_tips: viewer ? whyNoRequest(viewer, other) : '',
    download_url: '/pages/home/appDownload',
  }
}

/** The request that the caller has got from `user_id`. */
function received(call: Call) {
  const member = memberOf(call)
  const asker = personById(call.data.user_id)
  return { member, asker, request: requestOf(asker, member) ?? refuse('好友申请不存在') }
}

/**
 * A request's `source` is an index into this list; one outside it is shown as the first entry.
 */
const sources = ['其他方式', '通过搜索手机号/商微号添加', '通过扫一扫添加', '通过群聊添加']

export const contacts: Service['paths'] = {
  'bizgroup/contacts': forMember((member, { data }) => {
    const { search, type } = data
    return {
      contact_menu: contactMenu.map(entry =>
        ({ ...entry, bizgroup_unreadnum: entry.tag === 'requests' ? waitingRequests(member) : 0 })),
      contact: contactRows(member, search),
      group: type === '1' ? [] : groupRows(member, search),
      ...bottomOf('contacts', member),
    }
  }),
  'bizgroup/contactsgrouplist': call => groupRows(memberOf(call)),
  'bizgroup/userdetail': call =>
    profile(visitorOf(call), personById(call.data.user_id || lookUp(call.data.search)?.id)),
  'bizgroup/contactsdetail': call => profile(memberOf(call), friendById(memberOf(call), call.data.user_id)),
  'bizgroup/contactsmodifyremark': forMember((member, { data }) => {
    const other = personById(data.user_id)
    // A blank remark is stored as '' and the key is kept: in `friends` the entry also stands for
    // the friendship, which `contactsdel` ends by deleting it.
    const remark = data.remark?.trim() ?? ''
    if (remark.length > 20) refuse('备注最多 20 个字')
    remarksFor(member, other)[other.id] = remark
    return new Reply('备注已保存')
  }),
  'bizgroup/contactscommongroup': call => listPage(
    commonGroups(memberOf(call), personById(call.data.user_id))
      .map(({ id, avatar, name }) => ({ avatar, name, url: chatRoute({ type: 2, id }) })),
    call.data,
  ),
  'bizgroup/contactsdel': forMember((member, { data }) => {
    const friend = friendById(member, data.user_id)
    // The history is cleared for the caller only, but the friendship is held in both profiles, so
    // an entry goes from each, along with the remark in it.
    clearHistory(member, roomOf(member, { type: 1, id: friend.id }))
    delete profileOf(member).friends[friend.id]
    delete profileOf(friend).friends[member.id]
    return new Reply('删除成功')
  }),

  'bizgroup/addfriendmain': () => ({ menu: addingWays }),
  'bizgroup/addfriendsearch'(call) {
    memberOf(call)
    // Tells only whether someone was found; `userdetail` runs the same search again to show who.
    return { is_data: Number(Boolean(lookUp(need(call.data, { search: '请输入手机号或商微号' }).search))) }
  },
  'bizgroup/addfriend': forMember((member, { data }) => {
    const other = personById(data.user_id)
    const obstacle = whyNoRequest(member, other)
    if (obstacle) refuse(obstacle)
    // The new request takes the place of the earlier one from the same member, so there is at most
    // one in each direction. It starts over as unread, with a single note and a fresh time, and
    // stands first in the list.
    const earlier = requestOf(member, other)
    chat().requests = [{
      from: member.id,
      to: other.id,
      source: Number(data.source) || 0,
      status: requestStates.waiting,
      isRead: false,
      notes: [{ from: member.id, text: data.msg || `我是${nameOf(member)}` }],
      time: Date.now(),
    }, ...chat().requests.filter(request => request !== earlier)]
    return new Reply('申请已发送')
  }),
  'bizgroup/addfriendnewlist': call => listPage(requestsTo(memberOf(call)).map(request => ({
    ...person(personById(request.from)),
    msg: request.notes.at(-1)?.text,
    status: statusOf(request),
    is_red: Number(!request.isRead),
    url: route(`businessgroup_detaileddata?user_id=${request.from}`),
  })), call.data),
  'bizgroup/addfriendnewdetail'(call) {
    const { asker, request } = received(call)
    // Opening the request is what takes away its red dot in `addfriendnewlist`.
    request.isRead = true
    return {
      user_info: person(asker),
      source: sources[request.source] ?? sources[0],
      msg_list: request.notes.map(({ from, text }) => ({ name: from === asker.id ? nameOf(asker) : '我', content: text })),
    }
  },
  'bizgroup/addfriendnewreply'(call) {
    const { member, request } = received(call)
    // Replies go to the end of `notes`, so the list of requests shows the latest one, while the
    // asker's opening words stay at index 0.
    request.notes.push({ from: member.id, text: need(call.data, { msg: '请输入回复内容' }).msg })
    return new Reply('回复成功')
  },
  'bizgroup/addfriendconfirm'(call) {
    const { member, asker, request } = received(call)
    const status = Number(call.data.status)
    // The caller may set just these two states; waiting and expired can't be sent in.
    if (status !== requestStates.accepted && status !== requestStates.refused) refuse('参数错误')
    // Expiry comes from `statusOf`, while the next check reads the stored status, so an expired
    // request gets its own message.
    if (statusOf(request) === requestStates.expired) refuse('该申请已过期')
    if (request.status !== requestStates.waiting) refuse('该申请已处理')
    Object.assign(request, { status, isRead: true })
    if (status === requestStates.refused) return new Reply('已拒绝该申请')

    // Each may have asked the other.
    Object.assign(requestOf(member, asker) ?? {}, { status })
    // `??=` keeps a remark that is already there. Otherwise the one given while they were
    // strangers moves over, or '' where there was none, so that the entry exists in both profiles.
    profileOf(member).friends[asker.id] ??= profileOf(member).strangers?.[asker.id] ?? ''
    profileOf(asker).friends[member.id] ??= profileOf(asker).strangers?.[member.id] ?? ''
    // The asker's first note opens the chat as a message of theirs. The last note wouldn't do,
    // since it may be the member's own reply.
    sendMessage(asker, { type: 1, id: member.id }, { kind: kinds.text, text: request.notes[0]!.text })
    hint(roomOf(member, { type: 1, id: asker.id }), '你们已经成为好友，现在可以开始聊天了')
    return new Reply('已添加为好友')
  },
}
