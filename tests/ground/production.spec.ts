/** What members get: the production build, and the service worker that keeps it on their phones. */
import { readdirSync, readFileSync, unlinkSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Page } from '@playwright/test'
import { median, readVisits } from '../../scripts/measures/visits.mjs'
import { serveBundle } from '../../scripts/server.mjs'
import { expect, test } from '../app'

test.describe.configure({ mode: 'serial', timeout: 300_000 })

let build: Awaited<ReturnType<typeof serveBundle>>
test.beforeAll(async () => {
  test.setTimeout(300_000)
  // This server's sandbox must not write over the state of the one that the other journeys share.
  delete process.env.SANDBOX_FOLDER
  build = await serveBundle('production')
})
test.afterAll(() => build?.close())
test.beforeEach(({ context }) => context.addInitScript(() => localStorage.setItem('guidePage', 'true')))

test('it starts and signs in, and holds nothing of the sandbox', async ({ app }) => {
  await app.page.goto(build.address)
  await app.sees('扫一扫')
  await app.tap('登录 / 注册')
  await app.signIn('13800138000')
  await app.page.goto(`${build.address}/#/pages/group/user/index`)
  await app.sees('我的邀请码')

  const holdsSandbox = (file: string) => /\.(js|css|html)$/.test(file)
    && /sandbox-phone|x-sandbox|sandbox:\/\/|pages\/gallery/.test(readFileSync(join(build.outDir, file), 'utf8'))
  expect(readdirSync(build.outDir, { recursive: true, encoding: 'utf8' }).filter(holdsSandbox)).toEqual([])
})

test('a phone fetches little: to start, ahead, and with each screen', () => {
  const { start, ahead, screens } = readVisits(build.outDir)
  expect(screens.length).toBeGreaterThan(400)
  expect(start, 'bytes until the first screen').toBeLessThan(90_000)
  expect(ahead, 'bytes that come ahead').toBeLessThan(100_000)
  expect(median(screens.map(({ files }) => files.length)), 'files of a first visit').toBeLessThan(5)
  expect(screens.filter(({ files }) => files.length >= 10)).toEqual([])
})

/** The scripts and styles that a page has fetched; the worker's own aside. */
const fetched = (page: Page) => page.evaluate(() => performance.getEntriesByType('resource')
  .map(({ name }) => name).filter(name => /\.(js|css)$/.test(name)))

test('what many screens share comes ahead, but not to a phone that saves data', async ({ browser, page }) => {
  await page.goto(build.address)
  await expect.poll(() => fetched(page)).toContainEqual(expect.stringMatching(/\/common-[^/]+\.css$/))

  const saving = await (await browser.newContext()).newPage()
  await saving.addInitScript(() => Object.defineProperty(navigator, 'connection', { value: { saveData: true } }))
  await saving.goto(build.address)
  await saving.waitForTimeout(3000)
  const { imports } = JSON.parse(readFileSync(join(build.outDir, '.vite/manifest.json'), 'utf8'))['index.html']
  expect((await fetched(saving)).filter(name => name.endsWith('.js')).length).toBeLessThanOrEqual(imports.length + 2)
  await saving.context().close()
})

test.describe('with its service worker', () => {
  const listFile = () => readdirSync(join(build.outDir, 'assets')).find(name => /^files-.*\.json$/.test(name))!
  const readList = () => JSON.parse(readFileSync(join(build.outDir, 'assets', listFile()), 'utf8'))
  const kept = (page: Page) => page.evaluate(async () => {
    const requests = await Promise.all((await caches.keys()).map(async name => (await caches.open(name)).keys()))
    return requests.flat().map(({ url }) => url.slice(location.origin.length + 1))
  })

  /** Starts the app and waits until the phone has all of it. */
  async function install(page: Page) {
    await page.goto(build.address)
    const files: string[] = readList().screens.map(({ file }: { file: string }) => file)
    await expect.poll(async () => {
      const there = new Set(await kept(page))
      return files.filter(file => !there.has(file)).length
    }, { timeout: 120_000 }).toBe(0)
  }

  test('a new version waits for the next start, and fetches only what has changed', async ({ context, page }) => {
    await install(page)
    // In the next version one screen imports from another address, and has a new one itself. The server lacks it.
    const list = readList()
    const moved = list.screens.find(({ names }: { names?: string[] }) => names?.some(name => name.startsWith('./core-')))
    Object.assign(moved, { file: 'assets/moved.js', names: moved.names.map((name: string) => name.replace('core-', 'next-')) })
    writeFileSync(join(build.outDir, 'assets/files-next.json'), JSON.stringify(list))
    const [startPage, worker] = ['index.html', 'worker.js'].map(file => join(build.outDir, file)) as [string, string]
    const [pageBefore, workerBefore] = [startPage, worker].map(file => readFileSync(file, 'utf8')) as [string, string]
    writeFileSync(startPage, pageBefore.replace('<head>', '<head><meta name="next">'))
    writeFileSync(worker, workerBefore.replace(/files-[\w-]+/, 'files-next').replace('"version":"', '"version":"next'))

    let starts = 0
    page.on('load', () => starts++)
    const isWaiting = () => page.evaluate(async () => {
      const registration = (await navigator.serviceWorker.getRegistration())!
      await registration.update()
      return !!registration.waiting
    })
    await expect.poll(isWaiting).toBe(true)
    const code = () => page.evaluate(async () => (await caches.match('assets/moved.js'))?.text())
    await expect.poll(code).toContain('./next-')
    expect(starts).toBe(0)
    await page.close()

    const next = await context.newPage()
    await next.goto(build.address)
    await expect(next.locator('meta[name=next]')).toBeAttached()

    writeFileSync(startPage, pageBefore)
    writeFileSync(worker, workerBefore)
    unlinkSync(join(build.outDir, 'assets/files-next.json'))
  })

  test('it starts and opens screens without a network, and keeps nothing that a service has sent', async ({ app, page }) => {
    await install(page)
    await app.tap('登录 / 注册')
    await app.signIn('13800138000')
    const ofServices = (await kept(page)).filter(path => path && !/^(assets|icons|static)\//.test(path))
    expect(ofServices).toEqual([])

    await build.close()
    await page.reload()
    await app.sees('扫一扫')
    await page.evaluate(() => location.hash = '/pages/alliance/index')
    await app.sees('加载失败，点击重试')
  })
})
