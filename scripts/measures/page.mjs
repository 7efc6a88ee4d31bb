/** What every measure needs: builds that are served with a sandbox, a browser's pages, and a line for each figure. */
import { chromium } from '@playwright/test'
import { chromiumPath, fakeDevices } from '../browser.mjs'
import { serveBundle } from '../server.mjs'

export { median } from './visits.mjs'

const browser = await chromium.launch({ executablePath: chromiumPath(), args: fakeDevices })

const served = {}
/** The app as members get it, or as journeys do; each is built once. */
export const serveApp = (kind = 'production') => served[kind] ??= serveBundle(kind)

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
  await page.addInitScript(() => {
    localStorage.setItem('guidePage', 'true')
    new MutationObserver((_, observer) => {
      if (!document.querySelector('.screen-content')?.textContent.trim()) return
      observer.disconnect()
      requestAnimationFrame(() => performance.mark('drawn'))
    }).observe(document, { childList: true, subtree: true })
  })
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
