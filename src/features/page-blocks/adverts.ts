/** What the advert slot and its carousel share. */
import type { AdvertPictures, DiyItem, Settings } from '@/api/legacy/pages'
import { encode, openScreen } from '@/platform/screens'

/**
 * The pictures come from the page through `itemsOf`; the style, params and entries are the block's
 * own.
 */
export type BannerItem = AdvertPictures
  & DiyItem<Settings<'background' | 'liststyle'>, Settings<'advpageid'>, Settings<'imgurl' | 'img'>>

/**
 * A missing id is passed on as empty text, not as "undefined".
 */
export const buyAdvert = ({ params }: BannerItem) =>
  openScreen(`/pages/advertising/buyAdvertising?advpageid=${encode(String(params?.advpageid ?? ''))}`)
