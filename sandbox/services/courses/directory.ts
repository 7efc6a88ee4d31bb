/** Enterprises and articles. An enterprise is a company of the alliance, under the same id. */
import { companyById, inOrder, settledCompanies, tradeNames } from '../../data/alliance'
import type { Company } from '../../data/alliance/company'
import { lineOf, tradeById } from '../../data/alliance/trades'
import type { School } from '../../data/courses'
import { cover, type Look, poster } from '../../data/pictures'
import { pageOf, refuse, Reply, type Service } from '../../service'

/** Each tab lists the companies of some trades. */
const groups: [name: string, tabs: Record<string, string[]>][] = [
  ['联盟', { 工贸企业: ['智能制造', '物流贸易', '建筑装饰', '服装纺织'], 消费生活: ['餐饮食品', '健康生活'], 科技文教: ['信息技术', '文化教育'] }],
  ['管控', { 生产企业: ['智能制造'], 贸易企业: ['物流贸易'] }],
  ['服务', { 法律服务: ['法律咨询'], 财税服务: ['代理记账'], 培训咨询: ['教育培训'] }],
]
/**
 * Ids are counted from the places: the first tab of the third group is 2 * 10 + 0 + 11 = 31.
 * shopCategories repeats this formula, and the two must agree or a tab would list the wrong
 * companies. An eleventh tab in a group would take the first id of the next.
 */
const tradesByTab = new Map(groups.flatMap(([, tabs], group) =>
  Object.values(tabs).map((trades, at) => [group * 10 + at + 11, trades])))
/**
 * A company fits when lineOf, for any of its categories, yields a name among the tab's trades. The
 * match is by name, so renaming a trade means changing groups as well.
 */
const isOf = (trades: string[]) => (company: Company) =>
  company.category.some(({ category_id }) => lineOf(tradeById(category_id)).some(({ name }) => trades.includes(name)))

/**
 * The ids come from the order of the questions, and votes are kept under them, so a new question
 * belongs at the end.
 */
const help = [
  ['购买的课程在哪里学习？', '支付成功后，课程会出现在学习记录里，点“继续学习”即可播放。免费课程打开详情后就会加入学习记录。'],
  ['怎样评价一门课程？', '开始学习后订单即完成，在“我的评价”里点“去评价”。'],
  ['怎样开设自己的课堂？', '先提交入驻申请，审核通过后添加讲师，再添加课程和小节视频。'],
].map(([title, text], at) => ({ id: at + 1, title, content: `<p>${text}</p>` }))

export function directory({ subject, kept }: School): Service['paths'] {
  // The third group of a subject has id 3, which is its place plus one; shop/index/index relies on
  // this when it looks up a pid by position.
  const shopCategories = groups.map(([name, tabs], group) => ({
    id: group + 1,
    name: subject.name + name,
    children: Object.keys(tabs).map((name, at) => ({ id: group * 10 + at + 11, name })),
  }))

  const looks: Look[] = [{ icon: 'trending-up', tone: 'sky' }, { icon: 'book-open-text', tone: 'clay' }]
  // The market columns get pid 1 and ids from 11, the cases pid 2 and ids from 21. A subject
  // without one of the two just has no columns there, and the other keeps its numbers.
  const columns = [subject.market, subject.cases].flatMap((column, pid) => Object.entries(column ?? {})
    .map(([name, texts], at) => ({ id: pid * 10 + at + 11, pid: pid + 1, name, texts, look: looks[pid]! })))
  // An article's id is its column's with its place behind it: the third one of column 21 is 212.
  // This holds for up to ten articles in a column.
  const articles = columns.flatMap(({ id: category, name, texts, look }) => texts.map(([title, text], at) => ({
    id: category * 10 + at,
    category,
    name: title,
    logo: cover(look, name, subject.name),
    title,
    content: `<p><img src="${poster(look, name, title)}" alt=""></p><p>${text}</p><p>以上为示例内容，具体问题请咨询专业人士。</p>`,
  })))
  // A count that was never written reads as 0.
  const votes = (id: number, field: string) => kept.votes[`${id} ${field}`] ?? 0

  return {
    'shop/index/index': ({ data }) =>
      ({ shop_category: Number(data.pid) ? shopCategories[Number(data.pid) - 1]?.children ?? [] : shopCategories }),
    'shop/index/shopList'({ data }) {
      // An unknown tab stands for no trades and so lists no companies.
      const found = settledCompanies().filter(isOf(tradesByTab.get(Number(data.category_id)) ?? []))
      const rows = found.map(({ id, page, logo_long }) => ({ id, name: page.name, logo: logo_long }))
      // The figure is worked out from the ids of all companies found, not just of the page shown,
      // so the same tab gives the same number each time. An id of 85 adds 5.
      return { ...pageOf(rows, data), study: found.reduce((sum, { id }) => sum + id % 40, 0) }
    },
    'shop/index/detail'({ data }) {
      const company = companyById(data.id)
      const { id, page: { name, logo, describe, service_weixin_qrcode, service_line_qrcode }, motto } = company
      // The poster names the company's first trade, or the company itself if it has none.
      const banner = poster(subject.word === 'legal' ? { icon: 'scale', tone: 'slate' } : { icon: 'landmark', tone: 'sky' }, tradeNames(company)[0] ?? name, motto)
      return { shop: { id, shop_id: id, name, logo, banner, describe, service_weixin_qrcode, service_line_qrcode } }
    },
    'shop/nav/navlist': ({ data }) => pageOf(inOrder(companyById(data.shop_id).tools).filter(({ is_show }) => is_show), data),

    'article/index': ({ data }) =>
      ({ category_list: columns.filter(({ pid }) => pid === Number(data.pid)).map(({ id, name }) => ({ id, name })) }),
    'article/datalist'({ data }) {
      // An unknown column gives an empty page. As with the companies, study follows from the
      // number found: three articles make 111.
      const found = articles.filter(({ category }) => category === Number(data.category_id))
      return { ...pageOf(found.map(({ id, name, logo }) => ({ id, name, logo })), data), study: found.length * 37 }
    },
    'article/detail': ({ data }) => ({ data: articles.find(({ id }) => id === Number(data.id)) ?? refuse('文章不存在') }),

    'article/dataList': ({ data }) => pageOf(data.id === '7'
      ? help.map(article => ({ ...article, like_count: votes(article.id, 'like'), bad_count: votes(article.id, 'bad') }))
      : [], data),
    'article/update'({ data: { id, field = '' } }) {
      const article = help.find(article => article.id === Number(id)) ?? refuse('文章不存在')
      // The field becomes part of the key, so it is checked before the count is written. Each call
      // adds one; who voted isn't kept.
      if (!['like', 'bad'].includes(field)) refuse('参数有误')
      kept.votes[`${article.id} ${field}`] = votes(article.id, field) + 1
      return new Reply('操作成功')
    },
  }
}
