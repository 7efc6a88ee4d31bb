// @vitest-environment node
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, onTestFinished, test, vi } from 'vitest'
import { answer } from '.'
import { refuse, service } from './service'

// Keeps the test from writing state: `answer` calls save() after each call. Vitest hoists these
// mocks above the imports, so `answer` already gets them.
vi.mock('./state', () => ({ save: () => undefined, folder: '' }))
// Replaces the search for service files by one service with two paths: one throws a SyntaxError
// from JSON.parse, the other refuses.
vi.mock('./found', () => ({
  foundIn: () => async () => ({
    found: [service('trial/api.php', { 'call/throws': () => JSON.parse('{'), 'call/refuses': () => refuse('余额不足') })],
    broken: [],
  }),
}))

test.each([
  ['call/throws', expect.stringContaining('the stand-in for call/throws threw SyntaxError')],
  ['call/refuses', null],
])('the checks are told of a fault of the stand-in, not of a refusal: %s', async (path, fault) => {
  // The fault is logged as well, which would clutter the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
  // Port 0 lets the system pick a free one, read back from server.address() once the server
  // listens.
  const server = createServer(answer).listen(0, '127.0.0.1')
  onTestFinished(() => void server.close())
  await once(server, 'listening')
  const reply = await fetch(`http://127.0.0.1:${(server.address() as AddressInfo).port}/trial/api.php?s=${path}`)
  expect(await reply.json()).toMatchObject({ code: -1 })
  // Both bodies have code -1, so only the header tells the cases apart. Without it, get() gives
  // null, which the second row expects.
  expect(new URLSearchParams(reply.headers.get('x-sandbox-fault') ?? '').get('fault')).toEqual(fault)
})
