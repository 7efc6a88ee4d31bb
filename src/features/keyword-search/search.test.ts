/*
 * Checks how a keyword search moves between its views, with answers that the test gives by hand.
 * Promises are held open, so that a second tap or a new keyword can fall between question and
 * answer.
 */
import { expect, test, vi } from 'vitest'
import { useKeywordSearch } from './search'

/**
 * `replies` holds the resolvers in the order of asking, so answers can arrive in another order.
 */
function searching() {
  const replies: ((found: string[] | null | undefined | Promise<never>) => void)[] = []
  const ask = vi.fn(() => new Promise<string[] | null | undefined>(resolve => replies.push(resolve)))
  return { search: useKeywordSearch(ask), ask, replies }
}

test.each([[['茶'], 'result'], [null, 'nulldata'], [undefined, 'search']])('the answer %j leaves the view %s', async (found, view) => {
  const { search, ask, replies } = searching()
  // Nothing is typed yet and the view is empty, so this must not ask.
  await search.search()
  search.type(' 茶 ')
  const taps = [search.search(), search.search()]
  replies[0]!(found)
  await Promise.all(taps)
  expect(ask).toHaveBeenCalledExactlyOnceWith(' 茶 ')
  expect(search).toMatchObject({ view, isAsking: false })
})

test('the answer to an earlier keyword is dropped', async () => {
  const { search, replies } = searching()
  search.type('茶')
  const earlier = search.search()
  search.type('酒')
  const later = search.search()
  // The second typing raised the counter to 2; the first search noted 1, so its late answer no
  // longer matches.
  replies[1]!(['酒'])
  await later
  replies[0]!(['茶'])
  await earlier
  expect(search.found).toEqual(['酒'])
})
