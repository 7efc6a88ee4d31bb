/*
 * Declares the invitation and sign-up screens, both with `ownBar` set.
 */
import { screens } from '@/platform/screens'

export default screens('pages/KRdelicate', {
  invitation: { title: '邀请函', ownBar: true },
  signup_registration: { title: '报名登记', ownBar: true },
})
