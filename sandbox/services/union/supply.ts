/** A company's supply shop, as its visitors see it. */
import { applicationOf, findCompany, inOrder, teamOf } from '../../data/alliance'
import { type Company, type Goods, ownCompanyId } from '../../data/alliance/company'
import { memberById } from '../../data/members'
import { card } from '../../data/pictures'
import { type Call, refuse, type Service } from '../../service'

/** The screen that shows one of a company's texts. */
export const textRoute = (id: number, title: string, field: string) =>
  `/pages/alliance/detail?id=${id}&type=rich_text&title=${title}&filter=${field}`

/** The video and live platforms name a shop by its member. One who runs none offers the alliance's own. */
function shopAsked({ data }: Call) {
  // The id is tried as a member's first, so where a member and a company share a number, the
  // member's shop is the one found.
  const member = memberById(Number(data.id))
  // A member without an application, or whose application leads to no company, falls back to
  // `ownCompanyId`. An id that is no member's is looked up as a company and has no such fallback,
  // so it can end in the refusal below.
  const company = member ? findCompany(applicationOf(member)?.id) ?? findCompany(ownCompanyId) : findCompany(data.id)
  return company ?? refuse('店铺不存在')
}

const kind = (name: string, more = {}) => ({ name, images: '', is_active: '', is_dont: '', is_disabled: '', ...more })

/**
 * The three variants show an active, a plain and a disabled choice; only the first two carry the
 * goods' own picture.
 */
const kindsOf = ({ images_url: images }: Goods) => [
  { name: '规格', value: [kind('标准款', { images, is_active: 'active' }), kind('升级款', { images }), kind('限量款', { is_disabled: 'disabled' })] },
  { name: '采购方式', value: [kind('单次采购'), kind('批量团购'), kind('长期合作')] },
]

export const supplyGoods = (goods: Goods) => ({
  id: goods.id,
  title: goods.name,
  images: goods.images_url,
  price: goods.price,
  original_price: goods.original_price,
  shop_category_id: goods.shop_category_id,
  specifications: { choose: goods.hasKinds ? kindsOf(goods) : [] },
})

/**
 * Missing or blank keywords become an empty string, which every name includes, so all goods pass.
 * Ordering comes before `supplyGoods`, because that hands on only some of a record's fields.
 */
const goodsAsked = ({ goods }: Pick<Company, 'goods'>, { data }: Call) =>
  inOrder(goods).filter(({ name }) => name.includes(data.keywords?.trim() ?? '')).map(supplyGoods)

/** The shelves that hold some of the goods asked for. */
export function groupsOf(company: Pick<Company, 'goods' | 'shelves'>, call: Call) {
  const found = goodsAsked(company, call)
  // The extra shelf with id 0 comes last and takes goods whose `shop_category_id` is 0. With
  // shelves 5 and 6 and goods on 5 and 0, the result is groups 5 and 0, as empty 6 is dropped. The
  // comparison is strict, so goods naming a shelf that is neither listed nor 0 would appear in no
  // group.
  return [...inOrder(company.shelves), { id: 0, name: '其他商品' }]
    .map(({ id, name }) => ({ id, name, goods: found.filter(({ shop_category_id }) => shop_category_id === id) }))
    .filter(({ goods }) => goods.length)
}

/**
 * The part that all three supply routes answer with. `id` follows the spread of `page`, so the
 * company's id wins over one in the page. A team of 12 gives 10 `merchants` but a
 * `merchants_count` of 12, and slides of type 2 are left out of `slider`.
 */
function frontOf(company: Company) {
  const { id, page } = company
  const team = teamOf(company)
  return {
    shop: {
      ...page,
      id,
      apply_image: card({ icon: 'store', tone: 'teal' }, '申请入驻', '成为供应链伙伴'),
      info_image: card({ icon: 'book-open-text', tone: 'amber' }, '店铺介绍', '了解我们的故事'),
      merchants: team.slice(0, 10).map(({ id, page }) => ({ id, name: page.name })),
      merchants_count: team.length,
    },
    base: {},
    links: { join_url: `/pages/alliance/settle?pid=${id}`, introduce_url: textRoute(id, '店铺介绍', 'describe') },
    slider: company.slides.filter(({ type }) => type === 1).map(({ type, images_url }) => ({ type, images_url })),
  }
}

const navigationOf = ({ id }: Company) => [
  { name: '企业主页', url: `/pages/alliance/companyDetails?id=${id}`, items: [] },
  {
    name: '了解更多',
    url: '',
    items: [
      { name: '企业资质', url: textRoute(id, '企业资质', 'qualifications') },
      { name: '项目案例', url: textRoute(id, '项目案例', 'project_case') },
      { name: '采购须知', url: 'sandbox://web/采购须知' },
    ],
  },
]

export const supply: Service['paths'] = {
  /** The short-video platform draws each group as one picture, which is that of its first goods. */
  'shop/index/supply'(call) {
    const company = shopAsked(call)
    // Reading the first goods of a group relies on `groupsOf` having dropped the empty ones.
    const data = groupsOf(company, call)
      .map(group => ({ ...group, shop_id: company.id, title: group.goods[0]!.title, images: group.goods[0]!.images }))
    return { ...frontOf(company), shop_navigation: navigationOf(company), data }
  },
  'shop/index/supplystore'(call) {
    const company = shopAsked(call)
    // A missing category gives NaN and an empty one gives 0. Both are falsy and turn the shelf
    // filter off, so 0 here means all goods, not the group '其他商品'.
    const shelf = Number(call.data.category_id)
    const data = goodsAsked(company, call)
      .filter(({ shop_category_id }) => !shelf || shop_category_id === shelf)
      .map(goods => ({ ...goods, goods_url: `/pages/alliance/detail?id=${company.id}` }))
    // `category` lists each shelf, even one whose goods the search left out, unlike the groups of
    // the other two routes.
    return { ...frontOf(company), category: inOrder(company.shelves), data }
  },
  'shop/index/detail2'(call) {
    const company = shopAsked(call)
    return { ...frontOf(company), data: groupsOf(company, call) }
  },
}
