import { expect, test, vi } from 'vitest'
import { NoReply, request } from '@/platform/request'
import { heldCalls, onScreen, replyOf, settle } from '../../tests/on-screen'
import { oneAtATime } from './one-at-a-time'
import { useLoading, useRecord } from './record'

test('takes one tap until its answer is there, also a failed one', async () => {
  const answers: { resolve: () => void, reject: (reason: Error) => void }[] = []
  const run = vi.fn<(order: string) => Promise<void>>(() =>
    new Promise((resolve, reject) => void answers.push({ resolve, reject })))
  const send = oneAtATime(run)

  const first = send('one')
  await send('two')
  expect(send.busy).toBe(true)
  answers[0]!.reject(new Error('No reply'))
  await expect(first).rejects.toThrow('No reply')
  expect(send.busy).toBe(false)

  const third = send('three')
  answers[1]!.resolve()
  await third
  expect(run.mock.calls).toEqual([['one'], ['three']])
})

test('after a silence the screen shows what the service has before the next tap', async () => {
  let isMarked = false
  const { made } = onScreen(() => ({
    record: useRecord(async () => replyOf({ isMarked })),
    turn: oneAtATime(() => {
      isMarked = !isMarked
      return Promise.reject(new NoReply('请求失败'))
    }),
  }))
  await settle()
  await expect(made.turn()).rejects.toThrow('请求失败')
  expect(made.record.data).toEqual({ isMarked: true })
})

test.each([
  ['changed', () => request({ url: '/favour' }), 2],
  ['given up', () => Promise.resolve(), 1],
])('after something was %s, the screen beneath knows', async (_, run, times) => {
  vi.stubGlobal('fetch', async () => Response.json({}))
  const { call, calls } = heldCalls<string>()
  onScreen(() => useLoading(call))
  const { made: tap, close } = onScreen(() => oneAtATime(run))
  await tap()
  expect(calls).toHaveLength(1)
  close()
  await settle()
  expect(calls).toHaveLength(times)
})
