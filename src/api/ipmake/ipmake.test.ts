/*
 * Checks what the IP service's functions send and which replies they accept. Ordinary calls end in
 * the stubbed `fetch`, uploads in the mocked `upload`, and the tests read the last call of either.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { upload } from '@/platform/request'
import { forget, store } from '@/platform/storage'
import * as api from '.'

vi.mock('@/platform/media', () => ({ localFile: () => Promise.resolve(new Blob()) }))
vi.mock('@/platform/request', async original => ({ ...await original<object>(), upload: vi.fn() }))

const send = vi.fn<typeof fetch>()
vi.stubGlobal('fetch', send)
/**
 * A response's body can be read once, so each call gets a new one.
 */
const answers = (reply: object) => send.mockImplementation(() => Promise.resolve(Response.json(reply)))

beforeEach(() => {
  vi.clearAllMocks()
  store('token', 'secret')
})

test('-102 is an answer to the exchange alone, which carries the token', async () => {
  const reply = { code: -102, msg: '请先制作', data: { content: ['还没有IP'] } }
  answers(reply)
  expect(await api.pluginsactioninterchange({ to_shop_id: 7, type: 'invite' })).toEqual(reply)
  expect(new Headers(send.mock.lastCall![1]?.headers).get('token')).toBe('secret')
  // The same reply fails here, because `pluginsactioninterchange` alone names -102 as an answer.
  await expect(api.pluginsindexnewsfavor({ id: 7 })).rejects.toThrow('请先制作')
})

test('the brand publicity is sent as a bare list', async () => {
  answers({ code: 0 })
  const blank = { id: '', type: '', cover: '', images_url: '', is_top: false }
  await api.pluginsindexgoodsbatch([blank])
  // The list itself is the body, with no key around it, and empty fields are sent too.
  expect(JSON.parse(send.mock.lastCall![1]?.body as string)).toEqual([blank])
})

test.each<[path: string, tokenOfAGuest: string | undefined, send: () => Promise<unknown>]>([
  ['ueditor/index/path_type/plugins_shop&action=uploadimage&encode=utf-8', '', () => api.uploadFiles({})],
  ['ueditor/index/path_type/plugins_shop&action=uploadvideo&encode=utf-8', '', () => api.uploadFiles({ accept: 'video', url: 'own' })],
  ['ueditor/index&path_type=ip&action=uploadimage&encode=utf-8', undefined, () => api.uploadFilePromise({})],
  ['ueditor/index&path_type=dsp&action=uploadvideo&encode=utf-8', undefined, () => api.uploadBrandVideo({})],
])('an upload to %s', async (path, token, send) => {
  // Without a stored token, `uploadFiles` sends an empty one, as `blankToken` asks, and the other
  // two send none.
  forget('token')
  vi.mocked(upload).mockResolvedValue({ route: '', status: 200, data: { code: 0, data: { url: 'kept' } } })
  await send()
  // What follows `?s=` is compared, whatever the host.
  const { url, headers } = vi.mocked(upload).mock.lastCall![0]
  expect([url.split('/ip/api.php?s=')[1], headers?.token]).toEqual([path, token])
})
