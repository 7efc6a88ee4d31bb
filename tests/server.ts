/**
 * Runs before all journeys: the server that they share. With BUNDLE, as in `npm test`, it serves a bundled build.
 * A few journeys start sooner on a development server: the one that LOOK_AT names, or else one of their own.
 */
import { serveBundle, startServer } from '../scripts/server.mjs'

export default async function start() {
  const { BUNDLE, LOOK_AT } = process.env
  const server = BUNDLE ? await serveBundle('journeys') : LOOK_AT ? undefined : await startServer()
  process.env.APP_ADDRESS = server?.address ?? LOOK_AT
  return server?.close
}
