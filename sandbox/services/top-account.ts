/*
 * Answers `top/api.php` with the account, publishing and wallet paths alone, a part of what
 * `top.ts` serves at that address.
 */
import { service } from '../service'
import { account } from './top/account'
import { publishing } from './top/publishing'
import { wallet } from './top/wallet'

export default service('top/api.php', { ...account, ...publishing, ...wallet })
