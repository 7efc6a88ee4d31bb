/*
 * Checks the assistant's request helpers from the call down to what reaches `fetch` or `upload`:
 * the address and body they build, the single step back after a -101 refusal, and the folder an
 * upload goes to. Timers are faked and the top screen is a plain object that tests swap to play
 * the member moving on. A test sets its answer before it calls.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { hideToast, notice } from '@/platform/feedback'
import { upload } from '@/platform/request'
import { goBack } from '@/platform/screens'
import { commonget, commonpost, shopGet, shopPost, uploadFiles, uploadRolePicture } from '.'

const screen = { value: {} }
vi.mock('@/platform/screens', async original => ({
  ...await original<object>(),
  goBack: vi.fn(),
  // A getter, because the mock's factory runs while the imports load, before `screen` is
  // initialised; a plain property would read it too early.
  get topScreen() {
    return screen
  },
}))
vi.mock('@/platform/media', () => ({ localFile: () => Promise.resolve(new Blob()) }))
vi.mock('@/platform/request', async original => ({ ...await original<object>(), upload: vi.fn() }))

const send = vi.fn<typeof fetch>()
/**
 * Builds a new response for each call, since a body can be read only once and one test sends two
 * calls.
 */
const answer = (reply: object) => send.mockImplementation(() => Promise.resolve(Response.json(reply)))
const shop = { pluginsname: 'shop', pluginscontrol: 'index', pluginsaction: 'info' }

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', send)
  vi.clearAllMocks()
  // Needs a new object for each test: the helpers remember the screens they are already leaving,
  // and a reused one would get no second step back.
  screen.value = {}
  hideToast()
})

// The second case shows that a caller's own `s` replaces the path, as the parameters are spread
// after it. A GET has no body, a POST without fields sends `{}`.
test.each([
  ['?s=/order/pay&ids=3', undefined, () => commonget('/order/pay', { ids: 3 })],
  ['?s=c/d', undefined, () => commonget('a/b', { s: 'c/d' })],
  ['?s=a/b', {}, () => commonpost('a/b')],
  ['?s=a/b&wd=1%262', {}, () => commonpost('a/b', { wd: '1&2' })],
  [`?s=plugins/index&${new URLSearchParams(shop)}&id=1`, undefined, () => shopGet('index', 'info', { id: 1 })],
  ['?s=plugins/index', { ...shop, id: 1 }, () => shopPost('index', 'info', { id: 1 })],
])('asks %s', async (query, body, call) => {
  answer({ code: 0 })
  await call()
  const [address, request] = send.mock.lastCall!
  expect(String(address).split('api.php')[1]).toBe(query)
  expect(request?.body && JSON.parse(request.body as string)).toEqual(body)
})

test.each([[-101, 1], ['-101', 1], [-1, 0]])('two calls refused with %j take %i steps back', async (code, steps) => {
  answer({ code, msg: '文章已删除' })
  await Promise.all(['a/b', 'c/d'].map(path => expect(commonget(path)).rejects.toThrow('文章已删除')))
  expect(notice.value?.text).toBe(steps ? '文章已删除' : undefined)
  // Stops one millisecond short of the delay of 1000, so that the next advance pins it exactly.
  vi.advanceTimersByTime(999)
  expect(goBack).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(goBack).toHaveBeenCalledTimes(steps)
})

test('a member who has left the refused screen by herself stays where she is', async () => {
  answer({ code: -101 })
  await expect(commonget('a/b')).rejects.toThrow()
  // The member moves on between the refusal and the timer, which then finds another screen on top.
  screen.value = {}
  vi.advanceTimersByTime(1000)
  expect(goBack).not.toHaveBeenCalled()
})

// The second case passes a `url` of its own, and the folder stays `plugins_shop` all the same.
test.each([
  ['seek/avatar/', 'uploadimage', () => uploadRolePicture({ fileUrl: 'blob:a' })],
  ['plugins_shop', 'uploadvideo', () => uploadFiles({ fileUrl: 'blob:a', accept: 'uploadvideo', url: 'elsewhere' })],
])('uploads into %s', async (folder, action, call) => {
  vi.mocked(upload).mockResolvedValue({ route: '', status: 200, data: { code: 0, data: { url: 'stored' } } })
  expect(await call()).toBe('stored')
  expect(vi.mocked(upload).mock.lastCall?.[0]).toMatchObject({
    url: expect.stringContaining(`?s=ueditor/index/path_type/${folder}&encode=utf-8`),
    fields: { action, is_get_copy: '0' },
    headers: { token: '' },
  })
})
