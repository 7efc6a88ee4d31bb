/** Brand publicity, which the service keeps as a shop's slides. */
import type { Flag, Id } from '@/api/service'
import { read } from './request'

export interface PublicityEntry {
  id: Id
  name: string
  /** 1 a picture, 2 a video. */
  type: Flag
  /** The picture, or the video. */
  images_url: string
  cover: string
}

export const shopslidersliderlist = () => read<PublicityEntry[]>('shopslider/sliderlist')
export const shopslidersliderinfo = (query: { id: Id }) => read<PublicityEntry>('shopslider/sliderinfo', query)
export const shopslidersliderdelete = (query: { id: Id }) => read('shopslider/sliderdelete', query)

/** A new entry has no `id`, a picture no `cover`. */
export const shopslidersaveslider = (entry: Partial<PublicityEntry>) => read('shopslider/saveslider', entry)
