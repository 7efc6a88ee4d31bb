/*
 * Mounts the web view screen against a faked phone shell and a stubbed `fetch`, and checks what it
 * asks of the shell. `beforeEach` resets the shared `page` and `status`, and the fake shell leaves
 * the requested page in `page`. Stored values and `status` must therefore be set before `open` is
 * called.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { phone, usePhone, type WebViewPage } from '@/platform/phone'
import { readQuery, type Screen, screenKey, stack } from '@/platform/screens'
import { store } from '@/platform/storage'
import { system } from '@/platform/system'
import webView from './webView.vue'

const view = { goBack: vi.fn(), setVisible: vi.fn(), close: vi.fn() }
let page: WebViewPage | undefined
let status: number

beforeEach(() => {
  localStorage.clear()
  store('token', 'mine')
  page = undefined
  status = 200
  system.installedOn = 'ios'
  // The comma expression notes the requested page first, then answers with the fake view.
  usePhone({ ...phone, openWebView: shown => (page = shown, view) })
  vi.stubGlobal('fetch', () => Promise.resolve(new Response('', { status })))
})
afterEach(() => void stack.splice(0))

async function open(query: string) {
  const screen = { query: readQuery(query), backPress: [] } as unknown as Screen
  stack.push(screen)
  const app = createApp(webView)
  app.provide(screenKey, screen)
  const element = document.createElement('div')
  app.mount(element)
  // A timer fires after the pending microtasks, so replies that are already resolved are handled
  // before the test looks.
  await new Promise(resolve => setTimeout(resolve))
  return { app, element, back: () => screen.backPress[0]!('phone') }
}

const own = `${location.origin}/app/index.php`
const headers = { HTTP_TOKEN: 'mine', HTTP_USER_AGENT: 'KRN2.0' }

// `is_mobile` and `is_mid` are stored encoded because they are compared with the query's `url`
// before that is decoded.
test.each([
  ['an own page', own, {}, `${own}?isKRNApp=1`, headers],
  ['a foreign page', 'https://a.example/?b=1', {}, 'https://a.example/?b=1&isKRNApp=1', {}],
  ['the phone number', own, { is_mobile: encodeURIComponent(own), phoneNumber: '139' }, `${own}?mobile=139&uni_app=1&isKRNApp=1`, headers],
  ['the member id', `${own}?a=1`, { is_mid: encodeURIComponent(`${own}?a=1`), userInfo: { id: 7 } }, `${own}?a=1&mid=7&uni_app=1&isKRNApp=1`, headers],
  ['a page that no entry of the grid named', own, { is_mobile: 'https%3A%2F%2Fa.example', phoneNumber: '139', is_mid: 1, userInfo: { id: 7 } }, `${own}?isKRNApp=1`, headers],
])('the shell is asked for %s', async (_, url, kept, address, sent) => {
  for (const [key, value] of Object.entries(kept)) localStorage.setItem(key, JSON.stringify(value))
  await open(`url=${encodeURIComponent(url)}`)
  expect(page).toMatchObject({ url: address, headers: sent })
  // `toMatchObject` lets extra headers pass, so this exact comparison is what shows that a foreign
  // page gets no token.
  expect(page!.headers).toEqual(sent)
})

test('a stored address wins over the query, and one with a broken escape is still read', async () => {
  // The last `%` starts no valid escape, so decoding the whole text fails and only marks such as
  // `%3A` and `%2F` are turned back.
  store('loc', 'https%3A%2F%2Fa.example%2F%3Fb%3D100%')
  await open('loc=1&url=https%3A%2F%2Fb.example')
  expect(page!.url).toBe('https://a.example/?b=100%&isKRNApp=1')
})

test('the back key steps back inside a page that asks for it, and the page closes with its screen', async () => {
  const { app, back } = await open(`url=${own}`)
  expect(back()).toBe(false)
  // After message 2 a back press goes to the page's own history; message 1 ends that.
  page!.onMessage(2)
  expect(back()).toBe(true)
  expect(view.goBack).toHaveBeenCalledOnce()
  page!.onMessage(1)
  expect(back()).toBe(false)
  app.unmount()
  expect(view.close).toHaveBeenCalledOnce()
})

test('a page that answers with another status is not shown', async () => {
  status = 404
  const { element } = await open(`url=${own}`)
  await nextTick()
  expect(element.textContent).toContain('页面正在维护，或是链接有误')
  expect(page).toBeUndefined()
})
