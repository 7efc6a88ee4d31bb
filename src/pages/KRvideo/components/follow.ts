import { shallowRef } from 'vue'
import type { Id } from '@/api/service'
import { videoAttention } from '@/api/video'
import { toast } from '@/platform/feedback'
import { turnTo } from './turn'

/** What the member did last, for all that shows whether she follows someone. */
export const latestFollow = shallowRef<{ member: string, state: 0 | 1 }>()

export const noteFollow = (member: Id, state: 0 | 1) => latestFollow.value = { member: String(member), state }

/** Follows a member, or no longer. */
export async function setFollow(member: Id, follows: boolean) {
  const msg = await turnTo(follows, () => videoAttention({ touid: member }), { on: '关注成功', off: '取消关注' })
  if (msg === '关注成功') noteFollow(member, 1)
  if (msg === '取消关注') noteFollow(member, 0)
  toast(msg)
}
