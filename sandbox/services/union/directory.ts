/** Finding companies: the trades, the lists and their adverts. */
import { mentions, settledCompanies, tradeNames } from '../../data/alliance'
import type { Company } from '../../data/alliance/company'
import { banner, placements, showcase } from '../../data/alliance/menus'
import { lineOf, tradeById, treeBelow } from '../../data/alliance/trades'
import { regions } from '../../data/regions'
import { type Call, pageOf, type Service } from '../../service'

/** Where shared links lead. */
export const linkTo = ({ headers }: Call, route: string) => `http://${headers.host}/#${route}`

const listItem = (company: Company) => ({
  id: company.id,
  type: company.isUnion ? 2 : 1,
  name: company.page.name,
  logo: company.page.logo,
  logo_long: company.logo_long || company.page.logo,
  simple_desc: company.motto,
  seo_keywords: tradeNames(company)[0],
  // A company without slides has nothing to fill a home page with; one in five has chosen the profile anyway.
  template_type: company.slides.length && company.id % 5 ? 'home' : 'default',
  adv: [] as object[],
})

const isInTrade = ({ category }: Company, trade: number) =>
  category.some(({ category_id }) => lineOf(tradeById(category_id)).some(({ id }) => id === trade))

const knownRegions = new Set(regions.flatMap(({ id, items }) => [id, ...items.map(city => city.id)]))

/** A number that names no province or city, as the app's default does, narrows nothing. */
const isInRegion = ({ province, city }: Company, region: number) =>
  !knownRegions.has(region) || region === province || region === city

function shoplist({ data }: Call) {
  const [union, trade] = [Number(data.pid), Number(data.category_id)]
  const rows = settledCompanies()
    .filter(company => (!union || company.pid === union) && (!trade || isInTrade(company, trade)))
    .filter(company => isInRegion(company, Number(data.city_id)) && mentions(company, data.keywords))
    .map(listItem)
  // The results of a search carry no adverts.
  const shown = rows.flatMap((row, at) => {
    const placed = !data.keywords && placements.find(({ after }) => after === at)
    if (!placed) return [row]
    const blank = { name: '', logo: '', logo_long: '', simple_desc: '', seo_keywords: '', template_type: 'home' }
    return [{ ...blank, id: union ? 0 : placed.advertiser, type: 1, adv: placed.adv }, row]
  })
  return pageOf(shown, data, 20)
}

export const directory = {
  'shop/index/index': call => ({
    shop_category: treeBelow(Number(call.data.pid) || 0),
    share: {
      url: linkTo(call, '/pages/alliance/KRalliance'),
      title: 'Veldra 商号联盟',
      content: '按行业和地区，找到可靠的合作伙伴',
      image: 'sandbox://images/logo-veldra.png',
    },
  }),
  'shop/index/shoplist': shoplist,
  'shop/index/advlist': ({ data }) => data.pos_id === '3' ? showcase : banner(tradeById(data.shop_category_id)),
} satisfies Service['paths']

/** One name gives that menu, several a record of menus. */
export const menusFrom = (menus: Record<string, object[]>) => ({ data: { func = '' } }: Call) =>
  func.includes(',') ? Object.fromEntries(func.split(',').map(name => [name, menus[name] ?? []])) : menus[func] ?? []
