/** The forms in which the assistant's service is called. A path goes out as it is written, a leading slash too. */
import { withQuery } from '@/platform/request'
import { seekRequest } from './request'

/** What a reply offers for sharing. */
export interface AssistantShare {
  url?: string
  title?: string
  content?: string
  share_img?: string
}

export const commonget = <Data = unknown>(s: string, params?: object) =>
  seekRequest.get<Data | null>('', { s, ...params })

/** A POST whose fields stand in the address. */
export const commonpost = <Data = unknown>(s: string, params: object = {}) =>
  seekRequest.post<Data | null>(withQuery(`?s=${s}`, params))

export const commonpostform = <Data = unknown>(s: string, body: object) =>
  seekRequest.post<Data | null>(`?s=${s}`, body)

type ShopControl = 'index' | 'category'
const shopAction = (pluginscontrol: ShopControl, pluginsaction: string) =>
  ({ pluginsname: 'shop', pluginscontrol, pluginsaction })

export const shopGet = <Data = unknown>(control: ShopControl, action: string, params?: object) =>
  commonget<Data>('plugins/index', { ...shopAction(control, action), ...params })

export const shopPost = <Data = unknown>(control: ShopControl, action: string, body: object) =>
  commonpostform<Data>('plugins/index', { ...body, ...shopAction(control, action) })
