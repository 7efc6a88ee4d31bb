// @vitest-environment node
import { expect, test } from 'vitest'
import { missingHosts } from './hosts.mjs'

test('a build with some hosts names those without', () => {
  expect(missingHosts({})).toEqual([])
  const missing = missingHosts({ VITE_SHARED_HOST: 'https://api.example.com', VITE_TOP_HOST: '' })
  expect(missing).toContain('VITE_TOP_HOST')
  expect(missing).not.toContain('VITE_SHARED_HOST')
  expect(missingHosts(Object.fromEntries(missing.map(name => [name, 'https://api.example.com'])))).toEqual(['VITE_SHARED_HOST'])
})
