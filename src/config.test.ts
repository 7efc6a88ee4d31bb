import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => {
  vi.unstubAllEnvs()
  vi.resetModules()
})

/** The rule of a build with these settings; all other hosts are the sandbox's, at the app's own origin. */
async function rule(isDevelopment: boolean) {
  vi.stubEnv('DEV', isDevelopment)
  vi.stubEnv('VITE_SHARED_HOST', 'https://services.example')
  vi.stubEnv('VITE_LEGACY_HOST', 'http://old.example')
  vi.resetModules()
  return (await import('./config')).isOwnAddress
}

test.each([
  ['https://services.example', true],
  ['https://services.example/group/page?a=1', true],
  ['HTTPS://SERVICES.example:443/', true],
  ['http://services.example/', false],
  ['https://services.example:8443/', false],
  ['https://services.example.evil.example/', false],
  ['https://services.example@evil.example/', false],
  ['https://evil.example/https://services.example', false],
  ['https://sub.services.example/', false],
  ['http://old.example/app/index.php', false],
  ['blob:https://services.example/1', false],
  ['javascript:"https://services.example/"', false],
  ['app', false],
  ['null', false],
  ['', false],
])('"%s" belongs to the services: %s', async (address, isOwn) => {
  expect((await rule(false))(address)).toBe(isOwn)
  expect((await rule(true))(address)).toBe(isOwn)
})

test('the sandbox speaks plain http, in development alone', async () => {
  expect((await rule(true))(`${location.origin}/services/shop/index.html`)).toBe(true)
  expect((await rule(false))(`${location.origin}/services/shop/index.html`)).toBe(false)
})
