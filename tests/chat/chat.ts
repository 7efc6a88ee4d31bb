/** Friends, groups and messages, made past the app for journeys that need them to be there. */
import { type App, newPhone } from '../app'

export interface ChatMember {
  id: number
  name: string
  phone: string
}

export const ask = <T>(app: App, path: string, data: object = {}, phone?: string) =>
  app.call<T>(`bizgroup/api.php?s=${path}`, data, phone)

export const chatWith = (id: number) => `/pages/quotientgroup/businessgroup_chat?type=1&user_id=${id}`
export const groupChat = (id: number) => `/pages/quotientgroup/businessgroup_chat?type=2&bizgroup_id=${id}`

/** Gives a member a name: the test's own, unless told. */
export async function chatMember(app: App, name: string, phone = app.phone): Promise<ChatMember> {
  await ask(app, 'user/updateuserinfo', { nickname: name }, phone)
  const { user_info } = await ask<{ user_info: { user_id: number } }>(app, 'bizgroup/myqrcode', {}, phone)
  return { id: user_info.user_id, name, phone }
}

/** Signs in on the open sign-in screen, and completes the profile that a new member is asked for on the way. */
export async function signInAsNewcomer(app: App) {
  await app.signIn()
  await app.find('保存').waitFor()
  await app.tap('男')
  await app.tap('保存')
}

/** Their conversation begins with the asker's greeting, "你好", and a hint line. */
export async function befriend(app: App, member: ChatMember, asker: ChatMember) {
  await ask(app, 'bizgroup/addfriend', { user_id: member.id, source: 1, msg: '你好' }, asker.phone)
  await ask(app, 'bizgroup/addfriendconfirm', { user_id: asker.id, status: 1 }, member.phone)
}

/** The test's own member, 安然, and a friend of theirs, 白帆. */
export async function twoFriends(app: App, friendsPhone = newPhone()) {
  const pair = [await chatMember(app, '安然'), await chatMember(app, '白帆', friendsPhone)] as const
  await befriend(app, ...pair)
  return pair
}

/** A group for members only, owned by the test's own member; gives its id. */
export async function newGroup(app: App, name: string, friends: number[] = []) {
  const group = { name, user_id: friends.join(','), type: 1, category_id: 301, industry_category_id: 1101 }
  const { url } = await ask<{ url: string }>(app, 'bizgroup/groupcreate', group)
  return Number(url.split('=').at(-1))
}

export function say(app: App, from: ChatMember, to: { user_id: number } | { bizgroup_id: number }, text: string) {
  const recipients = 'user_id' in to ? to : { list_type: 2, ids: [{ id: `2-${to.bizgroup_id}` }] }
  return ask(app, 'bizgroup/share', { ...recipients, input_content: text }, from.phone)
}
