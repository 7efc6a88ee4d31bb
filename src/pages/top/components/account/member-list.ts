/** The lists of a member's screens. */
import type { Page, ServiceReply } from '@/api/service'
import { type PagedList, usePagedList } from '@/composables/paged-list'
import { forMembers } from '@/features/sign-in/member-record'
import { onShow } from '@/platform/screens'

/** Asks for one page more each time the screen shows, so the member keeps her place. */
export function growsOnShow<Row, Data>(list: PagedList<Row, Data>) {
  onShow(() => list.state === 'idle' ? list.restart() : list.askAgain())
  return list
}

/** Such a list, empty for a guest, which starts anew when its `filter` changes. */
export const useMemberList = <Row, Data = Page<Row>>(
  load: (page: number) => Promise<ServiceReply<Data & Page<Row>>>,
  filter?: () => unknown,
) => growsOnShow(usePagedList<Row, Data>(forMembers(load), { starts: 'later', ends: 'pages', endToast: '没有更多了...', filter }))

/** Tabs that part a member's articles by their `type`. */
export const kindTabs: [type: string, name: string][] = [['', '全部'], ['text', '文章'], ['video', '视频']]
