/** Settling in, and a company's staff. An application is approved at once, unless its introduction says "待审核". */
import { forMember, forVisitor, type Member, memberById, memberOf } from '../../data/members'
import { type Region, regions } from '../../data/regions'
import { nextIdIn } from '../../data/rows'
import { applications, type Employee, employees, type Shop, trades } from '../../data/seek/shops'
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { dataList, shareOf } from './replies'

/**
 * Walks down the tree and adds one to `level` at each step, so the top regions have level 1 and
 * their children 2. Codes are strings, in the same form as the '440000' in the sample papers.
 */
const coded = (below: Region[], level = 1): object[] =>
  below.map(({ id, name, items }) => ({ code: String(id), name, level, items: coded(items, level + 1) }))
/**
 * Splits at spaces, so a name can't contain one. '总监 经理 主管 顾问' gives the ids 1 to 4 in that order.
 */
const named = (names: string) => names.split(' ').map((name, at) => ({ id: at + 1, name }))

const common = ['idcard_name', 'idcard_number', 'province', 'city', 'county', 'address', 'seek_type', 'idcard_front', 'idcard_back']
/**
 * Keeps the listed fields that the form really sent, as strings. A field that wasn't sent stays
 * absent instead of becoming 'undefined', and unlisted fields are dropped.
 */
const picked = (data: Call['data'], fields: string[]) =>
  Object.fromEntries([...common, ...fields].flatMap(field => field in data ? [[field, String(data[field])]] : []))

/** The papers of those who were there from the start. */
const samplePapers = (member?: Member): Record<string, string> => ({
  idcard_name: member?.nickname ?? '',
  idcard_number: `4401061988030${member?.id}`,
  mobile: member?.phone ?? '',
  province: '440000',
  city: '440100',
  county: '440106',
  address: '天河路 228 号 16 楼',
  seek_type: '1',
  idcard_front: 'sandbox://images/seek-paper-front.png',
  idcard_back: 'sandbox://images/seek-paper-back.png',
  company_license: 'sandbox://images/seek-paper-licence.png',
})
/**
 * Papers that were handed in replace the samples as a whole. The two are not mixed, so a field
 * missing from `particulars` isn't filled from the samples.
 */
const papersOf = ({ particulars, user_id }: Shop | Employee) => particulars ?? samplePapers(memberById(user_id))
/**
 * The record is spread after its papers, so its own fields win where names clash. The two internal
 * fields are then blanked, because the papers already lie flat beside the rest.
 */
const inFull = (record: Shop | Employee) =>
  ({ ...papersOf(record), ...record, particulars: undefined, isUnderReview: undefined })

function checkIdentity({ idcard_number = '' }: Call['data']) {
  // Wants 17 digits and then a digit or a capital X. A number that wasn't sent counts as '' and is
  // refused as well.
  if (!/^\d{17}[\dX]$/.test(idcard_number)) refuse('身份证号格式不正确')
}

const applicationOf = ({ id }: Member) => applications().find(({ user_id }) => user_id === id)
/**
 * A personal application, a company still under review and no application at all each give false.
 * Such a shop can't send invitations or add staff.
 */
const isCompany = (shop?: Shop) => shop?.auth_type === 1 && !shop.isUnderReview
const postOf = ({ id }: Member) => employees().find(({ user_id }) => user_id === id)
/**
 * Without a shop id nobody matches, as long as each employee has a `shop_id`. Callers rely on this
 * to get an empty list for a member without a company.
 */
const staffOf = (shopId?: number) => employees().filter(({ shop_id }) => shop_id === shopId)

function companyOf(call: Call) {
  const shop = applicationOf(memberOf(call))
  return shop && isCompany(shop) ? shop : refuse('请先完成企业入驻')
}

/**
 * Searches the staff of the caller's own application, so an employee of another company is refused
 * just like an unknown id.
 */
const employeeOf = (call: Call) => staffOf(applicationOf(memberOf(call))?.id)
  .find(({ id }) => id === Number(call.data.id)) ?? refuse('只有企业管理员可以编辑员工', -101)

/** An invitation names its company. `awaited` is the entry that was made by hand for the member's number. */
function invitation(member: Member, pid?: string) {
  // A missing `pid` becomes NaN, which equals no id, so the invitation counts as expired.
  const company = applications().find(shop => shop.id === Number(pid) && isCompany(shop))
  // The first obstacle found wins. The missing company must be tested first, since the next test
  // reads `company.user_id`. When nothing stands in the way, the value is undefined.
  const obstacle = !company ? '邀请已失效' : company.user_id === member.id ? '不能加入自己的公司' : postOf(member) && '你已加入公司'
  // A `user_id` of 0 marks an entry made by hand that no member has claimed yet. The phone number
  // is what ties it to this member.
  const awaited = staffOf(company?.id).find(one => !one.user_id && papersOf(one).mobile === member.phone)
  // `company` is declared as present although it may not be, so a caller must look at `obstacle`
  // before using it.
  return { company: company!, obstacle, awaited }
}

/**
 * For the paths that act on an invitation: an obstacle ends the call here. 'shop/index/check'
 * calls `invitation` itself, because it reports the obstacle as a status.
 */
function invitedBy(call: Call) {
  const invited = invitation(memberOf(call), call.data.pid)
  return invited.obstacle ? refuse(invited.obstacle) : invited
}

export const merchants: Service['paths'] = {
  'seek/region': () => ({ regions: { data: coded(regions) } }),
  'shop/category/index': () => ({
    category: trades,
    seek_type: named('AI咨询 人工咨询 AI与人工'),
    department: named('总经办 市场部 技术部 设计部 财务部'),
    duty: named('总监 经理 主管 顾问'),
  }),
  'shop/index/info'(call) {
    // With an id this is a manager reading one employee; without one it is the member's own
    // application.
    if (call.data.id) return inFull(employeeOf(call))
    const shop = applicationOf(memberOf(call)) ?? refuse('你还没有提交入驻申请', -101)
    // `inFull` has blanked `isUnderReview`, so -1 in `auth_type` is how this reply tells that the
    // review is still going on.
    return { ...inFull(shop), auth_type: shop.isUnderReview ? -1 : shop.auth_type }
  },
  'shop/index/apply': forMember((member, { data }) => {
    const former = applicationOf(member)
    if (former?.isUnderReview) refuse('认证审核中,请耐心等待.')
    const auth_type = Number(data.auth_type)
    if (auth_type) need(data, { company_name: '请输入公司名称' })
    else need(data, { idcard_name: '请输入真实姓名' })
    checkIdentity(data)
    const { company_name = '', logo = '', describe = '', category_id = former?.category_id ?? '' } = data
    // A renewed application keeps its id, because the staff point to it through `shop_id`. A new
    // id would cut them off from their company.
    const shop = {
      id: former?.id ?? nextIdIn(applications()),
      user_id: member.id,
      auth_type,
      company_name: auth_type ? company_name : '',
      logo,
      describe,
      category_id,
      particulars: picked(data, ['company_license', 'public', 'you_name', 'you_department', 'you_position']),
      isUnderReview: describe.includes('待审核'),
    }
    // Changes the stored row in place. `particulars` is replaced as a whole, so papers left out of
    // the new form are gone.
    if (former) Object.assign(former, shop)
    else applications().push(shop)
  }),
  'shop/index/companymanage': forMember((member, { data }) => {
    const own = applicationOf(member)
    // The owner of an approved company sees her own staff, and anyone else sees the staff of the
    // company where she holds a post. With neither, the list is empty.
    return dataList(staffOf(isCompany(own) ? own?.id : postOf(member)?.shop_id).map(one => {
      const { id, department, duty, describe } = one
      const avatar = memberById(one.user_id)?.avatar ?? 'sandbox://images/avatar.png'
      return { id, avatar, name: papersOf(one).idcard_name, department, duty, describe }
    }), data)
  }),
  'shop/index/companyaddmethod'(call) {
    const { id, company_name } = companyOf(call)
    const share = shareOf(`/pages/brain/Merchant/add?pid=${id}`, `邀请你加入${company_name}`, '填写资料，成为我们的顾问')
    return [{ id: 31, title: '通过微信邀请', share }, { id: 32, title: '通过链接邀请', url: share.url }, { id: 33, title: '手动添加' }]
      .map((method, at) => ({ ...method, img_url: `sandbox://images/static/image/live/addwayimg${at + 1}.png` }))
  },
  'shop/index/check': forVisitor((member, { data }) => {
    // The status tells the cases apart: 1 for no session, 4 for an obstacle, 3 when an entry
    // awaits the member, which is what 'shop/index/bind' needs, and 2 when there is none.
    if (!member) return new Reply('请先登录', { status: 1 })
    const { company, obstacle, awaited } = invitation(member, data.pid)
    if (obstacle) return new Reply(obstacle, { status: 4 })
    return awaited ? new Reply(`${company.company_name}已登记你的资料，是否加入？`, { status: 3 }) : { status: 2 }
  }),
  'shop/index/bind'(call) {
    const post = invitedBy(call).awaited ?? refuse('该公司没有登记你的资料')
    // Fills in the 0 of the handmade entry. From now on `postOf` finds the member, and the entry
    // no longer counts as awaited.
    post.user_id = memberOf(call).id
  },
  'shop/index/companyadd': forMember((member, call) => {
    const { pid, id, department = '', duty = '', describe = '' } = need(call.data, { idcard_name: '请输入姓名' }) as Call['data']
    // With a `pid` the caller joins the company that invited her; without one she must own the
    // company she adds to.
    const shop_id = (pid ? invitedBy(call).company : companyOf(call)).id
    const former = id && !pid ? employeeOf(call) : undefined
    checkIdentity(call.data)
    // A member who joins gets the number of her account, whatever the form says. Someone added by
    // hand gets the number that was typed.
    const particulars = picked(pid ? { ...call.data, mobile: member.phone } : call.data, ['mobile', 'category_id'])
    if (!/^1\d{10}$/.test(particulars.mobile ?? '')) refuse('手机号格式不正确')
    // Compares within one company. The entry being edited is skipped, or saving it with an
    // unchanged identity number would be refused as a duplicate of itself.
    if (staffOf(shop_id).some(one => one !== former && papersOf(one).idcard_number === particulars.idcard_number)) refuse('该员工已存在')
    const post = { department, duty, describe, particulars }
    if (former) Object.assign(former, post)
    else employees().push({ id: nextIdIn(employees()), shop_id, user_id: pid ? member.id : 0, ...post })
  }),
}
