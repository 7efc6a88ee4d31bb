/*
 * Drives `upload` on a fake clock with XMLHttpRequest's `send` and `abort` replaced, so no byte
 * leaves and progress comes only from the test.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { NoReply, upload } from './request'

test('an upload may take minutes while it moves, and fails after a minute of standing still', async () => {
  vi.useFakeTimers()
  const send = vi.spyOn(XMLHttpRequest.prototype, 'send').mockReturnValue()
  const abort = vi.spyOn(XMLHttpRequest.prototype, 'abort').mockImplementation(function (this: XMLHttpRequest) {
    this.onabort?.(new ProgressEvent('abort'))
  })
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  onTestFinished(() => void vi.useRealTimers().restoreAllMocks())

  const told: number[] = []
  const sent = upload({ url: 'https://files.example/up?token=secret', file: new Blob(), field: 'file', onProgress: done => told.push(done) })
  const call = send.mock.contexts[0] as XMLHttpRequest
  // 150 seconds pass in all, but no gap between two steps reaches 60; 1 of 4 is told as 25.
  for (const loaded of [1, 2, 3]) {
    vi.advanceTimersByTime(50_000)
    call.upload.onprogress!.call(call, { loaded, total: 4 } as ProgressEvent)
  }
  expect(told).toEqual([25, 50, 75])
  expect(abort).not.toHaveBeenCalled()
  vi.advanceTimersByTime(60_000)
  await expect(sent).rejects.toBeInstanceOf(NoReply)
  // The log names the path alone, so the token in the query stays out of it.
  expect(warn.mock.calls).toEqual([['/up: no usable answer (TimeoutError)']])
})
