/*
 * Taps actions made by `oneAtATime` and `oneForEach` while their answers are held back, and counts
 * what was run. The later tests put a loading screen beneath or beside the action, to see when it
 * asks the service again.
 */
import { expect, test, vi } from 'vitest'
import { NoReply, request } from '@/platform/request'
import { heldCalls, onScreen, replyOf, settle } from '../../tests/on-screen'
import { oneAtATime, oneForEach } from './one-at-a-time'
import { useLoading, useRecord } from './record'

test('takes one tap until its answer is there, also a failed one', async () => {
  const answers: { resolve: () => void, reject: (reason: Error) => void }[] = []
  const run = vi.fn<(order: string) => Promise<void>>(() =>
    new Promise((resolve, reject) => void answers.push({ resolve, reject })))
  const send = oneAtATime(run)

  const first = send('one')
  // Returns at once without running anything, as the first is still busy; that is why it can be
  // awaited here.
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

test('each row takes a tap while others are under way, and one alone though its list has loaded anew', () => {
  const run = vi.fn(() => new Promise(() => undefined))
  const accept = oneForEach(run)
  // The second `{ id: 2 }` is another object, as after a new load of the list. It is found by its
  // JSON text, and its action is still busy.
  for (const id of [1, 2, 2]) void accept({ id })
  expect(run.mock.calls).toEqual([[{ id: 1 }], [{ id: 2 }]])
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
  // `showOutcome` reloads the screens before it throws on, so the record is already up to date
  // when this rejection arrives.
  await expect(made.turn()).rejects.toThrow('请求失败')
  expect(made.record.data).toEqual({ isMarked: true })
})

// The last number counts the loads of the screen beneath: its own first one, and another only if
// `run` has sent a request.
test.each([
  ['changed', () => request({ url: '/favour' }), false, 2],
  ['changed after she has left', () => request({ url: '/favour' }), true, 2],
  ['given up', () => Promise.resolve(), false, 1],
])('what was %s is known to the screen beneath', async (_, run, isLeft, times) => {
  const reply = heldCalls<Response>()
  vi.stubGlobal('fetch', reply.call)
  const { call, calls } = heldCalls<string>()
  onScreen(() => useLoading(call))
  const { made: tap, close } = onScreen(() => oneAtATime(run))
  const tapped = tap()
  // `oneAtATime` noted its screen before running, so leaving early doesn't lose the reload.
  if (isLeft) close()
  await settle()
  expect(calls).toHaveLength(1)
  // Where the action was given up there is no call to answer.
  await reply.calls[0]?.answer(Response.json({}))
  await tapped
  close()
  await settle()
  expect(calls).toHaveLength(times)
})

test('the screen that an action ends on has asked by itself', async () => {
  vi.stubGlobal('fetch', async () => Response.json({}))
  const { call, calls } = heldCalls<string>()
  const { made: choose, close } = onScreen(() => oneAtATime(async () => {
    await request({ url: '/type' })
    close()
    onScreen(() => useLoading(call))
  }))
  await choose()
  await settle()
  // The new screen's own load is the only one; the reload is meant for what lay beneath the screen
  // of the tap.
  expect(calls).toHaveLength(1)
})
