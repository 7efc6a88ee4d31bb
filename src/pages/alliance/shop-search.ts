import { computed } from 'vue'
import { type CompanySearchResult, searchCompanies, type ShopAdvert } from '@/api/shop'
import { usePagedList } from '@/composables/paged-list'

/** The shop service's adverts in the form of the alliance's own. */
export const asAdvert = ({ title, video, images }: Pick<ShopAdvert, 'title' | 'video' | 'images'>) =>
  ({ title, adv_type: video ? 2 : 1, adv_url: video || images, adv_cover: images })

const asEntry = ({ id, title, images, seo_keywords, simple_desc, guangao }: CompanySearchResult) => ({
  id,
  name: title,
  logo: images,
  seo_keywords,
  simple_desc,
  adv: (guangao || []).map(asAdvert),
})

/** The shop service's search for companies, its results in the form of the alliance's own. */
export function useShopSearch(wanted: () => { search: string, city?: string }) {
  const results = usePagedList(
    async page => ({ code: 0, msg: '', data: await searchCompanies({ page, ...wanted() }) }),
    { rows: found => found.data?.map(asEntry), ends: 'pages', starts: 'later' },
  )
  /** From the first reply until the results are cleared. */
  const isSearching = computed(() => results.page > 0)
  return { results, isSearching }
}
