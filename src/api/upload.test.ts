/*
 * Checks how an uploader turns a reply into a stored file or an error. The transport is mocked,
 * but the reply's text passes through the real `readBody`, so malformed text is covered too.
 */
import { expect, test, vi } from 'vitest'
import { NoReply, readBody, upload } from '@/platform/request'
import { openScreen } from '@/platform/screens'
import { store } from '@/platform/storage'
import { fileUploader } from './upload'

vi.mock('@/platform/media', () => ({ localFile: () => Promise.resolve(new Blob()) }))
vi.mock('@/platform/request', async original => ({ ...await original<object>(), upload: vi.fn() }))
vi.mock('@/platform/screens', async original => ({
  ...await original<object>(),
  openScreen: vi.fn(() => Promise.resolve('refused')),
}))

const send = () =>
  fileUploader({ address: '/ip', action: () => ({ path: '' }), signIn: { word: 'ip', home: '/home' } })({ fileUrl: 'blob:a' })

function answeredWith(data: string) {
  vi.mocked(upload).mockResolvedValue({ route: '', status: 200, data: readBody(data) })
  return send()
}

test.each(['0', '"0"'])('gives the address and the cover with code %s', async code => {
  expect(await answeredWith(`{"code":${code},"data":{"url":"a.mp4","fpic":"a.png"}}`)).toEqual({ url: 'a.mp4', fpic: 'a.png' })
})

// The service's `msg` wins where there is one, and the default text stands in otherwise. In the
// third row an address doesn't help, since `code` is -1.
test.each([
  ['{"code":0,"data":null}', '上传失败'],
  ['{"code":0,"data":{"url":""}}', '上传失败'],
  ['{"code":-1,"data":{"url":"a"}}', '上传失败'],
  ['{"code":-1,"msg":"图片太大"}', '图片太大'],
  ['null', '上传失败'],
  ['<html>', '上传失败'],
])('counts %s as a failure', (reply, text) => expect(answeredWith(reply)).rejects.toThrow(text))

test('tells of a file that got no reply', async () => {
  // The cause has a different text, so the match below proves that the uploader put its own in
  // place.
  vi.mocked(upload).mockRejectedValue(new NoReply('请求失败'))
  await expect(send()).rejects.toThrow('上传失败')
})

test('an expired session leads to the sign-in', async () => {
  store('token', 'secret')
  await expect(answeredWith('{"code":"-400","msg":"请重新登录"}')).rejects.toThrow('登录失效')
  // `pagename` and `tourl` are the `word` and `home` given in `send`.
  expect(openScreen).toHaveBeenCalledExactlyOnceWith('/pages/loginAndRegister/login?pagename=ip&tourl=/home')
})
