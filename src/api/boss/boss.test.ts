import { beforeEach, expect, test, vi } from 'vitest'
import { toast } from '@/platform/feedback'
import { chooseFiles } from '@/platform/media'
import { upload as send } from '@/platform/request'
import { store } from '@/platform/storage'
import { commit } from '@/store'
import * as api from '.'
import { upload, uploadFiles } from './file'

vi.mock('@/platform/feedback')
vi.mock('@/platform/media')
vi.mock('@/platform/request', async original => ({ ...await original<object>(), upload: vi.fn() }))

const fetched = vi.fn<typeof fetch>(() => Promise.resolve(new Response('{"code":0}')))
vi.stubGlobal('fetch', fetched)
const uploadAnswers = (data: string) => vi.mocked(send).mockResolvedValue({ status: 200, data })
const sent = () => vi.mocked(send).mock.lastCall![0]

beforeEach(() => {
  vi.mocked(toast).mockClear()
  vi.mocked(chooseFiles).mockResolvedValue(['blob:a'])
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
  expect(Object.keys(fetched.mock.lastCall![1]!.headers!)).toEqual(['content-type', ...headers, 'packageinfo'])
})

test('a picture goes up with the token of the own session', async () => {
  uploadAnswers('{"code":0,"data":"a.png"}')
  expect((await upload()).data).toBe('a.png')
  expect(sent()).toMatchObject({ field: 'file', headers: { token: 'own' }, url: expect.stringMatching(/s=Personal\/userAvatarUpload$/) })
})

test('a video takes its own action, whatever path is named', async () => {
  uploadAnswers('{"code":0,"data":{"url":"a.mp4"}}')
  expect(await uploadFiles({ fileData: { url: 'blob:a' }, accept: 'video', url: 'other' })).toBe('a.mp4')
  expect(sent()).toMatchObject({ field: 'upfile', url: expect.stringContaining('plugins_shop&action=uploadvideo') })
  expect(sent().headers).toEqual({ token: 'own', application: 'app' })
})

test.each([
  ['{"code":-1,"msg":"图片太大"}', '图片太大'],
  ['{"code":"0","data":{"url":"a"}}', '上传失败'],
  ['{"code":0,"msg":"success","data":null}', '上传失败'],
  ['<html>', '上传失败'],
])('%s is a failure, which only the picture upload tells', async (reply, text) => {
  uploadAnswers(reply)
  await expect(uploadFiles({})).rejects.toThrow('上传失败')
  await expect(upload()).rejects.toThrow('上传失败')
  expect(toast).toHaveBeenCalledExactlyOnceWith(text, { duration: 2000 })
})
