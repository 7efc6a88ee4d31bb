/** What a member downloads: to see the first screen, and for each further one. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { median, openPage, report, serveApp } from './copy.mjs'

const kB = bytes => `${(bytes / 1000).toFixed(1)} kB`
const editorOrPlayer = /node_modules\/(quill|hls\.js|mpegts\.js)\//
const declaresScreens = /src\/.*(screens|screen-files)\.ts$/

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
  const { address, outDir, chunks, screenModules } = await serveApp()
  const weigh = files => [...new Set(files)]
    .reduce((sum, file) => sum + gzipSync(readFileSync(join(outDir, file))).length, 0)

  /** A chunk's file with all that must be there before it runs, the editor and the stream players aside. */
  function needs(chunk, found = new Set()) {
    if (found.has(chunk.fileName) || chunk.moduleIds.some(id => editorOrPlayer.test(id))) return found
    found.add(chunk.fileName)
    chunk.viteMetadata.importedCss.forEach(file => found.add(file))
    chunk.imports.forEach(file => needs(chunks.find(({ fileName }) => fileName === file), found))
    return found
  }
  const holding = id => chunks.find(({ moduleIds }) => moduleIds.includes(id))

  const first = await firstFiles(address)
  report('scripts and styles until the first screen, compressed', kB(weigh(first)), 'under 90 kB')
  const list = chunks.find(({ name }) => name === 'screen-files').fileName
  report('the list of the screens\' files, fetched once it is drawn', kB(weigh([list])))

  const added = screenModules(declaresScreens).filter(holding)
    .map(id => ({ id, bytes: weigh([...needs(holding(id))].filter(file => !first.includes(file))) }))
    .sort((one, other) => other.bytes - one.bytes)
  const usual = median(added.map(({ bytes }) => bytes))
  report(`what a screen adds, editor and players aside: median of ${added.length}`, kB(usual), 'under 10 kB')
  report(`the most: ${added[0].id.replace(/.*\/src\//, '')}`, kB(added[0].bytes), 'under 60 kB')
}
