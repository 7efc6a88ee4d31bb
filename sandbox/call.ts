/** Reads a request as a service does. */
import type { IncomingMessage } from 'node:http'
import { readPath } from './path.mjs'
import type { Call } from './service'

/**
 * Query and body end up in one set of fields, and the body wins where both use a name.
 */
export async function readCall(request: IncomingMessage, address: URL, sms: Call['sms']) {
  const { headers } = request
  const sent: Record<string, string> = Object.fromEntries(address.searchParams)
  let file: File | undefined
  for (const [name, value] of await bodyOf(request)) {
    // A file is kept apart from the fields; of several, the last one stays. Nested values travel
    // on as JSON text.
    if (value instanceof File) file = value
    else sent[name] = typeof value === 'object' ? JSON.stringify(value) : String(value)
  }
  const { path, fields: data } = readPath(sent)
  // The first source that is present wins: token header, bearer header, then a field.
  const token = String(headers.token ?? headers.authorization?.replace('Bearer ', '') ?? data.token ?? '')
  return { path, call: { data, headers, file, token, sms } satisfies Call }
}

async function bodyOf(request: IncomingMessage): Promise<[string, unknown][]> {
  if (request.method === 'GET') return []
  const type = request.headers['content-type'] ?? ''
  // Borrows the parsers of `Response`; multipart needs the content type for its boundary.
  const body = new Response(Buffer.concat(await request.toArray()), { headers: { 'content-type': type } })
  try {
    if (/^multipart\/|x-www-form-urlencoded/.test(type)) return Object.entries(Object.fromEntries(await body.formData()))
    const sent: unknown = await body.json()
    if (Array.isArray(sent)) return [['rows', sent]]
    // Only an object has fields: a text would give one for each of its letters.
    return sent && typeof sent === 'object' ? Object.entries(sent) : []
  } catch {
    // A body that can't be parsed, an empty one included, counts as having no fields.
    return []
  }
}
