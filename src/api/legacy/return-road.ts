/** The screen that the older sign-in returns to. */
import { currentRoute, topScreen } from '@/platform/screens'
import { store } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The query of `previousPage` as it was opened, with its "?". */
    previousQuery: string
    /** Left by the older sign-in: the member centre asks for its page again. */
    refreshThePage: boolean
  }
}

export const returnRoad = ['previousPage', 'previousQuery'] as const

export function rememberScreen() {
  store('previousPage', currentRoute())
  store('previousQuery', /\?.*/s.exec(topScreen.value?.url ?? '')?.[0] ?? '')
}
