/** What any visitor may see: menus, categories and lists of articles. */
import { getCityJson as regionFile } from '@/api/boss/regions'
import type { Id, MenuItem, PageQuery } from '@/api/service'
import { appConfig } from '@/config'
import { request } from './request'
import type { ArticlePage, HeadlineCategory } from './types'

/** One block comes as its list, several as a record by their names. */
type Blocks<Func extends string> = Func extends `${string},${string}` ? Partial<Record<Names<Func>, MenuItem[]>> : MenuItem[]
type Names<Func extends string> = Func extends `${infer First},${infer Rest}` ? First | Names<Rest> : Func

/** The menus that `func` names, joined by commas. It never carries the token. */
export const bannerindex = <Func extends string>(path: 'banner/index', query: { func: Func }) =>
  request.get<Blocks<Func> | null>(path, query, { noToken: false })

export type Category = Pick<HeadlineCategory, 'id' | 'name'>

/** The categories right below `pid`. */
export const articleCategory = (query: { pid: Id, level?: 2 | 3, is_add?: 1 }) => request.get<Category[] | null>('article/index', query)

export const articleCategoryPickerData = () => request.get<HeadlineCategory[] | null>('article/articlecategorydata')

export interface ArticleQuery extends PageQuery {
  /** A category. */
  id?: Id
  title?: string
  is_home_recommended?: 1
  /** 1 asks for what only members may read. */
  is_user?: 0 | 1
  /** 0 asks for each article's `content` too. */
  content_hidden?: 0
}

export const articleDatalist = (query: ArticleQuery) => request.get<ArticlePage>('article/datalist', query)

export const articlefavorlist = () => request.get<ArticlePage>('article/favorlist')

/** The region files as the headlines service offers them. */
export const getCityJson = <Kind extends 1 | 2 = 1>(kind?: Kind) => regionFile(kind, appConfig.topURL)
