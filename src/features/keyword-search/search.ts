import { shallowReactive } from 'vue'
import { reasonOf } from '@/composables/record'

/** A search in two steps: typing offers to search for the keyword, and a tap on the offer asks. */
export interface KeywordSearch<Found> {
  keyword: string
  /** What stands under the field: nothing, the offer, what was found, or word that nothing was. */
  view: '' | 'search' | 'result' | 'nulldata'
  found?: Found
  isAsking: boolean
  /** Why the search has failed. */
  failure: string
  type: (words: string) => void
  search: () => Promise<void>
}

/** `ask` gives what it found, `null` for nothing, or `undefined` where the offer is to stay. */
export function useKeywordSearch<Found>(ask: (keyword: string) => Promise<Found | null | undefined>) {
  let typings = 0
  const state: KeywordSearch<Found> = shallowReactive({
    keyword: '',
    view: '',
    isAsking: false,
    failure: '',
    type(words) {
      typings++
      Object.assign(state, { keyword: words, view: words ? 'search' : '', isAsking: false, failure: '' })
    },
    async search() {
      if (state.isAsking || state.view !== 'search') return
      const at = typings
      Object.assign(state, { isAsking: true, failure: '' })
      const outcome = await ask(state.keyword).then(
        found => found === undefined ? {} : { found: found ?? undefined, view: found === null ? 'nulldata' : 'result' },
        (failure: unknown) => ({ failure: reasonOf(failure) }),
      )
      if (at === typings) Object.assign(state, outcome, { isAsking: false })
    },
  })
  return state
}
