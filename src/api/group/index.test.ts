/*
 * Checks which address each listed API function asks for and whether the request carries the
 * member's token. A stubbed `fetch` records the requests and a token is stored up front, so each
 * row runs the real client down to the network, then reads the last recorded call.
 */
import { expect, test, vi } from 'vitest'
import { store } from '@/platform/storage'
import * as api from '.'

// Hoisted above the imports, so the code under test gets this `openScreen`; the module's other
// exports stay real.
vi.mock('@/platform/screens', async original => ({
  ...await original<object>(),
  openScreen: vi.fn(() => Promise.resolve('refused')),
}))

/**
 * Makes a new `Response` for each call, because a body can be read only once.
 */
const send = vi.fn<typeof fetch>(() => Promise.resolve(new Response('{"code":0}')))
vi.stubGlobal('fetch', send)
// With a token in store, a missing header shows that the call itself left it out.
store('token', 'secret')

const cash = 'plugins/index&pluginsname=wallet&pluginscontrol=cash&pluginsaction='
const phone = { accounts: '13800138000', type: 'sms' }
const words = { keywords: '', page: 1 }

// Fields sent by GET show up in `address`; `loginVerify` posts, so only its path is expected
// there.
test.each<[what: string, call: () => Promise<unknown>, address: string, tellsWho: boolean]>([
  ['a path that is one plug-in action', () => api.cashAuthCheck(), `${cash}CashAuthCheck`, true],
  ['a path as its first argument', () => api.bannerindex('banner/index', { func: 'footer' }), 'banner/index&func=footer', false],
  ['a search path', () => api.searchAppMenu('gethomeinfo/searchnewlist', words), 'gethomeinfo/searchnewlist&keywords=&page=1', false],
  ['a first argument that is ignored', () => api.usercenter('ignored', { id: 1 }), 'user/center&id=1', true],
  ['no data at all', () => api.usercenter('ignored'), 'user/center', true],
  ['the plug-in as data', () => api.pluginsindex({ pluginsname: 'shop', pluginscontrol: 'index', pluginsaction: 'info' }), 'plugins/index&pluginsname=shop&pluginscontrol=index&pluginsaction=info', true],
  ['sign-in', () => api.login({ ...phone, verify: '1234' }), 'user/login&accounts=13800138000&type=sms&verify=1234', false],
  ['a sign-in code', () => api.loginVerify(phone), 'user/loginverifysend', false],
  ['any other code', () => api.userverifysend(phone), 'user/verifysend&accounts=13800138000&type=sms', false],
  ['agreements', () => api.agreementindex({}), 'agreement/index', false],
  ['banks', () => api.bankList(), 'bank/list', false],
  ['the feedback form', () => api.feedbackmain(), 'feedback/main', false],
  ['regions', () => api.groupregionall({ level: 2 }), 'region/all&level=2', false],
  ['apps', () => api.searchAppcentermenu(words), 'gethomeinfo/appcentermenu&keywords=&page=1', false],
  ['search categories', () => api.searchCategory(), 'gethomeinfo/search', false],
  ['a share code', () => api.usershareqrcode({ referrer: '7' }), 'user/shareqrcode&referrer=7', false],
])('%s', async (_, call, address, tellsWho) => {
  await call()
  const [url, options] = send.mock.lastCall!
  // If the URL lacks this prefix, `[1]` is undefined and the row fails.
  expect(String(url).split('group/api.php?s=')[1]).toBe(address)
  expect(new Headers(options?.headers).has('token')).toBe(tellsWho)
})
