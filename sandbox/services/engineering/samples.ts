/** The projects and teams that the service starts with. 13800138000 owns every tenth project and the first team. */
import dayjs from 'dayjs'
import type { Project, Team } from './types'

/**
 * Generates the starting projects and teams from small tables, each read at the entry's index
 * modulo the table's length, so the outcome is the same every time but for the dates. Those count
 * from the day of the call, which leaves some projects open and others over whenever the data is
 * built. Entries run from newest to oldest, the order the store keeps.
 */
const places: [city: number, name: string][] = [
  [440100, '广州南沙'],
  [330100, '杭州余杭'],
  [440300, '深圳光明'],
  [510100, '成都天府新区'],
  [110100, '北京通州'],
  [420100, '武汉光谷'],
  [320500, '苏州吴江'],
]

const works: [category: number, title: string, price: number, target?: string][] = [
  [101, '人才公寓二期主体施工', 3800],
  [201, '安置房项目商品混凝土采购', 420, 'C30 商品混凝土'],
  [102, '滨江大道改扩建工程', 1650],
  [301, '实验学校新建工程中标公告', 5200, '华筑建设集团有限公司'],
  [103, '科创中心办公楼精装修', 260],
  [202, '地铁车辆段塔吊采购', 180, '塔式起重机'],
  [104, '数据中心机电安装工程', 880],
  [302, '文体中心方案设计中标公告', 96, '远景建筑设计院'],
  [105, '湿地公园景观提升工程', 68],
  [203, '产业园配电房电缆采购', 35, '低压电力电缆'],
  [303, '综合管廊监理中标公告', 48, '正衡工程监理有限公司'],
]

const day = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD')

/**
 * Seven places and eleven works repeat a pair only after 77 entries, so all 66 projects differ.
 */
export const sampleProjects = () => Array.from({ length: 66 }, (_, at): Project => {
  const [city, place] = places[at % places.length]!
  const [category, title, price, target = ''] = works[at % works.length]!
  // For index 12: the owner is 10002 + 0 * 2 = 10002, the price 420 * 1.15 = 483, the views 60 +
  // 1644 % 900 = 804, and the deadline lies 33 days ahead. From index 46 on, the deadline has
  // passed.
  return {
    id: at + 1,
    owner: at % 10 ? 10002 + at % 3 * 2 : 10001,
    auth: at % 4 === 2 ? 'person' : 'company',
    category,
    city,
    title: place + title,
    content: `本项目位于${place}，建设资金已落实，现场具备进场条件。\n参与单位须具备相应资质及有效的安全生产许可证，近三年有同类业绩。\n按月计量支付，验收合格后付至合同价的 97%。`,
    target,
    price: Math.round(price * (1 + Math.floor(at / works.length) * 0.15)),
    deadline: day(45 - at),
    views: 60 + at * 137 % 900,
    added: day(-1 - at),
  }
})

const trades: [id: number, name: string, word: string][] = [
  [1101, '主体结构', '建筑'],
  [1201, '室内装修', '装饰'],
  [1301, '道路桥梁', '路桥'],
  [1103, '钢结构', '钢构'],
  [1203, '水电消防', '机电'],
  [1302, '园林景观', '园林'],
  [1102, '地基基础', '岩土'],
  [1202, '幕墙门窗', '幕墙'],
]
const firms = ['华筑', '恒基', '远大', '鼎立', '宏图', '中岳', '安泰', '匠心', '新城']
const staff = [['赵立新', '项目经理', '一级建造师，十五年现场管理经验'], ['孙文静', '技术负责人', '高级工程师，主持过多项省优工程'], ['高志强', '安全员', '注册安全工程师']] as const

export const sampleTeams = () => Array.from({ length: 26 }, (_, at): Team => {
  const [city, place] = places[at % places.length]!
  const [id, name, word] = trades[at % trades.length]!
  const auth = at % 3 === 2 ? 'person' : 'company'
  // For index 2: the name is '深圳' + '远大' + '路桥' + '施工队', since 2 % 3 makes it a person's team, and
  // (2 + 3) % 4 leaves one member, with id 21. Member ids advance by ten per team and a team
  // starts with three members at most, so they don't collide.
  return {
    id: at + 1,
    owner: at ? 0 : 10001,
    auth,
    name: place.slice(0, 2) + firms[at % firms.length] + word + (auth === 'company' ? '工程有限公司' : '施工队'),
    avatar: `sandbox://images/logo-team-${at + 1}.png`,
    trades: [{ id, name }],
    city,
    introduce: `专注${name}${6 + at % 12}年，自有班组${20 + at * 7 % 90}人，常年服务${place}及周边，包工包料、清包均可，工期有保障。`,
    banners: [1, 2, 3].map(shot => `sandbox://images/engineering-site-${at + shot}.png`),
    certificates: [`sandbox://images/engineering-certificate-${at % 2}.png`],
    members: staff.slice(0, (at + 3) % 4).map(([real_name, job, describe], place) =>
      ({ id: at * 10 + place + 1, avatar: `sandbox://images/avatar-${place === 1 ? 'woman' : 'man'}-${at + place}.png`, real_name, job, describe })),
    added: day(-3 - at * 9),
  }
})
