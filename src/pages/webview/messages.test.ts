import { beforeEach, expect, test, vi } from 'vitest'
import { numberBehind } from '@/api/group/sign-in'
import { questions } from '@/platform/feedback'
import { shownSheet, useShareSheet } from '@/platform/share-sheet'
import { goBack, openScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { onMessage } from './messages'

vi.mock(import('@/platform/screens'), async original => ({ ...await original(), closeScreensBeneath: vi.fn(), goBack: vi.fn(), openScreen: vi.fn() }))
vi.mock(import('@/api/group/sign-in'), async original => ({ ...await original(), numberBehind: vi.fn() }))

const member = '13800138000'

beforeEach(() => {
  vi.clearAllMocks()
  vi.mocked(numberBehind).mockResolvedValue(member)
  useShareSheet().hide()
  store('token', 'old')
  store('holder', member)
})

/** What a message has changed. */
async function effects(text: string, isOwn = true) {
  onMessage(text, isOwn)
  await vi.mocked(numberBehind).mock.results[0]?.value
  await Promise.resolve()
  return {
    ...stored('token') !== 'old' && { token: stored('token') },
    ...shownSheet.value && { shared: shownSheet.value.content },
    ...vi.mocked(openScreen).mock.lastCall && { opened: vi.mocked(openScreen).mock.lastCall![0] },
    ...vi.mocked(goBack).mock.lastCall && { back: true },
  }
}

const record = { path: 'https://a.example/p', query: 'id=1&b=2', title: '标题', desc: '', img: 'https://a.example/i.png' }
const shared = { href: 'https://a.example/p?id=1&b=2', title: '标题', summary: '标题', imageUrl: 'https://a.example/i.png' }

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
  store('token', 'old')
  useShareSheet().hide()
  vi.clearAllMocks()
  expect(await effects(text, false), 'from any other page').toEqual({})
})

test('any page may close the host', async () => {
  expect(await effects('goBack')).toEqual({ back: true })
  expect(await effects('goBack', false)).toEqual({ back: true })
})

const settled = () => new Promise(resolve => setTimeout(resolve))
const other = '13800138001'

test.each<[what: string, phone: string, answer: boolean | undefined, left: object]>([
  ['the same member\'s keeps all that is hers', member, undefined, { token: 'new', draft: true }],
  ['another member\'s finds the phone empty', other, true, { token: 'new', draft: false }],
  ['one without a number counts as another\'s', '', true, { token: 'new', draft: false }],
  ['another member\'s isn\'t taken unless she agrees', other, false, { token: 'old', draft: true }],
])('a new token: %s', async (_, phone, answer, left) => {
  store('draft_1', { title: '草稿' })
  vi.mocked(numberBehind).mockResolvedValue(phone)
  const token = `new${answer}${phone}`
  onMessage(`setapptoken=${token}`, true)
  await settled()
  const [question] = questions.modals
  if (answer === undefined) expect(question).toBeUndefined()
  else {
    expect(question!.text).toContain(phone || '另一个账号')
    expect(stored('token'), 'nothing is stored before the answer').toBe('old')
    question!.answer(answer)
    await settled()
  }
  expect({ token: stored('token')?.replace(token, 'new'), draft: !!stored('draft_1') }).toEqual(left)

  if (answer !== false) return
  onMessage(`setapptoken=${token}`, true)
  await settled()
  expect(questions.modals, 'what she has declined isn\'t asked again').toEqual([])
})

test('a token that is taken back while it is asked about isn\'t taken, and a sign-out doesn\'t save the question', async () => {
  onMessage('setapptoken=new', true)
  onMessage('removeapptoken', true)
  await settled()
  expect(stored('token')).toBeUndefined()
  vi.mocked(numberBehind).mockResolvedValue(other)
  onMessage('setapptoken=theirs', true)
  await settled()
  expect(stored('token')).toBeUndefined()
  questions.modals[0]!.answer(false)
})
