/** The lists of a member's screens. Whether she is signed in counts once, when the screen loads. */
import type { PagedList } from '@/composables/paged-list'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'

/** For `usePagedList`. */
export const memberPaging = { starts: 'later', ends: 'pages', endToast: '没有更多了...' } as const

/** Asks for one page more each time the screen shows, so the member keeps her place. A guest's list is empty. */
export function growsOnShow<Row, Data>(list: PagedList<Row, Data>) {
  function grow() {
    if (list.state === 'idle') return list.restart()
    return list.state === 'ended' ? list.askAgain() : list.next()
  }
  if (stored('token')) onShow(grow)
  else list.state = 'ended'
  return list
}
