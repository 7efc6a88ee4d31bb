/** Applying to the alliance, the company's own record, and its team. */
import { allCompanies, applicationOf, companyOf, findCompany, isSettled, nextId, statusOf, teamOf } from '../../data/alliance'
import { type Company, newCompany, pageFields, statuses } from '../../data/alliance/company'
import { tradeById } from '../../data/alliance/trades'
import { forMember, forVisitor, memberById, memberOf } from '../../data/members'
import { nameOrPhone, record } from '../../data/record'
import { regionNames } from '../../data/regions'
import { type Call, escapeHtml, need, pageOf, refuse, Reply, type Service } from '../../service'
import { signIn } from '../member/sign-in'
import { linkTo } from './directory'
import { idsIn, listIn } from './records'

/** How long the reviewers take, in ms. */
const reviewTime = 3000

/** They turn a test down, and wait for a company that is still being founded. */
const verdictOn = (name: string) =>
  name.includes('测试') ? statuses.turnedDown : name.includes('筹备') ? statuses.underReview : statuses.settled

/**
 * Stores the id of the trade that was found, not the one sent, so info can later read the trade's
 * name without a test. A null row is tolerated by the optional chaining and treated as a row
 * without an id. One unknown trade refuses the whole list.
 */
function readTrades(text?: string): Company['category'] {
  const rows = listIn<{ category_id?: unknown, category_other?: unknown } | null>(text)
  if (!rows.length) refuse('项目分类不能为空')
  return rows.map(row => ({
    category_id: tradeById(row?.category_id)?.id ?? refuse('所选分类不存在'),
    category_other: String(row?.category_other ?? ''),
  }))
}

/**
 * Every check stands before the first write, so a refused application neither creates a company
 * nor changes an existing one.
 */
function apply(call: Call) {
  const member = memberOf(call)
  const { data } = call
  const { company_name, address } =
    need(data, { company_name: '公司名称不能为空', city: '公司城市不能为空', address: '办公地址不能为空' })
  const place = { province: Number(data.province), city: Number(data.city), county: Number(data.county) || 0 }
  if (!regionNames(place).city_name) refuse('所选城市不存在')
  const category = readTrades(data.category)
  // A missing or zero `pid` means no alliance was named, while an id that leads nowhere is
  // refused.
  const union = Number(data.pid) ? findCompany(data.pid) ?? refuse('该联盟不存在') : undefined
  if (union?.owner === member.id) refuse('不能加入自己的联盟')

  // A member has one application, so applying again updates it instead of adding a second company.
  let company = applicationOf(member)
  if (!company) allCompanies().push(company = newCompany(nextId(), member.id))
  // The verdict is fixed now, with the time from which it is due. A settled company keeps its
  // standing when it applies again; any other starts a new wait of three seconds.
  if (!isSettled(company)) company.review = { status: verdictOn(company_name), at: Date.now() + reviewTime }
  // A name that the company gave its page itself stays.
  if (company.page.name === company.company_name) company.page.name = company_name
  company.page.address = address
  // Has to follow the comparison of the page name, which needs the former `company_name`. With
  // both names "A", applying as "B" changes both; a page named "C" keeps its name. An application
  // that names no alliance leaves the earlier `pid` in place.
  Object.assign(company, place, { company_name, category, pid: union?.id ?? company.pid })
  return new Reply('申请成功')
}

function info(call: Call) {
  const company = applicationOf(memberOf(call))
  // An id of 0 tells the client that this member has not applied yet.
  if (!company) return { id: 0 }
  // These fields are spread after the page and the region names, so they win where a key occurs
  // twice.
  const { id, pid, company_name, province, city, county, category } = company
  return {
    ...company.page,
    ...regionNames(company),
    ...{ id, pid, company_name, province, city, county },
    status: statusOf(company),
    category: category.map(row => ({ ...row, name: tradeById(row.category_id)!.name })),
    category_id: category[0]?.category_id,
    base_config: { is_service_info: 1 },
  }
}

function save(call: Call) {
  const company = companyOf(call)
  const { data } = call
  // Only fields present in the request are written. One left out keeps its value, and one sent
  // empty is cleared, apart from the name.
  const fields = pageFields.filter(field => field in data)
  if (!fields.length && !('category' in data)) refuse('没有需要保存的内容')
  if (data.name?.trim() === '') refuse('名称不能为空')
  // Stands before the page is written, since readTrades can refuse and would otherwise leave the
  // save half done.
  if ('category' in data) company.category = readTrades(data.category)
  // The wide logo was made of the former one.
  if ('logo' in data && data.logo !== company.page.logo) company.logo_long = ''
  // Must come after the logo comparison, which would find no difference once the new logo is
  // stored.
  for (const field of fields) company.page[field] = data[field]!
  return new Reply('保存成功')
}

/**
 * When the owner's account is gone, the description shows the motto instead of the page name, and
 * the spread of undefined adds no `user` key at all.
 */
function teamMember({ id, owner, page, motto }: Company) {
  const user = memberById(owner)
  return {
    id,
    name: page.name,
    logo: page.logo,
    describe: `<p>${escapeHtml(user ? page.name : motto)}</p>`,
    ...user && { user: { avatar: user.avatar, user_name_view: nameOrPhone(user) } },
  }
}

export const membership: Service['paths'] = {
  'user/loginverifysend': signIn['user/loginverifysend']!,
  'user/login': signIn['user/login']!,
  'user/tokenuserinfo': forMember(member => {
    // The grade is lifted out of the flat record and nested in `grade_info`, which stays falsy for
    // a member without one.
    const { grade_name, ...fields } = record(member)
    const grade_info = grade_name && { grade_name }
    return { ...fields, grade_info, shop_status: isSettled(applicationOf(member)) ? 2 : 0 }
  }),
  'shop/index/isshop': forVisitor(visitor => {
    return visitor && isSettled(applicationOf(visitor)) ? 1 : 0
  }),
  'shop/index/apply': apply,
  'shop/index/info': info,
  'shop/index/save': save,
  'shop/index/MyTeam': call => pageOf(teamOf(companyOf(call)).map(teamMember), call.data, 20),
  'shop/index/RemoveTeamMember'(call) {
    const team = teamOf(companyOf(call))
    // The whole list is resolved before anyone leaves, so a single id from outside the team
    // refuses the request and changes nothing. Leaving sets `pid` to 0, the value for no alliance.
    const leaving = idsIn(call).map(id => team.find(member => member.id === id) ?? refuse('该成员不在您的团队中'))
    for (const member of leaving) member.pid = 0
    return new Reply('删除成功')
  },
  'shop/index/InviteShareConfig'(call) {
    // The `pid` in the link is the company that apply puts the newcomer under.
    const { id, owner, page } = companyOf(call)
    return {
      href: linkTo(call, `/pages/alliance/settle?pid=${id}&referrer=${owner}`),
      title: `${page.name}邀请您加入联盟`,
      summary: '入驻即可拥有企业主页和供应链店铺',
      imageUrl: page.logo || 'sandbox://images/logo-veldra.png',
    }
  },
}
