import { ref } from 'vue'
import { store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** How the alliance's homes list companies: 1 as rows, 2 as a grid. */
    layoutMode: 1 | 2
    /** How a supply shop lists its goods: 1 as a grid, 2 as rows. */
    supply_store_layout_style: 1 | 2
    /** How the headlines' channels list articles. */
    knowldege_layout_style: 1 | 2
  }
}

/** The member's choice between two layouts, kept for the next visit. */
export function useLayout(key: 'layoutMode' | 'supply_store_layout_style' | 'knowldege_layout_style') {
  const layout = ref<1 | 2>(Number(stored(key)) === 2 ? 2 : 1)
  function switchLayout() {
    layout.value = layout.value === 1 ? 2 : 1
    store(key, layout.value)
  }
  return { layout, switchLayout }
}
