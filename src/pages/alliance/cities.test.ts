/*
 * Checks the table of cities by initial. The lists are flattened into one, so that duplicates and
 * malformed codes are found across all the letters.
 */
import { expect, test } from 'vitest'
import { cityInitialTable } from './cities'

const [initials, cities = {}] = cityInitialTable
const all = Object.values(cities).flat()

test('every city stands once, with a code of six digits', () => {
  expect(initials).toEqual([...'ABCDEFGHJKLMNPQRSTWXYZ'])
  expect(new Set(all.map(({ id }) => id)).size).toBe(387)
  expect(new Set(all.map(({ name }) => name)).size).toBe(all.length)
  expect(all.filter(({ id }) => !/^\d{6}$/.test(String(id)))).toEqual([])
})

// 重, 长 and 厦 have a second reading each, which would put these cities under Z or S.
test.each([
  ['B', 110100, '北京市'],
  ['C', 500100, '重庆市'],
  ['C', 430100, '长沙市'],
  ['C', 469027, '澄迈县'],
  ['X', 350200, '厦门市'],
  ['X', 810100, '香港特别行政区'],
])('%s holds %i %s', (letter, id, name) => expect(cities[letter]).toContainEqual({ id, name }))
