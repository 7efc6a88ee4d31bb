import { beforeEach, expect, test, vi } from 'vitest'
import { notice } from '@/platform/feedback'
import { redirectTo } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { $get, $post } from '.'

let route = 'pages/ip/ipHome'
vi.mock('@/platform/screens', () => ({
  redirectTo: vi.fn(() => Promise.resolve('opened')),
  currentRoute: () => route,
  topScreen: { get value() { return { url: `/${route}?id=7&name=a%26b` } } },
}))

const send = vi.fn<typeof fetch>()
const lastCall = () => ({ url: String(send.mock.lastCall?.[0]), body: JSON.parse(String(send.mock.lastCall?.[1]?.body ?? '{}')) })

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.stubGlobal('fetch', send.mockImplementation(() => Promise.resolve(new Response('{"error":0}'))))
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(true)
  localStorage.clear()
  route = 'pages/ip/ipHome'
})

test('a POST wraps its data, whose version can\'t be changed, and carries the token in its address', async () => {
  store('token', 'secret')
  await $post('&r=member.register.login', { mobile: '138', app_version: '9' })
  expect(lastCall().url).toMatch(/krn_api\.php\?i=1&r=member\.register\.login&token=secret$/)
  expect(lastCall().body.uniappData).toMatchObject({ mobile: '138', app_version: '5.0' })
})

test('a GET sends its data as a query, in which the caller may replace the version', async () => {
  store('openid', 'o1')
  await $get('', { r: 'dsp.show.my_like', app_version: '9' })
  const query = new URL(lastCall().url).searchParams
  expect(Object.fromEntries(query)).toMatchObject({ i: '1', r: 'dsp.show.my_like', openid: 'o1', app_version: '9' })
  expect(query.has('token')).toBe(false)
})

test.each([{ error: 401 }, { error: '401' }, { error: 0, code: 401 }])(
  'the reply %j leads to the older sign-in once, and the caller still gets it',
  async reply => {
    send.mockImplementation(() => Promise.resolve(new Response(JSON.stringify(reply))))
    vi.mocked(redirectTo).mockImplementation(url => (route = url.slice(1), Promise.resolve('opened')))
    expect(await Promise.all([$get('', {}), $get('', {})])).toEqual([reply, reply])
    expect(redirectTo).toHaveBeenCalledExactlyOnceWith('/pages/login/login')
    expect(stored('previousPage')).toBe('pages/ip/ipHome')
    expect(stored('previousQuery')).toBe('?id=7&name=a%26b')
  },
)

test('one reload, with the screen\'s query, for all calls of an offline spell, and none once the network is back', async () => {
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  expect(await Promise.all([$get('', {}), $post('', {}), $get('', {})])).toEqual([undefined, undefined, undefined])
  expect(notice.value?.text).toBe('请检查网络连接')
  await vi.advanceTimersByTimeAsync(3000)
  expect(redirectTo).toHaveBeenCalledExactlyOnceWith('/pages/ip/ipHome?id=7&name=a%26b')
  expect(send).not.toHaveBeenCalled()

  await $get('', {})
  online.mockReturnValue(true)
  await $get('', {})
  await vi.advanceTimersByTimeAsync(3000)
  expect(redirectTo).toHaveBeenCalledOnce()
})
