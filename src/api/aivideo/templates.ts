/** Videos with the service's ready presenters, and its offer of a presenter made to order. */
import type { Id } from '@/api/service'
import { get } from './request'

export interface Presenter {
  model_id: Id
  name: string
  preview_image: string
  preview_video: string
}

export interface Speaker {
  name: string
  code: string
}

export interface TemplateModels {
  video?: Presenter[]
  voice?: Speaker[]
}

export interface TemplateOrder {
  model_id: Id
  /** The speech, or what the upload of a document gave. */
  txt: string
  speaker?: string
}

export interface GuideTabs {
  title: string
  table?: { name: string, img: string, content_img: string }[]
}

export interface TemplateGuide {
  image?: string
  txt_content?: { title?: string[], button: string, button_url: string, title_a: string, title_b?: string[] }
  video_img?: string
  video?: string
  digit_what?: GuideTabs
  digit_why?: GuideTabs
  more?: { title: string, detail?: { title?: string[], content?: string[] }[] }
  price?: { button: string, button_url: string, list?: { content?: string[], price: string, price_desc: string }[] }
  other?: { img: string, content?: string[] }[]
  button?: { name: string, button_url: string }[]
}

export const digitaimodeldata = () => get<TemplateModels>('digitai/modeldata')
export const digitaicustommanual = () => get<TemplateGuide>('digitai/custommanual')
