/** The lists of a member's screens. */
import type { Page, ServiceReply } from '@/api/service'
import { type PagedList, usePagedList } from '@/composables/paged-list'
import { forMembers, useMembership } from '@/features/sign-in/member-record'
import { onShow } from '@/platform/screens'

/** Asks for one page more each time the screen shows, so the member keeps her place. A guest's list is empty. */
export function growsOnShow<Row, Data>(list: PagedList<Row, Data>) {
  const isMember = useMembership()
  onShow(() => {
    if (!isMember()) list.state = 'ended'
    else if (list.state === 'idle') return list.restart()
    else return list.state === 'ended' ? list.askAgain() : list.next()
  })
  return list
}

/** Such a list, which starts anew when its `filter` changes. */
export const useMemberList = <Row, Data = Page<Row>>(
  load: (page: number) => Promise<ServiceReply<Data & Page<Row>>>,
  filter?: () => unknown,
) => growsOnShow(usePagedList<Row, Data>(forMembers(load), { starts: 'later', ends: 'pages', endToast: '没有更多了...', filter }))
