/** Companies: the card that makes an employer, the profile, and the entries of the company's page. */
import { profileOf } from '../../data/boss/people'
import { companyOf, nextId, recruitment } from '../../data/boss/records'
import { forMember, memberOf } from '../../data/members'
import { takeOut } from '../../data/rows'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'

/**
 * The gate for employers' calls: a member without a company is refused here, also when posting or
 * changing a job.
 */
export const ownCompany = (call: Call) => companyOf(memberOf(call)) ?? refuse('请先创建企业名片')

function ownItems(call: Call) {
  const { id } = ownCompany(call)
  return recruitment().items.filter(({ company }) => company === id)
}

/**
 * Searches the own company's items only, so an id from another company counts as unknown.
 */
const ownItem = (call: Call) => ownItems(call).find(({ id }) => id === Number(call.data.id)) ?? refuse('内容不存在')

/**
 * The same opening hours are added to each company in the list; they are not part of the stored
 * record.
 */
const hours = { open_week_name: '周一', close_week_name: '周五', open_time: '09:00', close_time: '18:00' }

export const company: Service['paths'] = {
  'shop/index/shoplist': ({ data }) => pageOf(recruitment().companies
    .filter(({ name }) => name.includes(data.keywords ?? ''))
    .map(({ id, name, logo }) => ({ id, name, logo, ...hours })), data),
  'shop/index/add': forMember((member, { data }) => {
    const { avatar, contacts_name, company_name, company_license, job, contacts_tel } = need(data, {
      avatar: '请上传头像',
      contacts_name: '请填写姓名',
      company_name: '请填写公司名称',
      company_license: '请上传营业执照',
      job: '请填写职务',
      contacts_tel: '请填写电话号码',
    })
    // One company for each member. ownCompany and the job calls rely on companyOf having a single
    // answer.
    if (companyOf(member)) refuse('您已创建过企业名片')
    recruitment().companies.push({
      id: nextId(),
      owner: member.id,
      name: company_name,
      license: company_license,
      contacts_avatar: avatar,
      contacts_name,
      contacts_job: job,
      contacts_tel,
      ...{ short_name: '', logo: '', describe: '', scale: '', finance: '', capital: '' },
    })
    // Creating the card also switches the member to the employer's role, as the resume wizard
    // switches to 1.
    member.identity = 2
    // With a resume, the name and avatar given there stay. Without one, the profile takes over the
    // card's contact person.
    if (!profileOf(member).hasResume) Object.assign(profileOf(member), { avatar, realname: contacts_name })
    return new Reply('创建成功')
  }),
  'shop/index/info': ownCompany,
  'shop/index/save'(call) {
    const company = ownCompany(call)
    // The request says contact_job, while the record holds contacts_job. The company's full name
    // and licence are not changed by this call.
    const { short_name, contact_job, logo } = need(call.data, { short_name: '请填写简称', contact_job: '请填写职务', logo: '请上传LOGO' })
    Object.assign(company, { short_name, logo, contacts_job: contact_job, describe: call.data.describe ?? '' })
    return new Reply('保存成功')
  },
  'shop/index/infolist': call => pageOf(
    call.data.id ? [ownItem(call)] : ownItems(call).filter(item => item.info_type === Number(call.data.info_type)),
    call.data,
  ),
  'shop/index/infosave'(call) {
    const company = ownCompany(call).id
    const { title, url } = need(call.data, { title: '请填写标题', url: '请上传图片' })
    // '3' becomes 3. An absent type is tested as '' and refused, as is '6'.
    const info_type = /^[1-5]$/.test(call.data.info_type ?? '') ? Number(call.data.info_type) : refuse('类型有误')
    const item = { info_type, title, url, content: call.data.content ?? '' }
    // An edit keeps the item's id and company, which `item` does not contain. A new item goes to
    // the front, so the newest is listed first.
    if (call.data.id) Object.assign(ownItem(call), item)
    else recruitment().items.unshift({ ...item, id: nextId(), company })
    return new Reply('保存成功')
  },
  'shop/index/infodelete'(call) {
    takeOut(recruitment().items, ownItem(call))
    return new Reply('删除成功')
  },
}
