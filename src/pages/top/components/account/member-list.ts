/** The lists of a member's screens. Whether she is signed in counts once, when the screen loads. */
import { watch } from 'vue'
import type { Page, ServiceReply } from '@/api/service'
import { type PagedList, usePagedList } from '@/composables/paged-list'
import { onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'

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

/** Such a list, which starts anew when its `filter` changes. For a guest not even a tab asks anything. */
export function useMemberList<Row, Data = Page<Row>>(
  load: (page: number) => Promise<ServiceReply<Data & Page<Row>>>,
  filter?: () => unknown,
) {
  const list = growsOnShow(usePagedList<Row, Data>(load, { starts: 'later', ends: 'pages', endToast: '没有更多了...' }))
  if (!stored('token')) list.restart = async () => undefined
  if (filter) watch(filter, list.restart)
  return list
}
