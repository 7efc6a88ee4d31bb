/** Brand publicity, which the service keeps as a shop's slides. */
import type { Id } from '@/api/service'
import type { AllianceSlide } from '@/api/union'
import { read } from './request'

export const shopslidersliderlist = () => read<AllianceSlide[]>('shopslider/sliderlist')
export const shopslidersliderinfo = (query: { id: Id }) => read<AllianceSlide>('shopslider/sliderinfo', query)
export const shopslidersliderdelete = (query: { id: Id }) => read('shopslider/sliderdelete', query)

/** A new entry has no `id`, a picture no `cover`. */
export const shopslidersaveslider = (entry: Partial<AllianceSlide>) => read('shopslider/saveslider', entry)
