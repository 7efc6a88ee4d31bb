/*
 * Cuts sample scripts with `piecesOf` and compares the pieces, putting pauses in square brackets
 * so that one string shows both text and kind.
 */
import { expect, test } from 'vitest'
import { piecesOf } from './pauses'

test.each([
  ['好丨中停顿(0.3s)丨开始', ['好', '[中停顿(0.3s)]', '开始']],
  ['丨短停顿(0.1s)丨丨长停顿(0.5s)丨', ['[短停顿(0.1s)]', '[长停顿(0.5s)]']],
  ['甲|短停顿（0.1s）|乙', ['甲|短停顿（0.1s）|乙']],
  ['丨长停顿(0.5s)多余\n(1s)丨完', ['[长停顿(0.5s)]', '完']],
])('%j is shown as %j', (script, shown) => {
  expect(piecesOf(script).map(({ text, isPause }) => isPause ? `[${text}]` : text)).toEqual(shown)
})
