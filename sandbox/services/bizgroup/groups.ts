/** The public front, and making, changing, joining and leaving a group. */
import { chat, friendById, friendsOf, groupById, membersOf, nameOf, ownGroup, personById, seatIn } from '../../data/bizgroup'
import { groupCategories, industries, pathTo } from '../../data/bizgroup/categories'
import { chatRoute, createModes, homeMenus, joinRoute, route, rulesPage, searchRoute, webLink } from '../../data/bizgroup/menus'
import { clearHistory, hint, roomOfGroup } from '../../data/bizgroup/messages'
import { type Group, roles, type Seat, seat } from '../../data/bizgroup/records'
import { forMember, forVisitor, type Member, memberById, memberOf, visitorOf } from '../../data/members'
import { refuse, Reply, type Service } from '../../service'
import { bottomOf, contactRows, listPage } from './replies'

const conversationOf = ({ id }: Group) => chatRoute({ type: 2, id })

/**
 * Groups that everyone has left are still in the list, without seats, and are skipped here. A
 * member's link leads into the chat, anyone else's to the joining page.
 */
const publicGroups = (category: number, visitor?: Member) => chat().groups
  .filter(group => group.category === category && !group.isPrivate && group.seats.length)
  .map(group => ({
    avatar: group.avatar,
    name: group.name,
    members: membersOf(group).length,
    url: seatIn(group, visitor) ? conversationOf(group) : joinRoute(group.id, 0),
  }))

/** Ids come joined by commas, or as a JSON list. */
const idsIn = (text = '') => [...new Set(text.match(/\d+/g))].map(Number)
const namesOf = (members: Member[]) => members.map(nameOf).join('、')

/**
 * Returns the trimmed name, of 1 to 20 characters, or refuses. A missing field counts as empty.
 */
function groupName(text = '') {
  if (!text.trim()) refuse('请输入群名称')
  return text.trim().length > 20 ? refuse('群名称最多 20 个字') : text.trim()
}
/**
 * A missing or non-numeric id becomes NaN, which has no path in the tree, and is refused like an
 * unknown one.
 */
const categoryId = (id?: string) => pathTo(Number(id), groupCategories) ? Number(id) : refuse('请选择群分类')
const industryId = (id?: string) => pathTo(Number(id), industries) ? Number(id) : refuse('请选择行业分类')

/** Newcomers see nothing of what was said before them. */
function admit(group: Group, newcomers: Member[], notice: string) {
  // The first to sit down in an empty group becomes its owner, the rest plain members: for a new
  // group with [maker, friend, friend] that is the maker. Seats aren't checked for doubles here,
  // so callers must pass only people who have none yet.
  for (const member of newcomers) {
    group.seats.push(seat(member.id, group.seats.length ? roles.member : roles.owner))
    clearHistory(member, roomOfGroup(group))
  }
  // Comes after the clearing, or the newcomers wouldn't see the notice of their own arrival.
  hint(roomOfGroup(group), notice)
}

/**
 * The rows are the same for each role. `groupdetail` sends the role beside them, and `groupset`
 * checks it again when something is changed.
 */
function settingRows(group: Group, own: Seat) {
  const row = (tag: string, name: string, name_value = '', event_value = '') =>
    ({ tag: `group_${tag}`, name, name_value, event_value })
  return [
    [
      row('name', '群聊名称', group.name),
      row('qrcode', '群二维码', '', route(`businessgroup_groupcode?bizgoup_id=${group.id}`)),
      row('announcement', '群公告', '群规与须知', `/pages/webview/index?title=群公告&url=${rulesPage}`),
      row('category', '群分类'),
      row('industry_category', '行业分类', pathTo(group.industry, industries)?.items[0]?.name),
      row('permission', '群权限'),
    ],
    [row('my_nickname', '我在群里的昵称', own.nickname), row('show_member_nickname', '显示群成员昵称')],
    [row('find_chat', '查找聊天记录', '', searchRoute({ type: 2, id: group.id })), row('del_chat', '删除聊天记录')],
    [row('quit', '退出群聊')],
  ]
}

export const groups: Service['paths'] = {
  'bizgroup/home': call => ({
    ...homeMenus,
    category: groupCategories.map(type => ({ ...type, icon: `sandbox://images/chat-type-${type.id}.png` })),
    group_list: listPage(publicGroups(groupCategories[0]!.items[0]!.id, visitorOf(call)), {}, 10),
    menu_bottom: bottomOf('').menu_bottom,
    share: {
      url: webLink(route('index')),
      title: 'Veldra 共享群',
      content: '同城同行，聊出机会',
      share_img: 'sandbox://images/icon-bizgroup.png',
    },
  }),
  'bizgroup/grouplist': call => listPage(publicGroups(Number(call.data.category_id), visitorOf(call)), call.data, 10),
  'bizgroup/groupcategory': () => groupCategories,
  'bizgroup/industrycategory': () => industries,

  'bizgroup/groupcreatemain': call => ({
    create_mode: { title: '建群方式', data: createModes },
    contact: { title: '选择联系人', data: contactRows(memberOf(call)) },
  }),
  'bizgroup/groupcreate': forMember((member, { data }) => {
    // Invitations and fields are all checked before the group is pushed, so a refusal leaves
    // nothing half made.
    const invited = idsIn(data.user_id).map(id => friendById(member, id))
    // The id is the length of the list plus one, which stays unique only while groups are never
    // taken out of it. That is why an abandoned group is kept without seats.
    const group: Group = {
      id: chat().groups.length + 1,
      name: groupName(data.name),
      avatar: 'sandbox://images/icon-users.png',
      isPrivate: data.type === '1',
      category: categoryId(data.category_id),
      industry: industryId(data.industry_category_id),
      seats: [],
    }
    chat().groups.push(group)
    // The maker must come first, since `admit` gives the ownership to the first seat.
    admit(group, [member, ...invited], `${nameOf(member)}创建了群聊${invited.length ? `，并邀请了${namesOf(invited)}` : ''}`)
    return new Reply('创建成功', { url: conversationOf(group) })
  }),

  'bizgroup/groupdetail'(call) {
    const { group, seat } = ownGroup(memberOf(call), call.data.bizgroup_id)
    return {
      member_list: membersOf(group),
      role: seat.role,
      group_set: settingRows(group, seat),
      is_show_nickname: seat.showsNames,
      permission: Number(group.isPrivate),
      sel_category: pathTo(group.category, groupCategories),
      sel_industry_category: pathTo(group.industry, industries),
    }
  },
  'bizgroup/groupset': forMember((member, { data }) => {
    // One change for each call: the first key found in this order counts. Nickname and its display
    // belong to the caller's own seat and so stand before the role check; what follows concerns
    // the whole group. A call with none of the keys ends up as a rename and is refused for its
    // empty name.
    const { group, seat } = ownGroup(member, data.bizgroup_id)
    if ('my_nickname' in data) seat.nickname = data.my_nickname.length > 20 ? refuse('昵称最多 20 个字') : data.my_nickname.trim()
    else if ('is_show_nickname' in data) seat.showsNames = data.is_show_nickname === 'true'
    else if (seat.role === roles.member) refuse('只有群主和管理员可以修改')
    else if ('category_id' in data) group.category = categoryId(data.category_id)
    else if ('industry_category_id' in data) group.industry = industryId(data.industry_category_id)
    else if ('permission' in data) group.isPrivate = data.permission === '1'
    else {
      group.name = groupName(data.name)
      // Of all the settings, only a new name is announced in the chat.
      hint(roomOfGroup(group), `${nameOf(member)}修改群名为“${group.name}”`)
    }
    return new Reply('设置成功')
  }),
  /** An owner's group passes to who has been in it longest. */
  'bizgroup/groupquit': forMember((member, { data }) => {
    const { group, seat } = ownGroup(member, data.bizgroup_id)
    // `admit` adds seats at the end, so once the leaver's is out, index 0 is the member who joined
    // earliest. If nobody is left, no owner is set and the group remains empty.
    group.seats = group.seats.filter(other => other !== seat)
    if (seat.role === roles.owner && group.seats[0]) group.seats[0].role = roles.owner
    hint(roomOfGroup(group), `${nameOf(member)}退出了群聊`)
    return new Reply('已退出群聊')
  }),

  'bizgroup/groupmemberlist': call =>
    listPage(membersOf(ownGroup(memberOf(call), call.data.bizgroup_id).group), call.data),
  'bizgroup/groupdelmember': forMember((member, { data }) => {
    const { group, seat } = ownGroup(member, data.bizgroup_id)
    if (seat.role === roles.member) refuse('只有群主和管理员可以移出成员')
    // All the people named are checked before any seat is removed: one who isn't in the group, or
    // who ranks too high, stops the whole call.
    const leaving = idsIn(data.user_id).map(personById)
    if (!leaving.length) refuse('请选择要移出的成员')
    if (leaving.includes(member)) refuse('不能移出自己')
    const seats = leaving.map(other => seatIn(group, other) ?? refuse(`${nameOf(other)}不在群里`))
    // A higher role is a larger number, and equals are refused too, so the caller can remove only
    // those ranking below them.
    if (seats.some(({ role }) => role >= seat.role)) refuse('不能移出群主或管理员')
    group.seats = group.seats.filter(other => !seats.includes(other))
    hint(roomOfGroup(group), `${namesOf(leaving)}被移出了群聊`)
    return new Reply('移出成功')
  }),
  'bizgroup/groupaddcontacts': forMember((member, { data }) => {
    const { group } = ownGroup(member, data.bizgroup_id)
    // Offers only friends without a seat, so the picker doesn't show who is already in.
    const outside = friendsOf(member).filter(friend => !seatIn(group, friend))
    return { data_list: contactRows(member, data.search, outside) }
  }),
  'bizgroup/groupaddmembermain': forVisitor((visitor, { data }) => {
    const group = groupById(data.bizgroup_id)
    // A visitor who isn't logged in counts as no member and gets `user_id` 0, so the joining page
    // can be shown before login.
    const is_member = Number(Boolean(seatIn(group, visitor)))
    const { id, avatar, name } = group
    return { avatar, name, is_member, url: conversationOf(group), user_id: visitor?.id ?? 0, bizgroup_id: id }
  }),
  /** Who is in the group invites friends; who isn't joins, a private group only by the code of one of its members. */
  'bizgroup/groupaddmember': forMember((member, { data }) => {
    const group = groupById(data.bizgroup_id)
    const ids = idsIn(data.user_id)
    if (!seatIn(group, member)) {
      // Someone outside can only bring in themselves. An id of 0 passes, as that is what
      // `groupaddmembermain` gave out before login; the one admitted is the caller in either case.
      if (ids.some(id => id && id !== member.id)) refuse('你不在该群聊中')
      if (group.isPrivate && !seatIn(group, memberById(Number(data.share_user_id)))) refuse('该群不公开，请通过群成员的二维码加入')
      admit(group, [member], `${nameOf(member)}加入了群聊`)
      return new Reply('加入成功')
    }
    if (!ids.length) refuse('请选择要邀请的好友')
    // Those already in the group are passed over, not refused: of two ids, one seated, only the
    // other is invited. If none remains, the call still succeeds, but without a notice.
    const invited = ids.filter(id => !seatIn(group, memberById(id))).map(id => friendById(member, id))
    if (invited.length) admit(group, invited, `${nameOf(member)}邀请${namesOf(invited)}加入了群聊`)
    return new Reply('邀请成功')
  }),
}
