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
  /** Whose screens the browser's history holds. */
  historyOwner: number
}

type Key = keyof StoredValues

/** What begins with "tab_" is one tab's own: a reload keeps it, and no other tab sees it. */
const placeOf = (key: Key) => key.startsWith('tab_') ? sessionStorage : localStorage

/** What a full or blocked storage has refused, as JSON. It holds until the app closes. */
const unsaved = new Map<Key, string>()

/** The value under a key; nothing where there is none or where it can't be read. */
export function stored<K extends Key>(key: K): StoredValues[K] | undefined {
  try {
    return JSON.parse(unsaved.get(key) ?? placeOf(key).getItem(key) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

/** The keys in use that begin so. */
export function storedKeys<Start extends string>(start: Start) {
  const keys = new Set<string>(unsaved.keys())
  try {
    for (const key of Object.keys({ ...localStorage, ...sessionStorage })) keys.add(key)
  } catch { /* blocked */ }
  return [...keys].filter(key => key.startsWith(start)) as `${Start}${string}`[]
}

export function store<K extends Key>(key: K, value: StoredValues[K]) {
  const text = JSON.stringify(value ?? null)
  try {
    placeOf(key).setItem(key, text)
    unsaved.delete(key)
  } catch {
    unsaved.set(key, text)
    // What follows may be a number or a text of hers.
    console.warn(`No room to store "${key.split('_')[0]}"`)
  }
}

/** Hears what other tabs store: the texts before and after, null where there is none. */
export const onStoredElsewhere = (run: (key: string | null, before: string | null, after: string | null) => unknown) =>
  addEventListener('storage', ({ key, oldValue, newValue }) => void run(key, oldValue, newValue))

export function forget(key: Key) {
  try {
    placeOf(key).removeItem(key)
    unsaved.delete(key)
  } catch {
    unsaved.set(key, 'null')
  }
}
