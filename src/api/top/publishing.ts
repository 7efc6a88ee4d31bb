/** A creator's own articles: writing, drafts, and what she has published. */
import type { Flag, Id, Page, PageQuery } from '@/api/service'
import { fileUploader } from '@/api/upload'
import { appConfig } from '@/config'
import type { Place } from '@/platform/phone'
import { stored } from '@/platform/storage'
import type { Deleted } from './account'
import { request } from './request'
import type { ArticleEntry } from './types'

export interface ArticleForm {
  /** 0 for a new one. */
  id: Id
  is_draft: 0 | 1
  article_category_id: Id
  title: string
  /** Always empty. */
  describe: string
  content: string
  location: Place | ''
  is_private: Flag
  cover: string
  /** The kind of its media; empty until there are any. */
  type: string
  images: string[]
  /** The address of the video, or those of the documents. */
  video: string[]
  /** The category's; empty until there is one. */
  is_buy: Flag
  /** As it was typed. */
  price: number | string
}

export interface StoredArticle extends Partial<Omit<ArticleForm, 'is_draft' | 'describe' | 'location' | 'video'>> {
  format_location?: Place | '' | null
  /** JSON text of a list. */
  video?: string | string[] | null
}

export interface ArticleConfig {
  image_num: number | string
  file_num: number | string
  /** The documents' extensions, joined by "|". */
  file_type: string
}

export type Draft = Pick<ArticleEntry, 'id' | 'cover' | 'title' | 'add_time_text'>

export const articleConfig = () => request.get<ArticleConfig>('article/config')
export const articleSave = (form: ArticleForm) => request.post('article/mysave', form)
export const articleDraftDetail = (query: { id: Id }) => request.get<StoredArticle | null>('article/draftdetail', query)
export const draftArticleList = (query: PageQuery) => request.get<Page<Draft>>('article/draftarticlelist', query)
export const delDraftArticle = (data: { ids: Id[] }) => request.post<Deleted>('article/deldraftarticle', data)
/** `status` -1 is all, 1 published, 0 under review, 2 not approved. */
export const articlemydatalist = (query: PageQuery & { type: string, status: number }) =>
  request.get<Page<ArticleEntry>>('article/mydatalist', query)

export const uploadArticleFile = fileUploader({
  address: appConfig.topURL,
  action: action => ({
    path: '?s=ueditor/index/path_type/article&encode=utf-8',
    fields: { token: stored('token') ?? '', action },
  }),
  headers: { application_client_type: 'h5' },
  failure: '文件上传失败',
})
