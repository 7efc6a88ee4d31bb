/** Pictures and videos generated from a prompt. */
import type { Id } from '@/api/service'
import { get, post } from './request'

/**
 * Tells the two kinds apart in a work, in the list's filter, and in the calls for price and
 * deletion.
 */
export type WorkType = 'img' | 'video'

export interface OptionList<Option> {
  /** The title of its sheet. */
  sel_tips: string
  /**
   * May be missing even when the sheet has its title, so a reader needs a fallback.
   */
  data?: Option[]
}

/**
 * Each part is optional, so a form has to manage without any of them.
 */
export interface GenerationFormData {
  img_content_tips?: { tips: string, clear: string, number?: { max: number } }
  img_tips?: {
    /** The box's title for pictures, and for a video. */
    tips_no: string
    tips: string
    format_tips: string
    /**
     * Pictures and videos have a limit each, and either may be absent.
     */
    img_number?: { max: number }
    video_number?: { max: number }
  }
  ratio?: OptionList<{ img: string, val: string }>
  style?: OptionList<{ name: string }>
  /**
   * `val` may be a number or a string; `digitaivirtualvideo` accepts both as its `duration`, so it
   * needs no conversion.
   */
  duration?: OptionList<{ name: string, val: number | string }>
  button?: { name: string }
  /** Of the work that the call named. */
  data_show?: { content: string, img: string, ratio: string, style: string }
}

export interface CostPrompt {
  title: string
  content: string
  button?: { cancel?: { name: string }, ok?: { name: string } }
}

/**
 * The part that the price call and both generating calls share. Without reference pictures `img`
 * is an empty array, as the field is required.
 */
export interface Prompt {
  content: string
  /** Addresses of the reference pictures. */
  img: string[]
}

/**
 * This `id` belongs to the single picture, not to the work around it; `digitaivirtualimgdetail`
 * takes both, as `img_id` and `id`.
 */
export interface GeneratedImage {
  id: Id
  img_url: string
}

export interface WorkAction {
  img: string
  name: string
}

/**
 * One shape serves both kinds. The types don't tie `imgs`, `cover` or `video` to the value of
 * `type`, so check that a field is there before using it.
 */
export interface GeneratedWork {
  id: Id
  type: WorkType
  add_time: string
  content: string
  imgs?: GeneratedImage[]
  ratio?: string
  style?: string
  cover?: string
  video?: string
  button?: {
    /** A video's leads to the route `url`. */
    create?: WorkAction & { url?: string }
    download?: WorkAction
    share?: WorkAction & { url: string, title: string, content: string, share_img: string }
  }
}

/**
 * There is no total here and no mark of the last page; a caller that loads page by page has only
 * the works themselves to go by.
 */
export interface WorkListPage {
  /** The web page for feedback and reports. */
  customer_service?: string
  data_list?: GeneratedWork[]
}

export interface ImageWorkDetail {
  id: Id
  img_id: Id
  img_url: string
  /**
   * Kept apart from `img_url`: the picture to show and the one to save may have different
   * addresses.
   */
  download_img_url: string
}

export interface VideoWorkDetail {
  video_url: string
  download_video_url: string
  share?: { icon_img: string }
  button?: { digit?: { url: string } }
}

/** Where the member goes next. */
export interface Generated {
  url: string
}

/**
 * Without a work this asks for the form alone. With one, the reply can also bring that work's
 * values in `data_show`; `img_id` narrows it to one of its pictures.
 */
export const digitaivirtualmain = (work?: { id: Id, img_id?: Id }) =>
  get<GenerationFormData>('digitai/virtualmain', work)
/**
 * Serves both kinds, so it needs `type`, and `ratio` and `style` may be left out. The generating
 * calls have a path for each kind instead, and require their options. There is no field for a
 * video's duration here.
 */
export const digitaivirtualprice = (job: Prompt & { type: WorkType, ratio?: string, style?: string }) =>
  post<CostPrompt>('digitai/virtualprice', job)
export const digitaivirtualimg = (job: Prompt & { ratio: string, style: string }) =>
  post<Generated>('digitai/virtualimg', job)
export const digitaivirtualvideo = (job: Prompt & { ratio: string, duration: number | string }) =>
  post<Generated>('digitai/virtualvideo', job)

/** An empty `type` asks for both. */
export const digitaivirtuallist = (query: { page: number, page_size: number, type: WorkType | '' }) =>
  get<WorkListPage>('digitai/virtuallist', query)
/**
 * The `id` doesn't go alone: the kind of work has to be sent with it.
 */
export const digitaivirtualdel = (work: { type: WorkType, id: Id }) => get('digitai/virtualdel', work)
/**
 * A work can hold several pictures, so `id` names the work and `img_id` the picture in it. A
 * video's detail needs only the work's `id`.
 */
export const digitaivirtualimgdetail = (query: { id: Id, img_id: Id }) =>
  get<ImageWorkDetail>('digitai/virtualimgdetail', query)
export const digitaivirtualvideodetail = (query: { id: Id }) =>
  get<VideoWorkDetail>('digitai/virtualvideodetail', query)
