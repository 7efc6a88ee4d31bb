/** What the shop service gives the alliance's screens. */
import { mentions, settledCompanies, tradeNames } from '../../data/alliance'
import { placements, showcase } from '../../data/alliance/menus'
import { trades } from '../../data/alliance/trades'
import { tile } from '../../data/pictures'
import { regionNames } from '../../data/regions'
import { pageOf, type Service } from '../../service'

/**
 * The address goes into `video` only when `adv_type` is 2; any other advert gets an empty string
 * there, so a screen can tell the two apart by that field.
 */
const asShopAdvert = ({ id, title, adv_type, adv_url, adv_cover }: typeof showcase[number]) =>
  ({ id, title, images: adv_cover, video: adv_type === 2 ? adv_url : '', site_type: title.includes('广告') ? '1' : '0' })

export const shopLists: Service['paths'] = {
  /** The mall's departments. */
  'bankuai/index': () => trades.filter(({ parent }) => !parent).map(trade =>
    ({ id: trade.id, name: trade.name, images_url: tile(trade), event_value: `sandbox://web/${trade.name}专区` })),
  'product/datalist2': ({ data }) => pageOf(data.id === '1439' ? showcase.map(asShopAdvert) : [], data),
  'product/datalist5'({ data }) {
    // Both '全国' and a missing city become an empty string, which every name starts with, so
    // nothing is filtered out. A prefix is enough otherwise: '广州' matches a `city_name` of '广州市'.
    const city = data.city === '全国' ? '' : data.city ?? ''
    // `adv[0]!` is read only for a company's own placements, so each of those must hold at least
    // one advert. The first whose leading advert is of type 2 wins; without one, `guangao` stays
    // undefined.
    const rows = settledCompanies()
      .filter(company => !company.isUnion && mentions(company, data.search))
      .filter(company => regionNames(company).city_name.startsWith(city))
      .map(company => ({
        id: company.id,
        title: `${company.page.name}列表数据`,
        images: company.page.logo,
        seo_keywords: tradeNames(company)[0],
        simple_desc: company.motto,
        // An advertiser with a video is shown by it.
        guangao: placements.find(({ advertiser, adv }) => advertiser === company.id && adv[0]!.adv_type === 2)
          ?.adv.map(asShopAdvert),
      }))
    return pageOf(rows, data)
  },
}
