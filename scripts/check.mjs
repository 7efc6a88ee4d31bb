/** Checks one area alone. Only the types are checked everywhere: a change in one area can break another's. */
import { readdirSync } from 'node:fs'
import { areaOf, areas, missingPlaces } from './areas.mjs'
import { run, tools } from './run.mjs'

const allSteps = ['lint', 'types', 'unit', 'journeys', 'screens']
const [area, ...asked] = process.argv.slice(2)

/**
 * Ends with 2 for a wrong call, which tells it from the 1 of a failed check.
 */
function stop(text) {
  console.error(text)
  process.exit(2)
}

if (!area || area.startsWith('-') || asked.some(step => !allSteps.includes(step))) {
  stop(`npm run check -- <area> [${allSteps.join('] [')}]

Areas: ${areas.join(', ')}

The browser gets a development server of its own, the one that LOOK_AT names, or with BUNDLE=yes a bundled build.`)
}
if (!areas.includes(area)) {
  stop(`No row of the table of areas in README.md ends in "${area}". Its last column has: ${areas.join(', ')}`)
}
/**
 * Checked before any step, because a misspelt name in the table would quietly leave files out.
 */
const missing = missingPlaces(area)
if (missing.length) stop(`The table of areas in README.md names ${missing.join(' and ')}, but nothing is there.`)

/**
 * Backslashes become slashes, since `areaOf` compares the beginnings of paths written with "/".
 */
const files = ['src', 'sandbox', 'scripts', 'tests']
  .flatMap(folder => readdirSync(folder, { recursive: true }).map(file => `${folder}/${file.replaceAll('\\', '/')}`))
  .filter(file => /\.(ts|vue|mjs)$/.test(file) && areaOf(file) === area)
const units = files.filter(file => file.endsWith('.test.ts'))
const screens = 'tests/screens.spec.ts'
/**
 * The screens file is run by its own step, so it must not count as a journey as well.
 */
const journeys = files.filter(file => file.endsWith('.spec.ts') && file !== screens)

const isAsked = step => !asked.length || asked.includes(step)
/**
 * These run side by side. A step that isn't asked for, or has no files, leaves false or 0 here,
 * whose `failed` is undefined, so it counts as passed.
 */
const outcomes = await Promise.all([
  isAsked('lint') && files.length && run(`lint of ${files.length} files`, [tools.eslint, ...files]),
  isAsked('types') && run('types', [tools.types]),
  isAsked('unit') && units.length && run('unit tests', [tools.vitest, 'run', '--maxWorkers=2', ...units]),
])
const specs = [...isAsked('journeys') ? journeys : [], ...isAsked('screens') ? [screens] : []]
// The browser starts only once the other steps are done. `AREA` tells the tests which area is
// meant, as the screens file is the same for all.
if (specs.length) {
  const words = [tools.playwright, 'test', '--workers=2', '--reporter=list', ...specs]
  outcomes.push(await run('browser', words, { live: true, env: { AREA: area } }))
}

const failed = outcomes.filter(outcome => outcome.failed).map(({ name }) => name)
console.log(failed.length ? `\n${area} failed: ${failed.join('; ')}` : `\n${area}: ok`)
process.exit(failed.length ? 1 : 0)
