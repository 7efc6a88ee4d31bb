/*
 * Runs the host checks on made-up settings, then stubs every listed host and loads the app's
 * config to see that none of its addresses still begins with the page's own origin.
 */
import { expect, test, vi } from 'vitest'
import { missingHosts, names, wrongHosts } from './hosts.mjs'

test('a build with some hosts names those without', () => {
  expect(missingHosts({})).toEqual([])
  const missing = missingHosts({ VITE_SHARED_HOST: 'https://api.example.com', VITE_TOP_HOST: '' })
  expect(missing).toContain('VITE_TOP_HOST')
  expect(missing).not.toContain('VITE_SHARED_HOST')
  // Setting just the hosts reported above leaves VITE_SHARED_HOST as the one gap, so that first
  // list held all the other names.
  expect(missingHosts(Object.fromEntries(missing.map(name => [name, 'https://api.example.com'])))).toEqual(['VITE_SHARED_HOST'])
})

test('a build names hosts without https, or with a "/" at their end', () => {
  expect(wrongHosts({
    VITE_SHARED_HOST: 'https://api.example.com',
    VITE_VIDEO_HOST: 'https://api.example.com/video',
    VITE_LIVE_HOST: 'http://live.example.com',
    VITE_SHOP_HOST: 'https://shop.example.com/',
    VITE_TOP_HOST: 'top.example.com',
    VITE_SEEK_HOST: '',
    VITE_LIVE_SOCKET_HOST: 'live.example.com',
  }).sort()).toEqual(['VITE_LIVE_HOST', 'VITE_SHOP_HOST', 'VITE_TOP_HOST'])
})

test('.env.example lists the host of every service', async () => {
  // The stubs come before the import: what a module reads while it loads is fixed from then on.
  for (const name of names) vi.stubEnv(name, 'https://api.example.com')
  const { appConfig, chats, hosts } = await import('../src/config')
  const addresses = Object.values({ ...appConfig, ...hosts, ...chats })
  expect(addresses.filter(address => address.startsWith(location.origin))).toEqual([])
})
