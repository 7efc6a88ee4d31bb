import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { notice } from '@/platform/feedback'
import { openScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { getters } from '@/store'
import { quietService, tellingService } from './service'

vi.mock('@/platform/screens', () => ({ openScreen: vi.fn(), currentRoute: () => 'pages/group/user/index' }))

const service = { address: 'https://service.test/api.php?s=', word: 'video', home: '/pages/group/user/index' }
const signIn = '/pages/loginAndRegister/login?pagename=video&tourl=/pages/group/user/index'

const send = vi.fn<typeof fetch>()
const answer = (body: unknown) => send.mockImplementation(() =>
  Promise.resolve(new Response(typeof body === 'string' ? body : JSON.stringify(body))))
const lastHeaders = () => new Headers(send.mock.lastCall?.[1]?.headers)

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', send)
  localStorage.clear()
  store('token', 'secret')
})

afterEach(async () => {
  await vi.runAllTimersAsync()
  vi.clearAllMocks()
})

test('sends only the headers that its options leave, and the token of the moment', async () => {
  const request = tellingService(service)
  answer({ code: 0 })

  await request.get('a/b')
  expect(Object.fromEntries(lastHeaders())).toMatchObject({ token: 'secret', application: 'app' })

  await request.get('a/b', {}, { noToken: false, platform: false })
  expect([lastHeaders().has('token'), lastHeaders().has('application')]).toEqual([false, false])

  localStorage.removeItem('token')
  await request.get('a/b')
  expect(lastHeaders().has('token')).toBe(false)
})

test('leaves the caller\'s header record as it was', async () => {
  const headers = { 'x-own': '1' }
  answer({ code: 0 })
  await quietService(service).post('a/b', {}, headers)
  expect(lastHeaders().get('x-own')).toBe('1')
  expect(headers).toEqual({ 'x-own': '1' })
})

test.each([
  ['a number', { code: 0 }, 'succeeds', 'succeeds'],
  ['a text', { code: '0' }, 'succeeds', '系统错误'],
  ['a refusal', { code: -1, msg: '余额不足' }, '余额不足', '余额不足'],
  ['a refusal without a message', { code: 7 }, '系统错误', '系统错误'],
  ['an error page', '<h1>502</h1>', '系统错误', '系统错误'],
  ['nothing', 'null', '系统错误', '系统错误'],
])('reads a reply that says %s', async (_, reply, telling, quiet) => {
  answer(reply)
  const outcome = (call: Promise<unknown>) => call.then(() => 'succeeds', (failure: Error) => failure.message)
  expect(await outcome(tellingService(service).get('a'))).toBe(telling)
  if (telling !== 'succeeds') expect(notice.value?.text).toBe(telling)
  expect(await outcome(quietService(service).get('a'))).toBe(quiet)
})

test('tells of a service that doesn\'t answer', async () => {
  send.mockRejectedValue(new TypeError('Failed to fetch'))
  await expect(tellingService(service).get('a')).rejects.toThrow('请求失败')
  expect(notice.value?.text).toBe('请求失败')
})

test.each([-400, '-400'])('leads several expired calls (%j) to one sign-in', async code => {
  answer({ code })
  const request = tellingService({ ...service, expired: { session: true, token: true } })
  store('boss_token', 'secret')

  await Promise.allSettled([request.get('a'), request.get('b'), quietService(service).get('c')])
  expect(stored('token')).toBeUndefined()
  expect(getters.boss_isLogin).toBe(false)
  expect(openScreen).not.toHaveBeenCalled()

  await vi.advanceTimersByTimeAsync(2000)
  expect(openScreen).toHaveBeenCalledExactlyOnceWith(signIn)
})

test('an alliance call without a stored token asks to sign in first, and is sent all the same', async () => {
  localStorage.clear()
  answer({ code: 0 })
  const request = tellingService({ ...service, signInFirst: { word: 'union', home: '/pages/alliance/settle' } })

  await request.get('a', {}, { noAuth: true })
  await request.get('b')
  await vi.advanceTimersByTimeAsync(2000)
  expect(openScreen).toHaveBeenCalledExactlyOnceWith('/pages/loginAndRegister/login?pagename=union&tourl=/pages/alliance/settle')
  expect(send).toHaveBeenCalledTimes(2)
})
