import { shallowRef } from 'vue'
import type { Id } from '@/api/service'
import type { VideoWork } from '@/api/video'
import { openScreen } from '@/platform/screens'
import { store } from '@/platform/storage'

export type ViewedWork = Pick<VideoWork, 'cover_id' | 'cover_url'> & Partial<Pick<VideoWork, 'cover_img' | 'is_top'>>

declare module '@/platform/storage' {
  interface StoredValues {
    /** The work that the viewer shows; empty once it was closed. */
    seemyvideo: ViewedWork | ''
  }
}

/** The work that the member has deleted last: a feed, which never loads anew by itself, takes it out. */
export const latestDeletion = shallowRef<Id>()

/** Shows one work over the whole screen, where it can be pinned or deleted. */
export function viewWork(work: ViewedWork) {
  store('seemyvideo', work)
  return openScreen('/pages/KRvideo/components_android/myvideo')
}
