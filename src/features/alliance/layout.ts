import { ref } from 'vue'
import { store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** How the alliance's homes list companies: 1 in one column, 2 in two. */
    layoutMode: 1 | 2
  }
}

/** The member's choice between rows and tiles, kept for the next visit. */
export function useLayout() {
  const isGrid = ref(Number(stored('layoutMode')) === 2)
  function switchLayout() {
    isGrid.value = !isGrid.value
    store('layoutMode', isGrid.value ? 2 : 1)
  }
  return { isGrid, switchLayout }
}
