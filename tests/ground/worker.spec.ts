/** The service worker, with a small app whose server changes under it. */
import { once } from 'node:events'
import { readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { BrowserContext, Page } from '@playwright/test'
import { policy } from '../../scripts/policy.mjs'
import { describe, reference } from '../../scripts/worker-files'
import { expect, test as base } from '../app'

/**
 * The real worker is tested, not a copy; publish fills in its __BUILD__ with a small version's
 * data. The paths are relative, so the tests have to run from the project's root.
 */
const source = readFileSync('src/worker.js', 'utf8')
const page = readFileSync('index.html', 'utf8')
const kinds: Record<string, string> = { js: 'text/javascript', json: 'application/json', html: 'text/html' }

/**
 * A real HTTP server whose content the tests swap while pages are open. The handler reads files,
 * drops and redirects at each request, so a change counts from the next one. The list of asked
 * paths only grows, so a path missing from it at the end was not requested at any time in the
 * test.
 */
class Site {
  files: Record<string, string> = {}
  readonly asked: string[] = []
  redirects = false
  /** For these the connection drops. */
  drops = /^$/
  /**
   * Port 0 lets the system pick a free port, so several sites can run at once. The port is known
   * only after 'listening', which the fixture awaits before anything reads the address.
   */
  readonly server = createServer(({ url = '' }, response) => {
    const path = url.slice(1)
    this.asked.push(path)
    // The pattern is tried on the address with its leading slash: /^$/ therefore drops nothing,
    // /./ drops everything, and /part-1/ drops just /assets/part-1.js.
    if (this.drops.test(url)) return response.destroy()
    if (!path && this.redirects) return response.writeHead(302, { location: 'index.html' }).end()
    // Many servers send the page in place of a file that they lack.
    const file = path in this.files ? path : 'index.html'
    const type = kinds[file.split('.').at(-1)!]
    // Caching follows the path asked for, not the file sent. A page that stands in for a lacking
    // script is thus marked as unchanging for a year, which some tests below rely on.
    const caching = path.startsWith('assets/') ? 'max-age=31536000, immutable' : 'no-cache'
    const headers = { 'content-type': type, 'cache-control': caching, 'content-security-policy': policy }
    response.writeHead(200, headers).end(this.files[file])
  }).listen(0, '127.0.0.1')

  get address() {
    return `http://127.0.0.1:${(this.server.address() as AddressInfo).port}/`
  }

  /** A version has a part that its screen imports: where that is a new one, the screen has a new address too. */
  publish(version: string, size = 0) {
    const start = `assets/start-${version}.js`
    const list = `assets/files-${version}.json`
    // The screen's text differs between versions only in the address of its part, so screen-2 can
    // be made from screen-1 without a request. The part's text holds the version itself and has to
    // be fetched. A size pads the start script and the part with that many dots in a comment.
    const screens = {
      [`assets/part-${version}.js`]: `export const part = '${version}' //${'.'.repeat(size)}`,
      [`assets/screen-${version}.js`]: `export { part } from './part-${version}.js'`,
    }
    // The whole table is replaced, so the former version's files are gone from the server at once.
    // A request for one of them gets index.html with status 200 rather than an error.
    this.files = {
      'index.html': page.replace('src="/src/main.ts"', `crossorigin src="${start}"`),
      'recover.js': readFileSync('public/recover.js', 'utf8'),
      'worker.js': source.replace('__BUILD__', JSON.stringify({ version, start: [start], list, reference: reference.source })),
      [start]: `document.title = 'version ${version}' //${'.'.repeat(size)}`,
      [list]: JSON.stringify(Object.entries(screens).map(([file, code]) => describe(file, code))),
      ...screens,
    }
  }
}

const test = base.extend<{ site: Site }>({
  async site({ page }, use) {
    const site = new Site()
    // Until the server listens it has no port, and reading the address would fail.
    await once(site.server, 'listening')
    site.publish('1')
    await use(site)
    // Pages and workers go first, so that none of them still asks while the server closes.
    await page.context().close()
    site.server.close()
  },
})

/** Opens the app and waits until its worker answers for the server. */
async function install(page: Page, site: Site) {
  await page.goto(site.address)
  await page.evaluate(async () => {
    await navigator.serviceWorker.register('worker.js')
  })
  // It is ready a moment before it answers.
  await page.waitForFunction(() => navigator.serviceWorker.controller)
}

/** As two windows of the app do. */
const fetchAll = (page: Page) => page.evaluate(async () => {
  // The message goes to the newest worker there is: one still installing, else one waiting, else
  // the active one. After an update that is the new version's worker.
  const { installing, waiting, active } = (await navigator.serviceWorker.getRegistration())!
  // Sent twice on purpose. The first test expects a screen to be requested once all the same.
  for (let window = 0; window < 2; window++) (installing ?? waiting ?? active)!.postMessage('fetch all')
})

const kept = (page: Page) => page.evaluate(async () => {
  // All caches are flattened into one list, so a path that two versions keep appears twice. The
  // app's own address becomes the empty path, as the origin and its slash are cut off.
  const requests = await Promise.all((await caches.keys()).map(async name => (await caches.open(name)).keys()))
  return requests.flat().map(({ url }) => url.slice(location.origin.length + 1)).sort()
})

const update = (page: Page) => page.evaluate(async () => {
  // The version is written into worker.js, so after a publish the browser finds other bytes and
  // installs a new worker. That may still be going on when this returns; settled waits for its
  // end.
  await (await navigator.serviceWorker.getRegistration())!.update()
})

/** Waits until a new version has been taken or given up. */
const settled = (page: Page) => expect.poll(() => page.evaluate(async () =>
  !!(await navigator.serviceWorker.getRegistration())!.installing)).toBe(false)

/** What a screen shows of the part that it imports. */
const partOf = (page: Page, site: Site, version: string) =>
  page.evaluate(async address => (await import(address)).part, `${site.address}assets/screen-${version}.js`)

/** The app is closed and started until the new version's worker has taken over. */
async function startNext(context: BrowserContext, page: Page, site: Site) {
  // A waiting worker normally takes over when no page uses the old one, so each try closes its
  // page before opening another. The variable outlives a failed try, which lets the next one close
  // that page too. The page passed in is closed for good, and callers must go on with the one
  // returned.
  let next = page
  await expect(async () => {
    await next.close()
    next = await context.newPage()
    await next.goto(site.address)
    // The short limit ends a try that still shows the old version, so that the next can start
    // soon.
    await expect(next).toHaveTitle('version 2', { timeout: 1000 })
    expect(await next.evaluate(async () => (await navigator.serviceWorker.getRegistration())!.waiting)).toBeNull()
  }).toPass()
  return next
}

/**
 * What a complete version leaves in the caches, in the order in which kept sorts it. The list is
 * kept under a name without a version, unlike the address it is published at.
 */
const all = (version: string) =>
  ['', 'assets/files.json', `assets/part-${version}.js`, `assets/screen-${version}.js`, `assets/start-${version}.js`]

test('a new version comes with the next start, and makes what has only moved from what is there', async ({ context, page, site }) => {
  await install(page, site)
  await fetchAll(page)
  await expect.poll(() => kept(page)).toEqual(all('1'))
  expect(site.asked.filter(file => file === 'assets/screen-1.js')).toHaveLength(1)

  site.publish('2')
  await update(page)
  await fetchAll(page)
  await expect.poll(() => kept(page)).toEqual([...all('1'), ...all('2')].sort())
  // Version 2 lies complete beside version 1, yet the open window isn't touched.
  await expect(page).toHaveTitle('version 1')

  const next = await startNext(context, page, site)
  expect(await partOf(next, site, '2')).toBe('2')
  // The screen was just imported, though the server was never asked for it: it was made from
  // screen-1. The list below also shows that version 1 has been cleared away.
  expect(site.asked).not.toContain('assets/screen-2.js')
  await expect.poll(() => kept(next)).toEqual(all('2'))
})

test('a reload brings a new version, and another window goes on with the old one', async ({ context, page, site }) => {
  await install(page, site)
  await fetchAll(page)
  await expect.poll(() => kept(page)).toEqual(all('1'))
  const other = await context.newPage()
  await other.goto(site.address)
  site.publish('2')
  await update(page)
  await settled(page)

  // With every connection dropped, both windows have to live on what the phone keeps, each on its
  // own version.
  site.drops = /./
  await page.reload()
  await expect(page).toHaveTitle('version 2')
  expect(await partOf(page, site, '2')).toBe('2')
  expect(await partOf(other, site, '1')).toBe('1')
})

test('where the server lacks a file of the old version, a reload brings the new one before the phone has it', async ({ page, site }) => {
  await install(page, site)
  site.publish('2')
  // No fetch of all files has run, so the phone lacks this screen. The server now sends its page
  // instead, which can't be imported as a script.
  await expect(partOf(page, site, '1')).rejects.toThrow()
  site.drops = /./
  await page.reload()
  await expect(page, 'without a network the app still starts').toHaveTitle('version 1')

  site.drops = /^$/
  // The test calls no update here; the reload alone has to bring version 2.
  await page.reload()
  await expect(page).toHaveTitle('version 2')
})

test('a version that the server has withdrawn comes with no reload any more', async ({ page, site }) => {
  await install(page, site)
  // The site goes from 1 to 2 and back to 1, so a version needn't have a higher number to replace
  // the present one.
  for (const version of ['2', '1']) {
    site.publish(version)
    await update(page)
    await settled(page)
    await page.reload()
    await expect(page).toHaveTitle(`version ${version}`)
  }
})

test('a new version uses what is there of one that the phone doesn\'t have whole', async ({ context, page, site }) => {
  // Version 1 stays incomplete for want of its part, but its screen is kept and still serves to
  // make screen-2.
  site.drops = /part-1/
  await install(page, site)
  await fetchAll(page)
  await expect.poll(() => kept(page)).toContain('assets/screen-1.js')
  site.drops = /^$/
  site.publish('2')
  await update(page)
  const next = await startNext(context, page, site)
  await expect.poll(() => kept(next)).toEqual(all('2'))
  expect(site.asked).not.toContain('assets/screen-2.js')
})

test('all screens of a version stay until those of the new one are there', async ({ context, page, site }) => {
  await install(page, site)
  await fetchAll(page)
  await expect.poll(() => kept(page)).toEqual(all('1'))
  site.publish('2')
  // Version 2 can't become complete without its part. Had version 1 been cleared already, the
  // start without a network below would have no screens.
  site.drops = /part-2/
  await update(page)
  await settled(page)

  site.drops = /./
  await page.close()
  const next = await context.newPage()
  await next.goto(site.address)
  await expect(next).toHaveTitle('version 1')
  expect(await partOf(next, site, '1')).toBe('1')

  site.drops = /^$/
  await update(next)
  const last = await startNext(context, next, site)
  site.drops = /./
  expect(await partOf(last, site, '2')).toBe('2')
})

test('where the phone has begun to save data, a new version makes what it can and fetches nothing ahead', async ({ context, page, site }) => {
  await install(page, site)
  await fetchAll(page)
  await expect.poll(() => kept(page)).toEqual(all('1'))
  site.publish('2')
  // The added first line makes this worker's own navigator report that data is saved. Version 1
  // was fetched whole before, so the change affects version 2 alone.
  site.files['worker.js'] = `Object.defineProperty(navigator, 'connection', { value: { saveData: true } })\n${site.files['worker.js']}`
  await update(page)
  const next = await startNext(context, page, site)
  // The part is the one file that can't be made from version 1, so it alone is missing; the screen
  // is there without having been fetched ahead.
  await expect.poll(() => kept(next)).toEqual(all('2').filter(file => file !== 'assets/part-2.js'))
})

test('a phone without room for two versions gets the new one', async ({ context, page, site }) => {
  site.publish('1', 500_000)
  await install(page, site)
  await fetchAll(page)
  await expect.poll(() => kept(page)).toEqual(all('1'))
  // The session has a page of its own because startNext closes the page it is given, and the quota
  // has to outlast that.
  const devtools = await context.newCDPSession(await context.newPage()) // ends with its page
  // Start script and part take a little over 500,000 bytes each, so one version of about 1 MB fits
  // into 1.2 MB and two don't.
  await devtools.send('Storage.overrideQuotaForOrigin', { origin: site.address, quotaSize: 1_200_000 })
  site.publish('2', 500_000)
  await update(page)
  const next = await startNext(context, page, site)
  expect(await partOf(next, site, '2')).toBe('2')
  await fetchAll(next)
  await expect.poll(() => kept(next)).toEqual(all('2'))
})

test('what a phone that saves data has used goes with its version', async ({ context, page, site }) => {
  await install(page, site)
  // The first load came before the worker. After the reload requests pass through it, so the
  // import below is kept by mere use.
  await page.reload()
  await page.evaluate(address => import(address), `${site.address}assets/part-1.js`)
  await expect.poll(() => kept(page)).toEqual(['', 'assets/part-1.js', 'assets/start-1.js'])
  site.publish('2')
  await update(page)
  const next = await startNext(context, page, site)
  // The used part goes with version 1, and its successor isn't fetched in its place.
  await expect.poll(() => kept(next)).toEqual(['', 'assets/start-2.js'])
})

test('a page that comes in place of a file is not kept', async ({ page, site }) => {
  const { 'assets/screen-1.js': screen = '', ...others } = site.files
  site.files = others
  await install(page, site)
  await fetchAll(page)
  // This proves that the worker did request the screen and got the page instead, so there was
  // something not to keep.
  await expect.poll(() => site.asked).toContain('assets/screen-1.js')
  site.files['assets/screen-1.js'] = screen
  await expect.poll(async () => {
    // Asked again at each poll, as an earlier round may still be running. The wrong answer was
    // marked as unchanging, so the browser's own cache could hand it out again; the poll ends only
    // with the script's real text.
    await fetchAll(page)
    return page.evaluate(async () => (await caches.match('assets/screen-1.js'))?.text())
  }).toBe(screen)
})

test('a page kept for good in place of a script locks nobody out', async ({ browser, context, page, site }) => {
  await install(page, site)
  site.publish('2')
  const { 'assets/start-2.js': start = '', ...others } = site.files
  site.files = others
  await update(page)
  await settled(page)
  // A new context has neither a worker nor caches, like someone's first visit. The title stays
  // that of the bare index.html, since the start script didn't run.
  const visitor = await (await browser.newContext()).newPage()
  await visitor.goto(site.address)
  await expect(visitor).toHaveTitle('Veldra')

  site.files['assets/start-2.js'] = start
  // The same visitor comes again, with the page possibly still in the browser's cache under the
  // script's address, and must get the real script now.
  await visitor.goto(site.address)
  await expect(visitor).toHaveTitle('version 2')
  await visitor.context().close()
  await update(page)
  await startNext(context, page, site)
})

test('the app starts where the server redirects its address, and after its files were cleared', async ({ page, site }) => {
  // A browser rejects a redirected response that a worker gives for a navigation, so the reload
  // would fail if the answer were kept just as it came.
  site.redirects = true
  await install(page, site)
  await page.reload()
  await expect(page).toHaveTitle('version 1')
  await page.evaluate(async () => {
    for (const name of await caches.keys()) await caches.delete(name)
  })
  await page.reload()
  // With its caches deleted, the worker has to fetch the start from the server and keep it anew.
  await expect.poll(() => kept(page)).toEqual(['', 'assets/start-1.js'])
})

test('the app starts from its server where the phone can\'t read what it has kept', async ({ page, site }) => {
  // The listener runs at activation, after the files have been stored as usual. From then on every
  // use of the caches in the worker fails, so the reload's title can come only from the server.
  site.files['worker.js'] += `\nself.addEventListener('activate', () => {
    for (const name of ["keys", "open", "match"]) CacheStorage.prototype[name] = () => Promise.reject(new Error('Unreadable'))
  })`
  await install(page, site)
  await page.reload()
  await expect(page).toHaveTitle('version 1')
})
