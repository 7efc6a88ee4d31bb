/** What a member downloads: to see the first screen, before the first tap, and for each further screen. */
import { median, openPage, report, serveApp } from './page.mjs'
import { readVisits, weigh } from './visits.mjs'

const kB = bytes => `${(bytes / 1000).toFixed(1)} kB`

/** The scripts and styles that the page has asked for until the home portal was drawn. */
async function firstFiles(address) {
  const { page } = await openPage(address)
  await page.waitForFunction(() => performance.getEntriesByName('drawn').length)
  const files = await page.evaluate(() => {
    const { startTime: drawn } = performance.getEntriesByName('drawn')[0]
    return performance.getEntriesByType('resource').filter(({ startTime }) => startTime < drawn)
      .map(({ name }) => new URL(name).pathname.slice(1)).filter(path => /\.(js|css)$/.test(path))
  })
  await page.close()
  return files
}

export async function measureWeight() {
  const { address, outDir } = await serveApp()
  report('scripts and styles until the first screen, compressed', kB(weigh(outDir, await firstFiles(address))), 'under 90 kB')
  const { ahead, screens } = readVisits(outDir)
  report('what many screens share, and the list of them, fetched ahead', kB(ahead))

  const counts = screens.map(({ files }) => files.length)
  report(`files that a first visit fetches: median of ${screens.length}`, String(median(counts)), 'under 5')
  report('the most', String(Math.max(...counts)), 'under 10')
  const [heaviest] = screens.toSorted((one, other) => other.weight - one.weight)
  report('what they weigh, editor and players aside: median', kB(median(screens.map(({ weight }) => weight))), 'under 10 kB')
  report(`the most: ${heaviest.screen.replace('src/', '')}`, kB(heaviest.weight), 'under 60 kB')
}
