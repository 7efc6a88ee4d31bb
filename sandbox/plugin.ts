import type { IncomingMessage } from 'node:http'
import { resolve } from 'node:path'
import type { Duplex } from 'node:stream'
import { type Connect, createServer, normalizePath, type Plugin, type ViteDevServer } from 'vite'
import { folder } from './state.ts'

/** Naming any file that the development server keeps to itself replaces its own list. */
const secrets = ['.env', '.env.*', '*.{crt,pem,key,p12,pfx,cer,der}', '.npmrc', '.yarnrc.yml', '**/.git/**']
const states = ['.sandbox', folder].map(name => `${normalizePath(resolve(name))}/**`)

/** Serves the stand-ins of the backend services below "/services", in development and for a preview of the build. */
export const sandbox = (): Plugin => ({
  name: 'sandbox',
  // The state holds every member's token, and the server may be open to the network.
  config: () => ({ server: { fs: { deny: [...secrets, ...states] } } }),
  configureServer(server) {
    server.middlewares.use('/services', standIns(server))
    server.httpServer?.on('upgrade', sockets(server))
  },
  async configurePreviewServer({ config, httpServer, middlewares }) {
    const server = await createServer({
      root: config.root,
      configFile: false,
      resolve: { alias: config.resolve.alias },
      appType: 'custom',
      logLevel: 'warn',
      optimizeDeps: { noDiscovery: true },
      server: { middlewareMode: true, ws: false, watch: { ignored: ['**'] } },
    })
    httpServer.on('close', () => void server.close())
    httpServer.on('upgrade', sockets(server))
    middlewares.use('/services', (request, response, next) => {
      // A build has no phone around it that shows text messages.
      response.on('finish', () => {
        const sms = response.getHeader('x-sandbox-sms')
        if (sms) config.logger.info(decodeURIComponent(String(sms)))
      })
      standIns(server)(request, response, next)
    })
  },
})

/** A stand-in that is being edited may not load for a moment: the server lives on. */
const load = (server: ViteDevServer) => server.ssrLoadModule('/sandbox/index.ts') as Promise<typeof import('.')>

const standIns = (server: ViteDevServer): Connect.NextHandleFunction => (request, response, next) => {
  load(server).then(({ answer }) => answer(request, response)).catch(next)
}

const sockets = (server: ViteDevServer) => (request: IncomingMessage, line: Duplex, head: Buffer) => {
  if (!request.url?.startsWith('/services/')) return
  line.on('error', () => line.destroy())
  load(server).then(({ answerSocket }) => answerSocket(request, line, head)).catch(() => line.destroy())
}
