/**
 * Requests, uploads and downloads. Any HTTP status is a reply; only silence is a failure. Addresses and bodies carry
 * tokens: of neither more is ever logged than the route.
 */
import { Failure } from './failures'
import { isOnline } from './system'

export interface Response<T = unknown> {
  /** What was asked, as the console may name it. */
  route: string
  status: number
  /** An upload's reply is given without them. */
  headers?: Headers
  /** The parsed body, or its text when it isn't JSON. */
  data: T
}

export type Fields = Record<string, unknown>

export interface RequestOptions {
  url: string
  method?: string
  /** The query of a GET, the JSON body of every other method. */
  data?: object
  headers?: Record<string, string>
}

/** No reply came: no connection, or none within the time allowed. What was asked for may have happened. */
export class NoReply extends Failure {
  override name = 'NoReply'
  override isUnclear = true
}

/** Nothing has even been sent. */
export class Offline extends NoReply {
  override name = 'Offline'
  override isPlain = true
  override isUnclear = false
}

/** The path of an address, with those fields of its query that name an action. */
const routeOf = (address: string) => address.replace(/^https?:\/\/[^/?]*/, '')
  .split(/[?&]/).filter((piece, at) => !at || /^(?:s|r|plugins\w+)=/.test(piece)).join(' ')

/** A call's failure that the member reads no reason for: it stands in the console. */
export function unanswered(route: string, reason: string) {
  const cause = `${route}: no usable answer (${reason})`
  console.warn(cause)
  return new NoReply('请求失败', { cause })
}

/** To be made before the call, which may also end the network. */
function silence(route: string) {
  const wasOnline = isOnline()
  return (reason: string) => wasOnline ? unanswered(route, reason) : new Offline('没有网络，请稍后再试')
}

const patience = 60_000

/** What is asked while the page ends must outlive it. */
let isPageEnding = false
addEventListener('pagehide', () => isPageEnding = true)
addEventListener('pageshow', () => isPageEnding = false)

/** What a server answers to a longer address than it takes. */
const tooLong = [414, 431]

type Interceptor = (url: string, query: object) => string

const interceptors: Interceptor[] = []
/** Changes the address of every request, to which its query is still to come. Uploads and downloads pass by. */
export const beforeRequest = (change: Interceptor) => interceptors.push(change)

/** Appends to an address as text: it may hold a path in its query that a parser would rewrite. */
export function withQuery(url: string, data: object, escape = encodeURIComponent) {
  const pairs = Object.entries(data)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${key}=${escape(typeof value === 'object' ? JSON.stringify(value) : value)}`)
  return pairs.length ? `${url}${url.includes('?') ? '&' : '?'}${pairs.join('&')}` : url
}

/** Leaves the slashes of a backend path as they read. */
const escapeField = (value: string | number | boolean) => encodeURIComponent(value).replaceAll('%2F', '/')

let calls = 0
/** How many calls and files have gone out. */
export const sentCalls = () => calls

/** Where a call goes, with what the interceptors add. */
export const requestAddress = (url: string, query: object = {}) =>
  withQuery(interceptors.reduce((changed, change) => change(changed, query), url), query, escapeField)

export async function request<T>({ url, method = 'GET', data = {}, headers }: RequestOptions): Promise<Response<T>> {
  const hasBody = method !== 'GET' && method !== 'HEAD'
  calls++
  const address = requestAddress(url, hasBody ? {} : data)
  const route = routeOf(address)
  const noReply = silence(route)
  try {
    const reply = await fetch(address, {
      method,
      headers,
      body: hasBody ? JSON.stringify(data) : undefined,
      signal: AbortSignal.timeout(patience),
      keepalive: isPageEnding,
    })
    if (tooLong.includes(reply.status)) throw Object.assign(new Failure('文字太长，无法发送'), { isPlain: true })
    return { route, status: reply.status, headers: reply.headers, data: readBody(await reply.text()) as T }
  } catch (failure) {
    throw failure instanceof Failure ? failure : noReply((failure as Error).name)
  }
}

const holdsEmptyEntry = /[[,]\s*null\b/
/**
 * A list of records or texts may have lost one, and no screen has a use for what is left of it. In one of figures each
 * place counts.
 */
const withoutEmptyEntries = (_key: string, value: unknown) =>
  Array.isArray(value) && value.every(entry => typeof entry === 'object' || typeof entry === 'string')
    ? value.filter(entry => entry !== null)
    : value

/** A body's JSON, or its text where it is none. */
export function readBody(text: string): unknown {
  try {
    return JSON.parse(text, holdsEmptyEntry.test(text) ? withoutEmptyEntries : undefined)
  } catch {
    return text
  }
}

export type Progress = (percent: number) => void

interface UploadOptions {
  url: string
  file: Blob
  /** Name of the multipart field that carries the file. */
  field: string
  fields?: Record<string, string>
  headers?: Record<string, string>
  onProgress?: Progress
  /** Ends it. */
  signal?: AbortSignal
}

/** Sends one file as a multipart form. */
export async function upload<T>({ url, file, field, fields = {}, ...sending }: UploadOptions): Promise<Response<T>> {
  calls++
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) form.append(name, value)
  form.append(field, file, file instanceof File ? file.name : 'file')
  const call = await transfer('POST', url, 'text', { body: form, ...sending })
  return { route: routeOf(url), status: call.status, data: readBody(call.response as string) as T }
}

export async function download(url: string, onProgress?: Progress, signal?: AbortSignal) {
  const call = await transfer('GET', url, 'blob', { onProgress, signal })
  return { status: call.status, file: call.response as Blob }
}

interface Transfer extends Pick<UploadOptions, 'headers' | 'onProgress' | 'signal'> {
  body?: FormData
}

// fetch tells no progress of what it sends.
const transfer = (method: string, url: string, type: 'text' | 'blob', { body, headers = {}, onProgress, signal }: Transfer) =>
  new Promise<XMLHttpRequest>((resolve, reject) => {
    const noReply = silence(routeOf(url))
    const call = new XMLHttpRequest()
    call.open(method, url)
    call.responseType = type
    for (const [name, value] of Object.entries(headers)) call.setRequestHeader(name, value)
    // A large file may take as long as it needs, while it moves.
    const giveUpLater = () => setTimeout(() => call.abort(), patience)
    let timer = giveUpLater()
    ;(body ? call.upload : call).onprogress = ({ loaded, total }: ProgressEvent) => {
      clearTimeout(timer)
      timer = giveUpLater()
      if (total) onProgress?.(Math.round(loaded / total * 100))
    }
    call.onload = () => resolve(call)
    call.onerror = () => reject(noReply('NetworkError'))
    call.onabort = () => reject(signal?.aborted ? new NoReply('请求失败') : noReply('TimeoutError'))
    call.onloadend = () => clearTimeout(timer)
    call.send(body)
    signal?.addEventListener('abort', () => call.abort())
    if (signal?.aborted) call.abort()
  })
