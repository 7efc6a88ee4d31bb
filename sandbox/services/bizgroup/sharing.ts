/** Codes and cards (drawn in pictures/areas/chat.ts), and forwarding them. */
import { friendsOf, membersOf, nameFor, nameOf, ownGroup } from '../../data/bizgroup'
import { entries, invitationRoute, webLink } from '../../data/bizgroup/menus'
import { peerFrom, roomOf, sendMessage } from '../../data/bizgroup/messages'
import { kinds } from '../../data/bizgroup/records'
import { forMember, type Member } from '../../data/members'
import { refuse, Reply, type Service } from '../../service'
import { person } from './replies'

export const addingWays = entries(['扫一扫', 'icon-scan-line', '', 'my_addfriend_sca'])
  .map(entry => ({ ...entry, subtitle: '扫描二维码名片' }))

/**
 * The link is built from this member's id, so whoever opens the card is led to the invitation of
 * the member who shared it.
 */
export const sharedCard = (member: Member) => ({
  url: webLink(invitationRoute(member.id)),
  title: `${nameOf(member)}的商微名片`,
  content: '在 Veldra 加我为好友',
  share_img: member.avatar,
})

/**
 * The first eight friends in the order friendsOf gives them. Each is named as this member sees
 * them, hence nameFor with both people.
 */
const quickForwards = (member: Member) => friendsOf(member).slice(0, 8)
  .map(friend => ({ user_id: friend.id, avatar: friend.avatar, name: nameFor(member, friend) }))

const toPickers = (tag: string) => entries(['更多好友', 'icon-send', 'businessgroup_tickforwardinfolist', tag])

/** One friend, or the entries picked from a list. */
function recipients({ user_id, ids = '[]' }: Record<string, string>) {
  // A single user_id wins over ids. With neither, ids falls back to '[]' and the result is an
  // empty list, which bizgroup/share refuses.
  if (user_id) return [peerFrom(1, user_id)]
  // Each picked id joins a type and a number with a hyphen: '1-10001' becomes peerFrom('1',
  // '10001').
  return (JSON.parse(ids) as { id?: string }[]).map(({ id }) => peerFrom(...String(id).split('-') as [string, string]))
}

export const sharing: Service['paths'] = {
  'bizgroup/myqrcode': forMember(member => ({
    menu: addingWays,
    user_info: { ...person(member), user_info_img: `sandbox://images/chat-card-${member.id}.png` },
    qrcode: `sandbox://images/chat-code-${member.id}.png`,
    share_friend: quickForwards(member),
    botton: [...toPickers('my_qrcode_friend'), { ...entries(['微信', 'icon-message-circle', '', 'my_qrcode_wechat'])[0], id: 2 }],
    share: sharedCard(member),
  })),
  'bizgroup/groupqrcode': forMember((member, { data }) => {
    const { group } = ownGroup(member, data.bizgroup_id)
    // The file name holds both the member and the group, so two members of one group get different
    // pictures. Member 10001 in group 5 has chat-card-10001-5.png and chat-code-10001-5.png.
    const picture = (kind: string) => `sandbox://images/chat-${kind}-${member.id}-${group.id}.png`
    return {
      group_info: { avatar: group.avatar, name: group.name, members: membersOf(group).length, group_info_img: picture('card') },
      qrcode: picture('code'),
      share_friend: quickForwards(member),
      share_botton: toPickers('group_qrcode_friend'),
    }
  }),
  'bizgroup/share': forMember((member, { data }) => {
    const { share_img, input_content } = data
    // All are checked before any is written to.
    const rooms = recipients(data).map(partner => roomOf(member, partner))
    // Both refusals stand before the loop, so a call without recipients or content sends nothing
    // to anyone.
    if (!rooms.length) refuse('请选择发送对象')
    if (!share_img && !input_content) refuse('没有可以发送的内容')
    // Picture and text go out as separate messages, the picture first. With both given, three
    // recipients make six messages.
    for (const { partner } of rooms) {
      if (share_img) sendMessage(member, partner, { kind: kinds.picture, text: share_img })
      if (input_content) sendMessage(member, partner, { kind: kinds.text, text: input_content })
    }
    return new Reply('发送成功')
  }),
}
