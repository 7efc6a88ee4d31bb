/** The members as the short videos know them, and who follows whom. */
import { refuse } from '../../service'
import { type Member, memberById, now } from '../members'
import { takeOut } from '../rows'
import { videos } from '.'

/**
 * An id without a member reads as a closed account. The || also catches an empty nickname, which
 * ?? would let through as a blank name.
 */
export const nameOf = (id: number) => memberById(id) ? memberById(id)!.nickname || '新会员' : '已注销用户'
export const faceOf = (id: number) => memberById(id)?.avatar ?? ''
export const memberAsked = (id: unknown) => memberById(Number(id)) ?? refuse('用户不存在')

/**
 * One direction only. A visitor without an id follows nobody, since each kept follow names its
 * member by number.
 */
export const follows = (member: number | undefined, other: number) =>
  videos().follows.some(({ by, whom }) => by === member && whom === other)
export const areFriends = (member: number, other: number) => follows(member, other) && follows(other, member)
/**
 * Follows of members who no longer exist stay in the state but are skipped here and in followedBy,
 * so lists and counts built on these agree.
 */
export const fansOf = (id: number) => videos().follows.filter(({ by, whom }) => whom === id && memberById(by))
export const followedBy = (id: number) => videos().follows.filter(({ by, whom }) => by === id && memberById(whom))

/**
 * Returns the new state: true when the member follows the other now, false when the call has ended
 * the follow. The comparison with the own id uses the id of the member found, so an id sent as
 * text is caught as well.
 */
export function toggleFollow({ id }: Member, otherId: unknown) {
  const other = memberAsked(otherId).id
  if (other === id) refuse('不能关注自己')
  const { follows } = videos()
  if (takeOut(follows, follows.find(({ by, whom }) => by === id && whom === other))) return false
  follows.push({ by: id, whom: other, time: now() })
  return true
}

const greeters = [10018, 10019, 10020, 10021]

/** On her first visit, four members of the community become a newcomer's friends. */
export function welcomed(member: Member) {
  // Without this check each visit would add the same follows again, and a greeter whom the member
  // has dropped would come back.
  if (videos().known.includes(member.id)) return member
  videos().known.push(member.id)
  for (const greeter of greeters.filter(id => memberById(id))) {
    // Both directions are needed, as areFriends asks for a follow each way.
    videos().follows.push({ by: member.id, whom: greeter, time: now() }, { by: greeter, whom: member.id, time: now() })
  }
  return member
}
