/** How a stand-in is written: a table of the paths it answers. */
import type { IncomingHttpHeaders } from 'node:http'

export interface Call {
  /** Query and body together, as the service reads them. A body that is a list stands under `rows`. */
  data: Record<string, string>
  headers: IncomingHttpHeaders
  /** The signed-in member's token: from the header, the address or the bearer authorization. */
  token: string
  file?: File
  /** Shows a text message on the phone that made the call. */
  sms: (text: string) => void
}

/** Gives the reply's `data`, or a `Reply` or `WebPage` in its place. */
export type Handler = (call: Call) => unknown

/** Handlers for those whom `whoOf` finds, such as members: they are given the one who calls. */
export const handlersFor = <Person>(whoOf: (call: Call) => Person) =>
  (handle: (person: Person, call: Call) => unknown): Handler => call => handle(whoOf(call), call)

/** One connection. `data` is the query of its address. */
export interface Peer extends Call {
  send: (frame: object) => void
  /** From now until it closes, it gets what is pushed to this channel. */
  join: (channel: string) => void
  close: () => void
}

interface Listeners<Frame> {
  /** Gets each frame that is a JSON record; a refusal is sent back with its `code` and `msg`. */
  heard?: (frame: Partial<Frame>) => void
  /** The peer has left its channels by then. */
  left?: () => void
}

/** Runs for each new connection; a refusal closes it. */
export type Connect<Frame = object> = (peer: Peer) => Listeners<Frame> | void

export interface Service {
  /** Where it answers below "/services/", such as "shared/group/api.php". */
  at: string
  paths: Record<string, Handler>
  /** How replies are wrapped, where it isn't `code`, `msg` and `data`. */
  wrap?: (data: unknown) => unknown
  refuse?: (refusal: Refusal) => object
  /** Where it is a websocket. */
  connect?: Connect
}

export const service = (at: string, paths: Service['paths'], form: Pick<Service, 'wrap' | 'refuse'> = {}): Service =>
  ({ at, paths, ...form })

/** As JSON. Sample data names its own files as "sandbox://…", whatever address the server has. */
export const withOwnAddresses = (body: unknown, { host }: IncomingHttpHeaders) =>
  JSON.stringify(body).replaceAll('sandbox://', `http://${host}/services/`)

/** Turns a call down, as the real service would. */
export class Refusal extends Error {
  constructor(message: string, readonly code = -1) {
    super(message)
  }
}

export function refuse(message: string, code?: number): never {
  throw new Refusal(message, code)
}

/** A reply with a message for the member. */
export class Reply {
  constructor(readonly msg: string, readonly data: unknown = {}) {}
}

/** The fields that a call can't do without. */
export function need<K extends string>(data: Record<string, string>, names: Record<K, string>) {
  for (const name in names) if (!data[name]) refuse(names[name])
  return data as Record<K, string>
}

/** A page for the web view, in place of data. */
export class WebPage {
  readonly html: string
  constructor(title: string, body: string) {
    this.html = `<!doctype html><html lang="zh-CN"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body{margin:0 auto;max-width:640px;padding:24px;font:16px/1.7 system-ui,sans-serif;color:#222}h1{font-size:22px}
img{max-width:100%;border-radius:12px}a.button{display:block;margin:32px 0;padding:12px;border-radius:24px;background:#22a8ac;color:#fff;text-align:center;text-decoration:none}</style>
<h1>${title}</h1>${body}</html>`
  }
}

export const escapeHtml = (text = '') => text.replace(/[&<>"']/g, letter => `&#${letter.charCodeAt(0)};`)

/** One page of a list, in the form that most services share. Some call its size `pagenum`. */
export function pageOf<T>(rows: T[], { page, page_size, pagenum }: Record<string, string>, usual = 10) {
  const size = Number(page_size ?? pagenum) || usual
  const start = (Math.max(Number(page), 1) - 1 || 0) * size
  return { data: rows.slice(start, start + size), total: rows.length, page_total: Math.ceil(rows.length / size) }
}

/** The same, for the services that call its rows `datas`. */
export function datasOf<T>(rows: T[], query: Record<string, string>) {
  const { data: datas, ...counts } = pageOf(rows, query)
  return { datas, ...counts }
}
