/** A member's works, and the collections that she groups them in. */
import type { Flag, Id, PagenumQuery } from '@/api/service'
import { ask } from './request'

/** A video, or a post of pictures. */
export interface VideoWork {
  cover_id: Id
  cover_img: string
  /** The video file. A post of pictures has none. */
  cover_url: string
  cover_title: string
  cover_desc: string
  views: number | string
  /** Number of comments. */
  cover_books: number | string
  /** Number of likes, where the service tells it. */
  cover_like?: number | string
  /** The review state as it is shown; "未通过" is rejected. */
  status: string
  addtime: string
  is_top: Flag
  is_join_collection: Flag
  /** Only within a saved collection: the work's entry there, and its place. */
  id?: Id
  sort?: number | string
}

export interface WorksQuery extends PagenumQuery {
  /** The `id` of one of the profile's tabs, or empty. */
  category?: Id
  /** Another member's works. */
  uid?: Id
  search?: string
  /** True lists only the works that may still join a collection. */
  sel_is_add?: true | ''
}

export interface WorksPage {
  datas?: VideoWork[]
  /** Colours for the tiles, until their covers have come. */
  my_color?: string[]
  /** The number of works. */
  video_sum?: number
}

export interface VideoCollection {
  id: Id
  title: string
  play: number | string
  /** How many members have saved it. */
  favorite: number | string
  /** The review state as it is shown; "未通过" is rejected. */
  status: string
  time: string
}

export const myVideoList = (query: WorksQuery) => ask<WorksPage>('video/mylist', query)
export const videomysetvideotop = (data: { vid: Id, top: Flag }) => ask('video/mysetvideotop', data)
export const videodelvideo = (data: { vid: Id }) => ask('video/delvideo', data)

/** `status`: 3 all, 1 published, 0 in review, -1 rejected. */
export const videoMycollectionlist = (query: PagenumQuery & { status: number | string }) =>
  ask<{ list?: VideoCollection[], count?: number }>('video/mycollectionlist', query)
export const videoCollectiondetail = (query: { collection_id: Id }) =>
  ask<{ datas?: VideoWork[] }>('video/collectiondetail', query)
/** An empty `collection_id` makes a new one. `video_id` is the works' `cover_id`, joined by commas. */
export const videoCollectioncreate = (data: { collection_id: Id, title: string, video_id: string }) =>
  ask('video/collectioncreate', data)
/** Takes the JSON text of the entries in their new order, each as `id` and `sort`. */
export const updateCollectionSort = (data: string) => ask('video/collectionupdatesort', { data })
export const delectCollect = (id: Id) => ask('video/delcollection', { id })
