/** Where the viewer gets its adverts: the opener names the list in `pagetype`. */
import { bannerIndexGolden } from '@/api/golden'
import { pluginssliderlist } from '@/api/ipmake'
import { bannerIndexLegal } from '@/api/legal'
import { type AdvertItem, productdatalist } from '@/api/replaceshop'
import { bannerIndex } from '@/api/school'
import { advlist, unionsliderlist } from '@/api/union'
import type { Query } from '@/platform/screens'

export type Advert = Partial<Pick<AdvertItem, 'type' | 'images_url' | 'cover'>>

/**
 * A missing or empty id is sent as 0.
 */
const slider = ({ shop_id, video_id }: Query) => ({ shop_id: shop_id || 0, brand_id: video_id || 0 })

/**
 * A Map finds only the names listed here; on a plain object, a `pagetype` such as `constructor`
 * would find an inherited function.
 */
const sources = new Map(Object.entries<(query: Query) => Promise<Advert[] | null | undefined>>({
  async home(query) {
    const func = query.func || 'footer'
    const { data } = await productdatalist({ id: query.pinxuanvideoid ?? '', func })
    // The reply is read only under these two keys. Another `func` is still requested, but yields
    // no adverts.
    return ['footer', 'banner'].includes(func) ? data?.[func] : []
  },
  college: async () => (await bannerIndex<Advert[]>({ func: 1 })).data,
  finance: async () => (await bannerIndexGolden<Advert[]>({ func: 999 })).data,
  legal: async () => (await bannerIndexLegal<Advert[]>({ func: 999 })).data,
  union: async () => (await advlist({ pos_id: 3 })).data,
  unionDetail: async query => (await unionsliderlist(slider(query))).data?.brand,
  ip: async query => (await pluginssliderlist(slider(query))).data?.brand,
}))

export async function advertsFor(query: Query) {
  // An unknown or absent `pagetype` finds no source and gives an empty list, as does a reply whose
  // data is null or no array. A failed request isn't caught here and reaches the caller.
  const adverts = await sources.get(query.pagetype ?? '')?.(query)
  return Array.isArray(adverts) ? adverts : []
}
