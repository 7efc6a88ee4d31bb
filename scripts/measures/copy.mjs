/** What every measure needs: a copy of the project, builds of it that are served with a sandbox, and a browser. */
import { chromium } from '@playwright/test'
import { cpSync, existsSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { build, preview } from 'vite'
import { chromiumPath, fakeDevices } from '../browser.mjs'

export { median } from './visits.mjs'

/** The copy takes screens of its own. */
export const root = mkdtempSync(join(tmpdir(), 'veldra-bench-'))
// Lies inside `root`, so `tidyUp` removes it with the copy.
process.env.SANDBOX_FOLDER = join(root, '.sandbox')
for (const part of ['src', 'sandbox', 'scripts', 'tests', 'public', 'index.html', 'vite.config.ts', 'tsconfig.json', 'package.json', '.env', '.env.example']) {
  // A part that doesn't exist, such as `.env`, is left out. The paths are relative, so a measure
  // has to be started in the project's folder.
  if (existsSync(part)) cpSync(part, join(root, part), { recursive: true })
}
// The target is made absolute, because a relative one would be looked up from the folder of the
// link.
symlinkSync(resolve('node_modules'), join(root, 'node_modules'))
const browser = await chromium.launch({ executablePath: chromiumPath(), args: fakeDevices })

const servers = []
export async function serve(folder) {
  const outDir = join(root, folder)
  await build({ root, logLevel: 'error', build: { outDir, emptyOutDir: true, manifest: true } })
  // Port 0 lets the system pick a free one, so several builds can be served side by side; the real
  // number is read from the server afterwards.
  const server = await preview({ root, logLevel: 'error', build: { outDir }, preview: { port: 0, host: '127.0.0.1' } })
  servers.push(server)
  return { outDir, address: `http://127.0.0.1:${server.httpServer.address().port}` }
}

/**
 * Holds the promise, not its result, so callers that arrive during the build share it. A failed
 * build stays here too.
 */
let plain
/** The app as members get it, built once. */
export const serveApp = () => plain ??= serve('dist')

export async function openPage(url, { throttle = 1, reducedMotion = 'reduce', serviceWorkers = 'block', prepare } = {}) {
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    reducedMotion,
    serviceWorkers,
    ignoreHTTPSErrors: true,
  })
  const devtools = await page.context().newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: throttle })
  // Runs before the page's own scripts. The mark `drawn` is set once, in the frame after a screen
  // first has text; white space doesn't count.
  await page.addInitScript(() => {
    localStorage.setItem('guidePage', 'true')
    new MutationObserver((_, observer) => {
      if (!document.querySelector('.screen-content')?.textContent.trim()) return
      observer.disconnect()
      requestAnimationFrame(() => performance.mark('drawn'))
    }).observe(document, { childList: true, subtree: true })
  })
  // Comes after the throttle and before the page opens, so what it sets up holds for the very
  // first load.
  await prepare?.(page)
  await page.goto(url)
  return { page, devtools }
}

/** The heap once all garbage is collected. */
export async function heapOf(devtools) {
  for (let time = 0; time < 3; time++) await devtools.send('HeapProfiler.collectGarbage')
  return devtools.send('Runtime.getHeapUsage')
}

export const report = (what, figure, aim) => console.log(`${what.padEnd(64)}${figure.padStart(10)}${aim ? `   aim ${aim}` : ''}`)

/**
 * The folder goes last, once no page or server uses it.
 */
export async function tidyUp() {
  await browser.close()
  await Promise.all(servers.map(server => server.close()))
  rmSync(root, { recursive: true, force: true })
}
