/*
 * Checks how `usePortalMode` decides: by the configured mode, by the service's answer, or not at
 * all while that answer fails. `fetch` is a mock throughout, and an answer has to be queued before
 * `open`, because the request starts during that call. The `startPortal` mock shows whether the
 * portal was started.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { settle } from '../../../tests/on-screen'
import { portalSettings } from '@/config'
import { forget, store } from '@/platform/storage'
import { usePortalMode } from './mode'

const service = vi.fn<typeof fetch>()
vi.stubGlobal('fetch', service)
const answer = (body: string) => service.mockImplementationOnce(async () => new Response(body))

afterEach(() => {
  // Drops recorded calls and queued answers, or the next test's call counts would include them.
  service.mockReset()
  forget('guidePage')
})

/**
 * The mode is read from the shared settings when `usePortalMode` is called, so it is set first.
 * The stored `guidePage` makes `start` hide the guide, without which `showsPortal` would stay
 * false.
 */
function open(startingMode: number) {
  Object.assign(portalSettings, { mode: startingMode })
  store('guidePage', true)
  const startPortal = vi.fn()
  return { mode: usePortalMode(startPortal), startPortal }
}

test('set to the portal, it starts at once and asks nobody', () => {
  const { mode, startPortal } = open(1)
  expect(mode.showsPortal()).toBe(true)
  expect(startPortal).toHaveBeenCalledOnce()
  expect(service).not.toHaveBeenCalled()
})

// Only a bare 2, as number or text, leads to the showcase. An object that holds a 2 and an empty
// body both lead to the portal.
test.each([
  ['2', 2],
  ['"2"', 2],
  ['1', 1],
  ['{"code":0,"data":2}', 1],
  ['', 1],
])('the service\'s answer %s leads to mode %i', async (body, expected) => {
  answer(body)
  const { mode, startPortal } = open(0)
  expect(startPortal).not.toHaveBeenCalled()
  await vi.waitFor(() => expect(mode.reduce).toBe(expected))
  expect(startPortal).toHaveBeenCalledTimes(expected === 1 ? 1 : 0)
  expect(mode.guidePageShow, 'the reduced mode shows the guide each time').toBe(expected === 2)
  expect(service).toHaveBeenCalledExactlyOnceWith(
    expect.stringContaining('version/publish'),
    expect.objectContaining({ method: 'POST', body: '{"channel":"weixin","version":"5.0.0"}' }),
  )
})

test('without an answer nothing is decided, until it is asked again', async () => {
  service.mockRejectedValueOnce(new TypeError('offline'))
  const { mode, startPortal } = open(0)
  await settle()
  // A failed check leaves the mode at 0, neither portal nor showcase, so a later `load` can still
  // decide.
  expect([mode.reduce, mode.check.hasFailed]).toEqual([0, true])
  expect(startPortal).not.toHaveBeenCalled()

  answer('1')
  await mode.check.load()
  expect(mode.showsPortal()).toBe(true)
})
