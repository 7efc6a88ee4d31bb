import { spawn } from 'node:child_process'

export const tools = {
  eslint: 'node_modules/eslint/bin/eslint.js',
  types: 'node_modules/vue-tsc/bin/vue-tsc.js',
  vitest: 'node_modules/vitest/vitest.mjs',
  playwright: 'node_modules/@playwright/test/cli.js',
}

const seconds = since => `${Math.round((Date.now() - since) / 1000)} s`

/** Runs a tool of the project; its output shows at once where it is `live`, else only if the tool fails. */
export function run(name, words, { live = false, env = {} } = {}) {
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
