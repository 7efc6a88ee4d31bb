import { expect, test, vi } from 'vitest'
import { beforeRequest, NoReply, request, withQuery } from './request'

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

  const options = { url: 'https://s.test/?s=a', data: { client: 'pc', r: 'a/b&c' } }
  expect(await request(options)).toMatchObject({ status: 404, data: 'not here' })
  expect(send.mock.lastCall?.[0]).toBe('https://s.test/?s=a&client=ios&client=pc&r=a/b%26c')
  await expect(request(options)).rejects.toBeInstanceOf(NoReply)
})
