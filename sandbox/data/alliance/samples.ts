/** Makes whole companies, with pages, slides and goods, of the rows of the roster. */
import { logo, type Look, poster, product, tile, wideLogo } from '../pictures'
import { regions } from '../regions'
import { inTurn } from '../rows'
import { type Company, type CompanyPage, newCompany, ownCompanyId, statuses } from './company'
import { companyRows, ownRow, type RosterRow, unionRows } from './roster'
import { lineOf, type Trade, trades } from './trades'

const colours = ['rose', 'green', 'blue', 'amber', 'teal', 'clay', 'violet', 'sky', 'coral', 'slate'] as const
const founders = ['林静怡', '陈志远', '王立新', '李晓岚', '张海峰', '赵文静', '刘建华', '孙雅琴', '杨振宇', '徐若楠', '胡家豪']
const streets = ['创业路', '科苑路', '滨江大道', '人民中路', '兴业街', '建设大道', '迎宾路']
/**
 * Both helpers put texts in as they are, so callers may pass markup such as `<strong>` or `<img>`.
 */
const paragraphs = (...texts: string[]) => texts.map(text => `<p>${text}</p>`).join('')
const list = (...texts: string[]) => `<ul>${texts.map(text => `<li>${text}</li>`).join('')}</ul>`

/**
 * A row of the roster with the facts worked out from it once, so that the page and the slides
 * agree on name, look and founding year.
 */
interface Sample extends RosterRow {
  id: number
  name: string
  look: Look
  /** The year it was founded. */
  since: number
}

/**
 * Whatever differs between companies is worked out from the id, so each start gives the same
 * pages. Company 101 was founded in 2004 + 101 % 13 = 2014, in month 101 % 9 + 1 = 3, has 16 * 10
 * + 30 = 190 staff and 9 * 40 + 200 = 560 customers. The month runs from 1 to 9, which is why a
 * fixed 0 can stand before it.
 */
function pageOf({ id, name, brand, city, trade, motto, look, since }: Sample): CompanyPage {
  const banners = [poster(look, brand, motto), poster({ ...look, icon: 'award' }, `始于${since}年`, `专注${trade}，诚邀合作`)]
  const phone = (line: number) => `400-${800 + id % 200}-${6000 + line}`
  // All fields of a page are text, so the banners go in as JSON. Companies with an even id leave
  // `legal` empty, which shows a page with a gap.
  return {
    name,
    logo: logo(look),
    banner: JSON.stringify(banners.map(url => ({ url }))),
    legal_person: inTurn(founders, id - 101),
    establish: `${since}-0${id % 9 + 1}-18`,
    url: `sandbox://web/${brand}官网`,
    service_weixin_qrcode: 'sandbox://images/qrcode-company.png',
    service_line_qrcode: `sandbox://images/qrcode-${id}.png`,
    contacts_tel: phone(18),
    contacts_mail: `hello${id}@example.com`,
    service_tel: phone(88),
    fax: phone(19),
    address: `${inTurn(streets, id)}${id % 97 + 8}号${id % 12 + 2}楼`,
    describe: paragraphs(
      `${name}成立于${since}年，总部位于${city}，长期专注于${trade}领域。“${motto}”是我们对每一位客户的承诺。`,
      `<img src="${banners[0]}" alt="">`,
      `团队现有${id % 17 * 10 + 30}人，已为${id % 23 * 40 + 200}余家客户提供产品与服务，欢迎联盟商友来访洽谈。`,
    ),
    operate: paragraphs(`${trade}相关产品的研发、销售与服务；企业团购与定制；渠道合作及售后支持。`),
    qualifications: list('ISO 9001 质量管理体系认证', 'AAA 级信用企业'),
    certificate: list(`${since + 3}年${city}市诚信经营示范单位`, '商号联盟年度优秀伙伴'),
    project_case: paragraphs(`<strong>${city}创新产业园</strong>`, `连续三年为园区六十余家企业提供${trade}方案，续约率超过九成。`),
    other: '',
    admin: paragraphs('负责来访接待、人事与后勤。工作日 9:00 至 18:00 办公。'),
    financial: paragraphs('负责对账与开票，每月 25 日前受理当月发票。'),
    legal: id % 2 ? paragraphs('负责合同审核与知识产权事务，两个工作日内答复。') : '',
    market: paragraphs(`负责渠道合作与品牌活动，正在招募${city}以外的城市伙伴。`),
  }
}

/**
 * Ids are the company's times 100 plus the place, so 101 has slides 10100 to 10102. Tools, shelves
 * and goods count the same way, and an id is therefore unique only within its own kind. The
 * highest, from company 230339, stay near 23 million, below the 30 million from which `nextId`
 * counts on.
 */
function showOf({ id, brand, motto, look, since }: Sample): Pick<Company, 'slides' | 'tools' | 'history'> {
  const shows = (icon: string, headline: string, line: string) => poster({ ...look, icon }, headline, line)
  // `as const` keeps each row a tuple, so title, icon and content have their own types when taken
  // apart below.
  const tools = [
    ['合作政策', 'handshake', paragraphs(`联盟商友首单享九折，成为${brand}的城市伙伴另有区域保护与培训支持。`)],
    ['售后服务', 'headset', list('七天内无理由退换', '工作日两小时内响应', '专属顾问全程跟进')],
    ['人才招聘', 'users', paragraphs('现招聘销售经理两名、客户顾问三名，五险一金，周末双休。')],
  ] as const
  // The award in the history falls three years after the founding, as does the certificate in
  // `pageOf`; change both together.
  return {
    slides: [
      { name: '品牌故事', type: 1, images_url: poster(look, `${brand}的故事`, motto), cover: '' },
      { name: `走进${brand}`, type: 2, images_url: `sandbox://videos/company-${id}.mp4`, cover: shows('building', `走进${brand}`, '一分钟看懂我们') },
      { name: '招商广告', type: 1, images_url: shows('map-pinned', '城市伙伴招募中', '区域保护，全程扶持'), cover: '' },
    ].map((slide, at) => ({ id: id * 100 + at, ...slide })),
    tools: tools.map(([title, icon, content], at) => ({
      id: id * 100 + at,
      title,
      content,
      icon: tile({ icon, tone: inTurn(colours, id + at) }),
      is_show: 1,
      sort: at + 1,
    })),
    history: ([
      [`${since}年 ${brand}成立`, 'flag', `/pages/alliance/brief_introduction?id=${id}`],
      [`${since + 3}年 获评诚信经营示范单位`, 'award', `sandbox://web/${brand}获评诚信经营示范单位`],
      [`${since + 6}年 供应链店铺开业`, 'store', `/pages/alliance/supply?id=${id}`],
    ] as const).map(([name, icon, target]) => ({ name, images_url: logo({ ...look, icon }), target })),
  }
}

/** Its own trade's goods on two shelves, and some of a neighbouring trade on a third. */
function shopOf(id: number, trade: Trade): Pick<Company, 'shelves' | 'goods'> {
  // A trade on the top level has no branch. One on the third level, such as 名茶, gives the branch
  // above it, 茶叶酒水.
  const [top, branch] = lineOf(trade)
  // Neighbours are the other branches under the same top trade. A top trade has no goods of its
  // own and borrows from trades whose id ends in 1, on whatever level.
  const neighbours = branch ? top!.children.filter(other => other !== branch) : trades.filter(({ id }) => id % 10 === 1)
  // Trades on the third level share the goods of their branch, so the set drops what the borrowing
  // brings in twice. For 茶叶酒水 this makes four goods of its own and two from each of two
  // neighbours: eight, the limit.
  const offered = [...trade.goods, ...new Set(neighbours.flatMap(({ goods }) => goods.slice(0, 2)))].slice(0, 8)
  const shelves = ['热销推荐', '本季新品', '联盟优选'].map((name, at) => ({ id: id * 100 + at, name, sort: at + 1 }))
  // Goods go on the shelves by place: 0 and 1 on the first, 2 and 3 on the second, the rest on the
  // third. A trade's own four thus fill the first two. Goods in even places have an original
  // price, 268 becoming 322.00; the others have 0.00.
  return {
    shelves,
    goods: offered.map(({ name, price, icon }, at) => ({
      id: id * 100 + at,
      name,
      price: price.toFixed(2),
      original_price: (at % 2 ? 0 : Math.round(price * 1.2)).toFixed(2),
      images_url: product({ icon, tone: inTurn(colours, id + at) }),
      sort: at + 1,
      shop_category_id: shelves[Math.min(Math.floor(at / 2), 2)]!.id,
      hasKinds: at % 2 === 0,
    })),
  }
}

/**
 * The roster's city must stand in the regions with “市” after it, or building the samples fails at
 * once. A county that isn't found becomes 0.
 */
function placeOf(row: RosterRow) {
  const isCity = ({ name }: { name: string }) => name === `${row.city}市`
  const province = regions.find(({ items }) => items.some(isCity))!
  const city = province.items.find(isCity)!
  return { province: province.id, city: city.id, county: city.items.find(({ name }) => name === row.county)?.id ?? 0 }
}

/**
 * Unions and the alliance itself pass a name, as the default makes a limited company of city,
 * brand and business.
 */
function sample(row: RosterRow, id: number, name = `${row.city}${row.brand}${row.business}有限公司`): Company {
  const trade = trades.find(({ name }) => name === row.trade)!
  const look = { icon: trade.icon, tone: inTurn(colours, id) }
  const facts = { ...row, id, name, look, since: 2004 + id % 13 }
  // The blank company comes first, so that what follows overrides it. A review time of 0 is long
  // past, and the company counts as settled from the start.
  return {
    ...newCompany(id, 0),
    ...placeOf(row),
    ...showOf(facts),
    ...shopOf(id, trade),
    review: { status: statuses.settled, at: 0 },
    company_name: name,
    category: [{ category_id: trade.id, category_other: '' }],
    motto: row.motto,
    logo_long: wideLogo(look, row.brand),
    page: pageOf(facts),
  }
}

/** Members of the sample, by the companies that they run. */
const owners: Record<number, number> = { 101: 10001, 102: 10002, 103: 10008, 104: 10009, 105: 10010, 106: 10011 }

/** The sample member's team fills more than a page; the rest are in the three unions. */
const teamOf = (id: number) => id === 101 ? 203 : id >= 103 && id <= 125 ? 101 : 201 + id % 3

export function sampleCompanies() {
  // The id follows from the row's place. Owners, teams and the adverts' links name companies by
  // id, so new rows belong at the end.
  const companies = companyRows.map((row, at) => sample(row, 101 + at))
    .map(company => ({ ...company, owner: owners[company.id] ?? 0, pid: teamOf(company.id) }))
  // The unions get 201 and up, the ids that `teamOf` gives out as teams: company 102 goes to 201 +
  // 102 % 3 = 201.
  const unions = unionRows.map((row, at) => ({ ...sample(row, 201 + at, row.brand + row.business), isUnion: true }))
  const own = sample(ownRow, ownCompanyId, 'Veldra 商号联盟')
  own.page.logo = 'sandbox://images/logo-veldra.png'

  // One company has filled in next to nothing.
  const bare = companies.at(-1)!
  const { name, address } = bare.page
  // Changes the company within the list itself, so no copy has to be put back.
  Object.assign(bare, { motto: '', logo_long: '', slides: [], tools: [], history: [], shelves: [], goods: [] })
  // Name and address were taken out beforehand, because the blank page replaces the whole old one.
  bare.page = { ...newCompany(0, 0).page, name, address }

  // The first page of a list shows every kind.
  companies.splice(12, 0, ...unions.slice(1))
  // The later place is filled first; the other way round, these two would push it along. The union
  // and the alliance's own company now stand third and fourth, and the other unions begin at the
  // fifteenth place.
  companies.splice(2, 0, unions[0]!, own)
  return companies
}
