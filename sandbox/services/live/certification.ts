/** Settling in. An anchor is certified at once; a team's owner judges who applies to it. */
import { anchorById, asAnchor, certify, notify } from '../../data/live'
import { applied } from '../../data/live/notices'
import { applicants, type Person, teammates } from '../../data/live/teams'
import { forMember, join, memberByPhone, memberOf } from '../../data/members'
import { type Region, regions } from '../../data/regions'
import { unseal } from '../../data/sealing'
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { listIn } from '../union/records'

/** The regions that ids name, as far as each lies in the one before. */
export function areaOf([id, ...below]: number[], among = regions): Region[] {
  // The search ends at the first id that is not found, or when the ids run out. A known province
  // with an unknown city thus gives the province alone.
  const region = among.find(region => region.id === id)
  return region ? [region, ...areaOf(below, region.items)] : []
}

function personIn({ data }: Call): Person {
  // The two pictures of the identity card are demanded but not kept in the person.
  const { real_name, address, intro, avatar } = need(data, {
    real_name: '请输入姓名',
    address: '请输入详细地址',
    intro: '请输入个人简介',
    idcard_front: '请上传身份证人像面',
    idcard_back: '请上传身份证国徽面',
    avatar: '请上传个人形象照',
  })
  // The number arrives sealed under the name 'live', the same name whose key live/encrypt hands
  // out.
  const idcard = unseal('live', data.idcard_number)
  if (!/^\d{17}[\dX]$/i.test(idcard)) refuse('身份证号格式不正确')
  const area = areaOf([data.province, data.city, data.county].map(Number))
  // The last region found must have no regions below it. A choice that stops at the province is
  // refused, and so is an empty one, where the length is undefined.
  if (area.at(-1)?.items.length !== 0) refuse('请选择所在地区')
  return { realName: real_name, idcard, area: area.map(({ id }) => id), address, intro, portrait: avatar }
}

function enrol(team: number, uid: number, person: Person, status: number) {
  // A team's id is its owner's member id, so equal ids mean the owner himself.
  if (team === uid) refuse('不能加入自己的团队')
  const former = teammates().find(mate => mate.team === team && mate.uid === uid)
  if (former?.status === 1) refuse('已经是团队成员')
  // Status 1 has been dealt with above, so this stops a second application with status 0. An owner
  // who adds an applicant passes 1 and gets through.
  if (former?.status === status) refuse('申请正在审核中')
  // The former record is rewritten in place, which keeps one record for each pair of team and
  // member.
  if (former) Object.assign(former, person, { status })
  else teammates().push({ ...person, team, uid, status })
}

function becomeAnchor(id: number, person: Person, { data }: Call) {
  const categories = listIn<{ id: number }>(data.category).map(category => Number(category.id))
  if (!categories.length) refuse('请选择入驻项目')
  // Only '1' means a company; otherwise the anchor goes by the person's own name, portrait and
  // introduction.
  if (data.auth_type !== '1') {
    const { realName: name, portrait: avatar, intro } = person
    return certify({ id, categories, isCompany: false, name, avatar, intro })
  }
  const { company_name, logo_long, describe } = need(data, {
    company_name: '请输入公司名称',
    company_number: '请输入统一社会信用代码',
    describe: '请输入企业简介',
    company_license: '请上传营业执照',
    logo_long: '请上传企业logo',
  })
  certify({ id, categories, isCompany: true, name: company_name, avatar: logo_long, intro: describe })
}

export const certification: Service['paths'] = {
  'live/certification': forMember(({ id }, call) => {
    const person = personIn(call)
    const { pid } = call.data
    if (pid) {
      const team = anchorById(pid) ?? refuse('团队不存在')
      enrol(team.id, id, person, 0)
      notify(team.id, applied(person.realName, id, team.id))
    } else {
      becomeAnchor(id, person, call)
    }
    // Remembered last, so an application refused above does not replace the details that
    // personal/index offers for the next form.
    applicants()[id] = person
    return new Reply(pid ? '申请已提交，请等待团队审核' : '入驻成功')
  }),
  'personal/index'(call) {
    const known = applicants()[memberOf(call).id]
    const area = areaOf(known?.area ?? []).map(({ id, name }) => ({ id, name }))
    return { data: { area, idcard_number: known?.idcard ?? '', address: known?.address ?? '' } }
  },
  'live/teammember'(call) {
    const team = asAnchor(memberOf(call))
    const person = personIn(call)
    const phone = unseal('live', call.data.mobile)
    if (!/^1\d{10}$/.test(phone)) refuse('手机号格式不正确')
    // Someone the owner adds is a member at once, with status 1. A phone number that belongs to
    // nobody yet is joined first, as enrol needs an id.
    enrol(team.id, (memberByPhone(phone) ?? join(phone)).id, person, 1)
    return new Reply('添加成功')
  },
}
