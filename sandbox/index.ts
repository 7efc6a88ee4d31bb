/** Finds the stand-in that a request is meant for and sends its answer. */
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { readCall } from './call'
import { keptFile } from './files'
import { foundIn } from './found'
import { resource } from './pages'
import { relay } from './relay'
import { Refusal, Reply, type Service, WebPage, withOwnAddresses } from './service'
import { accept } from './sockets'
import { save } from './state'

/**
 * The glob yields functions that import a file when called, so no service is loaded before the
 * first request that needs one.
 */
const standIns = foundIn(import.meta.glob<Service | Service[]>(['./services/*.ts', '!./services/*.test.ts'], { import: 'default' }))

export async function answer(request: IncomingMessage, response: ServerResponse) {
  const address = new URL(request.url ?? '/', 'http://sandbox')
  // Streams are passed on before the services are loaded, so they work without them.
  if (address.pathname.startsWith('/streams/')) return relay(address.pathname, request, response)
  const { found, broken } = await standIns()
  // Several files may each hold some paths of one service.
  const services = found.flat().filter(({ at }) => address.pathname === `/${at}`)
  // An unknown address is a file or a page unless it ends in "api.php"; such a call goes on and
  // gets a refusal as JSON, which its caller can read.
  if (!services.length && !address.pathname.endsWith('api.php')) {
    const { content, type } = keptFile(address.pathname) ?? await resource(address.pathname)
    return send(response, content, type)
  }

  const messages: string[] = []
  const { path, call } = await readCall(request, address, text => void messages.push(text))
  // hasOwn keeps a path such as "constructor" from finding what every object inherits.
  const service = services.find(({ paths }) => Object.hasOwn(paths, path))
  try {
    // Journeys ask for a refusal this way, and get it in the service's own form.
    const wanted = request.headers['x-sandbox-refuse']
    if (wanted) throw new Refusal(...JSON.parse(decodeURIComponent(String(wanted))) as [string, number])
    if (!service) {
      // The files that failed to load are named too, as the path may belong to one of them. The
      // cut keeps the header short.
      tellFault([`no stand-in for ${address.pathname} ${path}`, ...broken].join('; ').slice(0, 600))
      throw new Refusal(`沙盒还没有接口 ${path}`)
    }
    // The await matters: without it a rejected promise would slip past the catch below.
    const result = await service.paths[path]!(call)
    if (result instanceof WebPage) send(response, result.html, 'text/html')
    else reply(wrap(service, result))
  } catch (error) {
    if (!(error instanceof Refusal)) {
      console.error(`${address.pathname} ${path}`, error)
      tellFault(`the stand-in for ${path} threw ${String(error).slice(0, 200)}`)
    }
    const refusal = error instanceof Refusal ? error : new Refusal('服务器开小差了，请稍后再试')
    // If the address is known but the path isn't, the first service at that address shapes the
    // refusal. The plain form serves when there is none or it has no form of its own.
    reply((service ?? services[0])?.refuse?.(refusal) ?? { code: refusal.code, msg: refusal.message, data: {} })
  }
  save()

  /** Lets the checks tell a fault of the sandbox from a refusal that a service would give. */
  function tellFault(fault: string) {
    // URLSearchParams percent-encodes the text, since a header can't carry Chinese characters or
    // line breaks. It has to be set before reply(), which ends the response.
    response.setHeader('x-sandbox-fault', new URLSearchParams({ fault }).toString())
  }

  function reply(body: unknown) {
    if (messages.length) response.setHeader('x-sandbox-sms', encodeURIComponent(messages.join('\n')))
    send(response, withOwnAddresses(body, request.headers), 'application/json')
  }
}

/**
 * Takes sockets at "/services/" plus the service's `at`, and only from services that have a
 * `connect`.
 */
export async function answerSocket(request: IncomingMessage, line: Duplex, head: Buffer) {
  const address = new URL(request.url ?? '/', 'http://sandbox')
  const { found } = await standIns()
  const connect = found.flat().find(({ at, connect }) => connect && address.pathname === `/services/${at}`)?.connect
  // An upgrade request comes with a bare connection and no response object, so the 404 is written
  // out by hand.
  if (!connect) return void line.end('HTTP/1.1 404 Not Found\r\n\r\n')
  const { call } = await readCall(request, address, () => undefined)
  accept(request, line, head, call, connect)
}

/**
 * A Reply brings its own message and bypasses the service's wrap. Otherwise the service's form
 * wins, then the common one, where a result of null or undefined becomes {} but 0 and false stay.
 */
function wrap({ wrap }: Service, result: unknown) {
  if (result instanceof Reply) return { code: 0, msg: result.msg, data: result.data }
  return wrap?.(result) ?? { code: 0, msg: 'success', data: result ?? {} }
}

function send(response: ServerResponse, body: string | Buffer, type: string) {
  response.setHeader('content-type', typeof body === 'string' ? `${type}; charset=utf-8` : type)
  // askedPart runs before end() is called, so the status and range headers it sets still go out.
  // Text is sent whole.
  response.end(typeof body === 'string' ? body : askedPart(response, body))
}

/** A player can seek only in a file that comes in byte ranges. */
function askedPart(response: ServerResponse, file: Buffer) {
  response.setHeader('accept-ranges', 'bytes')
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(response.req.headers.range ?? '') ?? []
  // No range, several ranges or a bare "bytes=-" get the whole file with the usual status.
  if (!from && !to) return file
  // Without a first number the range counts from the end: "bytes=-500" of 2000 bytes starts at
  // 1500. Asking for more than there is starts at 0.
  const start = from ? Number(from) : Math.max(file.length - Number(to), 0)
  // The last byte of a range is included but subarray's end isn't, hence the + 1: "bytes=0-99"
  // gives 100 bytes.
  const part = file.subarray(start, from && to ? Number(to) + 1 : undefined)
  response.statusCode = part.length ? 206 : 416
  response.setHeader('content-range', `bytes ${part.length ? `${start}-${start + part.length - 1}` : '*'}/${file.length}`)
  return part
}
