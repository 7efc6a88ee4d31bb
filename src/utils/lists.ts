/** Leaves out every element that has the value of an earlier one under the key. */
export function $objArrDe<T extends object>(list: T[], key = 'id') {
  const seen = new Set<unknown>()
  return list.filter(element => {
    const value = (element as Record<string, unknown>)[key]
    return !seen.has(value) && seen.add(value)
  })
}

/** The pictures that a field lists as JSON. One that is empty, missing or malformed has none. */
export function picturesIn<Picture extends { url: string }>(json?: string | null): Picture[] {
  try {
    return (JSON.parse(json ?? '') as (Picture | null)[]).filter((picture): picture is Picture => !!picture?.url)
  } catch {
    return []
  }
}

/** Cuts a list into pages; the last one holds the rest. */
export const inPagesOf = <T>(size: number, list: T[]) =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, at) => list.slice(at * size, (at + 1) * size))
