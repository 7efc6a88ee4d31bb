/** What a member has put into the search head: a trade, a region and words. */
import { reactive } from 'vue'
import type { Id } from '@/api/service'
import { openScreen } from '@/platform/screens'
import { allianceLink } from './links'

/** What the head's picker needs of a trade. */
export interface Trade {
  id: Id
  name: string
  children?: Trade[]
}

export interface CompanySearch {
  /** The first-level trade; 0 for all. */
  func: Id
  /** The trade picked on this screen, on the second level where there is one; empty until then. */
  categoryId: Id
  categoryName: string
  cityId: Id
  cityName: string
  words: string
}

export const useCompanySearch = (start: Partial<CompanySearch> = {}) =>
  reactive<CompanySearch>({ func: 0, categoryId: '', categoryName: '', cityId: 0, cityName: '', words: '', ...start })

/** Shows what the whole alliance has for a search, on a screen of its own. */
export const openSearch = ({ func, categoryId, categoryName, words, cityId, cityName }: CompanySearch) =>
  openScreen(allianceLink('index', { func, funcs: categoryId, title: categoryName, k: words, city_id: cityId, cityName }))

/** 0, "0" and an empty id all stand for every trade. */
export const isAll = (category: Id) => ['', '0'].includes(String(category))
