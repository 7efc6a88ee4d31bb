/** Founding an enterprise, and joining one of those that are known. */
import { type Member, memberOf } from '../../data/members'
import { isVerified } from '../../data/sms'
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'

/** What a member hands in to found an enterprise, and in which words a gap is refused. */
const materials: Record<string, string> = {
  company_name: '公司名称不能为空',
  company_number: '统一社会信用代码不能为空',
  company_license: '营业执照不能为空',
  idcard_name: '法人姓名不能为空',
  idcard_number: '法人身份证号不能为空',
  idcard_front: '法人身份证人像面不能为空',
  idcard_back: '法人身份证国徽面不能为空',
  idcard_mobile: '法人手机号不能为空',
}
/** What the operator of an enterprise that exists already hands in. */
const operator: Record<string, string> = {
  operator_name: '经办人姓名不能为空',
  operator_idcard_number: '经办人身份证号不能为空',
  operator_idcard_front: '经办人身份证人像面不能为空',
  operator_idcard_back: '经办人身份证国徽面不能为空',
  operator_mobile: '经办人手机号不能为空',
}
/**
 * Only these names are copied from a call or shown again. The logo is in neither list of required
 * materials, so it may stay empty. The chosen company, joins, is left out: a call cannot set it
 * through handIn.
 */
const fields = [...Object.keys(operator), ...Object.keys(materials), 'logo']

const drafts = () => state<Record<string, Record<string, string>>>('enterprise-drafts', () => ({}))
/**
 * Company names by their credit code. Founding adds to them, and joining is checked against them.
 */
const enterprises = () => state<Record<string, string>>('enterprises', () => ({
  '91330106MA2KCX8A5T': '杭州云栖智能科技有限公司',
  '91440101MA9W3H6P2K': '广州岭南茶业有限公司',
  '91510100MA6DF47R1B': '成都蓉城设计工程有限公司',
}))

/** The materials as they were saved last. */
function saved(call: Call) {
  const draft = drafts()[memberOf(call).id] ?? {}
  return {
    ...Object.fromEntries(fields.map(name => [name, draft[name] ?? ''])),
    company_agreement: '/pages/group/user/PrivacyAgreement?pageid=204',
  }
}

function handIn(call: Call) {
  const member = memberOf(call)
  const { data } = call
  const draft = drafts()[member.id] ??= {}
  // What was saved before stays unless the call sends the field, and an empty text counts as sent.
  // The draft is filled before any check, so a refused application keeps its materials.
  for (const name of fields) draft[name] = data[name] ?? draft[name] ?? ''
  if (data.is_draft === '1') return new Reply('保存成功')
  // Tells joining from founding by what was sent. The draft could not tell, since the loop above
  // gives it every field.
  if (data.company_name === undefined) join(member, draft)
  else found(member, draft)
  return new Reply('提交成功，请等待审核')
}

function found(member: Member, draft: Record<string, string>) {
  // Read from the draft, so materials saved in earlier calls count as handed in.
  const { company_name, company_number, idcard_mobile } = need(draft, materials)
  if (!isVerified(idcard_mobile!, 'legal_mobile')) refuse('法人手机号未通过验证')
  const known = enterprises()[company_number!]
  // A registered code is accepted only from a member of that very company, who may hand in again.
  if (known && known !== member.company) refuse('该企业已入驻，请选择加入已有企业')
  enterprises()[company_number!] = company_name!
  member.company = company_name!
}

function join(member: Member, draft: Record<string, string>) {
  // The company comes from askToJoin, which has to be called first; handing in the operator's
  // papers then completes the joining.
  if (!draft.joins) refuse('请先选择要加入的企业')
  if (!isVerified(need(draft, operator).operator_mobile!, 'ope_mobile')) refuse('经办人手机号未通过验证')
  member.company = draft.joins
}

function askToJoin(call: Call) {
  const member = memberOf(call)
  const { company_name, company_number } = need(call.data, { company_name: '请输入公司名称', company_number: '请输入统一社会信用代码' })
  // Name and code must belong together exactly. An unknown code yields undefined, which matches no
  // name, and is refused in the same words.
  if (enterprises()[company_number] !== company_name) refuse('没有找到该企业，请核对公司名称和统一社会信用代码')
  ;(drafts()[member.id] ??= {}).joins = company_name
}

export const enterprise: Service['paths'] = {
  'shop/index/info': saved,
  'shop/index/apply': handIn,
  'shop/index/addmain': askToJoin,
}
