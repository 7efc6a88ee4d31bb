/** The legacy backend's merchants: an application and the merchant's information, which a clerk passes together. */
import { randomUUID } from 'node:crypto'
import { accountOf, legacyMemberOf } from '../data/legacy-accounts'
import { merchantCategories } from '../data/merchant-categories'
import { type Call, escapeHtml, need, refuse, service, WebPage } from '../service'
import { state } from '../state'
import { legacyService } from './legacy'

/**
 * Takes a member from application to back office through two saves, which may come in either
 * order: the application with its form, and the merchant's information. Both land in one record
 * per member id in shared state, and the save that completes the pair sets a time in the near
 * future. Approval itself is not stored; the routes compare that time with the clock. Once it has
 * passed, registering again is refused and a link to the back office is given out, whose key leads
 * the web page back to the record.
 */
interface Merchant {
  application?: { info: object, f_data: object, category: string }
  reg?: { salecate: string, desc: string, realname: string, mobile: string, sourcetype: number }
  /** When the clerk is done, in ms. */
  passedAt?: number
  /** Opens the back office. */
  key?: string
}

const merchants = () => state<Record<number, Merchant>>('legacy-merchants', () => ({
  10002: { reg: { salecate: '茶叶、茶具', desc: '产地直供的单丛茶', realname: '陈先生', mobile: '13800138001', sourcetype: 1 }, passedAt: 0 },
}))
const merchantOf = (call: Call) => merchants()[legacyMemberOf(call).id] ??= {}
/**
 * A record without passedAt counts as Infinity, so it has not passed, while the 0 of member 10002
 * lies in the past at once.
 */
const hasPassed = ({ passedAt = Infinity }: Merchant) => Date.now() >= passedAt

/** The clerk starts once both are there, and takes twenty seconds. */
function review(merchant: Merchant) {
  // The second condition lets a merchant without an application, such as 10002, be reviewed again
  // after changing the information. Each save restarts the wait: one at 1,000,000 ms passes at
  // 1,020,000 ms, and until then the status reads 0 again.
  if (merchant.reg && (merchant.application || merchant.passedAt !== undefined)) merchant.passedAt = Date.now() + 20_000
}

const categoryTree = merchantCategories.map(({ id, name, children }) =>
  ({ id, catename: name, child: children.map(({ id, name }) => ({ id, catename: name })) }))

/**
 * The form's answers come back in f_data under diy_type. apply reads the company name by that key,
 * so the two must change together.
 */
const fields = [
  { data_type: 0, diy_type: 'diygongsimingcheng', tp_name: '公司名称', tp_must: 1 },
  { data_type: 6, diy_type: 'diyfarenshenfenzheng', tp_name: '法人证件', tp_must: 1 },
  { data_type: 2, diy_type: 'diyjingyingnianxian', tp_name: '经营年限', tp_must: 0, tp_text: ['一年以内', '一至五年', '五年以上'] },
  { data_type: 5, diy_type: 'diyyingyezhizhao', tp_name: '营业执照', tp_must: 1, tp_max: 2 },
]

function apply(merchant: Merchant, { data }: Call) {
  // Call data is typed as flat strings, but the fields unpacked from uniappData may be nested
  // objects, hence the cast.
  const { info, diyform } = data as unknown as { info: object, diyform: { f_data: Record<string, unknown> } }
  const category = String(data.category)
  if (!categoryTree.some(({ child }) => child.some(({ id }) => String(id) === category))) refuse('项目分类不存在')
  if (!diyform.f_data.diygongsimingcheng) refuse('请填写公司名称')
  merchant.application = { info: { ...info, status: '' }, f_data: diyform.f_data, category }
  // The application is stored before this refusal, so 102 reports a saved half. saveInformation
  // starts the review later.
  if (!merchant.reg) refuse('申请已保存，请完善商户资料', 102)
  review(merchant)
  return {}
}

function saveInformation(merchant: Merchant, { data }: Call) {
  const { salecate, desc, realname, mobile } =
    need(data, { salecate: '请填写经营内容', desc: '请填写商户介绍', realname: '请填写联系人', mobile: '请填写手机号' })
  // sourcetype is an index into the sourcetypearr that the GET sends: 0 is 厂家, 1 is 经销商, 2 is 门店.
  merchant.reg = { salecate, desc, realname, mobile, sourcetype: Number(data.sourcetype) }
  review(merchant)
  return { message: '已提交审核' }
}

/** Two routes read for a GET, and save for a POST. */
const isPost = ({ data }: Call) => 'uniappData' in data

export default [
  legacyService({
    'merch.register'(call) {
      if (!accountOf(legacyMemberOf(call)).password) refuse('请先绑定手机号', 101)
      const merchant = merchantOf(call)
      if (hasPassed(merchant)) refuse('您已是入驻商户', 103)
      if (isPost(call)) return apply(merchant, call)
      const { f_data = [], info } = merchant.application ?? {}
      return { categoryTree, diyform: { fields, f_data }, info }
    },
    'merch.register.info'(call) {
      const merchant = merchantOf(call)
      if (isPost(call)) return saveInformation(merchant, call)
      return {
        reg: merchant.reg ? { ...merchant.reg, status: hasPassed(merchant) ? 1 : 0 } : { sourcetype: 0 },
        diyform: { fields: [], f_data: [] },
        sourcetypearr: ['厂家', '经销商', '门店'].map((title, value) => ({ title, value })),
      }
    },
    'merch.register.getMerchUrl'(call) {
      const merchant = merchantOf(call)
      if (!hasPassed(merchant)) refuse('商户尚未通过审核')
      // The key is made on the first request and kept, so later requests get the same link.
      return { merchurl: `sandbox://legacy/web/merchant.php?key=${merchant.key ??= randomUUID()}` }
    },
  }),
  service('legacy/web/merchant.php', {
    ''({ data }) {
      // Without the test for a key, a request that has none would match the first merchant that
      // has none, as undefined equals undefined.
      const { reg } = Object.values(merchants()).find(({ key }) => key && key === data.key) ?? refuse('链接已失效')
      return new WebPage('商户后台', `<p>${escapeHtml(reg?.realname)}，您好！</p><p>经营内容：${escapeHtml(reg?.salecate)}</p>`)
    },
  }),
]
