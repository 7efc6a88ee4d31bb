import { expect, test, vi } from 'vitest'
import { told, TooLong } from './failures'
import { notice } from './feedback'
import { beforeRequest, longestText, NoReply, readBody, request, withQuery } from './request'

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

test('a list of records or texts is read without its empty entries; one of figures keeps them', () => {
  expect(readBody('{"menu": [null, {"id": 1, "items": [{"id": 2}, null]}], "images": ["a.png", null], "days": [3, null, 4], "none": null}'))
    .toEqual({ menu: [{ id: 1, items: [{ id: 2 }] }], images: ['a.png'], days: [3, null, 4], none: null })
})

test('a text that no address can hold is not sent, and says so in its own words', async () => {
  const send = vi.fn<typeof fetch>().mockImplementation(async () => new Response('{}'))
  vi.stubGlobal('fetch', send)
  const write = (length: number) => request({ url: 'https://s.test/?s=a', data: { image: 'a'.repeat(1000), txt: '字'.repeat(length) } })

  await write(longestText)
  expect(send).toHaveBeenCalledOnce()
  const failure = await told(write(900), '操作失败').catch((reason: unknown) => reason)
  expect(failure).toBeInstanceOf(TooLong)
  expect(notice.value?.text).toBe('文字太长，无法发送')
  expect(send).toHaveBeenCalledOnce()

  // A body has room.
  await request({ url: 'https://s.test/?s=a', method: 'POST', data: { txt: '字'.repeat(900) } })
  expect(send).toHaveBeenCalledTimes(2)
})
