import { expect, test, vi } from 'vitest'
import { upload } from '@/platform/request'
import { askToSignIn } from './service'
import { fileUploader } from './upload'

vi.mock('@/platform/media')
vi.mock('@/platform/request')
vi.mock('./service', async original => ({ ...await original<object>(), askToSignIn: vi.fn() }))

function answeredWith(data: string) {
  vi.mocked(upload).mockResolvedValue({ status: 200, data })
  const send = fileUploader({ address: '/ip', action: () => ({ path: '' }), signIn: { word: 'ip', home: '/home' } })
  return send({ fileUrl: 'blob:a' })
}

test.each(['0', '"0"'])('gives the address and the cover with code %s', async code => {
  expect(await answeredWith(`{"code":${code},"data":{"url":"a.mp4","fpic":"a.png"}}`)).toEqual({ url: 'a.mp4', fpic: 'a.png' })
})

test.each(['{"code":0,"data":null}', '{"code":0,"data":{"url":""}}', '{"code":-1,"data":{"url":"a"}}', 'null', '<html>'])(
  'counts %s as a failure',
  reply => expect(answeredWith(reply)).rejects.toThrow('上传失败'),
)

test('an expired session leads to the sign-in', async () => {
  await expect(answeredWith('{"code":"-400","msg":"请重新登录"}')).rejects.toThrow('请重新登录')
  expect(askToSignIn).toHaveBeenCalledExactlyOnceWith('ip', '/home')
})
