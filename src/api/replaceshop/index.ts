/** Layouts and advert lists of the member service. */
import type { PortalBannerItem } from '@/api/group'
import type { MenuItem } from '@/api/service'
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

interface OlderPortal {
  banner: PortalBannerItem[]
  /** The pages of the grid. */
  home_middle_one: MenuItem[][]
  /** The two pictures. */
  home_middle_two: MenuItem[]
  float: Partial<Record<'video' | 'member' | 'service' | 'points', Pick<MenuItem, 'images_url' | 'event_value'>>>
}

/** The layout of the older portal. */
export const getindexhome = (query: { func: string }) => request.get<OlderPortal>('index/home', query)

/** The adverts of one list, under its name: "footer", "banner" or "study_video". `id` is the advert that was tapped. */
export const productdatalist = (query: { func: string, id?: number | string }) =>
  request.post<Partial<Record<string, AdvertItem[]>> | null>('banner/index', query)
