/** Checks one area alone. */
import { readdirSync } from 'node:fs'
import { createServer } from 'node:net'
import { totalmem } from 'node:os'
import { posix } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { areaOf, areas } from './areas.mjs'
import { run, tools } from './run.mjs'

const allSteps = ['lint', 'unit', 'journeys', 'screens']
const [area, ...asked] = process.argv.slice(2)
const steps = asked.length ? asked : allSteps

function stop(text) {
  console.error(text)
  process.exit(2)
}

if (!areas.includes(area) || steps.some(step => !allSteps.includes(step))) {
  stop(`npm run check -- <area> [${allSteps.join('] [')}]

Areas: ${areas.join(', ')}

The browser gets a development server of its own, the one that LOOK_AT names, or with BUNDLE=yes a bundled build.`)
}

const filesIn = folder => readdirSync(folder, { recursive: true })
  .map(file => posix.join(folder, file.replaceAll('\\', '/'))).filter(file => /\.(ts|vue|mjs)$/.test(file))
const files = [
  ...['src', 'sandbox', 'scripts'].flatMap(filesIn).filter(file => areaOf(file) === area),
  ...filesIn(`tests/${area}`),
]

/**
 * Waits until few enough checks run on this machine: each takes up to 3 GB. A turn is a port that is listened on, so
 * it is free again however its check ends.
 */
async function takeTurn() {
  const turns = Math.max(Math.floor(Math.min(totalmem(), process.constrainedMemory() || Infinity) / 5e9), 1)
  const take = port => new Promise(resolve => createServer().unref()
    .on('error', () => resolve(false)).listen(port, '127.0.0.1', () => resolve(true)))
  for (let round = 0; ; round++) {
    for (let turn = 0; turn < turns; turn++) if (await take(21730 + turn)) return
    if (!round) console.log(`Waiting for one of ${turns} other checks to end …`)
    await wait(1000)
  }
}

await takeTurn()
const units = files.filter(file => file.endsWith('.test.ts'))
const specs = [
  ...steps.includes('journeys') ? files.filter(file => file.endsWith('.spec.ts')) : [],
  ...steps.includes('screens') ? ['tests/screens.spec.ts'] : [],
]
const outcomes = []
if (steps.includes('lint')) outcomes.push(await run(`lint of ${files.length} files`, [tools.eslint, ...files]))
if (steps.includes('unit') && units.length) {
  outcomes.push(await run(`unit tests in ${units.length} files`, [tools.vitest, 'run', '--maxWorkers=2', ...units]))
}
if (specs.length) {
  const name = steps.filter(step => ['journeys', 'screens'].includes(step)).join(' and ')
  outcomes.push(await run(name, [tools.playwright, 'test', '--workers=2', '--reporter=list', ...specs], {
    live: true,
    env: { AREA: area },
  }))
}

const failed = outcomes.filter(outcome => outcome.failed).map(({ name }) => name)
console.log(failed.length ? `\n${area} failed: ${failed.join('; ')}` : `\n${area}: ok`)
process.exit(failed.length ? 1 : 0)
