/** The layout of the channels' lists, which they share and keep. */
import { ref } from 'vue'
import { store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    knowldege_layout_style: number | string
  }
}

export function useLayout() {
  const layout_style = ref(Number(stored('knowldege_layout_style') || 1))
  function switchLayout() {
    layout_style.value = layout_style.value === 1 ? 2 : 1
    store('knowldege_layout_style', layout_style.value)
  }
  return { layout_style, switchLayout }
}
