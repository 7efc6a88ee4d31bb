/** Those who have settled in at the assistant, their employees, and the trades in which they advise. */
import { state } from '../../state'

export interface Trade {
  id: number
  pid: number
  name: string
  sub_data: Trade[]
}

const trade = (id: number, pid: number, name: string, sub_data: Trade[] = []) => ({ id, pid, name, sub_data })

/** Three levels, with ids such as 1, 11 and 111. */
export const trades: Trade[] = Object.entries({
  企业服务: ['财税代理 代理记账 税务筹划', '法律咨询 合同审查 劳动用工', '品牌设计 标志设计 包装设计'],
  信息技术: ['软件开发 小程序 管理系统', '智能硬件 物联网 自动化'],
  餐饮食品: ['连锁餐饮 选址 加盟', '茶叶酒水 茶礼 渠道'],
  建筑装饰: ['室内装修 办公空间 门店', '景观园林 庭院 养护'],
  教育健康: ['教育培训 管理课程 职业技能', '健康养生 体检 营养'],
}).map(([name, branches], at) => trade(at + 1, 0, name, branches.map((words, place) => {
  const [branch, ...leaves] = words.split(' ')
  const id = (at + 1) * 10 + place + 1
  return trade(id, at + 1, branch!, leaves.map((leaf, last) => trade(id * 10 + last + 1, id, leaf)))
})))

export interface Shop {
  id: number
  user_id: number
  /** 1 an enterprise, 0 a person. */
  auth_type: number
  company_name: string
  logo: string
  describe: string
  /** Ids of trades, joined by ",". */
  category_id: string
  /** The rest of the application, as it was sent. */
  particulars?: Record<string, string>
  isUnderReview?: boolean
}

export interface Employee {
  id: number
  shop_id: number
  /** 0 for one who is no member, and so can't be consulted. */
  user_id: number
  department: string
  duty: string
  describe: string
  /** The rest of the form, as it was sent. */
  particulars?: Record<string, string>
}

const settled: [user_id: number, company_name: string, trade: number, describe: string][] = [
  [10002, '杭州云栖智能科技有限公司', 22, '为中小工厂提供设备联网与产线改造，从方案到验收全程陪跑。'],
  [10001, '广州静怡茶业有限公司', 32, '岭南茶礼的选品、定制与渠道合作。'],
  [10004, '上海雨桐品牌设计有限公司', 13, '十年消费品牌经验，擅长定位、标志与包装。'],
  [10005, '成都嘉味餐饮管理有限公司', 31, '从一家店到一百家店：选址、出品与加盟管理。'],
  [10008, '深圳慧算财税咨询有限公司', 11, '代理记账、纳税申报与股权架构咨询。'],
  [10009, '广州浩然法律咨询有限公司', 12, '常年法律顾问，专注合同与劳动用工。'],
  [10010, '广州雅舍空间设计有限公司', 41, '办公室与连锁门店的设计施工一体化。'],
  [10011, '深圳俊码软件有限公司', 21, '小程序、进销存与客户管理系统定制。'],
  [10012, '广州清和健康管理有限公司', 52, '员工体检、营养与压力管理方案。'],
  [10013, '广州永青园林工程有限公司', 42, '园区绿化、庭院营造与全年养护。'],
  [10014, '深圳诗涵管理培训有限公司', 51, '中层管理者训练营与销售团队内训。'],
  [10015, '广州国盛会计服务有限公司', 11, '审计、汇算清缴与高新企业申报。'],
  [10006, '', 31, '开过七家面馆，愿意聊聊踩过的坑。'],
  [10007, '', 21, '独立技术顾问，帮你看懂外包报价。'],
  [10020, '', 12, '专注劳动争议与用工合规。'],
  [10021, '', 11, '二十年财务经验，擅长现金流管理。'],
]

/** Those whom everybody may see. */
export const shops = () => applications().filter(shop => !shop.isUnderReview && shop.particulars?.public !== '2')

export const applications = () => state<Shop[]>('seek-shops', () => settled.map(([user_id, company_name, trade, describe], at) => ({
  id: at + 1,
  user_id,
  auth_type: Number(!!company_name),
  company_name,
  logo: company_name && `sandbox://images/logo-seek-${at + 1}.png`,
  describe,
  category_id: String(trade),
})))

export const employees = () => state<Employee[]>('seek-employees', () => ([
  [1, 10018, '技术部', '总监', '负责设备联网方案与现场实施。'],
  [1, 10019, '市场部', '经理', '熟悉各地技改补贴的申报。'],
  [2, 10016, '市场部', '总监', '负责企业茶礼与经销商合作。'],
  [2, 10017, '设计部', '经理', '礼盒与门店陈列设计。'],
] as const).map(([shop_id, user_id, department, duty, describe], at) =>
  ({ id: at + 1, shop_id, user_id, department, duty, describe })))
