/** Conversations: who may enter one, what they see there, and how a message gets to the others. */
import { randomInt } from 'node:crypto'
import dayjs from 'dayjs'
import { refuse } from '../../service'
import { peersIn, push } from '../../sockets'
import { type Member, memberById } from '../members'
import { chat, friendById, friendsOf, groupsOf, nameFor, ownGroup, seatIn } from '.'
import { type Group, groupRoom, kinds, type Message, newPlace, pairRoom } from './records'

/** Whom a member talks to: with `type` 1 a friend, with 2 a group. */
export interface Partner {
  type: number
  id: number
}

/** A conversation as one of its members has it. */
export interface Room {
  key: string
  partner: Partner
  name: string
  avatar: string
  members: number[]
  group?: Group
}

export const peerFrom = (type?: string | number, id?: string | number): Partner =>
  ({ type: Number(type), id: Number(id) })

const withFriend = (member: Member, friend: Member): Room => ({
  key: pairRoom(member.id, friend.id),
  partner: { type: 1, id: friend.id },
  name: nameFor(member, friend),
  avatar: friend.avatar,
  members: [member.id, friend.id],
})

export const roomOfGroup = (group: Group): Room => ({
  key: groupRoom(group.id),
  partner: { type: 2, id: group.id },
  name: group.name,
  avatar: group.avatar,
  members: group.seats.map(({ id }) => id),
  group,
})

export function roomOf(member: Member, { type, id }: Partner) {
  if (type === 1) return withFriend(member, friendById(member, id))
  return type === 2 ? roomOfGroup(ownGroup(member, id).group) : refuse('请先选择聊天对象')
}

export const roomsOf = (member: Member) =>
  [...friendsOf(member).map(friend => withFriend(member, friend)), ...groupsOf(member).map(roomOfGroup)]

const messagesIn = (room: Room) => chat().rooms[room.key] ??= []
export const placeIn = ({ id }: Member, room: Room) => chat().places[`${id} ${room.key}`] ??= newPlace()
export const historyOf = (member: Member, room: Room) => messagesIn(room).slice(placeIn(member, room).hidden)

export const markRead = (member: Member, room: Room) => void (placeIn(member, room).read = messagesIn(room).length)

/** Takes all that was said so far out of the member's sight; the others keep it. */
export function clearHistory(member: Member, room: Room) {
  markRead(member, room)
  placeIn(member, room).hidden = messagesIn(room).length
}

export const unreadIn = (member: Member, room: Room) =>
  messagesIn(room).slice(placeIn(member, room).read).filter(({ kind }) => kind !== kinds.hint).length

export function timeText(time: number) {
  const moment = dayjs(time)
  if (moment.isSame(dayjs(), 'day')) return moment.format('HH:mm')
  return moment.format(moment.isSame(dayjs().subtract(1, 'day'), 'day') ? '昨天 HH:mm' : 'M月D日 HH:mm')
}

const pause = 5 * 60_000

/** A message as one member sees it; after a pause its time stands above it. */
export function shown(viewer: Member, room: Room, { id, from, kind, text, time }: Message, before?: Message) {
  const sender = memberById(from)
  return {
    msg_id: id,
    msg_type: kind,
    msg: text,
    is_self: Number(from === viewer.id),
    is_show_time: Number(!before || time - before.time > pause),
    add_time: timeText(time),
    avatar: sender?.avatar ?? 'sandbox://images/avatar.png',
    name: sender ? room.group && seatIn(room.group, sender)?.nickname || nameFor(viewer, sender) : '',
    url: '',
    user_id: from,
  }
}

/** A pushed message doesn't say where it belongs, so a socket hears one conversation only. */
export const channelOf = (member: Member, room: Room) => `bizgroup ${member.id} ${room.key}`

function store(room: Room, { id = `${randomInt(1000, 10_000)}${Date.now()}`, ...rest }: Draft & { from: number }) {
  const messages = messagesIn(room)
  if (messages.some(message => message.id === id)) return
  const message = { id, ...rest, time: Date.now() }
  messages.push(message)
  for (const member of room.members.flatMap(id => memberById(id) ?? [])) {
    const channel = channelOf(member, room)
    if (member.id === message.from || peersIn(channel).length) markRead(member, room)
    placeIn(member, room).show_list = true
    if (member.id === message.from) continue
    push(channel, { code: 0, data: { type: 'chat', data: shown(member, room, message, messages.at(-2)) } })
  }
}

interface Draft {
  kind: number
  text: string
  /** The sender's own id for it: what comes twice is kept once. */
  id?: string
}

export function sendMessage(sender: Member, partner: Partner, { kind, text, id }: Draft) {
  if (kind !== kinds.text && kind !== kinds.picture) refuse('不支持的消息类型')
  store(roomOf(sender, partner), { from: sender.id, kind, text, id })
}

export const hint = (room: Room, text: string) => store(room, { from: 0, kind: kinds.hint, text })
