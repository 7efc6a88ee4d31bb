/** Finds the stand-in that a request is meant for and sends its answer. */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { keptFile } from './files'
import { resource } from './pages'
import { type Call, Refusal, Reply, type Service, WebPage } from './service'
import { save } from './state'

const services = Object.values(import.meta.glob<Service | Service[]>(
  ['./services/*.ts', '!./services/*.test.ts'],
  { eager: true, import: 'default' },
)).flat()

export async function answer(request: IncomingMessage, response: ServerResponse) {
  const address = new URL(request.url ?? '/', 'http://sandbox')
  const service = services.find(({ at }) => address.pathname === `/${at}`)
  if (!service) {
    const { content, type } = keptFile(address.pathname) ?? resource(address.pathname)
    return void send(response, content, type)
  }

  const messages: string[] = []
  const call = await readCall(request, address, messages)
  const path = pathOf(call.data)
  const handler = service.paths[path]
  try {
    if (!handler) throw new Refusal(`沙盒还没有接口 ${path}`)
    const result = await handler(call)
    if (result instanceof WebPage) send(response, result.html, 'text/html')
    else reply(wrap(service, result))
  } catch (error) {
    if (!(error instanceof Refusal)) console.error(`${service.at} ${path}`, error)
    const refusal = error instanceof Refusal ? error : new Refusal('服务器开小差了，请稍后再试')
    reply(service.refuse?.(refusal) ?? { code: refusal.code, msg: refusal.message, data: {} })
  }
  save()

  function reply(body: unknown) {
    if (messages.length) response.setHeader('x-sandbox-sms', encodeURIComponent(messages.join('\n')))
    // Sample data names its own files as "sandbox://…", whatever address the server has.
    send(response, JSON.stringify(body).replaceAll('sandbox://', `http://${request.headers.host}/services/`), 'application/json')
  }
}

function wrap({ wrap }: Service, result: unknown) {
  if (result instanceof Reply) return { code: 0, msg: result.msg, data: result.data }
  return wrap?.(result) ?? { code: 0, msg: 'success', data: result ?? {} }
}

function send(response: ServerResponse, body: string | Buffer, type: string) {
  response.setHeader('content-type', typeof body === 'string' ? `${type}; charset=utf-8` : type)
  response.end(body)
}

/** A plug-in's path reads "shop/index/info", in whichever of its two forms it was asked for. */
function pathOf(data: Record<string, string>) {
  const [controller, action, ...pairs] = (data.s ?? data.r ?? '').split('/')
  for (let at = 0; at < pairs.length; at += 2) data[pairs[at]!] = pairs[at + 1] ?? ''
  return data.pluginsname
    ? `${data.pluginsname}/${data.pluginscontrol}/${data.pluginsaction}`
    : [controller, action].filter(Boolean).join('/')
}

async function readCall(request: IncomingMessage, address: URL, messages: string[]): Promise<Call> {
  const { headers } = request
  const fields: Record<string, unknown> = Object.fromEntries(address.searchParams)
  let file: File | undefined
  if (request.method !== 'GET') {
    const type = headers['content-type'] ?? ''
    const body = new Response(Buffer.concat(await request.toArray()), { headers: { 'content-type': type } })
    const sent = type.startsWith('multipart/') ? Object.fromEntries(await body.formData()) : await body.json().catch(() => ({}))
    for (const [name, value] of Object.entries<unknown>(sent)) {
      if (value instanceof File) file = value
      else fields[name] = value
    }
  }
  const data = Object.fromEntries(Object.entries(fields)
    .map(([name, value]) => [name, typeof value === 'object' ? JSON.stringify(value) : String(value)]))
  const token = headers.token ?? headers.authorization?.replace('Bearer ', '') ?? data.token ?? ''
  return { data, headers, file, token: String(token), sms: text => void messages.push(text) }
}
