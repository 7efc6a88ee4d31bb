/** A collection on the legacy backend: its texts, its works, and its cover inside a form record of the backend's. */
import type { LegacyFile } from '@/api/legacy/file'
import {
  type CollectedWork,
  type CollectionForm,
  dspMyCollectionDetail,
  dspMyCollectionSave,
  dspMyCollectionVideos,
} from '@/api/legacy/video-collections'
import type { Id } from '@/api/service'
import type { StoredFile } from '@/api/upload'
import { useEditedRecord } from '@/composables/edited-record'

export function useLegacyCollection(id?: string) {
  let diyform: CollectionForm

  /** The backend wants an entry for the cover, if only an empty one. */
  const coverEntry = () => diyform.f_data.diygongsilogo.images[0] ??= { url: '', filename: '' }

  const editing = useEditedRecord({
    isRepeatable: !!id,
    records: '/pages/KRvideo/my/myCollection',
    blank: {
      title: '',
      desc: '',
      cover: '',
      /** The record keeps its cover until another is stored, also when the member deletes it on the screen. */
      newCover: undefined as LegacyFile | undefined,
      works: [] as CollectedWork[],
      /** Until the save, the backend still calls these works added. */
      removed: [] as Id[],
    },
    async load() {
      const [{ data }, held] = await Promise.all([
        dspMyCollectionDetail({ id }),
        id ? dspMyCollectionVideos({ collection_id: id }) : undefined,
      ])
      if (!data.diyform) return
      diyform = data.diyform
      return id ? { ...data.oldData, cover: coverEntry().url, works: held?.data.list } : {}
    },
    async save({ title, desc, newCover, works }, finish) {
      Object.assign(coverEntry(), newCover)
      if (newCover) diyform.f_data.diygongsilogo.count = 1
      const tid = works.map(work => work.tid)
      const { msg } = await dspMyCollectionSave({ id: id ?? '', collecttitle: title, collectdesc: desc, tid, diyform })
      finish(msg, 0, { next: '/pages/KRvideo/my/myCollection' })
    },
  })
  const { form } = editing

  const isAdded = ({ tid, is_add }: CollectedWork) =>
    form.works.some(work => work.tid === tid) || Number(is_add) !== 0 && !form.removed.includes(tid)

  return {
    ...editing,
    isAdded,
    add: (work: CollectedWork) => isAdded(work) || form.works.push(work),
    remove({ tid }: CollectedWork) {
      form.removed.push(tid)
      form.works = form.works.filter(work => work.tid !== tid)
    },
    takeCover: ({ url, filename = '' }: StoredFile & Partial<LegacyFile>) => form.newCover = { url, filename },
  }
}
