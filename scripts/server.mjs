/** A development server of one's own, for the tools. */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs'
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
    // Known beforehand: a package met only on the way would reload the page in the middle of a journey.
    optimizeDeps: { noDiscovery: true, include: importedPackages() },
    server: { port: 0, strictPort: false, host: '127.0.0.1', hmr: { overlay: false }, watch: { ignored: ['**'] } },
  })
  await server.listen()
  return { address: `http://127.0.0.1:${server.httpServer.address().port}`, close: () => server.close() }
}

/** Every package that the app's code names, also in a file that can't be read yet. */
function importedPackages() {
  const code = readdirSync('src', { recursive: true })
    .filter(file => /\.(ts|vue)$/.test(file) && !file.endsWith('.test.ts'))
    .map(file => readFileSync(join('src', file), 'utf8')).join('\n')
  const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))
  const names = new RegExp(`(?:from |import |import\\()'((?:${Object.keys(dependencies).join('|')})(?:/[^'\n]+)?)'`, 'g')
  return [...new Set(Array.from(code.matchAll(names), ([, name]) => name))].filter(name => !name.endsWith('.css'))
}
