/** A company's public pages. */
import { companyById, companyOf, findCompany, inOrder, settledCompanies, tradeNames } from '../../data/alliance'
import { type Company, ownCompanyId } from '../../data/alliance/company'
import { opens } from '../../data/entries'
import { type Look, tile } from '../../data/pictures'
import { regionNames } from '../../data/regions'
import { type Call, pageOf, type Service } from '../../service'
import { supplyGoods, textRoute } from './supply'

/**
 * The order of the spreads matters: keys written out below replace those of the same name in the
 * page, so `content` is the motto here.
 */
const publicRecord = (company: Company) => ({
  ...company.page,
  ...regionNames(company),
  id: company.id,
  content: company.motto,
  category_name: tradeNames(company).join('、'),
  nature: company.isUnion ? '行业联盟' : '民营企业',
  is_korvanel: company.id === ownCompanyId ? '1' : '0',
  union_url: company.id === ownCompanyId ? '/pages/alliance/KRalliance' : `/pages/alliance/unionlist?id=${company.id}`,
})

/**
 * Works on copies, so the stored slides keep their own form of `type` while the page receives
 * text.
 */
const slidesOf = ({ slides }: Company) => slides.map(slide => ({ ...slide, type: String(slide.type) }))

/** A company's own entries, each of which opens the text that it holds. */
const toolsOf = ({ tools }: Company) =>
  inOrder(tools).map(tool => ({ ...tool, type: 'navigateTo', url: `/pages/alliance/departmentinfo?id=${tool.id}` }))

/**
 * For the public. The company itself goes through toolsOf and also sees entries with `is_show` 0,
 * which it could not switch on again otherwise.
 */
const shownTools = (company: Company) => toolsOf(company).filter(({ is_show }) => is_show)

/**
 * An empty url marks a page that the company has not filled; linksOf leaves such links out.
 */
type Link = [title: string, icon: string, tone: Look['tone'], url: string]

/** The alliance's own page opens every entry as a web page. */
const ownLinks: Link[] = [
  ['入驻指南', 'book-open-text', 'amber', 'sandbox://web/入驻指南'],
  ['会员权益', 'crown', 'violet', 'sandbox://web/会员权益'],
  ['商友活动', 'calendar-heart', 'rose', 'sandbox://web/商友活动'],
  ['城市合作', 'map-pinned', 'sky', 'sandbox://web/城市合作'],
]

/** The pages that a company has filled. */
function linksOf({ id, page, history, goods }: Company): Link[] {
  // An empty field is returned as it is instead of a route, and that falsy value is what the
  // filter at the end looks for.
  const text = (title: string, field: keyof Company['page']) => page[field] && textRoute(id, title, field)
  const links: Link[] = [
    ['企业资质', 'badge-check', 'blue', text('企业资质', 'qualifications')],
    ['荣誉证书', 'award', 'amber', text('荣誉证书', 'certificate')],
    ['项目案例', 'folder-open', 'violet', text('项目案例', 'project_case')],
    ['产品中心', 'package', 'coral', goods.length ? `/pages/alliance/detail?id=${id}` : ''],
    ['历史回顾', 'clock', 'clay', history.length ? `/pages/alliance/history?id=${id}` : ''],
    ['二维码', 'qr-code', 'slate', page.service_weixin_qrcode && `/pages/alliance/showcode?id=${id}`],
    ['经营范围', 'clipboard-list', 'green', text('经营范围', 'operate')],
    ['企业官网', 'globe', 'sky', page.url],
    ['其它', 'ellipsis', 'teal', text('其它', 'other')],
  ]
  return links.filter(([, , , url]) => url)
}

/**
 * Ids are given after the empty links are gone, so they follow the position: a company with only
 * certificates and a website has 1 and 2. A url that begins with a slash is a page inside the app,
 * and anything else, such as the company's own website, opens in a web view.
 */
const navigationOf = (company: Company) => (company.id === ownCompanyId ? ownLinks : linksOf(company))
  .map(([title, icon, tone, url], at) =>
    ({ id: at + 1, title, icon: tile({ icon, tone }), url, type: url.startsWith('/') ? 'navigateTo' : 'webview' }))

/**
 * Here the ids are fixed to the slots, because `shop/goods/goodslist` filters only afterwards. A
 * company with nothing but the second code shows it to the public under id 2.
 */
const qrCodesOf = ({ page }: Company) => [
  ['公司二维码', page.service_weixin_qrcode],
  ['法人二维码', page.service_line_qrcode],
  ['客服二维码', ''],
].map(([name, images_url], at) => ({ id: at + 1, name, text: name, images_url, price: null, sort: at, add_time: '' }))

/** Other platforms ask for companies that the alliance may not know: those have no entries. */
const entriesOf = (call: Call, read: (company: Company) => object[]) => {
  // findCompany is used because it can come back empty, which gives an empty page. The paths that
  // call companyById read its result without such a test.
  const company = findCompany(call.data.shop_id)
  return pageOf(company ? read(company) : [], call.data, 1000)
}

export const pages: Service['paths'] = {
  'shop/index/detail'({ data }) {
    const company = companyById(data.id)
    return {
      shop: publicRecord(company),
      data: inOrder(company.goods).map(supplyGoods),
      slider: slidesOf(company),
    }
  },
  'shop/index/history': ({ data }) =>
    companyById(data.id).history.map(({ target, ...entry }, at) => ({ id: at + 1, ...entry, ...opens(target) })),
  'shop/slider/list': ({ data }) => ({ brand: slidesOf(companyById(data.shop_id)) }),
  'shop/nav/list'(call) {
    const { shop_id, id } = call.data
    // With `shop_id` this is the public list without hidden entries. Without it, the caller's own
    // company is meant, hidden entries included, and `id` may narrow the list to one.
    if (shop_id) return entriesOf(call, shownTools)
    return pageOf(toolsOf(companyOf(call)).filter(tool => !id || tool.id === Number(id)), call.data)
  },
  'shop/nav/navlist'(call) {
    const { id } = call.data
    if (!id) return entriesOf(call, navigationOf)
    // The link built by toolsOf carries the entry's id but no company, so the text is searched for
    // among the shown entries of all settled companies. Ids of entries must therefore differ from
    // one company to the next.
    return pageOf(settledCompanies().flatMap(shownTools).filter(tool => tool.id === Number(id)), call.data)
  },
  /** A company sees its empty slots too. */
  'shop/goods/goodslist'(call) {
    const { shop_id } = call.data
    // The two readers take different routes: a given `shop_id` leads to that company's filled
    // codes, its absence to all three slots of the caller's company.
    const codes = shop_id ? qrCodesOf(companyById(shop_id)).filter(code => code.images_url) : qrCodesOf(companyOf(call))
    return pageOf(codes, call.data)
  },
}
