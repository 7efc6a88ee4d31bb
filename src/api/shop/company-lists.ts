/** The lists of the shop service that the company alliance shows. */
import type { Page } from '@/api/service'
import { allianceRecords } from '@/config'
import { askShop } from './request'

export interface FunctionEntry {
  name: string
  images_url: string
  /** A web address. */
  event_value: string
}

export const functionEntries = async () => await askShop<FunctionEntry[]>('bankuai/index', { func: 1 }) ?? []

export interface ShopAdvert {
  id: number | string
  title: string
  /** 1 carries the advert tag. */
  site_type: number | string
  /** May be empty. */
  video: string
  /** The picture, or the video's poster. */
  images: string
}

/** The same for every company. */
export const videoAdverts = async () =>
  (await askShop<Page<ShopAdvert>>('product/datalist2', { id: allianceRecords.videoAdverts }))?.data ?? []

export interface CompanySearchResult {
  id: number | string
  title: string
  images: string
  seo_keywords: string
  simple_desc: string
  /** Adverts that stand in the result's place. */
  guangao?: Pick<ShopAdvert, 'title' | 'video' | 'images'>[] | '' | null
}

/** `city` is a name. The service files companies under the title "列表数据", and leaves it in theirs. */
export const searchCompanies = async ({ page, search, city }: { page: number, search: string, city?: string }) =>
  await askShop<Page<CompanySearchResult>>('product/datalist5', { title: '列表数据', page, search, city }, 'POST')
  ?? { data: [] }
