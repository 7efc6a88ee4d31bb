/*
 * Pages through the conversations. `firstPage` keeps its whole data in `home` and hands the list
 * only `msg_list`, so asking for page one again renews both.
 */
import { shallowRef } from 'vue'
import { bizgroupmsg, bizgroupmsglist, type MessageHome } from '@/api/bizgroup'
import { usePagedList } from '@/composables/paged-list'

/** The member's conversations. Their first page comes with the message list's menus, `home`. */
export function useConversations(starts: 'now' | 'onShow') {
  const home = shallowRef<MessageHome>()

  async function firstPage() {
    const reply = await bizgroupmsg()
    home.value = reply.data
    return { ...reply, data: reply.data?.msg_list }
  }

  const list = usePagedList(page => page === 1 ? firstPage() : bizgroupmsglist({ page, page_size: 20 }), {
    rows: data => data.data_list,
    // Page one goes by the total, later ones by their own rows: 20 rows at a size of 20 ask for
    // another page.
    ends: ({ data_list, page_size, total }, { page }) =>
      Number(page === 1 ? total : data_list?.length) < Number(page_size),
    starts,
  })
  return { home, list }
}
