/** Pieces that several replies are made of. */
import { accountOf, friendsOf, nameFor, nameOf, requestsTo, statusOf } from '../../data/bizgroup'
import { bottomMenu, route } from '../../data/bizgroup/menus'
import { type Partner, placeIn, roomsOf, unreadIn } from '../../data/bizgroup/messages'
import { requestStates } from '../../data/bizgroup/records'
import type { Member } from '../../data/members'
import { initialOf } from '../../data/regions'
import { pageOf } from '../../service'

export function listPage<Row>(rows: Row[], query: Record<string, string>, usual = 20) {
  const { data, total } = pageOf(rows, query, usual)
  return { data_list: data, total, page_size: Number(query.page_size) || usual }
}

export const holds = (text: string, keyword = '') => text.toLowerCase().includes(keyword.toLowerCase())

/** A text in pieces; those of `type` 2 are the keyword. */
export function segments(text: string, keyword = '') {
  const pieces = keyword ? text.split(new RegExp(`(${keyword.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')})`, 'i')) : [text]
  return pieces.map((content, at) => ({ type: at % 2 + 1, content })).filter(({ content }) => content)
}

/** Friends and groups stand in one picker, so their ids must differ. */
export const entryId = ({ type, id }: Partner) => `${type}-${id}`

const { compare } = new Intl.Collator('zh-Hans-u-co-pinyin')
const letterOf = (name: string) =>
  /^[a-z]/i.test(name) ? name[0]!.toUpperCase() : /^\p{Script=Han}/u.test(name) ? initialOf(name) : '#'

/** The member's friends under their initials. A keyword is looked for in remark, nickname, chat ID and phone number. */
export function contactRows(member: Member, keyword = '', friends = friendsOf(member)) {
  const found = friends
    .filter(friend => friend.phone === keyword
      || [nameFor(member, friend), nameOf(friend), accountOf(friend)].some(text => holds(text, keyword)))
    .map(friend => ({ friend, name: nameFor(member, friend), letter: letterOf(nameFor(member, friend)) }))
    .sort((one, other) => one.letter.localeCompare(other.letter) || compare(one.name, other.name))
  return found.flatMap(({ friend: { id, avatar }, name, letter }, at) => [
    ...letter === found[at - 1]?.letter ? [] : [{ letter_title: letter }],
    {
      letter_title: '',
      id: entryId({ type: 1, id }),
      user_id: id,
      avatar,
      name: segments(name, keyword),
      // A friend has two screens: the search leads to the plainer one.
      url: route(`businessgroup_${keyword ? 'alreadyfrienddetails' : 'friendinfodetails'}?user_id=${id}`),
      is_active: 0,
    },
  ])
}

export const areaOf = ({ province, city }: Member) => `${province} ${city}`.trim()

export const person = (member: Member) => ({
  user_id: member.id,
  avatar: member.avatar,
  name: nameOf(member),
  gender: member.gender ? `sandbox://images/chat-gender-${member.gender}.png` : '',
  account: accountOf(member),
  district: areaOf(member),
})

export const waitingRequests = (member: Member) =>
  requestsTo(member).filter(request => statusOf(request) === requestStates.waiting).length

/** The bottom menu with its counts, for the screen whose entry has this tag. */
export function bottomOf(tag: string, member?: Member) {
  const news: Record<string, number> = !member ? {} : {
    contacts: waitingRequests(member),
    messages: roomsOf(member).filter(room => !placeIn(member, room).no_disturbing && placeIn(member, room).show_list)
      .reduce((sum, room) => sum + unreadIn(member, room), 0),
  }
  return {
    menu_bottom: bottomMenu.map(entry => ({ ...entry, bizgroup_unreadnum: news[entry.tag] ?? 0 })),
    bottomnavigationnum: bottomMenu.findIndex(entry => entry.tag === tag) + 1,
  }
}
