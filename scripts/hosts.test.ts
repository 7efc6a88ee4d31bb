import { expect, test, vi } from 'vitest'
import { missingHosts, names } from './hosts.mjs'

test('a build with some hosts names those without', () => {
  expect(missingHosts({})).toEqual([])
  const missing = missingHosts({ VITE_SHARED_HOST: 'https://api.example.com', VITE_TOP_HOST: '' })
  expect(missing).toContain('VITE_TOP_HOST')
  expect(missing).not.toContain('VITE_SHARED_HOST')
  expect(missingHosts(Object.fromEntries(missing.map(name => [name, 'https://api.example.com'])))).toEqual(['VITE_SHARED_HOST'])
})

test('.env.example lists the host of every service', async () => {
  for (const name of names) vi.stubEnv(name, 'https://api.example.com')
  const { appConfig, chats, hosts } = await import('../src/config')
  const addresses = Object.values({ ...appConfig, ...hosts, ...chats })
  expect(addresses.filter(address => address.startsWith(location.origin))).toEqual([])
})
