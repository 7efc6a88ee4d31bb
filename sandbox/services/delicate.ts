/** The event service. Anybody may sign up, once. */
import { invitation, participationTypes } from '../data/invitation'
import { upTo } from '../data/regions'
import { type Call, escapeHtml, need, refuse, service, WebPage } from '../service'
import { state } from '../state'

/** By a ticket that can't be guessed. */
const signUps = () => state<Record<string, { name: string, mobile: string, role: string }>>('event-sign-ups', () => ({}))

function apply({ data }: Call) {
  // All six fields must be filled in, though only these three are used further on. The company,
  // duty and province aren't kept.
  const { name, mobile, idcard } = need(data, {
    name: '请输入姓名',
    mobile: '请输入手机号',
    company: '请输入公司名称',
    duty: '请输入职务',
    idcard: '请输入身份证号码',
    province: '请选择省份城市',
  })
  if (!/^1\d{10}$/.test(mobile)) refuse('手机号格式有误')
  if (!/^\d{17}[\dX]$/i.test(idcard)) refuse('身份证号码格式有误')
  // The role is stored by its name, so the ticket page needs no second lookup.
  const role = participationTypes.find(({ id }) => id === Number(data.type))?.name ?? refuse('参荟身份有误')
  // The phone number decides whether somebody has signed up before. It is compared before the
  // ticket is made, so a refusal stores nothing.
  if (Object.values(signUps()).some(made => made.mobile === mobile)) refuse('该手机号已报名')
  const ticket = crypto.randomUUID()
  signUps()[ticket] = { name, mobile, role }
  return { url: `sandbox://delicate/api.php?s=invite/ticket&ticket=${ticket}` }
}

export default service('delicate/api.php', {
  'invite': () => invitation,
  'invite/region': () => ({ regions: { data: upTo(2) } }),
  'invite/apply': apply,
  'invite/ticket'({ data }) {
    // Reads back what apply stored under the ticket. The name is escaped as the visitor typed it;
    // the role comes from the fixed list of participation types.
    const { name, role } = signUps()[data.ticket ?? ''] ?? refuse('报名记录不存在')
    return new WebPage('报名成功', `<p>${escapeHtml(name)}，您已登记为${role}。请在活动当天凭身份证签到入场。</p>`)
  },
})
