/*
 * Checks how `$get` and `$post` shape a call, and what an expired session, an unusable answer and
 * a missing network lead to. A mocked `fetch` records each call and reports success unless a test
 * sets another reply; `lastCall` then reads back the latest address and body. The mocked screen
 * plays the one in use, so that the remembered way back can be checked in storage.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { openScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { $get, $post } from '.'

const screen = { value: { url: '', taps: 0 } }
vi.mock('@/platform/screens', async original => ({
  ...await original<object>(),
  openScreen: vi.fn(() => Promise.resolve('opened')),
  // Cuts the leading slash and the query: "/pages/ip/ipHome?id=7" gives "pages/ip/ipHome".
  currentRoute: () => screen.value.url.replace(/^\/|\?.*/g, ''),
  // A getter, since `vi.mock` is hoisted above `screen`, which must not be read before it is set.
  get topScreen() {
    return screen
  },
}))

const send = vi.fn<typeof fetch>()
const lastCall = () => ({ url: String(send.mock.lastCall?.[0]), body: JSON.parse(String(send.mock.lastCall?.[1]?.body ?? '{}')) })

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  // Builds a new `Response` for each call, because a body can be read only once.
  vi.stubGlobal('fetch', send.mockImplementation(() => Promise.resolve(new Response('{"error":0}'))))
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(true)
  localStorage.clear()
  screen.value = { url: '/pages/ip/ipHome?id=7&name=a%26b', taps: 0 }
})

test('a POST wraps its data, whose version can\'t be changed, and carries the token in its address', async () => {
  store('token', 'secret')
  await $post('&r=member.register.login', { mobile: '138', app_version: '9' })
  expect(lastCall().url).toMatch(/krn_api\.php\?i=1&r=member\.register\.login&token=secret$/)
  // The version is spread in after the caller's data, so "5.0" replaces the "9".
  expect(lastCall().body.uniappData).toMatchObject({ mobile: '138', app_version: '5.0' })
})

test('a GET sends its data as a query, in which the caller may replace the version', async () => {
  store('openid', 'o1')
  await $get('', { r: 'dsp.show.my_like', app_version: '9' })
  const query = new URL(lastCall().url).searchParams
  expect(Object.fromEntries(query)).toMatchObject({ i: '1', r: 'dsp.show.my_like', openid: 'o1', app_version: '9' })
  expect(query.has('token')).toBe(false)
})

// In the last row `error` reports success, yet `code` 401 alone ends the session.
test.each([{ error: 401 }, { error: '401' }, { error: 0, code: 401 }])(
  'the reply %j leads to the older sign-in once, above the screen in use',
  async reply => {
    store('token', 'secret')
    send.mockImplementation(() => Promise.resolve(Response.json(reply)))
    // Moves the current screen to the sign-in, so the stored path below proves that the earlier
    // screen was noted before the move.
    vi.mocked(openScreen).mockImplementation(url => (screen.value.url = url, Promise.resolve('opened')))
    for (const { status } of await Promise.allSettled([$get('', {}), $get('', {})])) expect(status).toBe('rejected')
    expect(openScreen).toHaveBeenCalledExactlyOnceWith('/pages/login/login')
    expect(stored('previousPage')).toBe('pages/ip/ipHome')
    expect(stored('previousQuery')).toBe('?id=7&name=a%26b')
  },
)

test.each([
  ['its address', () => $post('&r=pay.order', { pwd: 'secret' })],
  ['its query', () => $get('', { r: 'pay.order', mobile: '138' })],
])('the console names a failed call by the route in %s, without the token', async (_, call) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  store('token', 'secret')
  send.mockResolvedValue(new Response('<b>Warning</b> secret', { status: 500 }))
  await expect(call()).rejects.toThrow('请求失败')
  // Exactly one warning may appear, and the pattern ends at the status, so no text of the reply
  // can follow it.
  expect(warn.mock.calls.flat()).toEqual([expect.stringMatching(/krn_api\.php r=pay\.order: no usable answer \(HTTP 500\)$/)])
  warn.mockRestore()
})

test('without a network nothing is sent, and the member reads why', async () => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  await expect($post('', {})).rejects.toThrow('请检查网络连接')
  expect(send).not.toHaveBeenCalled()
})
