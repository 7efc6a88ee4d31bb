/*
 * Checks which union calls send the stored token, which open the sign-in once it is gone, and
 * where uploads go and how they end. `fetch`, `upload`, `localFile` and `openScreen` are mocks, so
 * the tests read what was handed to them. Each test starts with a stored token and fake timers.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ipUnionApi } from '@/api/ipmake/alliance'
import { upload } from '@/platform/request'
import { openScreen } from '@/platform/screens'
import { forget, store } from '@/platform/storage'
import * as api from '.'
import { uploadFiles, uploadQrCode } from './file'

vi.mock('@/platform/screens', async original => ({
  ...await original<object>(),
  openScreen: vi.fn(() => Promise.resolve('refused')),
}))
vi.mock('@/platform/media', () => ({ localFile: () => Promise.resolve(new Blob()) }))
vi.mock('@/platform/request', async original => ({ ...await original<object>(), upload: vi.fn() }))

/**
 * Builds a new `Response` for each call, because a body can be read only once and the table's
 * tests call twice.
 */
const send = vi.fn<typeof fetch>(() => Promise.resolve(new Response('{"code":0}')))
vi.stubGlobal('fetch', send)
const uploadAnswers = (reply: object) =>
  vi.mocked(upload).mockResolvedValue({ route: '', status: 200, data: reply })

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  store('token', 'secret')
})

const page = { page: 1, page_size: 20 }

// The two flags are independent: `settleGoodsIndex` sends a stored token but does without one,
// while `settleCate` needs it.
test.each<[what: string, call: () => Promise<unknown>, sendsToken: boolean, asksToSignIn: boolean]>([
  ['a list of companies', () => api.settleGoodsShoplist(page), false, false],
  ['the same on the IP service', () => ipUnionApi.settleGoodsShoplist(page), false, false],
  ['the trades of the home', () => api.settleGoodsIndex({ pid: 0 }), true, false],
  ['the trades of a form, on the same path', () => api.settleCate(), true, true],
  ['a company\'s QR codes', () => api.pluginsactiongoodslist({ type: 'qrcode', shop_id: 1 }), false, false],
  ['one\'s own, on the same path', () => api.settleGoodsGoodslist({ type: 'qrcode' }), true, false],
  ['whether one is settled', () => api.settleIsShop(), true, false],
  ['the team', () => api.shopteamlist(page), true, true],
])('%s', async (_, call, sendsToken, asksToSignIn) => {
  await call()
  expect(new Headers(send.mock.lastCall![1]?.headers).has('token')).toBe(sendsToken)
  // The reply stays `code` 0, so a sign-in that opens now comes from the missing token.
  forget('token')
  await call()
  // Lets delayed work finish, so that an empty list below really means that no screen was opened.
  await vi.runAllTimersAsync()
  expect(vi.mocked(openScreen).mock.calls.flat())
    .toEqual(asksToSignIn ? ['/pages/loginAndRegister/login?pagename=union&tourl=/pages/alliance/settle'] : [])
})

// `url` replaces the usual path in the second row, but with `accept` "video" in the third it is
// ignored.
test.each([
  [{}, 'ueditor/index/path_type/plugins_shop&action=uploadimage&encode=utf-8'],
  [{ url: 'own/path' }, 'own/path'],
  [{ url: 'own/path', accept: 'video' }, 'ueditor/index/path_type/plugins_shop&action=uploadvideo&encode=utf-8'],
])('an upload of %o carries the token of the shared sign-in', async (file, path) => {
  uploadAnswers({ code: 0, data: { url: 'kept.png' } })
  expect(await uploadFiles(file)).toBe('kept.png')
  const { url, headers } = vi.mocked(upload).mock.lastCall![0]
  expect([url.split('/union/api.php?s=')[1], headers?.token]).toEqual([path, 'secret'])
})

test('a QR picture whose session is over leads through the sign-in back to its screen', async () => {
  uploadAnswers({ code: '-400', msg: '请重新登录' })
  await expect(uploadQrCode({})).rejects.toThrow('登录失效')
  await vi.runAllTimersAsync()
  // The QR upload has a `pagename` and return screen of its own, unlike the calls in the table
  // above.
  expect(openScreen).toHaveBeenCalledExactlyOnceWith(
    '/pages/loginAndRegister/login?pagename=video&tourl=/pages/alliance/user/company/edit/qrcode',
  )
})
