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

/** Shows one work over the whole screen, where it can be pinned or deleted. */
export function viewWork(work: ViewedWork) {
  store('seemyvideo', work)
  return openScreen('/pages/KRvideo/components_android/myvideo')
}
