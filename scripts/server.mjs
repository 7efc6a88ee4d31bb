/** Servers for the tools that no other run meets: each on a free port, with its own sandbox state and cache. */
import { execFile } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { createServer, preview } from 'vite'
import { contentPolicy } from './policy.mjs'

const anyPort = { port: 0, strictPort: false, host: '127.0.0.1' }

function ownFolder() {
  const folder = mkdtempSync(join(tmpdir(), 'veldra-'))
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }))
  process.env.SANDBOX_FOLDER ??= join(folder, 'sandbox')
  return folder
}

function running(server) {
  // On a busy machine a request would meet a connection in the moment that it is closed for being idle.
  server.httpServer.keepAliveTimeout = 600_000
  return { address: `http://127.0.0.1:${server.httpServer.address().port}`, close: () => server.close() }
}

/** A development server. It reads a file when it is first asked for; what is edited after that doesn't reach it. */
export async function startServer() {
  const server = await createServer({
    cacheDir: join(ownFolder(), 'cache'),
    logLevel: 'error',
    optimizeDeps: { noDiscovery: true },
    server: { ...anyPort, hmr: { overlay: false }, watch: { ignored: ['**'] } },
  })
  return running(await server.listen())
}

/**
 * Builds the app, in a process that gives its memory back, and serves it with the sandbox.
 * @param {'journeys' | 'production'} kind
 */
export async function serveBundle(kind) {
  const outDir = join(ownFolder(), 'dist')
  await promisify(execFile)(process.execPath, ['scripts/bundle.mjs', outDir, kind])
  const server = await preview({ logLevel: 'error', plugins: [contentPolicy], build: { outDir }, preview: anyPort })
  return { ...running(server), outDir }
}
