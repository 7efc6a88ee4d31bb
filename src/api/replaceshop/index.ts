/** Layouts and advert lists of the member service. A refused call fails without a word to the member. */
import { request } from './request'

export interface AdvertItem {
  id: number | string
  /** 1 a picture, 2 a video. */
  type: number | string
  /** Address of the picture or of the video. */
  images_url: string
  /** The still of a video. */
  cover?: string
  /** 1 marks a featured advert. */
  is_gold?: number | string
}

export const bankuaiindexnew = (query: object) => request.get('bankuai/indexnew', query)

/** The layout of the older portal. */
export const getindexhome = (query: { func: string }) => request.get('index/home', query)

/** The adverts of one list, under its name: "footer", "banner" or "study_video". `id` is the advert that was tapped. */
export const productdatalist = (query: { func: string, id?: number | string }) =>
  request.post<Partial<Record<string, AdvertItem[]>> | null>('banner/index', query)
