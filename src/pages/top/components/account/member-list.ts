/** The lists of a member's screens. */
import type { Page, ServiceReply } from '@/api/service'
import { usePagedList } from '@/composables/paged-list'
import { forMembers } from '@/features/sign-in/member-record'

/** Empty for a guest. */
export const useMemberList = <Row, Data = Page<Row>>(
  load: (page: number) => Promise<ServiceReply<Data & Page<Row>>>,
  options?: { filter?: () => unknown, starts?: 'onShow' },
) => usePagedList<Row, Data>(forMembers(load), { ends: 'pages', endToast: '没有更多了...', ...options })

/** Tabs that part a member's articles by their `type`. */
export const kindTabs: [type: string, name: string][] = [['', '全部'], ['text', '文章'], ['video', '视频']]
