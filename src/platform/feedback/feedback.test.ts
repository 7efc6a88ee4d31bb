/*
 * Drives the feedback state through bare screens that open and close over each other, and reads
 * back what the top one would show. The slot for notices, the queues of questions and the set of
 * taps are module-wide, so they outlast each test.
 */
import { expect, test } from 'vitest'
import { onScreen, settle } from '../../../tests/on-screen'
import { isWaiting, nextOf, notice, questions, showLoading, showModal, toast, whileWaiting } from '.'

test('a mask and a question go with the screen that began them, a toast stays', async () => {
  const { close, screen } = onScreen(() => null)
  showLoading()
  const answer = showModal({ text: '确定删除吗？' })
  const next = onScreen(() => null)
  await settle()
  // Both are only filtered out here: each still holds the first screen, which isn't on top.
  expect([notice.value, nextOf(questions.modals)]).toEqual([undefined, undefined])

  next.close()
  await settle()
  expect([notice.value?.icon, nextOf(questions.modals)?.text]).toEqual(['loading', '确定删除吗？'])

  // Takes the slot from the mask and names no screen, so closing can't hide it.
  toast('保存成功')
  close()
  expect(await answer).toBeUndefined()
  // `ask` returns before queueing, as the stack no longer has this screen.
  expect(await showModal({ text: '已删除，返回列表吗？' }, screen), 'a question after a late reply').toBeUndefined()
  expect(notice.value?.text).toBe('保存成功')
})

test('a toast without text shows nothing, and ends the mask', () => {
  onScreen(() => null)
  showLoading()
  toast('')
  expect(notice.value).toBeUndefined()
})

test('a tap that nobody answers shows on its own screen alone', async () => {
  onScreen(() => null)
  // Never settles, so the tap stays in the set; awaiting it would hang the test.
  void whileWaiting(new Promise(() => undefined))
  expect(isWaiting.value).toBe(true)
  const next = onScreen(() => null)
  expect(isWaiting.value).toBe(false)
  next.close()
  expect(isWaiting.value).toBe(true)
})
