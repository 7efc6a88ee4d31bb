/** The business chat's service. */
import { type Member, visitorOf } from '../data/members'
import { service } from '../service'

/** The member's number in the chat, which comes with the first profile. */
const numberOf = (member: Member) => member.filled ? `vdr${member.id}` : ''

export default service('bizgroup/api.php', {
  'bizgroup/myhomeinfo'(call) {
    const member = visitorOf(call)
    return { avatar: member?.avatar ?? '', account: member ? numberOf(member) : '', nickname: member?.nickname ?? '' }
  },
})
