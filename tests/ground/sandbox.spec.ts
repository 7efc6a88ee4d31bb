/** The sandbox as anyone on the network meets it. */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { expect, test } from '@playwright/test'
import { startServer } from '../../scripts/server.mjs'

const services = `${process.env.APP_ADDRESS}/services`
const member = `${services}/shared/group/api.php?s=`

test('the development server keeps the sandbox\'s state to itself', async () => {
  // The process id keeps runs at the same time from sharing a file.
  const file = `.sandbox/probe-${process.pid}.json`
  mkdirSync('.sandbox', { recursive: true })
  writeFileSync(file, '{"token":"top-secret"}')
  const { address, close } = await startServer()
  try {
    for (const path of [file, `${file}?raw`, `${file}?import`, `@fs${resolve(file)}`, file.replace('.s', '%2es')]) {
      expect(await (await fetch(`${address}/${path}`)).text(), path).not.toContain('top-secret')
    }
  } finally {
    rmSync(file)
    await close()
  }
})

test('what every object has is no path', async () => {
  // Plain objects inherit these names, so a lookup that didn't ask for own entries would find
  // something. They have to be answered like an unknown path.
  for (const path of ['constructor', 'toString', '__proto__']) {
    expect(await (await fetch(member + path)).json()).toMatchObject({ code: -1, msg: `沙盒还没有接口 ${path}` })
  }
})

test('a body that is no object has no fields, however long it is', async () => {
  // Asked once without a limit, so that the time of a first answer doesn't count towards the ten
  // seconds below.
  await fetch(`${member}base/config`)
  // All three are valid JSON. Taking the long text or the array apart into fields would mean
  // millions of them, which the time limit is there to catch.
  for (const body of ['x'.repeat(6e6), Array(3e6).fill(0), null]) {
    const sending = { method: 'POST', body: JSON.stringify(body), signal: AbortSignal.timeout(10_000) }
    const reply = await fetch(`${member}base/config`, sending)
    expect(await reply.json()).toMatchObject({ code: 0 })
  }
})

test('a video comes in byte ranges', async () => {
  const video = `${services}/videos/any.mp4`
  const whole = Buffer.from(await (await fetch(video)).arrayBuffer())
  const size = whole.length
  // Both ends count, so 10-19 is ten bytes; -5 means the last five, and an end past the file is
  // cut to its last byte.
  for (const [range, from, to] of [['10-19', 10, 19], ['100-', 100, size - 1], ['-5', size - 5, size - 1], [`7-${size * 2}`, 7, size - 1]] as const) {
    const reply = await fetch(video, { headers: { range: `bytes=${range}` } })
    expect([reply.status, reply.headers.get('content-range')]).toEqual([206, `bytes ${from}-${to}/${size}`])
    expect(whole.subarray(from, to + 1).equals(Buffer.from(await reply.arrayBuffer()))).toBe(true)
  }
  // Bytes count from 0, so `size` is the first one that isn't there.
  expect((await fetch(video, { headers: { range: `bytes=${size}-` } })).status).toBe(416)
})
