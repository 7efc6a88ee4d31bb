/** The member's digital humans (the paths "video…") and synthesized videos ("create…"). */
import type { Flag, Id, PagenumQuery } from '@/api/service'
import { get, post, type Rows } from './request'

export interface DigitalHumanEntry {
  id: Id
  name: string
  preview_image: string
  is_create_fail?: Flag
}

export interface SynthesizedVideoEntry {
  id: Id
  title: string
  preview_image: string
  /** Shows the job's state. */
  tips_img: string
  /** In the states 0 and 3 the route `url` can be opened. */
  status: number | string
  url: string
  video_url: string
}

export interface VideoDetail {
  id: Id
  title: string
  content: string
  video_img: string
  video_url: string
  /** Without a query. */
  share_link: string
  is_self?: Flag
}

/** A new name, or the way back from the recycle bin. */
export type Change = { name: string } | { del: 0 }

export const digitaivideolist = (query: PagenumQuery) => get<Rows<DigitalHumanEntry>>('digitai/videolist', query)
export const digitaidigitvideodetail = (query: { id: Id }) => get<VideoDetail>('digitai/videodetail', query)
export const digitaivideoupdate = (query: { video_id: Id } & Change) => get('digitai/videoupdate', query)
export const digitaivideodeltag = (query: { video_id: Id }) => get('digitai/videodeltag', query)
export const digitaivideorecycle = (query: PagenumQuery) => get<Rows<DigitalHumanEntry>>('digitai/videorecycle', query)

/** With `mobile`, a shop's sealed number, the videos of that shop. */
export const digitaicreatelist = (query: { mobile?: string, page: number, page_size: number }) =>
  post<Rows<SynthesizedVideoEntry> & { page_total?: number }>('digitai/createlist', query)
export const digitaicreatedetail = (query: { create_id: Id }) => get<VideoDetail>('digitai/createdetail', query)
export const digitaicreateupdate = (query: { create_id: Id } & Change) => get('digitai/createupdate', query)
export const digitaicreatedeltag = (query: { create_id: Id }) => get('digitai/createdeltag', query)
export const digitaicreaterecycle = (query: PagenumQuery) =>
  get<Rows<SynthesizedVideoEntry>>('digitai/createrecycle', query)

/** The service's part of the key that seals a number, in Base64. */
export const digitaiencrypt = () => get<{ value: string }>('digitai/encrypt')
