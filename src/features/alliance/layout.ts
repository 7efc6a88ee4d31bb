import { computed, ref } from 'vue'
import { store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** How the alliance's homes list companies: 1 as rows, 2 as a grid. */
    layoutMode: 1 | 2
    /** How a supply shop lists its goods: 1 as a grid, 2 as rows. */
    supply_store_layout_style: 1 | 2
  }
}

/** The member's choice between two layouts, kept for the next visit. The first is 1; `grid` has the tiles. */
export function useLayout(key: 'layoutMode' | 'supply_store_layout_style', { grid }: { grid: 1 | 2 }) {
  const layout = ref<1 | 2>(Number(stored(key)) === 2 ? 2 : 1)
  function switchLayout() {
    layout.value = layout.value === 1 ? 2 : 1
    store(key, layout.value)
  }
  return { isGrid: computed(() => layout.value === grid), switchLayout }
}
