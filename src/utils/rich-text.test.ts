/*
 * Compares the output of `formatRichText` character by character and times it on texts of about
 * 400,000 characters.
 */
import { expect, test } from 'vitest'
import { formatRichText } from './rich-text'

const style = 'style="max-width:100%;height:auto;display:inline-block;margin:10rpx auto;"'

// Removing an attribute leaves the space before it, hence the three spaces in the first result. A
// width is replaced only with a `;` after it, so the `width:4px` at the end stays.
test.each([
  ['a picture loses its own size and look', `<IMG src="a.png" Width="900" style='float:left' height="1">`, `<IMG ${style} src="a.png"   >`],
  ['an empty attribute stays', '<img width="" src="a.png">', `<img ${style} width="" src="a.png">`],
  ['fixed widths become limits', '<p style="width:300px;width:9px;color:red">', '<p style="max-width:100%;max-width:100%;color:red">'],
  ['only a width of its own, and closed', '<p style="max-width:1px;border-width:2px;WIDTH: 3px;width:4px">', '<p style="max-width:1px;border-width:2px;max-width:100%;width:4px">'],
  ['self-closing line breaks go', 'a<br/>b<br class="x" />c<br>d', 'abc<br>d'],
  ['no text at all', undefined, ''],
])('%s', (_, text, formatted) => expect(formatRichText(text)).toBe(formatted))

// `<img` comes 100,000 times and is never closed; a pattern that read on to the end from each
// would do work that grows with the square of the length.
test.each([['', '<img'], ['', '<br'], ['<p style="', 'width:']])('a long text of %s%s… holds no phone', (start, repeated) => {
  const before = performance.now()
  formatRichText(start + repeated.repeat(400_000 / repeated.length))
  expect(performance.now() - before).toBeLessThan(1000)
})
