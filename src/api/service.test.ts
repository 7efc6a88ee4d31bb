/*
 * Checks the client that the services share: the headers it sends, how it reads replies, what it
 * writes to the console, and when an expired session leads to the sign-in. `fetch` is stubbed and
 * `openScreen` is mocked, so nothing leaves the test and no screen opens. Each test begins with a
 * cleared storage that holds only the token `secret`, and builds its own client from `told`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { notice } from '@/platform/feedback'
import { openScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { getters } from '@/store'
import { beginTurn } from '@/store/member'
import { service } from './service'

vi.mock('@/platform/screens', async original => ({
  ...await original<object>(),
  openScreen: vi.fn(() => Promise.resolve('refused')),
}))

const told = { address: 'https://service.test/api.php?s=', word: 'video', home: '/pages/group/user/index' }
const signIn = '/pages/loginAndRegister/login?pagename=video&tourl=/pages/group/user/index'

const send = vi.fn<typeof fetch>()
/**
 * Text goes out untouched, so that a case can send an error page or a bare `null`; anything else
 * becomes JSON.
 */
const answer = (body: unknown) => send.mockImplementation(() =>
  Promise.resolve(new Response(typeof body === 'string' ? body : JSON.stringify(body))))
const lastHeaders = () => new Headers(send.mock.lastCall?.[1]?.headers)

beforeEach(() => {
  vi.stubGlobal('fetch', send)
  localStorage.clear()
  store('token', 'secret')
})

afterEach(() => void vi.clearAllMocks())

test('sends only the headers that its options leave, and the token of the moment', async () => {
  const request = service(told)
  answer({ code: 0 })

  await request.get('a/b')
  expect(Object.fromEntries(lastHeaders())).toMatchObject({ token: 'secret', application: 'app' })

  // `noToken: false` is what leaves the token out, despite its name; the option defaults to true.
  await request.get('a/b', {}, { noToken: false, platform: false, headers: { 'x-own': '1' } })
  expect(['token', 'application', 'x-own'].map(name => lastHeaders().has(name))).toEqual([false, false, true])

  // The client stays the same while the token goes, which shows that storage is read at each call
  // and not when the client is built.
  localStorage.removeItem('token')
  await request.get('a/b')
  expect(lastHeaders().has('token')).toBe(false)
})

// Success and failure both end up as one text to compare: the reply's `msg`, or the error as
// `name: message`. A code of `'0'` counts as 0, and the second and fourth cases show the wording
// used when `msg` is missing.
test.each([
  ['a number', { code: 0, msg: '已保存' }, '已保存'],
  ['a text', { code: '0' }, '操作成功'],
  ['a refusal', { code: -1, msg: '余额不足' }, 'ServiceFailure: 余额不足'],
  ['a refusal without a message', { code: 7 }, 'ServiceFailure: 系统错误'],
  ['an error page', '<h1>502</h1>', 'NoReply: 请求失败'],
  ['nothing', 'null', 'NoReply: 请求失败'],
])('reads a reply that says %s', async (_, reply, outcome) => {
  answer(reply)
  expect(await service(told).get('a').then(({ msg }) => msg, String)).toBe(outcome)
})

const route = '/api.php s=user/center'
// A case without a third entry expects a silent console: a refusal and an expired session are
// usable answers. The word `secret` is planted in replies, errors and parameters, and the exact
// match on the warning proves that none of it gets through.
test.each([
  ['a warning before the JSON', () => new Response('Warning: secret in a.php {"code":0}'), `${route}: no usable answer (HTTP 200)`],
  ['an error page', () => new Response('secret', { status: 502 }), `${route}: no usable answer (HTTP 502)`],
  ['another\'s JSON', () => Response.json({ message: 'secret' }, { status: 404 }), `${route}: no usable answer (HTTP 404)`],
  ['silence', () => Promise.reject(new DOMException('secret', 'TimeoutError')), `${route}: no usable answer (TimeoutError)`],
  ['a refusal', () => Response.json({ code: -1, msg: '余额不足' })],
  ['an expired session', () => Response.json({ code: -400 })],
])('the console names the route after %s, and nothing else that was sent or came', async (_, reply, line?) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  send.mockImplementation(async () => reply())
  const call = service(told).get('user/center', { accounts: '13800138000', verify: 'secret' })
  await expect(call).rejects.toMatchObject(line ? { cause: line } : {})
  expect(warn.mock.calls.flat()).toEqual(line ? [line] : [])
  warn.mockRestore()
})

test.each([-400, '-400'])('leads several expired calls (%j) to one sign-in', async code => {
  answer({ code })
  const request = service({ ...told, endsSession: true })
  store('boss_token', 'secret')

  // All three calls set out before any reply is read, so they expire together, across two clients.
  // Each one rejects, hence `allSettled`.
  await Promise.allSettled([request.get('a'), request.get('b'), service(told).get('c')])
  expect(stored('token')).toBeUndefined()
  expect(getters.boss_isLogin).toBe(false)
  expect(notice.value?.text).toBe('登录失效')
  expect(openScreen).toHaveBeenCalledExactlyOnceWith(signIn)
})

test('an expired reply to a former token ends nothing', async () => {
  // The token changes after the request has left with `secret`, so the -400 speaks of a session
  // that is no longer the stored one. The call still fails, already marked as told, and `renewed`
  // survives.
  send.mockImplementation(async () => {
    await Promise.resolve()
    store('token', 'renewed')
    return Response.json({ code: -400 })
  })
  await expect(service(told).get('a')).rejects.toMatchObject({ name: 'SessionOver', isTold: true })
  expect(stored('token')).toBe('renewed')
  expect(openScreen).not.toHaveBeenCalled()
})

test.each([{ code: 0 }, { code: -1 }, '<h1>502</h1>'])('a reply (%j) to another member\'s call is nobody\'s', async reply => {
  answer(reply)
  const call = service(told).get('a')
  // Must come after the call has begun and before its reply is awaited: the turn changes in
  // between, and even a reply of code 0 is then rejected.
  beginTurn()
  await expect(call).rejects.toMatchObject({ name: 'SessionOver', isTold: true })
})

test('an alliance call without a stored token asks to sign in first, and is sent all the same', async () => {
  localStorage.clear()
  answer({ code: 0 })
  // The route opened below carries `union`, so `signInFirst` takes precedence over the client's
  // own `word` and `home`. Without `heldBack` the call goes out as well, which makes two requests
  // in all.
  const request = service({ ...told, signInFirst: { word: 'union', home: '/pages/alliance/settle' } })

  await request.get('a', {}, { noAuth: true })
  expect(openScreen).not.toHaveBeenCalled()
  await request.get('b')
  expect(openScreen).toHaveBeenCalledExactlyOnceWith('/pages/loginAndRegister/login?pagename=union&tourl=/pages/alliance/settle')
  expect(send).toHaveBeenCalledTimes(2)
})
