import { ref } from 'vue'
import { store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** How a supply shop lists its goods: 1 as a grid, 2 as rows. */
    supply_store_layout_style: 1 | 2
  }
}

/** The member's choice between tiles and rows, kept for the next visit. */
export function useStoreLayout() {
  const isGrid = ref(Number(stored('supply_store_layout_style') || 1) === 1)
  function switchLayout() {
    isGrid.value = !isGrid.value
    store('supply_store_layout_style', isGrid.value ? 1 : 2)
  }
  return { isGrid, switchLayout }
}
