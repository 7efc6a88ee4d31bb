/** The companies that the recruitment starts with, each with an address and its jobs. */
import { allMembers } from '../members'
import { inTurn } from '../rows'
import { numbered, positionNamed } from './categories'

/**
 * Expands one row per employer into the linked records that the recruitment starts from. `samples`
 * makes the companies first, because addresses copy their owner and contact from them and jobs
 * their id; each title in a row then becomes a job through `jobOf`. Links between the records are
 * plain ids that follow from positions in `seeds`. Titles have to match the names of positions in
 * `./categories` exactly, since a job takes its category, duties and skills from there.
 */
type Seed = [name: string, shortName: string, district: number, street: string, jobs: string]

/**
 * The position of a row decides the company's id and its owner. The first row needs its five
 * titles, as `jobOf` gives jobs 4 and 5 their special states by number.
 */
const seeds: Seed[] = [
  ['广州静怡茶业有限公司', '静怡茶业', 440106, '天河路 208 号 12 楼', '电商运营,茶艺师,平面设计师,店长,直播运营'],
  ['杭州云栖智能科技有限公司', '云栖智能', 330106, '文三路 90 号 3 幢', '前端工程师,Java工程师,产品经理,算法工程师,销售经理'],
  ['上海雨桐空间设计有限公司', '雨桐设计', 310104, '漕溪北路 398 号', '室内设计师,软装设计师,项目经理'],
  ['成都嘉禾建筑装饰工程有限公司', '嘉禾装饰', 510107, '天府二街 138 号', '施工员,工程造价师,水电工'],
  ['武汉江城优课教育科技有限公司', '江城优课', 420111, '珞喻路 716 号', '学习顾问,社群运营,视频剪辑师'],
  ['南京思远数据服务有限公司', '思远数据', 320105, '江东中路 106 号', '数据分析师,Python工程师,测试工程师'],
  ['深圳慧敏跨境贸易有限公司', '慧敏跨境', 440305, '科苑路 15 号', '外贸业务员,电商运营,物流专员'],
  ['广州浩然网络科技有限公司', '浩然网络', 440105, '新港东路 1000 号', 'Go工程师,前端工程师,UI设计师'],
  ['广州雅集文化传媒有限公司', '雅集传媒', 440104, '东风中路 410 号', '新媒体运营,品牌策划,视频剪辑师'],
  ['深圳峻岭建设集团有限公司', '峻岭建设', 440304, '深南大道 6011 号', '项目经理,工程监理,木工'],
  ['佛山清和家居有限公司', '清和家居', 440606, '乐从大道 66 号', '采购专员,大客户代表,油漆工'],
  ['广州永康供应链管理有限公司', '永康供应链', 440112, '开创大道 1936 号', '仓库主管,物流专员,会计'],
  ['北京诗涵人力资源有限公司', '诗涵人力', 110105, '建国路 88 号', '招聘专员,人事经理,学习顾问'],
  ['北京国盛财税咨询有限公司', '国盛财税', 110108, '中关村大街 27 号', '会计,财务经理,法务专员'],
  ['厦门美邻生活服务有限公司', '美邻生活', 350203, '湖滨南路 90 号', '客服专员,店长'],
  ['深圳轩辰智能硬件有限公司', '轩辰智能', 440306, '创业一路 1008 号', 'Android工程师,iOS工程师,产品经理'],
  ['苏州丽园景观工程有限公司', '丽园景观', 320508, '干将东路 178 号', '景观设计师,施工员'],
  ['上海文博信息技术有限公司', '文博信息', 310115, '张江路 505 号', '架构师,Java工程师,产品助理'],
  ['长沙晓风品牌管理有限公司', '晓风品牌', 430104, '麓山南路 252 号', '市场专员,商务拓展'],
  ['重庆建平装饰工程有限公司', '建平装饰', 500103, '民族路 188 号', '室内设计师,行政专员'],
]

function companyOf([name, short_name]: Seed, at: number) {
  // The company at position `at` goes to the member at that position among those left by the
  // filter. When there are fewer members than companies, the later ones get owner 0 and
  // placeholder contact data.
  const owner = allMembers().filter(({ phone, nickname }) => nickname && phone !== '13800138002')[at]
  return {
    id: at + 1,
    owner: owner?.id ?? 0,
    name,
    short_name,
    logo: `sandbox://images/logo-employer-${at + 1}.png`,
    describe: `${short_name}成立于 ${2008 + at % 12} 年，团队踏实、氛围开放，期待与认真做事的你一起成长。`,
    license: '',
    scale: inTurn(['20-99人', '100-499人', '0-20人', '500-999人'], at),
    finance: inTurn(['不需要融资', 'B轮', '天使轮', 'A轮', '已上市'], at),
    capital: inTurn(['500万', '2000万', '100万', '5000万'], at),
    contacts_avatar: owner?.avatar ?? '',
    contacts_name: owner?.nickname ?? '人事部',
    contacts_job: inTurn(['创始人', '总经理', '招聘经理', '人事主管'], at),
    contacts_tel: owner?.phone ?? '',
  }
}

type Company = ReturnType<typeof companyOf>

/**
 * Varies a job by its id alone, so the samples come out the same each time. Each eleventh job gets
 * `job_type` 2 and asks for no experience, and titles ending in 工, such as 木工, ask for no degree.
 */
function jobOf(title: string, company: Company, id: number) {
  const { id: shop_category_id, duties, skills } = positionNamed(title)
  // Categories below 20200, which are the first field and the 产品 group, start from 14, the others
  // from 6. Job 1, 电商运营, is 20202: 6 + 1 = 7, and 10.5 rounds to 11, so it pays `7-11K`. Job 6,
  // 前端工程师, is 10201 and gets `15-23K`.
  const low = (shop_category_id < 20200 ? 14 : 6) + id % 5
  return {
    id,
    company: company.id,
    // Each company has one address, under the same id.
    address: company.id,
    title,
    shop_category_id,
    job_type: id % 11 ? 1 : 2,
    content_web: `岗位职责：\n${numbered(duties)}\n\n任职要求：\n${numbered([`熟悉${skills.slice(0, 3).join('、')}`, '做事认真，乐于沟通与学习'])}`,
    job: id % 11 ? inTurn(['1-3年', '3-5年', '不限', '5-10年'], id) : '不限',
    edu: title.endsWith('工') ? '不限' : inTurn(['本科', '大专', '本科'], id),
    salary: `${low}-${Math.round(low * 1.5)}K`,
    salary_other: inTurn(['12薪', '13薪', '14薪'], id),
    // The first company has a job in each state.
    is_shelves: id === 4 ? 0 : 1,
    audit_status: id === 5 ? 2 : 1,
    is_recommend: id % 5 === 1,
  }
}

export type Job = ReturnType<typeof jobOf>

/** The entries of a company's page. */
const infoItems: [type: number, title: string, file: string, content: string][] = [
  [1, '岭南茶礼', 'images/goods-tea-1.png', '为企业客户定制节庆茶礼，从选茶到包装一站完成。'],
  [2, '林静怡', 'images/avatar-woman-1.png', '创始人'],
  [3, '我们的茶园', 'videos/company-hills.jpg', '每年春天，全体同事都会上山采一次茶。'],
  [4, '一杯茶的来历', 'videos/company-tea.mp4', '一分钟了解我们在做的事。'],
  [5, '每日下午茶', 'images/goods-tea-2.png', '五险一金、周末双休，好茶管够。'],
]

export function samples() {
  const companies = seeds.map(companyOf)
  const addresses = seeds.map(([, , county, address], at) => {
    // The address takes over the company's id, which is what lets `jobOf` use that id for both.
    const { id, owner, contacts_name: name, contacts_tel: tel } = companies[at]!
    // The code nests by digits, two each for province, city and district: 440106 gives province
    // 440000 and city 440100.
    const region = { province: county - county % 10_000, city: county - county % 100, county }
    return { id, owner, name, tel, ...region, address, is_default: 1 }
  })
  // The titles are flattened before they are numbered, so ids run on across companies: 1 to 5 for
  // the first, 6 to 10 for the second. Numbering inside the `flatMap` would start anew for each
  // company.
  const jobs = seeds.flatMap(([, , , , titles], at) => titles.split(',').map(title => ({ title, company: companies[at]! })))
    .map(({ title, company }, at) => jobOf(title, company, at + 1))
  const items = infoItems.map(([info_type, title, file, content], at) =>
    ({ id: at + 1, company: 1, info_type, title, url: `sandbox://${file}`, content }))
  // `nextId` raises `lastId` before handing it out, so the first new record gets 1001, well above
  // the ids used here.
  return { companies, addresses, jobs, items, lastId: 1000 }
}
