/*
 * Checks how addresses are built, how bodies are read and how failures are told apart, with fetch
 * stubbed wherever a call is made. Interceptors stay in a list that the request module keeps, so
 * the one added for a single test also changes the addresses of later calls.
 */
import { expect, test, vi } from 'vitest'
import { told } from './failures'
import { notice } from './feedback'
import { beforeRequest, NoReply, readBody, request, withQuery } from './request'

test.each([
  ['https://s.test/api.php?s=plugins/index&pluginsname=shop', { page: 1 }, '…&page=1'],
  ['https://s.test/list', { word: 'a&b=c#%', gone: undefined, none: null }, '…?word=a%26b%3Dc%23%25'],
  ['https://s.test/list', { ids: [1, 2] }, '…?ids=%5B1%2C2%5D'],
  ['https://s.test/list?url=https%3A%2F%2Fx', {}, '…'],
])('appends to %s', (url, data, expected) => {
  expect(withQuery(url, data)).toBe(expected.replace('…', url))
})

test('any status is a reply, silence is a failure, and the data follow what an interceptor adds', async () => {
  const send = vi.fn<typeof fetch>().mockResolvedValueOnce(new Response('not here', { status: 404 }))
    .mockRejectedValueOnce(new DOMException('signal timed out', 'TimeoutError'))
  vi.stubGlobal('fetch', send)
  beforeRequest(url => `${url}&client=ios`)

  // The interceptor runs before the data are appended and neither replaces the other, so client
  // stands in the address twice; in r the slash is kept and only "&" is escaped.
  const options = { url: 'https://s.test/?s=a', data: { client: 'pc', r: 'a/b&c' } }
  expect(await request(options)).toMatchObject({ status: 404, data: 'not here' })
  expect(send.mock.lastCall?.[0]).toBe('https://s.test/?s=a&client=ios&client=pc&r=a/b%26c')
  await expect(request(options)).rejects.toBeInstanceOf(NoReply)
})

test('a list of records or texts is read without its empty entries; one of figures keeps them', () => {
  // Lists are filtered from the inside out. The figure 3 makes days keep its null, and the null of
  // "none" is no list entry.
  expect(readBody('{"menu": [null, {"id": 1, "items": [{"id": 2}, null]}], "images": ["a.png", null], "days": [3, null, 4], "none": null}'))
    .toEqual({ menu: [{ id: 1, items: [{ id: 2 }] }], images: ['a.png'], days: [3, null, 4], none: null })
})

test.each([414, 431])('an address that is too long for the server (%i) says so in words that no screen has better', async status => {
  vi.stubGlobal('fetch', vi.fn<typeof fetch>().mockResolvedValue(new Response('', { status })))
  // The failure is thrown inside request's own try, whose catch passes it on instead of making it
  // a NoReply.
  const failure = await told(request({ url: 'https://s.test/?s=a' }), '操作失败').catch((reason: unknown) => reason)
  expect([failure instanceof NoReply, notice.value?.text]).toEqual([false, '文字太长，无法发送'])
})

test.each([[true, '请求失败', true], [false, '没有网络，请稍后再试', false]])('a silence with the network on: %s', async (isOnline, text, isUnclear) => {
  vi.stubGlobal('fetch', vi.fn<typeof fetch>().mockRejectedValue(new TypeError('Failed to fetch')))
  // request reads the network's state before it calls fetch, so this must be in place first.
  const network = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline)
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  await expect(request({ url: 'https://s.test/?s=a' })).rejects.toMatchObject({ message: text, isUnclear })
  expect(warn).toHaveBeenCalledTimes(isOnline ? 1 : 0)
  network.mockRestore()
  warn.mockRestore()
})
