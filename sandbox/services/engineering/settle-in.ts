/** Settling in. The sandbox accepts an application at once: it names its member's projects and team from then on. */
import { type AccountType, type Member, memberOf } from '../../data/members'
import { nameOrPhone } from '../../data/record'
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'
import { areas, placeOf } from './choices'
import { store } from './store'

/**
 * Keeps the type and name under which a member does business. save checks an application and
 * stores the standing, and standingOf gives it to new projects and teams. cityIn is the region
 * check shared with the forms for projects, teams and settling in.
 */
interface Standing { auth: AccountType, name: string }

const settled = () => state<Record<number, Standing>>('engineering-settled', () => ({}))

/**
 * Before an application the member's own type and name serve. They are worked out at each call and
 * not stored.
 */
export const standingOf = (member: Member): Standing =>
  settled()[member.id] ?? { auth: member.type, name: nameOrPhone(member) }

/** The id of the call's city, which must lie in its province. */
export function cityIn({ data }: Call) {
  const place = placeOf(areas, Number(data.city))
  return place?.group.id === Number(data.province) ? place.item.id : refuse('地区有误')
}

function save(call: Call) {
  const member = memberOf(call)
  const { data } = call
  const standing: Standing = Number(data.auth_type) === 1
    ? {
        auth: 'company',
        name: need(data, {
          company_name: '请填写公司名称',
          company_number: '请填写统一社会信用代码',
          legal_person: '请填写法定代表人',
          company_license: '请上传营业执照',
        }).company_name,
      }
    : { auth: 'person', name: need(data, { idcard_name: '请填写真实姓名', idcard_number: '请填写身份证号' }).idcard_name }
  // Checked for presence only: the result is dropped, and of the whole application just type and
  // name are kept.
  need(data, { contacts_tel: '请填写联系电话', idcard_front: '请上传身份证', idcard_back: '请上传身份证' })
  if (!/^\S+@\S+\.\S+$/.test(data.notice_email ?? '')) refuse('邮箱格式有误')
  cityIn(call)

  settled()[member.id] = standing
  // A team carries its own copy of the standing, so it has to be updated here. Projects already
  // published keep their auth.
  for (const team of store().teams) if (team.owner === member.id) Object.assign(team, standing)
  return new Reply('入驻申请已提交')
}

export const settleIn: Service['paths'] = { 'shop/shop/save': save }
