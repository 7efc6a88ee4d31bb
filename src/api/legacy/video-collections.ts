/** Collections of short videos, as the legacy backend keeps them. */
import type { Id } from '@/api/service'
import { legacy, type LegacyPage } from '.'
import type { LegacyFile } from './file'

export interface CollectedWork {
  /** The work. */
  tid: Id
  /** The row. */
  id: Id
  cover: string
  title: string
  addtime_text?: string
  /** 0 while it may be added to a collection. */
  is_add: number
}

/** A form record of the backend's. It holds more, and is sent back whole. */
export interface CollectionForm {
  /** The first of `images` is the collection's cover. */
  f_data: { diygongsilogo: { images: LegacyFile[], count: number } }
}

export interface CollectionDraft {
  /** Empty for a new collection. */
  id: Id
  collecttitle: string
  collectdesc: string
  /** Its works, in order. */
  tid: Id[]
  diyform: CollectionForm
}

const works = (r: string, query: object) => legacy.get<LegacyPage<CollectedWork>>(r, query)

/** Anybody's collection, as a viewer of the feed sees it. */
export const dspCollectionVideos = (query: { collection_id: Id }) =>
  works('dsp.collection.get_collection_video_list', query)

/** Without `id`, an empty form. */
export const dspMyCollectionDetail = (query: { id?: Id }) =>
  legacy.get<{ diyform?: CollectionForm, oldData?: { title: string, desc: string } }>('dsp.mycollection.detail', query)
export const dspMyCollectionSave = (draft: CollectionDraft) => legacy.post('dsp.mycollection.detail', draft)
export const dspMyCollectionVideos = (query: { collection_id: Id }) =>
  works('dsp.mycollection.get_collection_video_list', query)
/** The member's works to choose from; `sel_is_add` leaves out those that are in a collection. */
export const dspMyCollectionChoices = (query: { page: number, keyword: string, sel_is_add: boolean }) =>
  works('dsp.mycollection.get_my_video_list', query)
