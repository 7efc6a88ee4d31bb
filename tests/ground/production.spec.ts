/** What members get: the production build, and the service worker that keeps it on their phones. */
import { mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { devices, type Page } from '@playwright/test'
import { median, readVisits } from '../../scripts/measures/visits.mjs'
import { serveBundle } from '../../scripts/server.mjs'
import { describe } from '../../scripts/worker-files'
import { expect, test } from '../app'

// The tests share one build and run in order, because the last ones change it: publishNext moves
// its files, and the final test closes its server.
test.describe.configure({ mode: 'serial', timeout: 300_000 })

let build: Awaited<ReturnType<typeof serveBundle>>
test.beforeAll(async () => {
  test.setTimeout(300_000)
  // This server's sandbox must not write over the state of the one that the other journeys share.
  delete process.env.SANDBOX_FOLDER
  build = await serveBundle('production')
})
test.afterAll(() => build?.close())
// A new context has empty storage, so the flag is written for each test, before the page's own
// scripts can look for it.
test.beforeEach(({ context }) => context.addInitScript(() => localStorage.setItem('guidePage', 'true')))

test('it starts and signs in, and holds nothing of the sandbox', async ({ app }) => {
  await app.page.goto(build.address)
  await app.sees('扫一扫')
  await app.tap('登录 / 注册')
  await app.signIn('13800138000')
  await app.page.goto(`${build.address}/#/pages/group/user/index`)
  await app.sees('我的邀请码')

  // The sandbox's journeys reach into the app through this global, which members must not find.
  expect(await app.page.evaluate(() => 'veldra' in globalThis)).toBe(false)
  const holdsSandbox = (file: string) => /\.(js|css|html)$/.test(file)
    && /sandbox-phone|x-sandbox|sandbox:\/\/|pages\/gallery/.test(readFileSync(join(build.outDir, file), 'utf8'))
  // Comparing a list of names, and not a yes or no, makes a failure show which files hold traces
  // of the sandbox.
  expect(readdirSync(build.outDir, { recursive: true, encoding: 'utf8' }).filter(holdsSandbox)).toEqual([])
})

test.describe('on an iPhone\'s home screen, without a phone shell', () => {
  test.use({ userAgent: devices['iPhone 14'].userAgent })

  test('the app offers nothing that only a shell can do, and pays through the service\'s own form', async ({ app, page }) => {
    // Safari sets navigator.standalone for an app opened from the home screen. Changing the user
    // agent doesn't bring it, so it is defined before the app's code runs.
    await page.addInitScript(() => Object.defineProperty(navigator, 'standalone', { value: true }))
    // The random query forces a full load; with a change after the # alone, the browser would stay
    // in the running page.
    const open = (route: string) => page.goto(`${build.address}/?${Math.random()}#${route}`)
    await page.goto(build.address)
    await app.tap('登录 / 注册')
    await app.signIn('13800138006') // who is offered an update
    await app.sees('扫一扫')
    await app.quiet()
    await app.seesNo('发现新版本')

    await open('/pages/memberCenter/accountSetting')
    await app.sees('退出登录')
    await app.seesNo('检查更新')
    await open('/pages/group/user/aboutwe')
    await app.tap('检查新版本')
    await app.sees('新版本会在下次打开时自动启用')

    await open('/pages/partnership/index?id=2')
    await app.tap('申请金牌合伙人')
    // No method is picked: WeChat, the first, can't pay here.
    await app.tap('立即购买')
    await app.sees('收银台')
    await app.tap('支付')
    await app.sees('申请金牌合伙人')
  })
})

test('a phone fetches little: to start, ahead, and with each screen', () => {
  const { start, ahead, screens } = readVisits(build.outDir)
  // Guards the checks below, which an empty or short list of screens could pass without proving
  // anything.
  expect(screens.length).toBeGreaterThan(400)
  expect(start, 'bytes until the first screen').toBeLessThan(90_000)
  expect(ahead, 'bytes that come ahead').toBeLessThan(105_000)
  // The median holds the usual screen below five files, and the line after it catches single
  // screens that need ten or more.
  expect(median(screens.map(({ files }) => files.length)), 'files of a first visit').toBeLessThan(5)
  expect(screens.filter(({ files }) => files.length >= 10)).toEqual([])
})

/** The scripts and styles of the build that a page has asked for, each once. */
const fetched = (page: Page) => page.evaluate(() => [...new Set(performance.getEntriesByType('resource')
  .map(({ name }) => name).filter(name => /\/assets\/.*\.(js|css)$/.test(name)))])

test('what many screens share comes ahead, but not to a phone that saves data', async ({ browser, page }) => {
  await page.goto(build.address)
  await expect.poll(() => fetched(page)).toContainEqual(expect.stringMatching(/\/common-[^/]+\.css$/))

  const saving = await (await browser.newContext()).newPage()
  // Stands in for the Network Information API, through which a browser tells that its user wants
  // to save data. It has to be there before the app starts.
  await saving.addInitScript(() => Object.defineProperty(navigator, 'connection', { value: { saveData: true } }))
  await saving.goto(build.address)
  // That something doesn't come can't be polled for, so the page gets three seconds in which it
  // could fetch ahead.
  await saving.waitForTimeout(3000)
  // The manifest names the scripts that the entry imports, without the entry itself. With 5
  // imports, up to 7 scripts may be fetched.
  const { imports } = JSON.parse(readFileSync(join(build.outDir, '.vite/manifest.json'), 'utf8'))['index.html']
  expect((await fetched(saving)).filter(name => name.endsWith('.js')).length).toBeLessThanOrEqual(imports.length + 2)
  await saving.context().close()
})

test.describe('with its service worker', () => {
  const listFile = () => join(build.outDir, readdirSync(build.outDir, { recursive: true, encoding: 'utf8' })
    .find(name => /files-[^/]+\.json$/.test(name))!)
  const readList = () => JSON.parse(readFileSync(listFile(), 'utf8'))
  const kept = (page: Page) => page.evaluate(async () => {
    const requests = await Promise.all((await caches.keys()).map(async name => (await caches.open(name)).keys()))
    return requests.flat().map(({ url }) => url.slice(location.origin.length + 1))
  })

  /** Starts the app and waits until the phone has all of it. */
  async function install(page: Page) {
    await page.goto(build.address)
    const files: string[] = readList().map(({ file }: { file: string }) => file)
    await expect.poll(async () => {
      const there = new Set(await kept(page))
      return files.filter(file => !there.has(file)).length
    }, { timeout: 120_000 }).toBe(0)
  }

  test('the worker is told what each file says', () => {
    // Entries with a `rest` come from describe, so describing the built files once more has to
    // give the very same entries.
    const list: ReturnType<typeof describe>[] = readList().filter(({ rest }: { rest?: string }) => rest)
    expect(list.length).toBeGreaterThan(400)
    expect(list.map(({ file }) => describe(file, readFileSync(join(build.outDir, file), 'utf8')))).toEqual(list)
  })

  /** Puts a new version on the server: the same in another folder. The old one's files are gone. */
  function publishNext() {
    const assets = join(build.outDir, 'assets')
    // A folder can't be moved into itself, so it steps aside under another name first. Afterwards
    // the files lie in assets/2, and their old addresses lead nowhere.
    renameSync(assets, `${assets}-2`)
    mkdirSync(assets)
    renameSync(`${assets}-2`, join(assets, '2'))
    // listFile() is called after the move, since it looks up where the list lies now.
    for (const file of [join(build.outDir, 'index.html'), join(build.outDir, 'worker.js'), listFile()]) {
      // Only paths right after a quotation mark are changed: "./assets/app.js becomes
      // "./assets/2/app.js.
      const text = readFileSync(file, 'utf8').replaceAll(/(?<=")(\.\/)?assets\//g, '$&2/')
      // Puts a 2 before the first version in the text. The browser takes a worker for a new one
      // when its bytes differ.
      writeFileSync(file, text.replace('"version":"', '$&2'))
    }
  }

  test('a screen that has gone from the server with its version comes with a reload, which brings the new one', async ({ app, page }) => {
    // Tells whether a newer worker is installed but held back, as happens while the old one still
    // serves an open page.
    const register = () => page.evaluate(async () => {
      const registration = await navigator.serviceWorker.register('worker.js')
      await navigator.serviceWorker.ready
      return !!registration.waiting
    })
    await page.goto(build.address)
    await register()
    // A page loaded before its worker isn't served by it unless the worker claims it; the reload
    // puts the page under the first version.
    await page.reload()
    await app.sees('扫一扫')
    publishNext()
    await expect.poll(register, 'a new version waits').toBe(true)

    await app.tap('登录 / 注册')
    await app.sees('页面加载失败，请检查网络')
    await app.tap('重新加载')
    await app.sees('立即登录')
    app.faults.length = 0 // the browser reports the page that came in place of a script
  })

  test('it starts and opens screens without a network, and keeps nothing that a service has sent', async ({ app, page }) => {
    await install(page)
    await app.tap('登录 / 注册')
    await app.signIn('13800138000')
    // Leaves out the start page, whose path is empty, and the app's own folders. Whatever remains
    // would be a service's answer.
    const ofServices = (await kept(page)).filter(path => path && !/^(assets|icons|static)\/|^recover\.js$/.test(path))
    expect(ofServices).toEqual([])

    // With the server gone, requests of the worker fail as well as those of the page. The hook at
    // the end calls close once more.
    await build.close()
    await page.reload()
    await app.sees('扫一扫')
    await page.evaluate(() => location.hash = '/pages/alliance/index')
    // The screen itself comes from the cache, and only its data is missing.
    await app.sees('加载失败，点击重试')
  })
})
