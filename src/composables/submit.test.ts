/*
 * Drives a submit from the tap to the leaving of its screen, with replies held back until the test
 * gives them. `openForm` hands `finish` a delay of 2000 ms and a `step` of its own, so leaving
 * shows as a call of `step`. The saves go through the real `request` on a stubbed `fetch`, since
 * the count of sent calls decides whether other screens load anew.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { notice } from '@/platform/feedback'
import { request } from '@/platform/request'
import { useLoading } from './record'
import { useSubmit } from './submit'
import { heldCalls, onScreen, settle } from '../../tests/on-screen'

beforeEach(() => void vi.useFakeTimers())

function openForm() {
  const { call, calls } = heldCalls<string>()
  const step = vi.fn()
  const { made: pay, close } = onScreen(() => useSubmit(async finish => finish(await call(), 2000, { step })))
  return { pay, calls, step, close }
}

test('takes no second tap before the reply, nor between the success and the step back', async () => {
  const { pay, calls, step } = openForm()
  void pay()
  void pay()
  // `send` runs only after the awaited checks for doubts and uploads, so there is no call to
  // answer before this.
  await settle()
  await calls[0]!.answer('提现成功')
  await vi.advanceTimersByTimeAsync(1999)
  await pay()
  expect([calls.length, step.mock.calls.length, notice.value?.text]).toEqual([1, 0, '提现成功'])
  await vi.advanceTimersByTimeAsync(1)
  expect(step).toHaveBeenCalledOnce()
})

test('is free again after a failure', async () => {
  const { pay, calls } = openForm()
  const first = pay().catch((failure: Error) => failure.message)
  await settle()
  await calls[0]!.fail()
  expect([await first, pay.busy]).toEqual(['请求失败', false])
})

test.each(['before the reply', 'during the toast'])('closes no other screen when the member has left %s', async when => {
  const { pay, calls, step, close } = openForm()
  void pay()
  await settle()
  if (when === 'before the reply') close()
  await calls[0]!.answer('提现成功')
  close()
  onScreen(() => null)
  await vi.advanceTimersByTimeAsync(2000)
  // `uncoveredOrClosed` resolves for a closed screen too; the check of `isClosed` after it keeps
  // `step` from running.
  expect(step).not.toHaveBeenCalled()
})

test.each([
  ['has the screen beneath load anew', 'saved', 2],
  ['has it load anew also when its own was left before the reply', 'left', 2],
  ['that finds a field missing leaves it alone', 'incomplete', 1],
])('a save %s', async (_, what, times) => {
  const reply = heldCalls<Response>()
  vi.stubGlobal('fetch', reply.call)
  const { call, calls } = heldCalls<string>()
  // Asks once as it mounts, so a second call is the reload.
  onScreen(() => useLoading(call))
  const { made: save, close } = onScreen(() =>
    useSubmit(async () => what === 'incomplete' ? undefined : request({ url: '/save' })))
  void save()
  await settle()
  if (what === 'left') close()
  await settle()
  expect(calls).toHaveLength(1)
  // With a field missing nothing was sent, and there is no call to answer.
  await reply.calls[0]?.answer(Response.json({}))
  close()
  await settle()
  expect(calls).toHaveLength(times)
})

test('under another screen it stays locked, and goes on when the member returns', async () => {
  const { pay, calls, step } = openForm()
  void pay()
  await settle()
  await calls[0]!.answer('提现成功')
  const cover = onScreen(() => null)
  // The 2000 ms are long over, but `leave` waits until its screen is on top again, and the lock
  // lasts as long as `leave` does.
  await vi.advanceTimersByTimeAsync(5000)
  expect([step.mock.calls.length, pay.busy]).toEqual([0, true])
  cover.close()
  await settle()
  expect(step).toHaveBeenCalledOnce()
})
