/** The shop front. */
import type { Id, MenuItem } from '@/api/service'
import { request } from './request'

export interface ShopHomePage {
  banner: { images_url: string, bg_color?: string }[]
  /** The row of icons. */
  grid_data: MenuItem[]
  article: { id: Id, title: string }[]
  /** The strip of sections. */
  nav: MenuItem[]
}

export const shopApi = {
  Indexindex_new: () => request.get<ShopHomePage | null>('Index/index_new'),
  ProductHomeGoodsList: () => request.get<object | null>('Product/HomeGoodsList'),
}
