/** The member's own projects. */
import type { Id, Page, PageQuery } from '@/api/service'
import { get, post } from './request'
import type { ChoiceGroup, ProjectRow } from './types'

export interface ProjectCategory extends ChoiceGroup {
  /** 1 a project, 2 a procurement, 3 a bid result. */
  type: number | string
}

export interface PublishedProject {
  article_category_id: Id
  /** What a procurement buys, or who won a bid. */
  target?: string
  title: string
  content: string
  province: Id
  city: Id
  /** In ten thousands of yuan. */
  price: string
  deadline: string
  /** Of the project that is edited. */
  id?: Id
}

/** It names places in the lists of categories and regions, not their ids. */
export interface SavedProject extends Record<'cate_index1' | 'cate_index2' | 'province_index' | 'city_index', number | string> {
  title?: string
  describe?: string
  price?: number | string
  deadline?: string
  target?: string
}

export const ArticleArticleCategory = () => get<ProjectCategory[] | null>('Article/ArticleCategory')
export const ArticlePublishProject = (project: PublishedProject) => post('Article/PublishProject', project)
export const ArticleArticleSaveInfo = (query: { id: Id }) => get<SavedProject | null>('Article/ArticleSaveInfo', query)
export const ArticleMyDataList = (query: PageQuery & { awd: string }) => get<Page<ProjectRow>>('Article/MyDataList', query)
export const ArticleDeleteArticle = (query: { ids: Id }) => get('Article/DeleteArticle', query)
