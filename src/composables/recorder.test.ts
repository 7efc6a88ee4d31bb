/*
 * Follows a recording from the question for the microphone to the hand-over of its file, through
 * the stops, interruptions and closings that may come between. `setUp` opens a screen and starts
 * at once, `permit` grants the microphone when the test chooses, and the mocked recording yields
 * its file only once its `stop` is called.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { questions } from '@/platform/feedback'
import type { Recording } from '@/platform/recorder'
import { inForeground } from '@/platform/screens'
import { type Recorder, useRecorder } from './recorder'
import { heldCalls, onScreen, settle } from '../../tests/on-screen'

const microphone = heldCalls<Recording>()
// Vitest lifts this above the imports, so the factory may name `microphone` only inside a function
// that runs later.
vi.mock('@/platform/recorder', () => ({ startRecording: () => microphone.call() }))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  microphone.calls.length = 0
  inForeground.value = true
})

function setUp() {
  const take = vi.fn()
  const { made: recorder, close } = onScreen(() => useRecorder(take))
  const stop = vi.fn()
  const file = new Promise<string>(resolve => stop.mockImplementation(() => resolve('blob:voice')))
  void recorder.start()
  return { recorder, close, take, stop, permit: () => microphone.calls[0]!.answer({ stop, file }) }
}

test('the clock runs from the permission to the stop, and the file is handed over once', async () => {
  const { recorder, take, permit } = setUp()
  void recorder.start()
  expect(microphone.calls).toHaveLength(1)
  // Waiting for the permission isn't counted: `seconds` starts from 0 once it is granted.
  vi.advanceTimersByTime(5000)
  await permit()
  vi.advanceTimersByTime(59_000)
  expect(recorder.clock).toBe('00:59')
  vi.advanceTimersByTime(1000)
  recorder.stop()
  // `start` awaits the file once, so a second stop can't hand it over again.
  recorder.stop()
  await vi.advanceTimersByTimeAsync(5000)
  expect(recorder).toMatchObject({ isRecording: false, clock: '01:00' })
  expect(take.mock.calls).toEqual([['blob:voice']])
})

test('a recording that ends by itself is kept', async () => {
  const { recorder, take, stop, permit } = setUp()
  await permit()
  // The recording's own `stop`, not the recorder's: only the file's arrival tells `start` that it
  // is over.
  stop()
  await settle()
  expect(recorder.isRecording).toBe(false)
  expect(take).toHaveBeenCalledOnce()
})

test('a recording that is interrupted counts on the member\'s word', async () => {
  for (const isUsed of [true, false]) {
    const { take, stop, permit } = setUp()
    await permit()
    inForeground.value = false
    await settle()
    expect(stop).toHaveBeenCalled()
    expect(take).not.toHaveBeenCalled()
    inForeground.value = true
    await settle()
    questions.modals[0]!.answer(isUsed)
    await settle()
    expect(take).toHaveBeenCalledTimes(Number(isUsed))
    // `permit` answers the first call in the list, which must be the next round's.
    microphone.calls.length = 0
  }
})

type Ending = (made: { recorder: Recorder, close: () => void }) => unknown
const closed: Ending = ({ close }) => close()
const released: Ending = ({ recorder }) => recorder.stop()

test.each([
  ['the screen is closed while it records', closed, true],
  ['the screen is closed before the permission', closed, false],
  ['the button is released before the permission', released, false],
])('the microphone is freed and nothing handed over when %s', async (_, end, isPermitted) => {
  const made = setUp()
  if (isPermitted) await made.permit()
  end(made)
  await settle()
  // A permission that comes late finds its attempt dropped, and `start` stops the recording at
  // once.
  if (!isPermitted) await made.permit()
  expect(made.stop).toHaveBeenCalled()
  expect(made.take).not.toHaveBeenCalled()
  expect(vi.getTimerCount()).toBe(0)
})
