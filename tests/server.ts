/** Runs before all journeys: the server that they share. */
import { startServer } from '../scripts/server.mjs'

export default async function start() {
  const { address, close } = await startServer()
  process.env.APP_ADDRESS = address
  return close
}
