/** Runs the app with its sandbox: `npm start`, or `PORT=8080 npm start`. */
import { installPackages } from './packages.mjs'

installPackages()
const { createServer } = await import('vite')
const server = await createServer()
try {
  await server.listen()
} catch (error) {
  console.error(`${error.message}. Another one can be named: PORT=8080 npm start`)
  process.exit(1)
}
server.printUrls()
