/** Checks everything: lint, types, unit tests and journeys in a browser. Installs what it needs, where it may. */
import { spawnSync } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromiumPath } from './browser.mjs'
import { installPackages } from './packages.mjs'
import { run, tools } from './run.mjs'
import { hasWebKit, webkitPackages } from './webkit.mjs'

/**
 * Where `fc-list` itself is missing, `stdout` is null, and that counts as having no font.
 */
const hasChineseFont = () => !!spawnSync('fc-list', [':lang=zh', 'family'], { encoding: 'utf8' }).stdout?.trim()

/**
 * Tells whether the command succeeded. Without `apt-get` the status is null, so this gives false
 * too, and `apt('--version')` can serve as a test for the program.
 */
function apt(...words) {
  const { status } = spawnSync('apt-get', words, {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  })
  return status === 0
}

/**
 * A failed installation isn't reported from here; `installBrowsers` looks for Chromium and the
 * font again afterwards.
 */
function install(packages) {
  if (!packages.length) return
  console.log(`Installing ${packages.join(', ')} …`)
  apt('install', '-qy', '--no-install-recommends', ...packages)
}

function installBrowsers() {
  const fonts = hasChineseFont() ? [] : ['fonts-noto-cjk', 'fontconfig']
  // `dpkg -s` fails as soon as one of the packages is missing, and then the whole list is asked
  // for. Without `dpkg` the status is null, and the list stays empty.
  const webkit = spawnSync('dpkg', ['-s', ...webkitPackages]).status ? webkitPackages : []
  // Installs only as root and where apt exists; `getuid` is absent on Windows. The probe comes
  // last, so no process is started for it when nothing is missing.
  if ((fonts.length || webkit.length || !chromiumPath()) && process.getuid?.() === 0 && apt('--version')) {
    apt('update', '-q')
    // Asked after the update, since the answer comes from the package lists that it fetches.
    const hasShell = spawnSync('apt-cache', ['show', 'chromium-headless-shell']).status === 0
    install([...chromiumPath() ? [] : [hasShell ? 'chromium-headless-shell' : 'chromium'], ...fonts])
    install(webkit) // apart, as a system may not have them all
  }
  // Looks again, whether or not something was installed. Only a missing Chromium ends the run; a
  // missing font gives a warning.
  if (!chromiumPath()) {
    console.error('The journeys need Chromium: install it (on Debian: apt install chromium), or name one that you have '
      + 'with the setting CHROMIUM.')
    process.exit(1)
  }
  if (!hasChineseFont()) console.warn('No Chinese font found: texts are drawn as boxes (on Debian: apt install fonts-noto-cjk).')
}

const results = mkdtempSync(join(tmpdir(), 'veldra-test-'))

/** Adds to a tool's end what it counted; one that failed without a failed test counts as one. */
function count({ name, failed }, read) {
  // These zeros stand if the report is missing or unreadable. A tool that crashed then gives 0
  // passed and, through `Number(failed)`, 1 failed. The report's file name must match the name
  // given to `run`.
  let counted = { passed: 0, failed: 0 }
  try {
    counted = read(JSON.parse(readFileSync(join(results, `${name}.json`), 'utf8')))
  } catch { /* it ended before it could count */ }
  return { ...counted, failed: counted.failed || Number(failed) }
}

// Has to come before the checks, whose tools are started from `node_modules`.
installPackages()
installBrowsers()

/**
 * `run` resolves for a failing tool as well, so one failure doesn't cut the other two short.
 */
const checks = await Promise.all([
  run('lint', [tools.eslint, '.']),
  run('types', [tools.types]),
  run('unit', [tools.vitest, 'run', '--reporter=default', '--reporter=json', `--outputFile=${join(results, 'unit.json')}`]),
])
const journeys = await run('journeys', [tools.playwright, 'test', '--reporter=list,json'], {
  live: true,
  env: { BUNDLE: 'yes', AREA: '', PLAYWRIGHT_JSON_OUTPUT_FILE: join(results, 'journeys.json') },
})

const [lint, types, unit] = checks
/**
 * Lint and types have no report to count, so a failure of either is 1. For journeys, 40 expected,
 * 1 flaky and 2 unexpected make 41 passed and 2 failed.
 */
const counts = [
  { name: 'lint', passed: 0, failed: Number(lint.failed) },
  { name: 'types', passed: 0, failed: Number(types.failed) },
  { name: 'unit', ...count(unit, found => ({ passed: found.numPassedTests, failed: found.numFailedTests })) },
  { name: 'journeys', ...count(journeys, ({ stats }) => ({ passed: stats.expected + stats.flaky, failed: stats.unexpected })) },
]
// The reports have been read by now, and the `process.exit` at the end leaves no later chance.
rmSync(results, { recursive: true, force: true })

console.log()
for (const { name, passed, failed } of counts) {
  console.log(`${name.padEnd(10)}${passed || failed ? `${passed} passed, ${failed} failed` : 'ok'}`.replace(/^0 passed, /, ''))
}
// Leaving WebKit out is only mentioned; it adds nothing to the failures and so doesn't change the
// exit code.
if (!hasWebKit()) {
  console.log(`\nLeft out: the journeys in WebKit, the iPhone's engine (on Debian: apt install ${webkitPackages.join(' ')}).`)
}
const sum = what => counts.reduce((total, tool) => total + tool[what], 0)
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`)
process.exit(sum('failed') ? 1 : 0)
