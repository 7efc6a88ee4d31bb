/** A member's works, as the video and live platforms list them on her page. */
import type { ServiceReply } from '@/api/service'
import { usePagedList } from '@/composables/paged-list'
import type { ViewedWork } from '@/features/short-video/own-video'
import { onReachBottom } from '@/platform/screens'

/** What a tile shows of a work. The viewer gets the whole record. */
export interface Work extends ViewedWork {
  cover_img: string
  cover_title?: string
  views: number | string
}

export type WorksReply = ServiceReply<{ datas?: Work[] | null, my_color?: string[] | null } | null>

export const worksPerPage = 10

/** Each work draws one of its page's colours, for its tile until the cover has come. */
export function useWorks(load: (page: number) => Promise<WorksReply>) {
  const list = usePagedList(load, {
    starts: 'later',
    ends: 'short',
    size: worksPerPage,
    rows: ({ datas, my_color }) =>
      datas?.map(work => ({ ...work, mylistcolorindex: Math.floor(Math.random() * (my_color?.length ?? 0)) })),
  })
  // A failed page is asked again, and only a short one is the last for good.
  const mayHaveGrown = () => list.rows.length > 0 && list.rows.length % worksPerPage === 0
  onReachBottom(() => (list.state === 'failed' || mayHaveGrown()) && list.askAgain())
  return list
}
