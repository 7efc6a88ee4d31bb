/*
 * Checks the paging of `usePagedList` itself: what ends a list, which page is asked next, and
 * which replies are dropped. `open` mounts the list in a bare Vue app and keeps each call in
 * `asked`, in the order of asking. The tests answer or fail these in whatever order they need; the
 * first is there as soon as the list is mounted.
 */
import { createApp } from 'vue'
import { expect, test } from 'vitest'
import type { Page } from '@/api/service'
import { usePagedList } from './paged-list'

interface Asked {
  page: number
  answer: (data: Partial<Page<number>>) => Promise<void>
  fail: () => Promise<void>
}

/** A list on a screen, whose pages the test answers when it likes. */
function open(size?: number) {
  const asked: Asked[] = []
  let list!: ReturnType<typeof usePagedList<number>>
  createApp({
    setup() {
      list = usePagedList<number>(page => new Promise((resolve, reject) => {
        // A timer runs after the pending promise steps, so the list has taken the reply by the
        // time the test goes on.
        const settled = () => new Promise<void>(done => setTimeout(done))
        asked.push({
          page,
          answer: data => (resolve({ code: 0, msg: '', data: data as Page<number> }), settled()),
          fail: () => (reject(new Error('No reply')), settled()),
        })
      }), { size })
      return () => null
    },
  }).mount(document.createElement('div'))
  return { list, asked }
}

test.each<[by: string, size: number | undefined, pages: Partial<Page<number>>[]]>([
  ['the total', undefined, [{ data: [1, 2], total: 3 }, { data: [3], total: 3 }]],
  ['the number of pages', undefined, [{ data: [1, 2], page_total: 2 }, { data: [3], page_total: 2 }]],
  ['a short page', 2, [{ data: [1, 2] }, { data: [3] }]],
  ['an empty page', undefined, [{ data: [1, 2, 3] }, { data: [] }]],
  ['an empty page, whatever the total says', undefined, [{ data: [1, 2, 3], total: 9 }, { data: [], total: 9 }]],
])('ends by %s', async (_, size, pages) => {
  const { list, asked } = open(size)
  await asked[0]!.answer(pages[0]!)
  // The first page must not end the list by the same rule that ends it on the second, such as two
  // rows of a total of 3.
  expect(list.state).toBe('waiting')
  void list.next()
  await asked[1]!.answer(pages[1]!)
  expect(list).toMatchObject({ rows: [1, 2, 3], state: 'ended' })
  void list.next()
  expect(asked.map(({ page }) => page)).toEqual([1, 2])
})

test('has one page in flight, and asks a failed one again', async () => {
  const { list, asked } = open()
  // The opening call is still under way, so this asks nothing.
  void list.next()
  await asked[0]!.answer({ data: [1], total: 2 })
  void list.next()
  void list.next()
  await asked[1]!.fail()
  expect(list).toMatchObject({ rows: [1], state: 'failed' })
  // Only a page that came moves the list on, so after the failure page 2 is due again.
  void list.next()
  await asked[2]!.answer({ data: [2], total: 2 })
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2])
  expect(list.rows).toEqual([1, 2])
})

test('drops replies and failures that belong to an older filter', async () => {
  const { list, asked } = open()
  void list.restart()
  void list.restart()
  // The latest call is answered first. The reply and the failure of the two before it must then
  // change neither rows nor state.
  await asked[2]!.answer({ data: [3], total: 1 })
  await asked[0]!.answer({ data: [1], total: 9 })
  await asked[1]!.fail()
  expect(list).toMatchObject({ rows: [3], state: 'ended' })
})

test('keeps its rows while it refreshes, and then has the first page alone', async () => {
  const { list, asked } = open()
  await asked[0]!.answer({ data: [1], total: 2 })
  void list.next()
  await asked[1]!.answer({ data: [2], total: 2 })
  void list.refresh()
  expect(list.rows).toEqual([1, 2])
  await asked[2]!.answer({ data: [9], total: 2 })
  // The refresh puts the list back to page 1, so one row of a total of 2 leaves it waiting for
  // page 2.
  expect(list).toMatchObject({ rows: [9], page: 1, state: 'waiting' })
})

test('asks the first page again after a refresh that failed', async () => {
  const { list, asked } = open()
  await asked[0]!.answer({ data: [1], total: 2 })
  void list.refresh()
  await asked[1]!.fail()
  // The failed refresh leaves the first page due, so `next` asks page 1 and not page 2.
  void list.next()
  expect(asked.map(({ page }) => page)).toEqual([1, 1, 1])
})
