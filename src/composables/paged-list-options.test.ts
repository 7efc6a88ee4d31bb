/*
 * Checks the options of `usePagedList` and how it finds its place after deletions. `openServed`
 * cuts pages from an array that the tests change while the list is open, so what the list holds
 * can be compared with what the service has. `openHeld` leaves each reply to the test, for those
 * that come too late.
 */
import { expect, test } from 'vitest'
import { ref } from 'vue'
import type { Page, ServiceReply } from '@/api/service'
import { hideToast, notice } from '@/platform/feedback'
import { usePagedList } from './paged-list'
import { heldCalls, onScreen, replyOf, settle } from '../../tests/on-screen'

type Options = Parameters<typeof usePagedList<number>>[1]

/** A service with the rows 1 to `count`, three to a page. */
async function openServed(count: number, options: Options) {
  const kept = Array.from({ length: count }, (_, at) => at + 1)
  const asked: number[] = []
  const { made: list } = onScreen(() => usePagedList<number>(async page => {
    asked.push(page)
    const total = kept.length
    // Page 2 of ten rows is `slice(3, 6)`, the rows 4 to 6, and `page_total` is 4. The page is cut
    // at the moment of the call, so later changes to `kept` don't reach it.
    return replyOf({ data: kept.slice(page * 3 - 3, page * 3), total, page_total: Math.ceil(total / 3) })
  }, options))
  await settle()
  function remove(row: number) {
    // The service loses the row first, because `list.remove` may ask a page at once, and that has
    // to be cut without the row.
    kept.splice(kept.indexOf(row), 1)
    list.remove(row)
  }
  async function toEnd() {
    await settle()
    // Nine turns are more than these lists have pages. Once the list has ended, `next` asks
    // nothing, so the rest do no harm.
    for (let turn = 0; turn < 9; turn++) await list.next()
  }
  return { list, kept, asked, remove, toEnd }
}

function openHeld(options: Options) {
  const { call, calls } = heldCalls<ServiceReply<Page<number>>, [number]>()
  return { list: onScreen(() => usePagedList<number>(call, options)).made, calls }
}

test.each((['total', 'pages', 'short', 'empty'] as const).flatMap(ends =>
  [[2], [1, 3], [1, 2, 3]].map(rows => ({ ends, rows }))))('ending by $ends, skips and repeats nothing after deleting $rows', async ({ ends, rows }) => {
  const { list, kept, remove, toEnd } = await openServed(10, { ends, size: 3 })
  // After deleting 2 the list holds 1 and 3, so page 1 is asked again with two rows known: it
  // brings 1, 3, 4, and only 4 is added. Deleting all three makes the list ask by itself.
  rows.forEach(remove)
  await toEnd()
  expect(list).toMatchObject({ rows: kept, state: 'ended' })
})

test.each([[1, 2], [1, 2, 3, 4]])('rows that come in front meanwhile repeat none that are known by their id', async (...added) => {
  const { list, kept, remove, toEnd } = await openServed(10, { id: row => row, ends: 'empty' })
  kept.unshift(...added.map(row => -row))
  remove(2)
  await toEnd()
  expect(new Set(list.rows).size).toBe(list.rows.length)
  // Some of the added rows, which are negative, may land on a page that is asked later, so only
  // the old ones are sure to be there.
  expect(list.rows).toEqual(expect.arrayContaining(kept.filter(row => row > 0)))
  expect(list.state).toBe('ended')
})

test('asks a page anew that was on its way while a row was deleted', async () => {
  const { list, kept, remove, toEnd } = await openServed(8, {})
  // Page 2 is cut as 4, 5, 6 before the deletion moves 4 to page 1. `remove` asks anew while a
  // page is loading, and the older reply is dropped.
  void list.next()
  remove(1)
  await toEnd()
  expect(list.rows).toEqual(kept)
})

test('a list that was empty at first and has grown since skips nothing after a deletion', async () => {
  const { list, kept, remove, toEnd } = await openServed(0, {})
  kept.push(1, 2, 3, 4, 5)
  // An empty first page leaves the size of a full page at 0, by which `due` would divide after a
  // deletion. This asks page 1 again and sets it to 3.
  await list.askAgain()
  remove(1)
  await toEnd()
  expect(list.rows).toEqual([2, 3, 4, 5])
})

test.each<[Options, number[]]>([
  [{ ends: 'pages' }, [1, 2]],
  [{ ends: 'empty' }, [1, 2, 3]],
  [{ ends: (_, held) => held.rows >= 3 }, [1]],
])('the named rule %o holds over the total', async (options, pages) => {
  // Five rows make a total that is reached on page 2. "empty" still asks page 3, and the function
  // ends the list after three rows on page 1.
  const { asked, toEnd } = await openServed(5, options)
  await toEnd()
  expect(asked).toEqual(pages)
})

test.each([[3, undefined], [4, '没有更多了...']])('the end of %i rows is told as %s', async (count, text) => {
  hideToast()
  await (await openServed(count, { endToast: '没有更多了...' })).toEnd()
  expect(notice.value?.text).toBe(text)
})

test('finds rows under another key, keeps the rest of the reply, and bears a reply without data', async () => {
  const pages = [{ data_list: ['a'], income: '9.00' }, null]
  const { made: list } = onScreen(() =>
    usePagedList(async page => replyOf(pages[page - 1]!), { rows: data => data.data_list }))
  await settle()
  // Read before the next page, as a reply without data replaces this one with an empty object.
  expect(list.reply?.income).toBe('9.00')
  await list.next()
  expect(list).toMatchObject({ rows: ['a'], state: 'ended' })
})

test('starts when its filter is set, and a cleared list takes no late reply', async () => {
  const words = ref('')
  const { list, calls } = openHeld({ starts: 'later', filter: () => words.value })
  // An idle list has not begun, so `next` asks nothing; the change of the filter is what starts
  // it.
  await list.next()
  expect(calls).toHaveLength(0)
  words.value = '茶'
  await settle()
  list.clear()
  await calls[0]!.answer(replyOf({ data: [1] }))
  expect(list).toMatchObject({ rows: [], state: 'idle' })
})

test('who returns finds her place in what is on show, all of it anew', async () => {
  const { asked, list, toEnd } = await openServed(5, { starts: 'onShow' })
  await toEnd()
  // A copy, since `asked` grows on the return. Both pages are asked again, and the first replaces
  // the old rows, so five remain instead of ten.
  const pages = [...asked]
  const cover = onScreen(() => null)
  await settle()
  cover.close()
  await settle()
  expect(asked).toEqual([...pages, ...pages])
  expect(list.rows).toHaveLength(5)
})
