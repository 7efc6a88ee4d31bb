import { userinfo } from '@/api/boss'
import { commit } from '@/store'

/** The member's own record, of which the store keeps a copy. */
export async function ownUser() {
  const reply = await userinfo()
  if (reply.data) commit('UPDATE_USERINFO', reply.data)
  return reply
}
