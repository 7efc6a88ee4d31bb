/** Which area a file belongs to, by the table of areas in the README: its only one with six columns. */
import { existsSync, readFileSync } from 'node:fs'

/** What the columns after the first one stand for. */
const folders = [
  ['src/pages/'],
  ['src/features/'],
  ['src/api/'],
  ['sandbox/services/', 'sandbox/data/', 'sandbox/pictures/areas/'],
  ['tests/'],
]
const rows = readFileSync('README.md', 'utf8').split('\n')
  .map(line => line.split('|').slice(2, -1).map(cell => cell.trim()))
  .filter(cells => cells.length === folders.length && /^\w/.test(cells.at(-1)))

/** What each name in the table stands for, as beginnings of paths. One that ends in "/" is a path itself. */
export const places = rows.flatMap(cells => cells.flatMap((cell, column) => (cell.match(/[\w/-]+/g) ?? []).map(name => ({
  area: cells.at(-1),
  paths: name.endsWith('/') ? [name] : folders[column].map(folder => folder + name),
}))))

export const areas = rows.map(cells => cells.at(-1))

/** The longest name counts, and what has none is everybody's ground. */
export const areaOf = file => places.filter(({ paths }) => paths.some(path => file.startsWith(path)))
  .sort((a, b) => b.paths[0].length - a.paths[0].length)[0]?.area ?? 'ground'

/** What screens need to show something; not every area has such a file. */
export const sampleFiles = areas.map(area => `tests/${area}/samples.ts`).filter(file => existsSync(file))

/** The folders and files that an area's row names, and that aren't there. */
export const missingPlaces = area => places
  .filter(place => place.area === area && !place.paths.some(path => existsSync(path) || existsSync(`${path}.ts`)))
  .map(({ paths }) => paths[0])
