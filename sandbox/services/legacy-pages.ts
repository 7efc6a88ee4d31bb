/** The legacy backend's defined pages, and what their blocks ask. */
import { definedPages, memberPage, merchantsOf } from '../data/defined-pages'
import { accountOf, forLegacyMember } from '../data/legacy-accounts'
import { brandPageOf } from '../data/legacy/brand-pages'
import { held } from '../data/members'
import { record } from '../data/record'
import { need, refuse } from '../service'
import { legacyService, listOf } from './legacy'

/**
 * Serves page definitions, the member's figures that blocks on those pages show, and the merchants
 * of a chosen city. The handlers only look up and reshape data held in the data modules.
 */
export default legacyService({
  diypage(call) {
    const { type, id, tmpid } = call.data
    // A tmpid takes precedence, so type and id are not looked at when it is there.
    if (tmpid) return brandPageOf(call)
    // The refusal belongs to the lookup by id alone: a member page ignores id.
    return { diypage: type === 'member' ? memberPage : definedPages[Number(id)] ?? refuse('页面不存在') }
  },
  member: forLegacyMember(member => ({
    id: member.id,
    nnedbind: accountOf(member).password ? 0 : 1,
    nickname: member.nickname || '新会员',
    avatar: member.avatar,
    levelname: record(member).grade_name,
    moneytext: '余额',
    credit2: held(member, 'balance').toFixed(2),
    credittext: '积分',
    credit1: held(member, 'integral'),
    open_recharge: 1,
    open_creditshop: 1,
    usemembercard: member.grade > 0,
  })),
  'merch.list.getMerchList'({ data }) {
    const { pick_city_code } = need(data, { pick_city_code: '请选择城市' })
    // Pages hold ten merchants here instead of the twenty that listOf takes by default.
    return listOf(merchantsOf(Number(pick_city_code)), data, 10)
  },
})
