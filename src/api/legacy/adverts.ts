/** Advert slots: renting one, and filling it. */
import type { Id } from '@/api/service'
import { $get, $post, asServiceReply } from '.'
import type { LegacyFile } from './file'

export interface AdvertSlot {
  adv_id: Id
  title?: string
  /** Both are texts to show. */
  endtime?: string
  statusstr?: string
}

/** `path` repeats `url`. */
export type AdvertFile = Partial<LegacyFile> & { url: string, path?: string, count?: number }

interface AdvertPictures {
  images?: AdvertFile[] | null
  count?: number
}

/** The carousel, the video and the pictures of the detail page, in the backend's spelling. */
export interface AdvertContent {
  bannber?: AdvertPictures
  bannberVideo?: { video?: string, count?: number, path?: { path: string }[] }
  bannberContent?: AdvertPictures
}

/** It holds more, and is sent back whole. */
export interface AdvertForm {
  adv_title?: string
  /** The advert's state, and what the reviewer wants changed. */
  statement?: string
  reason?: string
  /** The most files of each part. */
  info?: Partial<Record<keyof AdvertContent, { tp_max?: number | string }>>
  diyform?: { f_data?: AdvertContent }
}

export type CardType = 'month' | 'jidu' | 'year'

export interface AdvertOffer {
  /** Prices in yuan. */
  advitem?: { name?: string } & Partial<Record<`${CardType}_price`, number | string>>
  advs?: { imgurl?: string, img?: string }[]
  /** `detail` and `protocol_content` are HTML. */
  set?: { detail?: string, protocol_title?: string, protocol_content?: string }
}

export const advnewList = (page: number) =>
  $get<{ list?: AdvertSlot[], total?: number }>('', { r: 'shop.advnew.get_list', page }).then(asServiceReply)

export const advnewForm = (adid: string) => $get<AdvertForm>('', { r: 'shop.advnew.set', adid }).then(asServiceReply)
/** The backend wants the keys of the form's two records at the top level too. */
export const advnewSave = (form: AdvertForm & { adid: string }) =>
  $post('&r=shop.advnew.set', { ...form, ...form.diyform, ...form.info }).then(asServiceReply)

/** Here `adid` is the slot's number. */
export const advnewBuy = (adid: string) => $get<AdvertOffer>('', { r: 'shop.advnew.buy', adid }).then(asServiceReply)
export const advnewConfirm = (order: { adid: string, type: CardType }) =>
  $post<{ orderid: Id }>('&r=shop.advnew.confirm', order).then(asServiceReply)
