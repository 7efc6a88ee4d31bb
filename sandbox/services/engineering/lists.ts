/** The lists of projects and teams, and what narrows them. */
import type { AccountType } from '../../data/members'
import { type Call, pageOf, refuse, type Service } from '../../service'
import { areas, fallsUnder, projectCategories, teamCategories, withAll } from './choices'
import { projectRow, teamRow } from './rows'
import { store } from './store'
import type { Project } from './types'

/**
 * Answers the project and team lists, their filter choices and the regions. Each list filters
 * whole records before turning them into rows, since rows carry area names where the filters need
 * ids; listed then cuts the page and adds adverts and share data. The values offered in filters
 * come back in later calls, so they must stay in step with isWanted and isWithin.
 */
const enterpriseTypes: { name: string, value: number, auth?: AccountType }[] = [
  { name: '不限', value: 0 },
  { name: '企业认证', value: 2, auth: 'company' },
  { name: '个人认证', value: 1, auth: 'person' },
]

/**
 * Keyed by the number that the call sends as filter. The values under 4 are the ranges that
 * isWithin splits; those under 2 leave out auth, which isWanted alone needs.
 */
const filters: Record<string, unknown> = {
  1: withAll(projectCategories, '全部类型'),
  2: enterpriseTypes.map(({ name, value }) => ({ name, value })),
  3: withAll(areas, '全国'),
  4: Object.entries({ '0,0': '不限', '0,50': '50万以下', '50,200': '50-200万', '200,1000': '200-1000万', '1000,5000': '1000-5000万', '5000,0': '5000万以上' })
    .map(([value, title]) => ({ title, value })),
  5: withAll(teamCategories, '全部行业'),
}

function isWanted({ auth, city }: Pick<Project, 'auth' | 'city'>, data: Call['data']) {
  // An unknown or absent type finds no entry and 0 finds one without auth; either way the type
  // limits nothing.
  const wanted = enterpriseTypes.find(({ value }) => value === Number(data.type))?.auth
  // The city counts before the province, which is used where the city is absent, 0 or not a
  // number.
  return (!wanted || wanted === auth) && fallsUnder(areas, city, Number(data.city) || Number(data.province))
}

/** A bound of 0, or none, is open. */
function isWithin(price: number, range = '') {
  // Both ends are included, so a price of 200 is within '50,200' and also within '200,1000'.
  // '5000,0' reads as 5000 and up, and an empty range sets no bound.
  const [from, to] = range.split(',').map(Number)
  return price >= (from || 0) && price <= (to || Infinity)
}

const adverts = [
  { adv_cover: 'sandbox://images/engineering-banner-3.png', adv_target_type: 1, adv_target: '/pages/engineering/upgradevip' },
  { adv_cover: 'sandbox://images/engineering-banner-2.png', adv_target_type: 1, adv_target: '/pages/engineering/becometeam' },
]

export const shareOf = (title: string, content: string, route: string) =>
  ({ url: `https://veldra.example/pages/engineering/${route}`, title, content, image: 'sandbox://images/icon-engineering.png' })

/** A list of several pages carries adverts after its fourth row. They bear that row's id. */
function listed(rows: { id: number }[], data: Call['data'], content: string) {
  const page = pageOf(rows.map(row => ({ ...row, adv: [] as typeof adverts })), data)
  // Needs page 1, at least four rows on it and further pages; a call without a page number gets no
  // adverts.
  const fourth = page.page_total > 1 && Number(data.page) === 1 && page.data[3]
  // Inserted after paging, so the advert row pushes no record off the page: ten rows go out as
  // eleven.
  if (fourth) page.data.splice(4, 0, { id: fourth.id, adv: adverts })
  return { ...page, share: shareOf('工程联盟', content, 'index') }
}

export const lists: Service['paths'] = {
  'Article/FilterConfig': ({ data }) => filters[data.filter ?? ''] ?? refuse('筛选类型有误'),
  'region/index': () => ({ data: areas }),

  'article/dataList': ({ data }) => listed(store().projects.filter(project =>
    isWanted(project, data)
    && fallsUnder(projectCategories, project.category, Number(data.id))
    && isWithin(project.price, data.price_between)
    && `${project.title} ${project.target}`.includes(data.awd?.trim() ?? '')).map(projectRow), data, '最新工程、采购与中标信息'),

  'Article/TeamList': ({ data }) => listed(store().teams.filter(team =>
    isWanted(team, data)
    && team.trades.some(({ id }) => fallsUnder(teamCategories, id, Number(data.cate_id)))
    && `${team.name} ${team.introduce}`.includes(data.keyword?.trim() ?? '')).map(teamRow), data, '找到靠谱的施工团队'),
}
