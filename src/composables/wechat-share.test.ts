/*
 * Drives the WeChat share composable against a stubbed SDK and a stubbed `fetch`, on fake timers.
 * `start` mounts a throwaway app whose setup calls the composable, then hands back the SDK's
 * mocks, the share function and a `ready` that fires the callback the composable registered. One
 * test follows records through the delay and the wait for the SDK, the other a refused signature.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { answerFailures } from '@/platform/failures'
import { notice } from '@/platform/feedback'
import { useWechatShare } from './wechat-share'

afterEach(() => vi.unstubAllGlobals())

/** Runs the composable in WeChat's browser; `ready` is its SDK's word that it is configured. */
async function start(reply: object) {
  vi.useFakeTimers()
  const sdk = { config: vi.fn(), ready: vi.fn(), updateAppMessageShareData: vi.fn(), updateTimelineShareData: vi.fn() }
  vi.stubGlobal('wx', sdk)
  vi.stubGlobal('fetch', () => Promise.resolve(new Response(JSON.stringify(reply))))
  let share!: ReturnType<typeof useWechatShare>
  // The composable has to run inside setup for its lifecycle hooks to register; the comma then
  // yields a render function that draws nothing.
  const app = createApp({ setup: () => (share = useWechatShare(), () => null) })
  answerFailures(app)
  app.mount(document.createElement('div'))
  // Advancing asynchronously also lets the promises behind the stubbed reply settle before the
  // assertions.
  await vi.advanceTimersByTimeAsync(10)
  return { sdk, share, ready: () => sdk.ready.mock.lastCall![0]() }
}

const signed = { code: 0, data: { package: { appId: 'a', timestamp: '1', nonceStr: 'n', signature: 's' } } }

test('the last record of a burst is shared once the SDK is ready', async () => {
  const { sdk, share, ready } = await start(signed)
  expect(sdk.config).toHaveBeenCalledWith(expect.objectContaining({ appId: 'a', signature: 's', debug: false }))
  share({ title: '一', link: 'https://a.example/1' })
  share({ title: '二', link: 'https://a.example/2' })
  vi.advanceTimersByTime(150)
  expect(sdk.updateAppMessageShareData).not.toHaveBeenCalled()
  ready()
  expect(sdk.updateAppMessageShareData.mock.calls).toEqual([[{ title: '二', desc: '二', link: 'https://a.example/2', imgUrl: '' }]])
  expect(sdk.updateTimelineShareData.mock.calls).toEqual([[{ title: '二', link: 'https://a.example/2', imgUrl: '' }]])

  // Without a link the record is dropped, so the count stays at one.
  share({ title: '三' })
  vi.advanceTimersByTime(150)
  expect(sdk.updateAppMessageShareData).toHaveBeenCalledOnce()
})

test('a refused signature is told', async () => {
  const { sdk } = await start({ code: -1, msg: '签名失败' })
  expect(sdk.config).not.toHaveBeenCalled()
  expect(notice.value?.text).toBe('签名失败')
})
