/** From the tap to the drawn screen where nothing of it is on the phone yet, over a phone's line. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { keep, signIn } from '../sign-in.mjs'
import { median, openPage, report, serveApp } from './page.mjs'
import { serveOverLine } from './line.mjs'
import { readVisits } from './visits.mjs'

/** For each area the screen that stands for its home: the one highest up, and named so where several are. */
function homes(screens) {
  const found = {}
  for (const { screen } of screens) {
    const [, route, area] = /^src\/(pages\/([^/]+)\/.*)\.vue$/.exec(screen) ?? []
    if (!route || route.includes('/components/')) continue
    const rank = route.split('/').length * 2 + Number(!/\/(index|home\w*)$/i.test(route))
    if (!(found[area]?.rank <= rank)) found[area] = { route, rank }
  }
  return Object.values(found).map(({ route }) => route)
}

/** Opens the home screen on a phone that has nothing, and waits until no more comes ahead. */
async function start(address, session, serviceWorkers) {
  const { page } = await openPage(address, { serviceWorkers, prepare: page => page.addInitScript(keep, session) })
  await page.waitForFunction(() => performance.getEntriesByName('drawn').length)
  return page
}

/** Nothing where a file is no route of its own. */
async function timeVisit(page, route) {
  return page.evaluate(async route => {
    const start = performance.now()
    location.hash = `/${route}`
    // One that sends the member elsewhere counts with the screen that it leads to.
    const isDrawn = () => document.querySelector('.screen:not(.covered, [data-route="pages/home/index"])  :is(.screen-content > *, .screen-notice)')
    while (!isDrawn()) await new Promise(requestAnimationFrame)
    await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
    return document.querySelector('.screen-notice') ? undefined : performance.now() - start
  }, route)
}

export async function measureVisits() {
  const { address: sandbox, outDir } = await serveApp()
  const session = await signIn(sandbox, '13800138000')
  const routes = homes(readVisits(outDir).screens)
  // The sandbox reads its own code with the first call.
  await (await start(sandbox, session, 'block')).close()
  for (const protocol of ['HTTP/1.1', 'HTTP/2']) {
    const { address } = await serveOverLine(outDir, sandbox, protocol)
    const times = []
    for (const route of routes) {
      const page = await start(address, session, 'block')
      await page.waitForTimeout(2000)
      const time = await timeVisit(page, route)
      if (time) times.push({ route, time })
      await page.close()
    }
    const [slowest] = times.toSorted((one, other) => other.time - one.time)
    report(`${protocol}: tap to drawn screen, median of ${times.length} areas`, `${median(times.map(({ time }) => time)).toFixed()} ms`, 'under 250 ms')
    report(`the slowest: ${slowest.route}`, `${slowest.time.toFixed()} ms`, 'under 500 ms')
  }

  const { address, sent } = await serveOverLine(outDir, sandbox, 'HTTP/1.1')
  const page = await start(address, session, 'allow')
  await page.waitForTimeout(10_000)
  await page.close()
  // What the start needs stands in the page itself.
  const asked = `index.html ${readFileSync(join(outDir, 'index.html'), 'utf8')}`
  const unasked = sent.filter(({ file, at }) => at < sent[0].at + 10_000 && !asked.includes(file))
  const bytes = unasked.reduce((sum, file) => sum + file.bytes, 0)
  report('what the app fetches unasked in its first ten seconds', `${(bytes / 1000).toFixed(1)} kB`, 'under 105 kB')
}
