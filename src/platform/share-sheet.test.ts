/*
 * Swaps the phone's share function for a fake, opens the sheet, picks a target and checks what the
 * asker and the toast say.
 */
import { expect, test, vi } from 'vitest'
import { hideToast, notice } from './feedback'
import { phone, usePhone } from './phone'
import { shareWith, useShareSheet } from './share-sheet'

const target = { provider: 'weixin', scene: 'WXSceneSession' } as const

test.each([
  ['shared', undefined, undefined],
  ['cancelled', new DOMException('', 'AbortError'), undefined],
  ['failed', new Error('no WeChat'), '分享失败'],
])('a share that ends %s is told so', async (outcome, failure, told) => {
  // The notice outlasts a case, so a toast left over would be read as this one's.
  hideToast()
  const share = vi.fn(() => failure ? Promise.reject(failure) : Promise.resolve())
  usePhone({ ...phone, share })
  const done = vi.fn()
  const sheet = useShareSheet()

  sheet.show({ content: { href: 'https://a.example', title: '标题' } }, done)
  expect(sheet.isShow).toBe(true)
  await shareWith(target)

  expect(sheet.isShow).toBe(false)
  expect(share).toHaveBeenCalledWith({ type: 0, href: 'https://a.example', title: '标题', summary: '', imageUrl: '' }, target)
  // Exactly one call: shareWith takes the request out before it waits, so nothing is left for
  // hide() to cancel.
  expect(done.mock.calls).toEqual([[outcome]])
  expect(notice.value?.text).toBe(told)
})
