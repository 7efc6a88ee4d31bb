/** The business chat's people and groups. */
import { refuse } from '../../service'
import { state } from '../../state'
import { type Member, memberById } from '../members'
import { type FriendRequest, type Group, requestStates } from './records'
import { sampleChat } from './samples'

export const chat = () => state('bizgroup', sampleChat)

export const profileOf = ({ id }: Member) => chat().profiles[id] ??= { sign: '', avatars: [], friends: {} }

/** The chat ID, which comes with the member's first profile. */
export const accountOf = (member: Member) =>
  chat().profiles[member.id]?.account ?? (member.filled ? `vdr${member.id}` : '')

export const nameOf = (member: Member) => member.nickname || `商友${member.phone.slice(-4)}`

/** What a member calls another: their remark, where they have made one. */
export const nameFor = (viewer: Member, other: Member) => profileOf(viewer).friends[other.id] || nameOf(other)

export const personById = (id?: string | number) => memberById(Number(id)) ?? refuse('该用户不存在')

export const areFriends = (member: Member, other: Member) => other.id in profileOf(member).friends

export const friendsOf = (member: Member) =>
  Object.keys(profileOf(member).friends).flatMap(id => memberById(Number(id)) ?? [])

export function friendById(member: Member, id?: string | number) {
  const friend = personById(id)
  return areFriends(member, friend) ? friend : refuse('对方还不是你的好友')
}

const month = 30 * 24 * 3600_000

/** A request waits for a month. */
export const statusOf = ({ status, time }: FriendRequest) =>
  status === requestStates.waiting && Date.now() - time > month ? requestStates.expired : status

export const requestsTo = (member: Member) =>
  chat().requests.filter(({ from, to }) => to === member.id && memberById(from))

export const groupById = (id?: string | number) =>
  chat().groups.find(group => group.id === Number(id) && group.seats.length) ?? refuse('群聊不存在或已解散')

export const seatIn = (group: Group, member?: Member) => group.seats.find(({ id }) => id === member?.id)

export const groupsOf = (member: Member) => chat().groups.filter(group => seatIn(group, member))

/** A group that the member belongs to, and their seat in it. */
export function ownGroup(member: Member, id?: string | number) {
  const group = groupById(id)
  return { group, seat: seatIn(group, member) ?? refuse('你不在该群聊中') }
}

/** Who sits in a group, under the name they go by there. */
export const membersOf = (group: Group) => group.seats.flatMap(({ id, nickname }) => {
  const member = memberById(id)
  return member ? { user_id: id, avatar: member.avatar, nickname: nickname || nameOf(member) } : []
})
