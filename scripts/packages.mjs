/** Installs the app's packages where they are missing or not those of the lock file. Needs nothing but Node.js. */
import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'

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
