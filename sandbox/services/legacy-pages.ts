/** The legacy backend's defined pages, and what their blocks ask. */
import { definedPages, memberPage, merchantsOf } from '../data/defined-pages'
import { held, memberOf } from '../data/members'
import { record } from '../data/record'
import { need, pageOf, refuse } from '../service'
import { legacyService } from './legacy'

export default legacyService({
  diypage: ({ data }) => ({
    diypage: data.type === 'member' ? memberPage : definedPages[Number(data.id)] ?? refuse('页面不存在'),
  }),
  /** A GET names its member by `openid`, which here is the token of a session. */
  'member'(call) {
    const member = memberOf({ ...call, token: call.data.openid ?? '' }, () => refuse('请先登录', 401))
    return {
      id: member.id,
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
    }
  },
  'merch.list.getMerchList'({ data }) {
    const { pick_city_code } = need(data, { pick_city_code: '请选择城市' })
    const { data: list, total } = pageOf(merchantsOf(Number(pick_city_code)), data)
    return { list, total }
  },
})
