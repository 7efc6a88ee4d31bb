/** A slide as its form holds it: the files of both kinds, so that a change of mind loses none. */
import type { Id } from '@/api/service'
import type { AllianceSlide, SlideDraft } from '@/api/union'

/** The first one is kind 1. */
export const kinds = ['图片', '视频']

export const blankSlide = { name: '', type: 0, picture: '', cover: '', video: '' }
type SlideForm = typeof blankSlide

export function formOf({ name, type, images_url, cover }: AllianceSlide): Partial<SlideForm> {
  if (Number(type) === 1) return { name, type: 1, picture: images_url }
  if (Number(type) === 2) return { name, type: 2, cover, video: images_url }
  return { name }
}

/** Empty while no kind is chosen: the service says what is missing. */
export function draftOf({ name, type, picture, cover, video }: SlideForm, id?: Id): SlideDraft {
  if (!type) return {}
  return { ...id ? { id } : {}, name, type, ...type === 1 ? { images_url: picture } : { cover, images_url: video } }
}
