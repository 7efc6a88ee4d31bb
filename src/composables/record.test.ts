/*
 * Pins down which answer a record or list ends up with, and what stands there after a failure or
 * an empty reply. Where the order matters the calls are held, so that a test can settle them out
 * of turn; `starts: 'later'` leaves the asking to `load` and `restart`.
 */
import { expect, test } from 'vitest'
import { useLoading, useRecord, useRows } from './record'
import { heldCalls, replyOf } from '../../tests/on-screen'

test('only the latest answer counts', async () => {
  const { call, calls } = heldCalls<string>()
  const record = useLoading(call, { starts: 'later' })
  for (let tab = 0; tab < 3; tab++) void record.load()
  await calls[2]!.answer('third')
  // Both are out of date: `latest` stands at 3, so neither this answer nor the second call's
  // failure may touch the record.
  await calls[0]!.answer('first')
  await calls[1]!.fail()
  expect(record).toMatchObject({ data: 'third', hasFailed: false })
})

test('a failed reload keeps what is there, but another tab never shows it', async () => {
  const { call, calls } = heldCalls<string>()
  const record = useLoading(call, { starts: 'later' })
  void record.load()
  await calls[0]!.answer('first')
  void record.load()
  await calls[1]!.fail()
  expect(record).toMatchObject({ data: 'first', hasFailed: true })
  // Not awaited: `restart` empties `data`, and `load` the failure, before the new call is made.
  void record.restart()
  expect(record).toMatchObject({ data: undefined, hasFailed: false })
})

test('a list comes by itself or as its only page', async () => {
  // `Array.isArray` tells the bare list from the page, whose `total` is ignored.
  const lists = [[1, 2], { data: [1, 2], total: 2 }].map(data => useRows<number>(async () => replyOf(data), { starts: 'later' }))
  await Promise.all(lists.map(({ load }) => load()))
  expect(lists.map(({ data }) => data)).toEqual([[1, 2], [1, 2]])
})

test('a reply without data is an empty record or list', async () => {
  const both = [useRecord(async () => replyOf(null), { starts: 'later' }), useRows(async () => replyOf(null), { starts: 'later' })]
  await Promise.all(both.map(({ load }) => load()))
  expect(both.map(({ data }) => data)).toEqual([{}, []])
})
