import { expect, test, vi } from 'vitest'
import { plainCalls } from './portal'

test('a page of the directory counts whatever the reply\'s code says; a refusal without one fails', async () => {
  const reply = (body: object) => vi.stubGlobal('fetch', () => Promise.resolve(new Response(JSON.stringify(body))))
  const { courses } = plainCalls('https://service.example')
  reply({ code: 1, msg: '', data: { data: [{ id: 5 }] } })
  expect((await courses({ category_id: 1, page: 1 })).data.data).toEqual([{ id: 5 }])
  reply({ code: 1, msg: '服务繁忙' })
  await expect(courses({ category_id: 1, page: 1 })).rejects.toThrow('服务繁忙')
})
