/** Checks everything: lint, types, unit tests and journeys in a browser. Installs what it needs, where it may. */
import { spawn, spawnSync } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromiumPath } from './browser.mjs'
import { installPackages } from './packages.mjs'

const hasChineseFont = () => !!spawnSync('fc-list', [':lang=zh', 'family'], { encoding: 'utf8' }).stdout?.trim()
const missing = () => [...chromiumPath() ? [] : ['chromium'], ...hasChineseFont() ? [] : ['fonts-noto-cjk', 'fontconfig']]

function installBrowser() {
  const packages = missing()
  const apt = (...words) => spawnSync('apt-get', words, {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  })
  if (packages.length && process.getuid?.() === 0 && apt('--version').status === 0) {
    console.log(`Installing ${packages.join(', ')} …`)
    apt('update', '-q')
    apt('install', '-qy', '--no-install-recommends', ...packages)
  }
  if (!chromiumPath()) {
    console.error('The journeys need Chromium: install it (on Debian: apt install chromium), or name one that you have '
      + 'with the setting CHROMIUM.')
    process.exit(1)
  }
  if (!hasChineseFont()) console.warn('No Chinese font found: texts are drawn as boxes (on Debian: apt install fonts-noto-cjk).')
}

const results = mkdtempSync(join(tmpdir(), 'veldra-test-'))
const seconds = since => `${Math.round((Date.now() - since) / 1000)} s`

/** Runs a tool of the project; its output shows at once where it is `live`, else only if the tool fails. */
function run(name, words, { live = false, env = {} } = {}) {
  const start = Date.now()
  const output = live ? 'inherit' : 'pipe'
  const tool = spawn(process.execPath, words, { stdio: ['ignore', output, output], env: { ...process.env, ...env } })
  const told = []
  tool.stdout?.on('data', piece => told.push(piece))
  tool.stderr?.on('data', piece => told.push(piece))
  return new Promise(resolve => tool.on('close', code => {
    if (code && !live) console.log(`\n${Buffer.concat(told)}`)
    console.log(`${code ? '✘' : '✓'} ${name} (${seconds(start)})`)
    resolve({ name, failed: code !== 0 })
  }))
}

/** Adds to a tool's end what it counted; one that failed without a failed test counts as one. */
function count({ name, failed }, read) {
  let counted = { passed: 0, failed: 0 }
  try {
    counted = read(JSON.parse(readFileSync(join(results, `${name}.json`), 'utf8')))
  } catch { /* it ended before it could count */ }
  return { ...counted, failed: counted.failed || Number(failed) }
}

installPackages()
installBrowser()

const bin = name => join('node_modules', name)
const checks = await Promise.all([
  run('lint', [bin('eslint/bin/eslint.js'), '.']),
  run('types', [bin('vue-tsc/bin/vue-tsc.js'), '--noEmit']),
  run('unit', [bin('vitest/vitest.mjs'), 'run', '--reporter=default', '--reporter=json', `--outputFile=${join(results, 'unit.json')}`]),
])
const journeys = await run('journeys', [bin('@playwright/test/cli.js'), 'test', '--reporter=list,json'], {
  live: true,
  env: { PLAYWRIGHT_JSON_OUTPUT_FILE: join(results, 'journeys.json') },
})

const [lint, types, unit] = checks
const counts = [
  { name: 'lint', passed: 0, failed: Number(lint.failed) },
  { name: 'types', passed: 0, failed: Number(types.failed) },
  { name: 'unit', ...count(unit, found => ({ passed: found.numPassedTests, failed: found.numFailedTests })) },
  { name: 'journeys', ...count(journeys, ({ stats }) => ({ passed: stats.expected + stats.flaky, failed: stats.unexpected })) },
]
rmSync(results, { recursive: true, force: true })

console.log()
for (const { name, passed, failed } of counts) {
  console.log(`${name.padEnd(10)}${passed || failed ? `${passed} passed, ${failed} failed` : 'ok'}`.replace('0 passed, ', ''))
}
const sum = what => counts.reduce((total, tool) => total + tool[what], 0)
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`)
process.exit(sum('failed') ? 1 : 0)
