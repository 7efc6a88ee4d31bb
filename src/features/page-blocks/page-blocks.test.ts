/*
 * Checks the page blocks' pure helpers: entry order, advert pictures, rich text and purchase
 * labels. It also sends search links through writing and reading, to show that special characters
 * survive.
 */
import { expect, test } from 'vitest'
import { readSearchLink, searchLink } from '@/links/search-link'
import { readAddress } from '@/platform/screens'
import { htmlOf } from './content'
import { purchaseLabels } from './goods'
import { inKeyOrder, itemsOf } from './items'

// In the second row the long keys exceed 2³², so a record keeps them as inserted and the sorting
// has to be explicit. "07" has a leading zero, counts as no whole number and stays behind "M1".
test.each([
  [['b7', '2', '10', 'a1'], ['2', '10', 'b7', 'a1']],
  [['M1', '1700000000002', '07', '1700000000001', '3'], ['3', '1700000000001', '1700000000002', 'M1', '07']],
])('entries keyed %j stand in key order', (keys, order) => {
  expect(inKeyOrder(Object.fromEntries(keys.map(key => [key, key])))).toEqual(order)
})

// The page's picture wins over the slot's own, but on a copy: the slot object still says "own".
test('advert slots get the page\'s pictures, and the definition stays as it came', () => {
  const slot = { id: 'advnew', adv1_img: 'own' }
  const [first, title] = itemsOf({ items: { a: slot, b: { id: 'title' } }, adv1_img: 'page' })
  expect(first).toMatchObject({ adv1_img: 'page' })
  expect(title).toEqual({ id: 'title' })
  expect(slot.adv1_img).toBe('own')
})

/**
 * `btoa` takes only characters up to 255, so the text is turned into UTF-8 bytes first.
 */
const base64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)))

// "Sale" and "2025" have the shape of Base64 and must still come back unchanged. The text with
// line breaks is 12 characters long, so it passes the length check and only the pattern refuses
// it.
test.each([
  [base64('<p>品牌</p><img data-lazy="a.png">'), '<p>品牌</p><img width=100% src="a.png">'],
  ['<img data-lazy="a.png">', '<img data-lazy="a.png">'],
  ['Sale', 'Sale'],
  ['2025', '2025'],
  ['PHA+\nPHA+\nPA', 'PHA+\nPHA+\nPA'],
  ['', ''],
])('the rich text %j', (content, html) => {
  expect(htmlOf(content)).toBe(html)
})

// An empty `bargain` counts as 0 and lets the style choose the label. Only where `bargain` is
// absent do stock and `ctype` 5 decide.
test.each([
  [{ ctype: 1, bargain: 0 }, 'buybtn-1', ['outlined']],
  [{ ctype: 5, bargain: '' }, 'buybtn-2', ['filled']],
  [{ ctype: '9', bargain: 0 }, 'buybtn-1', []],
  [{ ctype: 1, bargain: '3' }, 'buybtn-1', []],
  [{ ctype: 9, total: 10 }, undefined, ['outlined', 'filled']],
  [{ ctype: 5, total: 10 }, 'buybtn-1', []],
  [{ ctype: 1, total: 0 }, 'buybtn-1', []],
])('purchase labels of %j in the style %s', (goods, style, labels) => {
  expect(purchaseLabels(goods, style)).toEqual(labels)
})

test.each(['gethomeinfo/searchnewlist', 'https://example.com/s?a=1&off=50%&b=%26#/list'])('a search in %s arrives whole', requestApi => {
  const target = { title: '五折 & 50% #1', requestApi }
  expect(readSearchLink(readAddress(searchLink(target)).query)).toEqual(target)
})

// Encoded once or twice, the path reads the same.
test.each(['gethomeinfo%2Fappcentermenu', 'gethomeinfo%252Fappcentermenu'])('a service\'s link to %s is read', requestApi => {
  expect(readSearchLink({ requestApi }).requestApi).toBe('gethomeinfo/appcentermenu')
})
