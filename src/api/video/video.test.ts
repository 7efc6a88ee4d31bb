/*
 * Checks the queries that the short-video calls build, how legacy replies are judged, and what
 * uploads do when a session expires or a reply names no file. Requests end in a mocked `fetch` or
 * `upload`, whose reply a test sets before it calls.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { uploadLegacyFile } from '@/api/legacy/file'
import { dspGuanzhu, dspShowIssue } from '@/api/legacy/videos'
import { upload } from '@/platform/request'
import { openScreen } from '@/platform/screens'
import { store } from '@/platform/storage'
import * as api from '.'
import { uploadFiles, uploadWorkVideo } from './file'

vi.mock('@/platform/screens', async original => ({
  ...await original<object>(),
  openScreen: vi.fn(() => Promise.resolve('refused')),
}))
vi.mock('@/platform/media', () => ({ localFile: () => Promise.resolve(new Blob()) }))
vi.mock('@/platform/request', async original => ({ ...await original<object>(), upload: vi.fn() }))

const send = vi.fn<typeof fetch>()
vi.stubGlobal('fetch', send)
const answer = (reply: object) => send.mockImplementation(() => Promise.resolve(new Response(JSON.stringify(reply))))
const uploadAnswers = (reply: object) =>
  vi.mocked(upload).mockResolvedValue({ route: '', status: 200, data: reply })

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  // A test may replace the reply, so the plain success is set again before each.
  answer({ code: 0 })
})

/**
 * `&`, `=`, `#` and the space in the title would break the query if they were not encoded.
 */
const post = { dsp_type: '1', image: 'a,b,', classid: '2', classid_sub: '21', title: '茶&s=酒 #1', content: '', collection_id: '' } as const

// Query values are compared as text: `browse_type` 3 becomes "3" and the list `[7, 8]` its JSON
// text. For the goods only `s` may appear.
test.each<[what: string, call: () => Promise<unknown>, query: object]>([
  ['one\'s own profile', () => api.myVideoInfo(), { s: 'video/my' }],
  [
    'a post',
    () => api.videoIssue({ ...post, browse_type: 3, browse: [7, 8] }),
    { s: 'video/issue', ...post, browse_type: '3', browse: '[7,8]' },
  ],
  ['a new order', () => api.updateCollectionSort('[{"id":1}]'), { s: 'video/collectionupdatesort', data: '[{"id":1}]' }],
  ['goods, whose fields are in the body', () => api.videogoodsget({ page: 1, page_size: 20, keyword: '' }), { s: 'video/goodsget' }],
])('the query of %s', async (_, call, query) => {
  await call()
  // Compares the whole decoded query, so a field too many fails as well as one missing.
  expect(Object.fromEntries(new URL(String(send.mock.lastCall![0])).searchParams)).toEqual(query)
})

test('legacy publishing succeeds by `status`, following by `error`', async () => {
  const work = { pdes: '', fvideo: 'a', fvpic: 'b', classid: 2 }
  // One reply serves both calls: `status` 0 refuses the publishing, while `error` 0 accepts the
  // following.
  answer({ error: 0, status: 0 })
  await expect(dspShowIssue(work)).rejects.toThrow()
  await expect(dspGuanzhu({ uuid: 1 })).resolves.toBeDefined()
  answer({ status: 1, tid: 5 })
  await expect(dspShowIssue(work)).resolves.toMatchObject({ data: { tid: 5 } })
})

test('an expired session opens the sign-in from every upload', async () => {
  uploadAnswers({ code: '-400', msg: '请重新登录' })
  for (const send of [uploadFiles, uploadWorkVideo]) {
    // The token and the call count are set anew for each uploader, so that the count below belongs
    // to one upload.
    store('token', 'secret')
    vi.mocked(openScreen).mockClear()
    await expect(send({ fileUrl: 'blob:1' })).rejects.toThrow('登录失效')
    expect(openScreen).toHaveBeenCalledOnce()
  }
})

// A refusal, a reply without files, and a file whose address is empty all have to fail.
test.each([{ error: 1 }, { files: [] }, { files: [{ url: '' }] }])('a legacy upload answered with %j fails', async reply => {
  uploadAnswers(reply)
  await expect(uploadLegacyFile({ fileUrl: 'blob:1' })).rejects.toThrow('上传失败')
})
