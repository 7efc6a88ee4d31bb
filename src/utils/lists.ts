/** Leaves out every element that has the value of an earlier one under the key. */
export function $objArrDe<T extends object>(list: T[], key = 'id') {
  const seen = new Set<unknown>()
  return list.filter(element => {
    const value = (element as Record<string, unknown>)[key]
    return !seen.has(value) && seen.add(value)
  })
}
