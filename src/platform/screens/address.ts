export type Query = Partial<Record<string, string>>

/** Route without its leading slash, and query, of an address such as "/pages/mp/goods/detail?id=704". */
export function readAddress(url: string) {
  const [path = '', ...rest] = url.split('?')
  return { route: path.replace(/^\//, ''), query: readQuery(rest.join('?')) }
}

/** The values of a query exactly as written: a value may be an address with "=" and "?" of its own. */
export function readQuery(text: string): Query {
  const query: Query = {}
  for (const piece of text.split('&').filter(Boolean)) {
    const [key = '', ...value] = piece.split('=')
    query[key] = value.join('=')
  }
  return query
}

/** Percent-decodes a text; one with malformed escapes stays as it is. */
export function decode(text = '') {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Escapes in a text only what would end it as the value of a query: a plain address stays as it reads. */
export const encode = (text: string) => text.replace(/[%&#]/g, encodeURIComponent)

/** A route with a query whose values arrive whole, for `decodedQuery`. What is missing goes as the empty text. */
export const addressOf = (route: string, query: Record<string, string | number | null | undefined>) =>
  `${route}?${Object.entries(query).map(([key, value]) => `${key}=${encode(String(value ?? ''))}`).join('&')}`

export const decodedQuery = (query: Query): Query =>
  Object.fromEntries(Object.entries(query).map(([key, value]) => [key, decode(value)]))

/** The app's address in the browser's, which escapes letters that aren't Latin, blanks, quotes and angle brackets. */
export const fromHash = (hash: string) =>
  hash.replace(/^#/, '').replace(/(%(20|22|3c|3e|60|[89a-f][0-9a-f]))+/gi, decode)
