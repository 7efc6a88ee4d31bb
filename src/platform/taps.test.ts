import { beforeEach, expect, test } from 'vitest'
import './taps'

const heard: string[] = []
/** What lies where, as [left edge, element]: all are 30 px wide. */
let lying: [left: number, element: Element][] = []
document.elementFromPoint = x => lying.find(([left]) => x >= left && x < left + 30)?.[1] ?? null

let time = 0
beforeEach(() => {
  heard.length = 0
  time += 10_000
  document.body.replaceChildren()
})

function button(name: string, text = name) {
  const element = document.body.appendChild(document.createElement('button'))
  element.textContent = text
  element.onclick = () => heard.push(name)
  return element
}

function send(event: Event, target: Element, after: number) {
  time += after
  Object.defineProperty(event, 'timeStamp', { value: time })
  target.dispatchEvent(event)
}

/** A finger's tap, which some browsers count and others don't. */
const tap = (x: number, after = 0, detail = 1) =>
  send(new MouseEvent('click', { detail, clientX: x, bubbles: true, cancelable: true }), document.elementFromPoint(x, 0)!, after)

const press = (target: Element, after = 0) => {
  const event = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true })
  send(event, target, after)
  if (!event.defaultPrevented) send(new MouseEvent('click', { bubbles: true }), target, 0)
}

test.each<[what: string, then: (first: Element, next: Element) => void, x: number, after: number, expected: string[]]>([
  ['nothing: a counter is tapped twice', first => first.textContent = '赞 2', 10, 200, ['first']],
  ['nothing: the neighbour is another choice', () => undefined, 35, 200, ['next']],
  ['another control under the finger', () => lying = [[0, button('new')]], 10, 200, []],
  ['the neighbour, which has moved there', (_, next) => lying = [[0, next]], 10, 200, []],
  ['a box that is ticked by now', first => first.setAttribute('aria-checked', 'true'), 10, 200, []],
  ['other words on the same control', first => first.textContent = '取消', 10, 200, []],
  ['another control, but more than half a second later', () => lying = [[0, button('new')]], 10, 501, ['new']],
  ['another control far from the first tap', () => lying = [[60, button('new')]], 70, 200, ['new']],
])('a second tap that finds %s', (_, change, x, after, expected) => {
  const [first, next] = [button('first', '赞 1'), button('next')]
  lying = [[0, first], [30, next]]
  tap(10)
  expect(heard).toEqual(['first'])
  change(first, next)
  tap(x, after)
  expect(heard).toEqual(['first', ...expected])
})

test('a key that is pressed twice reaches what its first press could, too', () => {
  const [first, next] = [button('first'), button('next')]
  press(first)
  press(next, 200)
  expect(heard).toEqual(['first'])
  press(next, 600)
  expect(heard).toEqual(['first', 'next'])
})

test('a label without a field counts like any other control', () => {
  lying = [[0, document.body.appendChild(document.createElement('label'))]]
  tap(10)
  lying = [[0, button('new')]]
  tap(10, 200)
  expect(heard).toEqual([])
})
