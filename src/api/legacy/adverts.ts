/** Advert slots: renting one, and filling it. */
import type { Id } from '@/api/service'
import { legacy, type LegacyPage } from '.'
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

export const advnewList = (page: number) => legacy.get<LegacyPage<AdvertSlot>>('shop.advnew.get_list', { page })

export const advnewForm = (adid: string) => legacy.get<AdvertForm>('shop.advnew.set', { adid })
/** The backend wants the keys of the form's two records at the top level too. */
export const advnewSave = (form: AdvertForm & { adid: string }) =>
  legacy.post('shop.advnew.set', { ...form, ...form.diyform, ...form.info })

/** Here `adid` is the slot's number. */
export const advnewBuy = (adid: string) => legacy.get<AdvertOffer>('shop.advnew.buy', { adid })
export const advnewConfirm = (order: { adid: string, type: CardType }) =>
  legacy.post<{ orderid: Id }>('shop.advnew.confirm', order)
