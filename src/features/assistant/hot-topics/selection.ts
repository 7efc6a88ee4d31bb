/*
 * Ticks are kept as ids, apart from the rows, and `selected` narrows them to the ids that the rows
 * now hold, each once. The count and the deletion both go through it, so a ticked id whose row is
 * gone is neither counted nor removed.
 */
import { computed, reactive, ref } from 'vue'
import type { Id } from '@/api/service'
import { oneAtATime } from '@/composables/one-at-a-time'
import { showModal, toast } from '@/platform/feedback'

/** Rows ticked to be deleted. Leaving the mode hides the ticks and keeps them. */
export function useSelection<Row extends { id: Id }>(rows: () => Row[], remove: (ids: Row['id'][]) => unknown) {
  const isOn = ref(false)
  const ticked = reactive(new Set<Id>())
  const selected = computed(() => [...new Set(rows().map(({ id }) => id))].filter(id => ticked.has(id)))

  const deleteSelected = oneAtATime(async () => {
    if (!await showModal({ title: '确认删除', text: `确定删除 ${selected.value.length} 项吗？` })) return
    await remove(selected.value)
    // Reached once `remove` has resolved; when it rejects, the ticks and the mode stay as they
    // were.
    ticked.clear()
    isOn.value = false
    toast('删除成功', { icon: 'success' })
  })

  return reactive({
    isOn,
    count: computed(() => selected.value.length),
    has: (id: Id) => ticked.has(id),
    toggle: (id: Id) => ticked.delete(id) || ticked.add(id),
    clear: () => ticked.clear(),
    switchMode: () => isOn.value = !isOn.value,
    deleteSelected,
  })
}

export type Selection = ReturnType<typeof useSelection>
