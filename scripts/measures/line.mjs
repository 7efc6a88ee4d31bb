/** A web server as docs/production.md asks for one, at the far end of a phone's line. */
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { createServer, request as ask } from 'node:http'
import { createSecureServer } from 'node:http2'
import { connect, createServer as createRelay } from 'node:net'
import { extname, join } from 'node:path'
import { gzipSync } from 'node:zlib'

/** There and back, in ms. */
const roundTrip = 100
const bitsPerMs = 10_000 // 10 Mbit/s

const kinds = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css', '.json': 'application/json', '.svg': 'image/svg+xml' }

/** Hands on what it is given, each piece when it is due and none before the last. */
function delay(to) {
  let last = Promise.resolve()
  return (piece, due) => {
    last = last.then(() => new Promise(resolve => setTimeout(resolve, due - performance.now()))).then(() => {
      if (to.writable) to.write(piece)
    })
  }
}

/** Every connection shares the line, which brings one thing after the other. */
function relayTo(port) {
  let freeAt = 0
  return listen(createRelay(near => {
    const far = connect(port, '127.0.0.1')
    const openAt = performance.now() + roundTrip // a connection begins with a handshake
    const [send, bring] = [delay(far), delay(near)]
    near.on('data', piece => send(piece, Math.max(openAt, performance.now()) + roundTrip / 2))
    far.on('data', piece => {
      freeAt = Math.max(freeAt, performance.now()) + piece.length * 8 / bitsPerMs
      bring(piece, freeAt + roundTrip / 2)
    })
    for (const [one, other] of [[near, far], [far, near]]) {
      one.on('close', () => other.destroy()).on('error', () => other.destroy())
    }
  }))
}

const listen = server => new Promise(resolve => server.listen(0, '127.0.0.1', () => resolve(server.address().port)))

/** Made for this run alone; a browser speaks HTTP/2 only over TLS. */
function certificate() {
  const words = ['req', '-x509', '-newkey', 'rsa:2048', '-nodes', '-subj', '/CN=localhost', '-keyout', '-', '-out', '-']
  const { stdout, status } = spawnSync('openssl', words, { encoding: 'utf8' })
  if (status !== 0) throw new Error('HTTP/2 needs openssl, which makes a certificate for it')
  return { key: stdout, cert: stdout }
}

/**
 * Serves a build over such a line. The services answer at once, through the line like all else.
 * @param {string} folder
 * @param {string} services address of the server that has the sandbox
 * @param {'HTTP/1.1' | 'HTTP/2'} protocol
 */
export async function serveOverLine(folder, services, protocol) {
  /** What was sent of the build, and when. */
  const sent = []
  const packed = new Map()
  function answer(request, response) {
    const { pathname } = new URL(request.url, services)
    if (pathname.startsWith('/services/')) {
      const headers = Object.fromEntries(Object.entries(request.headers).filter(([name]) => !/^:|^host$/.test(name)))
      const call = ask(new URL(request.url, services), { method: request.method, headers }, reply => {
        const ofConnection = ['connection', 'keep-alive', 'transfer-encoding']
        response.writeHead(reply.statusCode, Object.fromEntries(Object.entries(reply.headers)
          .filter(([name]) => !ofConnection.includes(name))))
        reply.pipe(response)
      })
      call.on('error', () => response.destroy?.())
      return request.pipe(call)
    }
    const file = pathname === '/' ? 'index.html' : pathname.slice(1)
    if (!existsSync(join(folder, file))) return response.writeHead(404).end()
    if (!packed.has(file)) packed.set(file, gzipSync(readFileSync(join(folder, file))))
    sent.push({ file, bytes: packed.get(file).length, at: performance.now() })
    response.writeHead(200, {
      'content-type': kinds[extname(file)] ?? 'application/octet-stream',
      'content-encoding': 'gzip',
      'cache-control': file.startsWith('assets/') ? 'max-age=31536000, immutable' : 'no-cache',
    }).end(packed.get(file))
  }
  const isSecure = protocol === 'HTTP/2'
  const port = await relayTo(await listen(isSecure ? createSecureServer(certificate(), answer) : createServer(answer)))
  return { address: `${isSecure ? 'https' : 'http'}://127.0.0.1:${port}`, sent }
}
