/** What the app keeps on the phone. An area adds its own keys by declaring this interface again. */
export interface StoredValues {
  token: string | null
  openid: string
  /** Id of the member who invited this one, left by a link until the next sign-in. */
  referrer: string
  /** Route, without its leading slash, that the older sign-in screen returns to. */
  previousPage: string
  versionCode: string
  deviceId: string
}

type Key = keyof StoredValues

/** The value under a key; nothing where there is none or where it can't be read. */
export function stored<K extends Key>(key: K): StoredValues[K] | undefined {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

export function store<K extends Key>(key: K, value: StoredValues[K]) {
  try {
    localStorage.setItem(key, JSON.stringify(value))
  } catch {
    console.error(`No room to store "${key}"`)
  }
}

export const forget = (key: Key) => localStorage.removeItem(key)
