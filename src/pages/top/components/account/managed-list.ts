/*
 * Adds ticking, select-all and deletion to a paged list that it doesn't own. Ticks are kept as ids
 * apart from the entries, and what gets deleted is worked out from both. A deletion is confirmed
 * first, and its last step is `restart`, which clears the ticks and loads the list anew.
 */
import { computed, reactive, ref } from 'vue'
import type { Id, ServiceReply } from '@/api/service'
import type { Deleted } from '@/api/top'
import { untilGone } from '@/composables/outcome'
import type { PagedList } from '@/composables/paged-list'
import { useSubmit } from '@/composables/submit'
import { showModal, toast } from '@/platform/feedback'

interface Managing {
  /** Of every entry, in the list's order. */
  ids: () => Id[]
  remove: (ids: Id[]) => Promise<ServiceReply<Deleted>>
  /** How long the deleted entries stay, in ms. */
  delay?: number
  /** Ticking every entry by hand doesn't count as "全选". */
  ignoresTicks?: boolean
}

/** A list whose entries can be ticked and deleted. The ticks outlast the mode. */
export function useManagedList(list: Pick<PagedList, 'restart'>, { ids, remove, delay, ignoresTicks }: Managing) {
  const edit = ref(false)
  const ticked = reactive(new Set<Id>())
  // Follows the list's order, names an id once and drops ticks whose entry isn't listed: ids 4, 4,
  // 7 with ticks on 4 and 9 give just 4.
  const selected_ids = computed(() => [...new Set(ids())].filter(id => ticked.has(id)))
  // Tells `toggleAll` which way to go next; it isn't derived from the ticks.
  let select_all = false

  function toggle(id: Id) {
    if (!ticked.delete(id)) ticked.add(id)
    // With `ignoresTicks`, ticking the last entry by hand leaves this false, so the next
    // `toggleAll` ticks everything again instead of clearing it.
    if (!ignoresTicks) select_all = ids().every(each => ticked.has(each))
  }

  function toggleAll() {
    // An empty list can't become selected, so entries that arrive later don't meet a select-all
    // already switched on.
    select_all = !select_all && ids().length > 0
    ticked.clear()
    if (select_all) ids().forEach(id => ticked.add(id))
  }

  function restart() {
    ticked.clear()
    select_all = false
    return list.restart()
  }

  const removeTicked = useSubmit(async finish => {
    if (!selected_ids.value.length) return toast('请选择要删除的数据！', { mask: true })
    if (!await showModal({ title: '提示', text: '确定要删除选中的数据吗?' })) return
    const deletion = remove(selected_ids.value).then(({ data, msg }) => ({ msg: data?.msg || msg }))
    const { msg } = await untilGone(deletion, () => selected_ids.value.length > 0)
    finish(msg, delay, { icon: 'success', duration: 1500, step: restart })
  }, { isRepeatable: true })

  const switchMode = () => edit.value = !edit.value
  return reactive({ edit, switchMode, ticked, toggle, toggleAll, restart, removeTicked })
}

export type ManagedList = ReturnType<typeof useManagedList>
