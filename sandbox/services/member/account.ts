/** The member's profile, phone number and enterprise, and closing the account. */
import { randomUUID } from 'node:crypto'
import { held, leave, type Member, memberById, memberByPhone, memberOf } from '../../data/members'
import { masked, record } from '../../data/record'
import { upTo } from '../../data/regions'
import { checkCode, isVerified } from '../../data/sms'
import { keepFile } from '../../files'
import { type Call, need, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'

function saveProfile(call: Call) {
  const member = memberOf(call)
  const { nickname, avatar, gender, province, city } = call.data
  if ((nickname ?? '').length > 20) refuse('昵称不能超过 20 个字')
  Object.assign(member, {
    nickname: nickname ?? member.nickname,
    avatar: avatar || member.avatar,
    gender: Number(gender ?? member.gender),
    province: province ?? member.province,
    city: city ?? member.city,
    filled: true,
  })
  return new Reply('保存成功', record(member))
}

async function upload(call: Call) {
  memberOf(call)
  if (call.data.action === 'uploadimage' && !call.file?.type.startsWith('image/')) refuse('请上传图片')
  return { url: await keepFile(call.file) }
}

function changePhone(call: Call) {
  const member = memberOf(call)
  const { accounts } = need(call.data, { accounts: '请输入手机号码' })
  const owner = memberByPhone(accounts)
  if (owner) refuse(owner === member ? '新手机号不能与原手机号相同' : '该手机号码已被其他账号绑定')
  checkCode(accounts, 'edit_mobile', call.data.verify)
  member.phone = accounts
  return new Reply('绑定成功')
}

function closeAccount(call: Call) {
  leave(memberOf(call))
  return new Reply('注销成功')
}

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
const fields = [...Object.keys(operator), ...Object.keys(materials), 'logo']

const drafts = () => state<Record<string, Record<string, string>>>('enterprise-drafts', () => ({}))
const enterprises = () => state<Record<string, string>>('enterprises', () => ({
  '91330106MA2KCX8A5T': '杭州云栖智能科技有限公司',
  '91440101MA9W3H6P2K': '广州岭南茶业有限公司',
  '91510100MA6DF47R1B': '成都蓉城设计工程有限公司',
}))

/** The materials as they were saved last. */
function enterprise(call: Call) {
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
  for (const name of fields) draft[name] = data[name] ?? draft[name] ?? ''
  if (data.is_draft === '1') return new Reply('保存成功')
  if (data.company_name === undefined) join(member, draft)
  else found(member, draft)
  return new Reply('提交成功，请等待审核')
}

function found(member: Member, draft: Record<string, string>) {
  const { company_name, company_number, idcard_mobile } = need(draft, materials)
  if (!isVerified(idcard_mobile!, 'legal_mobile')) refuse('法人手机号未通过验证')
  if (enterprises()[company_number!]) refuse('该企业已入驻，请选择加入已有企业')
  enterprises()[company_number!] = company_name!
  member.company = company_name!
}

function join(member: Member, draft: Record<string, string>) {
  if (!draft.joins) refuse('请先选择要加入的企业')
  if (!isVerified(need(draft, operator).operator_mobile!, 'ope_mobile')) refuse('经办人手机号未通过验证')
  member.company = draft.joins
}

function askToJoin(call: Call) {
  const member = memberOf(call)
  const { company_name, company_number } = need(call.data, { company_name: '请输入公司名称', company_number: '请输入统一社会信用代码' })
  if (enterprises()[company_number] !== company_name) refuse('没有找到该企业，请核对公司名称和统一社会信用代码')
  ;(drafts()[member.id] ??= {}).joins = company_name
}

/** Sent without a token: the sharer is the one whom the address names. */
function shareCode({ data }: Call) {
  const sharer = memberById(Number(data.referrer))
  return {
    avatar: sharer?.avatar ?? 'sandbox://images/logo-veldra.png',
    user_name_view: sharer ? sharer.nickname || masked(sharer.phone) : 'Veldra',
    qrcode: `sandbox://images/qrcode-${sharer?.id ?? 'veldra'}.png`,
    share: {
      // The app itself, one step above the services.
      url: `sandbox://../#/pages/group/user/index?referrer=${sharer?.id ?? ''}`,
      title: sharer?.nickname || 'Veldra',
      content: '邀请您加入 Veldra 商务社群，结识同城企业家',
      image: 'sandbox://images/logo-veldra.png',
    },
  }
}

export const account: Service['paths'] = {
  'personal/save': saveProfile,
  'ueditor/index': upload,
  'region/all': ({ data }) => upTo(Number(data.level) || 3),
  'user/center': call => record(memberOf(call)),
  'user/mobileinfo'(call) {
    const { phone } = memberOf(call)
    return { mobile: masked(phone), sjh: phone }
  },
  'user/editMobile': changePhone,
  'user/youngmain'(call) {
    const { isYoung } = memberOf(call)
    return {
      img: 'sandbox://images/banner-young.png',
      title: isYoung ? '青少年模式已开启' : '青少年模式未开启',
      content: [
        '开启后，首页将只展示适合青少年的内容，直播打赏、充值和购物功能暂停使用。',
        '每日使用时长限制为 40 分钟，22 时至次日 6 时无法使用。',
        '该模式由您的账号保存，更换手机后依然有效。',
      ],
      button_title: isYoung ? '关闭青少年模式' : '开启青少年模式',
      button_no_title: '返回',
    }
  },
  'user/youngset'(call) {
    const member = memberOf(call)
    member.isYoung = !member.isYoung
    return new Reply(member.isYoung ? '青少年模式已开启' : '青少年模式已关闭')
  },
  'user/shareqrcode': shareCode,
  'safety/logoutmain'(call) {
    const member = memberOf(call)
    return {
      content: [
        '注销后，您将无法再使用该账号登录，手机号可以重新注册。',
        `账号内的 ${held(member, 'balance').toFixed(2)} 元消费券、${held(member, 'integral')} 积分和全部贡献值将被清空，无法恢复。`,
        '您发布的视频、文章和评论将不再展示。',
        '尚未完成的订单与提现申请将被取消，请先处理完毕。',
      ],
    }
  },
  'safety/logout': closeAccount,
  'shop/index/info': enterprise,
  'shop/index/apply': handIn,
  'shop/index/addmain': askToJoin,
  /** Signs a page for sharing from inside WeChat. */
  'share/index/signpackage': () => ({
    package: {
      appId: 'wx0000000000000000',
      timestamp: Math.floor(Date.now() / 1000),
      nonceStr: randomUUID().slice(0, 8),
      signature: randomUUID().replaceAll('-', ''),
    },
  }),
}
