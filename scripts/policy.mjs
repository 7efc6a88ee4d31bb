/** The content security policy of docs/nginx.conf, which members get. The bundled journeys run under it. */
import { readFileSync } from 'node:fs'

export const [policy] = /default-src [^"]+/.exec(readFileSync(new URL('../docs/nginx.conf', import.meta.url), 'utf8'))
// Where services speak https, the sandbox answers over http at the app's own origin, or names a file "sandbox://…".
const testedPolicy = policy.replaceAll('https:', '\'self\' sandbox: https:')

/** Sends it with the app's pages and with scripts, since a worker's own file tells what the worker may do. */
export const contentPolicy = {
  name: 'content-policy',
  configurePreviewServer: ({ middlewares }) => void middlewares.use((request, response, next) => {
    if (/^\/(?!services\/)([^?]*\.(html|js))?(\?|$)/.test(request.url)) {
      response.setHeader('content-security-policy', testedPolicy)
    }
    next()
  }),
}
