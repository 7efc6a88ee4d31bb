import { ref, shallowRef } from 'vue'
import { bizgroupgrouplist, bizgrouphome, type GroupCard, type GroupType, type ListPage } from '@/api/bizgroup'
import type { Id } from '@/api/service'
import { usePagedList } from '@/composables/paged-list'
import { useRecord } from '@/composables/record'

/** The chat's front, and the public groups of the type and sub-category that are chosen there. */
export function useGroupHome() {
  const type = shallowRef<GroupType>()
  const categoryId = ref<Id>()
  /** The first page, where it has come with the home. */
  let given: ListPage<GroupCard> | undefined

  const groups = usePagedList(async page => {
    const category_id = categoryId.value
    const data = page === 1 ? given : undefined
    // Groups without a sub-category come with the home alone.
    if (category_id !== undefined) given = undefined
    if (data || category_id === undefined) return { code: 0, msg: '', data }
    return bizgroupgrouplist({ page, page_size: 10, category_id })
  }, {
    rows: data => data.data_list,
    // Of the later pages only an empty one is the last.
    ends: (data, { page }) => page === 1 && Number(data?.total) <= Number(data?.page_size),
    starts: 'later',
  })

  function chooseCategory(id?: Id, firstPage?: ListPage<GroupCard>) {
    categoryId.value = id
    given = firstPage
    void groups.restart()
  }

  function chooseType(chosen?: GroupType, firstPage?: ListPage<GroupCard>) {
    type.value = chosen
    chooseCategory(chosen?.items?.[0]?.id, firstPage)
  }

  const home = useRecord(async () => {
    const reply = await bizgrouphome()
    if (!type.value) chooseType(reply.data?.category?.[0], reply.data?.group_list)
    return reply
  })

  return { home, type, categoryId, groups, chooseType, chooseCategory }
}
