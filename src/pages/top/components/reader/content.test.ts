/*
 * Checks the conversions between what is typed or stored and what the service or the reader gets:
 * comments to JSON units, a `video` field to addresses, pasted lines to tables. The comment cases
 * compare the exact JSON text, so the order of keys counts as well.
 */
import { expect, test } from 'vitest'
import { readPieces } from '@/features/comments/pieces'
import { addressesIn, commentContent, withTables } from './content'

const text = (...units: string[]) => units.map(conten => ({ type: 'text', conten }))

test.each([
  ['好[%3]!', [...text('好'), { type: 'img', conten: '3' }, ...text('!')]],
  ['a]b', text('a', ']', 'b')],
  ['[%x][%3', text('[', '%', 'x', ']', '[', '%', '3')],
  ['', []],
])('"%s" is sent as its units', (typed, units) => {
  expect(commentContent(typed)).toBe(JSON.stringify(units))
})

test('a character of two halves travels as two escapes, and is whole again when drawn', () => {
  // The pattern matches 16 bits at a time, and JSON.stringify writes half a character as an
  // escape.
  const content = commentContent('😀')
  expect(content).toBe('[{"type":"text","conten":"\\ud83d"},{"type":"text","conten":"\\ude00"}]')
  expect(readPieces(content)).toEqual(text('😀'))
})

test.each<[video: string | string[] | null | undefined, addresses: string[]]>([
  ['["a.pdf","b.pdf"]', ['a.pdf', 'b.pdf']],
  ['https://files.example/a.mp4', ['https://files.example/a.mp4']],
  [['a.mp4'], ['a.mp4']],
  ...['', '""', '[]', '{', 'null', '[null,""]', null, undefined].map((nothing): [typeof nothing, string[]] => [nothing, []]),
])('the addresses in %j', (video, addresses) => {
  expect(addressesIn(video as string)).toEqual(addresses)
})

// A line's width is its number of cells, but 0 unless a tab follows something visible: `\t春\t夏`
// has 3, `\t明前` has 0.
test.each([
  ['春茶\t100|\t明前|夏茶\t80', '<p>春茶\t100</p><p>\t明前</p><p>夏茶\t80</p>'],
  ['价目|茶\t价|春茶\t100|\t一段话|一句\t话', '<p>价目</p><table><tr><td>茶<td>价<tr><td>春茶<td>100</table><p>\t一段话</p><p>一句\t话</p>'],
  ['\t春\t夏|价\t1\t2|产\t3\t4', '<table><tr><td><td>春<td>夏<tr><td>价<td>1<td>2<tr><td>产<td>3<td>4</table>'],
])('only lines with the same columns are a table: %j', (lines, html) => {
  expect(withTables(lines.split('|').map(line => `<p>${line}</p>`).join(''))).toBe(html)
})
