import { expect, test, vi } from 'vitest'
import { oneAtATime } from './one-at-a-time'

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
