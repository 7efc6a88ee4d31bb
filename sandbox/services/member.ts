/**
 * The member service. Any phone number signs in; these are known from the start:
 *
 *   13800138000  a settled personal member with balances, points and a grade
 *   13800138001  a company account with its enterprise
 *   13800138002  a personal member whose profile is still to be filled in
 *   13800138003  last signed in as a company: signing in as a person asks to switch
 *   13800138004  a member whose grade asks to claim a region
 *   13800138005  every other session is over at its first call
 *   13800138006  is offered an update of the app
 */
import { service } from '../service'
import { account } from './member/account'
import { distribution } from './member/distribution'
import { enterprise } from './member/enterprise'
import { income } from './member/income'
import { ownShop } from './member/own-shop'
import { points } from './member/points'
import { portal } from './member/portal'
import { signIn } from './member/sign-in'
import { wallet } from './member/wallet'

export default service('shared/group/api.php', {
  ...signIn,
  ...account,
  ...enterprise,
  ...portal,
  ...points,
  ...wallet,
  ...distribution,
  ...income,
  ...ownShop,
})
