import { expect, test } from 'vitest'
import { readPieces } from '@/features/comments/pieces'
import { addressesIn, commentContent } from './content'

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
