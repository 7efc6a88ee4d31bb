/** A development server of one's own, for the tools. */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createServer } from 'vite'

/**
 * Starts a server that no other run meets: on a free port, with its own sandbox state and cache. What is edited
 * meanwhile doesn't reach it.
 */
export async function startServer() {
  const folder = mkdtempSync(join(tmpdir(), 'veldra-'))
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }))
  process.env.SANDBOX_FOLDER ??= join(folder, 'sandbox')
  const server = await createServer({
    cacheDir: join(folder, 'cache'),
    logLevel: 'error',
    optimizeDeps: { noDiscovery: true },
    server: { port: 0, strictPort: false, host: '127.0.0.1', hmr: { overlay: false }, watch: { ignored: ['**'] } },
  })
  await server.listen()
  return { address: `http://127.0.0.1:${server.httpServer.address().port}`, close: () => server.close() }
}
