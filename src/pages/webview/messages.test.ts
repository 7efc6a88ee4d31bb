/*
 * Sends texts to the handler from `usePageMessages` as a web page would, and checks what becomes
 * of the storage, the share sheet, the screens and the questions. Only the number lookup and the
 * moves between screens are mocked. Each test starts with a signed-in member and a new handler,
 * because a handler keeps its queue and the token that was declined.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ServiceFailure } from '@/api/call'
import { numberBehind } from '@/api/group/sign-in'
import { notice, questions } from '@/platform/feedback'
import { shownSheet, useShareSheet } from '@/platform/share-sheet'
import { goBack, openScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { usePageMessages } from './messages'

// The rest of the module stays real, since the handler also reads `topScreen` and `stack`.
vi.mock(import('@/platform/screens'), async original => ({ ...await original(), closeScreensBeneath: vi.fn(), goBack: vi.fn(), openScreen: vi.fn() }))
vi.mock(import('@/api/group/sign-in'), async original => ({ ...await original(), numberBehind: vi.fn() }))

const member = '13800138000'
/**
 * A timer fires after the promise callbacks already queued, so one wait lets a chain of messages
 * run until it ends or meets an open question.
 */
const settled = () => new Promise(resolve => setTimeout(resolve))
let onMessage: ReturnType<typeof usePageMessages>

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(numberBehind).mockResolvedValue(member)
  useShareSheet().hide()
  store('token', 'old')
  store('holder', member)
  // Without a screen the handler skips its check of the stack, and `goBack` passes because
  // `topScreen` is undefined too.
  onMessage = usePageMessages()
})

/** What a message has changed. */
async function effects(text: string, isOwn = true) {
  onMessage(text, isOwn)
  await settled()
  // Spreading `false` adds no key, so an effect that didn't happen is absent from the result.
  return {
    ...stored('token') !== 'old' && { token: stored('token') },
    ...shownSheet.value && { shared: shownSheet.value.content },
    ...vi.mocked(openScreen).mock.lastCall && { opened: vi.mocked(openScreen).mock.lastCall![0] },
    ...vi.mocked(goBack).mock.lastCall && { back: true },
  }
}

const record = { path: 'https://a.example/p', query: 'id=1&b=2', title: '标题', desc: '', img: 'https://a.example/i.png' }
const shared = { href: 'https://a.example/p?id=1&b=2', title: '标题', summary: '标题', imageUrl: 'https://a.example/i.png' }

// A value starts after the first `=`, which keeps the padding of `YWJj==`. A route is whatever
// follows `sharePath=`, so `to=a=b` stays whole.
test.each([
  ['setapptoken=abc', { token: 'abc' }],
  ['setapptoken=YWJj==', { token: 'YWJj==' }],
  ['removeapptoken', { token: undefined }],
  ['removeapptoken now', {}],
  [`shareData=${JSON.stringify(record)}`, { shared }],
  [`shareData=${JSON.stringify({ ...record, query: '', desc: '摘要' })}`, { shared: { ...shared, href: 'https://a.example/p?', summary: '摘要' } }],
  ['shareData={"path":"https://a.example/p","title":"标题"}', { shared: { href: 'https://a.example/p?', title: '标题', summary: '标题' } }],
  ['shareData={', {}],
  ['shareData=null', {}],
  ['sharePath=/pages/ip/ipShow?id=1&to=a=b', { opened: '/pages/ip/ipShow?id=1&to=a=b' }],
  ['goBack sharePath=/pages/home/index', { opened: '/pages/home/index' }],
  ['wxShare=1', {}],
])('"%s" from a page of the services', async (text, expected) => {
  expect(await effects(text)).toEqual(expected)
  // The first run has changed what `beforeEach` set up. It is put back so that an effect found
  // below can only come from the second run.
  store('token', 'old')
  store('holder', member)
  useShareSheet().hide()
  vi.clearAllMocks()
  expect(await effects(text, false), 'from any other page').toEqual({})
})

test('any page may close the host', async () => {
  expect(await effects('goBack')).toEqual({ back: true })
  expect(await effects('goBack', false)).toEqual({ back: true })
})

const other = '13800138001'

// The question comes when the token's number is empty or differs from `holder`; a guest has no
// holder, so any number differs. An `answer` of undefined means that no question is expected.
test.each<[what: string, holder: string | undefined, phone: string, answer: boolean | undefined, left: object]>([
  ['the same member\'s keeps all that is hers', member, member, undefined, { token: 'new', draft: true }],
  ['another member\'s finds the phone empty', member, other, true, { token: 'new', draft: false }],
  ['one without a number counts as another\'s', member, '', true, { token: 'new', draft: false }],
  ['another member\'s isn\'t taken unless she agrees', member, other, false, { token: 'old', draft: true }],
  ['a guest agrees too, and keeps what she has begun', undefined, member, true, { token: 'new', draft: true }],
  ['a guest may decline', undefined, member, false, { token: undefined, draft: true }],
])('a new token: %s', async (_, holder, phone, answer, left) => {
  if (!holder) ['token' as const, 'holder' as const].forEach(forget)
  const before = stored('token')
  store('draft_1', { title: '草稿' })
  vi.mocked(numberBehind).mockResolvedValue(phone)
  onMessage('setapptoken=new', true)
  // Sent at once, while the number is still being looked up: it has to wait for the answer, and is
  // followed whichever way that goes.
  onMessage('sharePath=/pages/group/user/index', true)
  await settled()
  const [question] = questions.modals
  if (answer === undefined) expect(question).toBeUndefined()
  else {
    expect(question!.text).toContain(phone || '另一个账号')
    expect(stored('token'), 'nothing is stored before the answer').toBe(before)
    expect(openScreen, 'no screen covers the question').not.toBeCalled()
    question!.answer(answer)
    await settled()
  }
  expect({ token: stored('token'), draft: !!stored('draft_1') }).toEqual(left)
  expect(openScreen).toBeCalledWith('/pages/group/user/index')

  // The declined token is held by one call of `usePageMessages`: the same handler skips it, and a
  // new one asks again.
  if (answer !== false) return
  onMessage('setapptoken=new', true)
  await settled()
  expect(questions.modals, 'what she has declined isn\'t asked again').toEqual([])
  usePageMessages()('setapptoken=new', true)
  await settled()
  expect(questions.modals, 'until she opens the page anew').toHaveLength(1)
  // An unanswered question would stay in `questions.modals` and be the first one that the next
  // test finds.
  questions.modals[0]!.answer(false)
})

test('a token that can\'t be looked up is told, and what follows is heard', async () => {
  // The failure is caught inside the handler, so the queue goes on to `goBack`.
  vi.mocked(numberBehind).mockRejectedValue(new ServiceFailure('系统错误'))
  onMessage('setapptoken=new', true)
  onMessage('goBack', true)
  await settled()
  expect(notice.value).toMatchObject({ text: '系统错误' })
  expect(stored('token')).toBe('old')
  expect(goBack).toBeCalled()
})

test('a sign-out by the page doesn\'t save it the question', async () => {
  vi.mocked(numberBehind).mockResolvedValue(other)
  // The question depends on the number and not on a stored token, so it comes after a sign-out as
  // well.
  onMessage('removeapptoken', true)
  onMessage('setapptoken=theirs', true)
  await settled()
  expect(stored('token')).toBeUndefined()
  questions.modals[0]!.answer(false)
})
