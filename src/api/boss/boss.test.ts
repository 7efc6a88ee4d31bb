/*
 * Checks which identifying headers the recruitment calls send, and where and with what token
 * uploads go. The header tests run the real client down to a stubbed `fetch`, while the upload
 * tests stop at a mocked `upload` and read its arguments.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { upload as send } from '@/platform/request'
import { store } from '@/platform/storage'
import { commit } from '@/store'
import * as api from '.'
import { upload, uploadFiles } from './file'

vi.mock('@/platform/media', () => ({ localFile: () => Promise.resolve(new Blob()) }))
// Only `upload` is replaced; `request` stays real, or the header tests would never reach `fetch`.
vi.mock('@/platform/request', async original => ({ ...await original<object>(), upload: vi.fn() }))

/**
 * Builds a new `Response` for each call, since a body can be read only once.
 */
const fetched = vi.fn<typeof fetch>(() => Promise.resolve(new Response('{"code":0}')))
vi.stubGlobal('fetch', fetched)
const uploadAnswers = (data: object) => vi.mocked(send).mockResolvedValue({ route: '', status: 200, data })
const sent = () => vi.mocked(send).mock.lastCall![0]

beforeEach(() => {
  // The two tokens differ so that an upload's header shows which one was taken.
  store('token', 'shared')
  commit('UPDATE_TOKEN', { token: 'own' })
})

test.each([
  ['userinfo', api.userinfo, ['application', 'token']],
  ['login', () => api.login({ accounts: '', pwd: '', verify: '', type: 'sms', uuid: '' }), ['application']],
  ['userIdentitysave', () => api.userIdentitysave({ identity: 1 }), ['token']],
  ['loginVerify', () => api.loginVerify({ mobile: '' }), []],
  ['bannerIndex', () => api.bannerIndex({ func: '888', identity: 1 }), []],
])('%s tells no more of its caller than it should', async (_, call, headers) => {
  await call()
  // Both lists are sorted, so order is ignored but an extra header fails: the login row allows
  // just application, content-type and packageinfo.
  expect(Object.keys(fetched.mock.lastCall![1]!.headers!).sort()).toEqual([...headers, 'content-type', 'packageinfo'].sort())
})

test('a picture goes up with the shared token, and its reply is the address', async () => {
  uploadAnswers({ code: 0, data: 'a.png' })
  expect(await upload({ fileUrl: 'blob:a' })).toEqual({ url: 'a.png' })
  expect(sent()).toMatchObject({ field: 'file', headers: { token: 'shared' }, url: expect.stringMatching(/s=Personal\/userAvatarUpload$/) })
})

test('a video takes its own action, whatever path is named', async () => {
  uploadAnswers({ code: 0, data: { url: 'a.mp4' } })
  expect(await uploadFiles({ fileUrl: 'blob:a', accept: 'video', url: 'other' })).toBe('a.mp4')
  expect(sent()).toMatchObject({ field: 'upfile', url: expect.stringContaining('plugins_shop&action=uploadvideo') })
  expect(sent().headers).toEqual({ token: 'shared', application: 'app' })
})
