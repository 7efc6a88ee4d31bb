/** Installs the app's packages where they are missing or not those of the lock file. Needs nothing but Node.js. */
import { spawnSync } from 'node:child_process'
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

function packagesOf(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8')).packages
  } catch {
    return {}
  }
}

function areInstalled() {
  const installed = packagesOf('node_modules/.package-lock.json')
  return Object.entries(packagesOf('package-lock.json'))
    .every(([path, { version, optional }]) => !path || optional || installed[path]?.version === version)
}

export function installPackages() {
  if (areInstalled()) return
  console.log('Installing packages …')
  const { status } = spawnSync('npm', ['install', '--no-audit', '--no-fund'], {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  })
  if (status) process.exit(status)
}

/** Every package that the app's code names, also in a file that can't be read yet. */
export function importedPackages() {
  const code = readdirSync('src', { recursive: true })
    .filter(file => /\.(ts|vue)$/.test(file) && !file.endsWith('.test.ts'))
    .map(file => readFileSync(join('src', file), 'utf8')).join('\n')
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))
  const names = new RegExp(`(?:from |import |import\\()'((?:${Object.keys(dependencies).join('|')})(?:/[^'\n]+)?)'`, 'g')
  return [...new Set(Array.from(code.matchAll(names), ([, name = '']) => name))].filter(name => !name.endsWith('.css'))
}
