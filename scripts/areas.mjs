/** Which area a file belongs to, by the map in the README. */
import { readFileSync } from 'node:fs'

const folders = [
  ['src/pages/'],
  ['src/features/'],
  ['src/api/'],
  ['sandbox/services/', 'sandbox/data/', 'sandbox/pictures/areas/'],
  ['tests/'],
]
const rows = readFileSync('README.md', 'utf8').matchAll(/^\|[^|\n]+((?:\|[^|\n]*){4}\| ([\w-]+) )\|$/gm)

/** What each name in the map stands for, as beginnings of paths. One that ends in "/" is a path itself. */
export const places = Array.from(rows).flatMap(([, cells, area]) => cells.split('|').slice(1).flatMap((cell, column) =>
  (cell.match(/[\w/-]+/g) ?? [])
    .map(name => ({ area, paths: name.endsWith('/') ? [name] : folders[column].map(folder => folder + name) }))))

/** @type {string[]} */
export const areas = [...new Set(places.map(({ area }) => area))]

/** The longest name counts, and what has none is everybody's ground. */
export const areaOf = file => places.filter(({ paths }) => paths.some(path => file.startsWith(path)))
  .sort((a, b) => b.paths[0].length - a.paths[0].length)[0]?.area ?? 'ground'
