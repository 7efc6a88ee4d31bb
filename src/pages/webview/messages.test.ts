import { beforeEach, expect, test, vi } from 'vitest'
import { shownSheet, useShareSheet } from '@/platform/share-sheet'
import { goBack, openScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { onMessage } from './messages'

vi.mock(import('@/platform/screens'), async original => ({ ...await original(), goBack: vi.fn(), openScreen: vi.fn() }))

beforeEach(() => {
  vi.clearAllMocks()
  useShareSheet().hide()
  store('token', 'old')
})

/** What a message has changed. */
function effects(text: string, isOwn = true) {
  onMessage(text, isOwn)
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
])('"%s" from a page of the services', (text, expected) => {
  expect(effects(text)).toEqual(expected)
  store('token', 'old')
  useShareSheet().hide()
  vi.clearAllMocks()
  expect(effects(text, false), 'from any other page').toEqual({})
})

test('any page may close the host', () => {
  expect(effects('goBack')).toEqual({ back: true })
  expect(effects('goBack', false)).toEqual({ back: true })
})
