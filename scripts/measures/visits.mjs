/** Which files the first visit of each screen fetches, and what they weigh: read from a build with its manifest. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'

export const median = numbers => numbers.toSorted((one, other) => one - other)[numbers.length >> 1]

/** Compressed, in bytes. */
export const weigh = (folder, files) =>
  [...files].reduce((sum, file) => sum + gzipSync(readFileSync(join(folder, file))).length, 0)

/** @param {string} folder of the build */
export function readVisits(folder) {
  const chunks = JSON.parse(readFileSync(join(folder, '.vite/manifest.json'), 'utf8'))
  const chunk = name => Object.keys(chunks).find(key => chunks[key].name === name && chunks[key].file.endsWith('.js'))

  /** All that must be there before a chunk runs. */
  function needs(key, found = new Set()) {
    const { file, css = [], imports = [] } = chunks[key]
    if (found.has(file)) return found
    found.add(file)
    css.forEach(style => found.add(style))
    imports.forEach(imported => needs(imported, found))
    return found
  }
  const without = (files, others) => [...files].filter(file => !others.has(file))

  const start = needs('index.html')
  const ahead = new Set(['screen-files', 'common'].flatMap(name => without(needs(chunk(name)), start)))
  const there = new Set([...start, ...ahead])
  const lazy = ['index.html', chunk('screen-files')].flatMap(key => chunks[key].dynamicImports)
  const screens = [...new Set(lazy)].filter(key => /^src\/(pages|features)\/.*\.vue$/.test(key)).map(key => {
    const files = without(needs(key), there)
    return { screen: key, files, weight: weigh(folder, files) }
  })
  return { start: weigh(folder, start), ahead: weigh(folder, ahead), screens }
}
