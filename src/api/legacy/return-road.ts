/** The screen that the older sign-in returns to. */
import { currentRoute, topScreen } from '@/platform/screens'
import { store } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The query of `previousPage` as it was opened, with its "?". */
    previousQuery: string
  }
}

export const returnRoad = ['previousPage', 'previousQuery'] as const

export function rememberScreen() {
  store('previousPage', currentRoute())
  store('previousQuery', /\?.*/s.exec(topScreen.value?.url ?? '')?.[0] ?? '')
}
