/*
 * Pins both ways to comment pieces: `toPieces` cuts typed text, and `readPieces` reads what a
 * service sent. `brief` makes emoji numbers and leaves text as strings, so 7 and '7' tell a
 * picture from a digit.
 */
import { expect, test } from 'vitest'
import { type CommentPiece, readPieces, toPieces } from './pieces'

/** An emoji as its number, text as text. */
const brief = (pieces: CommentPiece[]) => pieces.map(({ type, conten }) => type === 'img' ? Number(conten) : conten)

test.each([
  ['12', ['12']],
  ['[%3]', [3]],
  ['[%3', [3]],
  ['[%3[%4] ', [3, 4, ' ']],
  ['hi[%12]there[%x]y', ['hi', 12, 'there[%x]y']],
  ['[%1]a]b]c', [1, 'a]b]c']],
  ['涨了[%5个点[%]', ['涨了[%5个点[%]']],
])('typing %s loses nothing', (typed, pieces) => {
  expect(brief(toPieces(typed))).toEqual(pieces)
})

// In the second row the `null` adds empty text, and the two halves still join into one character.
test.each([
  ['[{"type":"text","conten":"7"},{"type":"img","conten":7}]', ['7', 7]],
  ['[{"type":"text","conten":"\\ud83d"},null,{"type":"text","conten":"\\ude00"}]', ['😀']],
  ['[{"type":"img","conten":"../../x"}]', ['../../x']],
  ['[not JSON', ['[not JSON']],
  ['666', ['666']],
  [null, []],
])('%s from a service can be drawn', (content, pieces) => {
  expect(brief(readPieces(content))).toEqual(pieces)
})
