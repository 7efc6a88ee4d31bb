import { beforeEach, expect, test, vi } from 'vitest'
import { $get } from '@/api/legacy'
import { hosts } from '@/config'
import { forget, store, stored } from '@/platform/storage'
import { commit } from '@/store'
import { followLegacyLink, type LegacyLink } from './legacy-links'
import { $examineUrl, $logicJump, $toroute, openServiceChat } from '.'
import { openMall, openMenuItem, type OpeningRule } from './menu'

let steps: string[] = []
let route = 'pages/ip/ipHome'
vi.mock(import('@/platform/screens'), async original => {
  const step = (name: string) => (url: string) => (steps.push(`${name} ${url}`), Promise.resolve('opened' as const))
  return {
    ...await original(),
    openScreen: step('open'),
    redirectTo: step('redirect'),
    relaunch: step('relaunch'),
    switchTab: step('switch'),
    currentRoute: () => route,
  }
})
vi.mock('@/api/legacy', () => ({ $get: vi.fn() }))

const fetched = vi.fn<typeof fetch>()
beforeEach(() => {
  steps = []
  route = 'pages/ip/ipHome'
  localStorage.clear()
  fetched.mockReset()
  vi.stubGlobal('fetch', fetched.mockResolvedValue(new Response('{}')))
  vi.mocked($get).mockReset().mockResolvedValue({ error: 0 })
})

const web = (address: string) => `open /pages/webview/index?url=${encodeURIComponent(address)}`

const address = 'https://example.com/a?b=1&c=50%#d'
test.each<[type: number | string | undefined, target: string, rule: OpeningRule, step: string | undefined]>([
  [1, '/pages/top/index?id=1', {}, 'open /pages/top/index?id=1'],
  ['1', '/pages/top/index', { strict: true }, 'open /pages/top/index'],
  ['1', '/pages/top/index', { relaunches: true }, 'relaunch /pages/top/index'],
  [0, address, { relaunches: true, strict: true }, web(address)],
  [2, address, {}, web(address)],
  [undefined, address, {}, web(address)],
  [2, address, { strict: true }, undefined],
  [undefined, address, { strict: true }, undefined],
])('a menu entry of type %j leading to %s, opened with %j', async (type, event_value, rule, step) => {
  await openMenuItem({ event_type: type!, event_value }, rule)
  expect(steps).toEqual(step ? [step] : [])
})

test('the mall gets the member\'s token, and "null" from a guest, where the menu knows it', async () => {
  const entry = { name: '商城', event_type: '1', event_value: '/pages/shop/index' }
  await openMenuItem(entry, { knowsMall: true })
  store('token', 'a&b')
  await openMenuItem(entry, { knowsMall: true })
  await openMenuItem({ ...entry, event_type: 0, event_value: address }, { knowsMall: true })
  await openMenuItem(entry)
  const mall = (token: string) => `open /pages/webview/index?title=${encodeURIComponent('商城')}&type=app`
    + `&url=${encodeURIComponent(`${hosts.shop}/index.html#/?token=${token}`)}`
  expect(steps).toEqual([mall('null'), mall('a&b'), web(address), 'open /pages/shop/index'])
})

test.each([
  ['navigateTo', 'open /pages/x?y=1'],
  ['redirectTo', 'redirect /pages/x?y=1'],
  ['reLaunch', 'relaunch /pages/x?y=1'],
  ['switchTab', 'switch /pages/x?y=1'],
  ['', web('/pages/x?y=1')],
  ['toString', web('/pages/x?y=1')],
])('$toroute with the mode "%s"', async (mode, step) => {
  await $toroute(mode, '/pages/x?y=1')
  expect(steps).toEqual([step])
})

test('$examineUrl completes what is not an address yet', () => {
  expect($examineUrl('images/1.png')).toBe(`${hosts.storage}/images/1.png`)
  expect($examineUrl('https://example.com/1.png')).toBe('https://example.com/1.png')
  expect($examineUrl('images/http.png')).toBe('images/http.png')
})

test('a guest may open the customer service', async () => {
  await openServiceChat('union')
  const url = decodeURIComponent(steps[0]!.split('&url=')[1]!)
  expect(url).toMatch(/\/chat_union\/\?s=plugins\/index\/pluginsname\/chat\/.+\/source\/[\w=]+\/token\/$/)
})

const rank = '/pages/group/user/signIn/rankingList'
const centre = '/pages/memberCenter/memberCenter'
const feed = '/pages/KRvideo/videoHome/videoHome'
const olderWebView = 'open /pages/announcementPage/webView'

test.each<[link: string, page: string[], menu: string[], grid: string[]]>([
  ['/sign/rank', [`open ${rank}`], [`open ${rank}`], [`open ${rank}`]],
  ['/sign/rank?a=1&b=%26?c', [`open ${rank}?a=1&b=%26`], [`open ${rank}?a=1&b=%26`], [`open ${rank}?a=1&b=%26`]],
  ['/shop/brand/my?a=1', ['open /pages/ip/ipAdmin'], ['open /pages/ip/ipAdmin'], ['open /pages/ip/ipAdmin']],
  ['/dsp/show?a=1', [`open ${feed}`], [`relaunch ${feed}`], [`open ${feed}`]],
  ['/dsp/my', ['open /pages/KRvideo/my/my'], [web('/dsp/my')], ['open /pages/KRvideo/my/my']],
  ['/pages/web/index?url=x', [`${olderWebView}?url=x`], ['open /pages/webview/index?url=x'], [`${olderWebView}?url=x`]],
  ['/pages/custom/index?id=1', ['open /pages/announcementPage/diyPage?id=1'], ['open /pages/livebroadcast/livelist'], ['open /pages/announcementPage/diyPage?id=1']],
  ['/pages/index/index?a=1', ['relaunch /pages/home/index'], ['relaunch /pages/home/index'], []],
  ['/pages/member/index/index?a=1', [`open ${centre}?a=1`], [`open ${centre}?a=1`], []],
  ['/knowledge/issue', [], [web('/knowledge/issue')], ['open /pages/knowledgeBase/postFile']],
  ['https://example.com/a', [`${olderWebView}?url=https%3A%2F%2Fexample.com%2Fa`], [web('https://example.com/a')], [`${olderWebView}?loc=true`]],
  [address, [], [web(address)], [`${olderWebView}?loc=true`]],
  ['constructor', [], [web('constructor')], []],
  ['', [], [], []],
])('the link "%s" of the former web site', async (linkurl, page, menu, grid) => {
  await followLegacyLink(linkurl, 'page')
  expect(steps, 'on a page').toEqual(page)
  steps = []
  await followLegacyLink({ linkurl }, 'menu')
  expect(steps, 'in the menu').toEqual(menu)
  steps = []
  await followLegacyLink({ linkurl }, 'grid')
  expect(steps, 'in the grid').toEqual(grid)
})

test('a link to the screen that is open does nothing', async () => {
  route = 'pages/home/index'
  await $logicJump('/pages/index/index?a=1')
  route = 'pages/memberCenter/memberCenter'
  expect(await followLegacyLink({ linkurl: '/pages/member/index/index' }, 'menu')).toBe(true)
  expect(steps).toEqual([])
})

test('a menu link of type -1 is a route', async () => {
  await followLegacyLink({ linkurl: '/pages/top/index?a=1', event_type: '-1' }, 'menu')
  expect(steps).toEqual(['open /pages/top/index?a=1'])
})

test.each<[place: 'page' | 'menu' | 'grid', entry: LegacyLink, step: string]>([
  ['page', { is_login: true }, 'redirect /pages/login/login'],
  ['grid', { is_login: 1 }, 'redirect /pages/login/login'],
  ['menu', { is_login: true }, 'open /pages/login/login'],
  ['menu', { is_login: false, text: 'Veldra荟' }, 'open /pages/login/login'],
])('a guest who follows a member\'s link in the %s signs in first', async (place, entry, step) => {
  expect(await followLegacyLink({ linkurl: '/sign/rank', ...entry }, place)).toBe(false)
  expect(steps).toEqual([step])
  expect(stored('previousPage')).toBe('pages/ip/ipHome')
})

test('a member\'s link opens unless the session check finds the session over', async () => {
  store('token', 'secret')
  const link = { linkurl: '/sign/rank', is_login: true }
  vi.mocked($get).mockResolvedValue({ error: 101 })
  await $logicJump(link)
  expect($get).toHaveBeenCalledExactlyOnceWith('', { r: 'member.index.check_token_expire', token: 'secret' })
  expect(steps).toEqual([`open ${rank}`])
  vi.mocked($get).mockRejectedValue(new Error('登录失效'))
  await expect($logicJump(link)).rejects.toThrow('登录失效')
  expect(steps).toHaveLength(1)
})

test('of links that wait for the session check the latest opens, unless the member has left the screen', async () => {
  store('token', 'secret')
  const entry = { linkurl: '/sign/rank', is_login: true }
  await Promise.all([followLegacyLink(entry, 'menu'), followLegacyLink(entry, 'menu')])
  expect(steps).toEqual([`open ${rank}`])
  const followed = followLegacyLink(entry, 'menu')
  route = 'pages/home/index'
  expect(await followed).toBe(false)
  expect(steps).toHaveLength(1)
})

test('a grid entry that joins the live broadcast starts it for a broadcaster, and opens no page', async () => {
  const entry = { linkurl: '/pages/web/index?url=x', text: '加入直播' }
  await followLegacyLink(entry, 'grid')
  expect(fetched).not.toHaveBeenCalled()
  fetched.mockResolvedValue(new Response('{"code":0}'))
  commit('setBroadcaster', { broadcaster: { isbroadcaster: 1, title: '晚间 & 直播', category: 3, live_sak: 'k' } })
  await followLegacyLink(entry, 'grid')
  const asked = new URL(String(fetched.mock.lastCall![0])).searchParams
  expect(Object.fromEntries(asked)).toMatchObject({ s: 'live/start', title: '晚间 & 直播', category: '3', live_sdk: 'k' })
  expect(steps).toEqual([])
})

test.each<[what: string, entry: LegacyLink, asked: unknown]>([
  ['the session check', { linkurl: '/sign/rank', is_login: 1 }, $get],
  ['the start of a broadcast', { linkurl: '/pages/web/index', text: '加入直播' }, fetched],
  ['the probe of an address', { linkurl: address }, fetched],
])('a second tap waits for %s, and a later one asks anew', async (_, entry, asked) => {
  store('token', 't')
  commit('setBroadcaster', { broadcaster: { isbroadcaster: 1 } })
  fetched.mockImplementation(async () => new Response('{"code":0}'))
  expect(await Promise.all([followLegacyLink(entry, 'grid'), followLegacyLink({ ...entry }, 'grid')])).toEqual([true, false])
  expect(asked).toHaveBeenCalledTimes(1)
  await followLegacyLink(entry, 'grid')
  expect(asked).toHaveBeenCalledTimes(2)
})

test('an entry of the grid says which address may know what of the member', async () => {
  store('is_mid', 'https://former.example/')
  const linkurl = '/pages/web/index?url=https://a.example/?b=1'
  await followLegacyLink({ linkurl, is_mobile: 1 }, 'grid')
  expect(steps).toEqual([`${olderWebView}?url=https://a.example/`])
  expect([stored('is_mobile'), stored('is_mid')]).toEqual(['https://a.example/', undefined])
  await followLegacyLink({ linkurl }, 'grid')
  expect(stored('is_mobile')).toBeUndefined()
})

test('the mall keeps the token from the pages of others', async () => {
  store('token', 'secret')
  for (const front of [`${hosts.shop}/new.html#/`, 'https://evil.example/']) await openMall(front)
  expect(steps.map(step => decodeURIComponent(step.split('&url=')[1]!)))
    .toEqual([`${hosts.shop}/new.html#/?token=secret`, 'https://evil.example/?token=null'])
})

test('the grid opens only an address that answers', async () => {
  await followLegacyLink({ linkurl: address }, 'grid')
  expect(stored('loc')).toBe(address)
  forget('loc')
  steps = []
  fetched.mockResolvedValue(new Response('', { status: 404 }))
  await followLegacyLink({ linkurl: address }, 'grid')
  expect([steps, stored('loc')]).toEqual([[], undefined])
})
