/*
 * Replays taps, key presses and form sendings against the listeners that importing ./taps puts on
 * the window. A test sets out buttons in `lying`, `tap` clicks what is there, and `send` moves the
 * clock and stamps the event. A click that gets through adds its button's name to `heard`; for
 * sendings, the tests compare which first tap they belong to.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { currentTaps, endTaps } from './taps'

const heard: string[] = []
/** What lies where, as [left edge, element]: all are 30 px wide. */
let lying: [left: number, element: Element][] = []
// Height plays no part, and a right edge is excluded: with buttons at 0 and 30, x 30 hits the
// second.
document.elementFromPoint = x => lying.find(([left]) => x >= left && x < left + 30)?.[1] ?? null

let time = 0
beforeEach(() => {
  heard.length = 0
  // The listeners remember the last tap between tests; ten seconds later it is far beyond their
  // 350 ms.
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
  // The real timeStamp can't be assigned, so an own property covers it.
  Object.defineProperty(event, 'timeStamp', { value: time })
  target.dispatchEvent(event)
}

/** Shows a question with one answer. */
function ask() {
  const answer = button('answer')
  const dialog = document.body.appendChild(document.createElement('div'))
  dialog.setAttribute('aria-modal', 'true')
  dialog.append(answer)
  lying = [[0, answer]]
}

/** Notes to which taps or presses each sending of a form belongs. */
function noteSendings(form: HTMLFormElement) {
  const sent: unknown[] = []
  form.onsubmit = event => {
    // currentTaps looks up the global event, which the capturing listener has linked to its first
    // tap before this handler runs.
    vi.stubGlobal('event', event)
    sent.push(currentTaps())
  }
  return sent
}

const tap = (x: number, after = 0) =>
  send(new MouseEvent('click', { detail: 1, clientX: x, bubbles: true, cancelable: true }), document.elementFromPoint(x, 0)!, after)

// The first tap is at x 10. A second at 35 after 200 ms is within 40 px and 350 ms, so it is
// checked; one at 70 or after 400 ms is not. For a question, time runs from the latest tap, even a
// dropped one: taps at 180 and 360 ms are both dropped, though 360 is past the limit from the
// first.
test.each<[what: string, then: (first: Element, next: Element) => void, x: number, after: number, expected: string[]]>([
  ['nothing: a counter is tapped twice', first => first.textContent = '赞 2', 10, 200, ['first']],
  ['nothing: the neighbour is another choice', () => undefined, 35, 200, ['next']],
  ['the first chosen: the neighbour still is', first => first.setAttribute('aria-checked', 'true'), 35, 200, ['next']],
  ['another control under the finger', () => lying = [[0, button('new')]], 10, 200, []],
  ['the neighbour, which has moved there', (_, next) => lying = [[0, next]], 10, 200, []],
  ['another control beside the first, which has gone', (_, next) => lying = [[30, next]], 35, 200, []],
  ['a box that is ticked by now', first => first.setAttribute('aria-checked', 'true'), 10, 200, []],
  ['other words on the same control', first => first.textContent = '取消', 10, 200, []],
  ['a wheel\'s next row', (_, next) => [lying = [[0, next]], endTaps()], 10, 200, ['next']],
  ['another control, but as late as one that is meant', () => lying = [[0, button('new')]], 10, 400, ['new']],
  ['a question that has come up, after another one', () => [ask(), tap(10, 180)], 10, 180, []],
  ['a question that has come up, after a pause', () => [ask(), tap(10, 180)], 10, 400, ['answer']],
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

test('who taps an answer until its question closes taps nothing beneath', () => {
  ask()
  // The tap at 400 ms is past the limit and becomes a new first one, so the row's tap at 600 comes
  // just 200 ms after it and is dropped.
  for (const after of [0, 200, 200]) tap(10, after)
  lying = [[0, button('row')]]
  tap(10, 200)
  expect(heard).not.toContain('row')
})

test('a box is ticked by a tap on the words of its label, and stays so after a double tap', () => {
  document.body.innerHTML = '<label>words<input type="checkbox"></label>'
  const [label, box] = [document.querySelector('label')!, document.querySelector('input')!]
  lying = [[0, label]]
  // The browser passes the tap on to the box, at the same moment and place.
  label.onclick = event => {
    // The box's click bubbles up to the label too and must not be passed on again.
    if (event.target === label) {
      event.preventDefault()
      tapBox()
    }
  }
  // The label still lies at this point, so the box's click is joined to the label's tap instead of
  // being judged as a second one.
  const tapBox = () => send(new MouseEvent('click', { detail: 1, clientX: 10, bubbles: true, cancelable: true }), box, 0)
  tap(10)
  tap(10, 200)
  expect(box.checked).toBe(true)
  tap(10, 400)
  expect(box.checked).toBe(false)
})

test('a key\'s quick presses are one, also while it is held, until something has been written', () => {
  const form = document.body.appendChild(document.createElement('form'))
  const sent = noteSendings(form)
  const press = (after: number, repeat = false) => {
    send(new KeyboardEvent('keydown', { key: 'Enter', repeat, bubbles: true }), form, after)
    send(new Event('submit', { bubbles: true }), form, 0)
  }
  press(0)
  press(200)
  // At 800 ms the first press would be too old, but the repeated keydown moves its time up to now.
  press(600, true)
  form.dispatchEvent(new Event('input', { bubbles: true }))
  press(10)
  press(600)
  const [first] = sent
  expect(sent.map(taps => taps === first)).toEqual([true, true, true, false, false])
})

test('what a button sends belongs to its double tap, however late it is sent', () => {
  const form = document.body.appendChild(document.createElement('form'))
  const sent = noteSendings(form)
  const submitter = button('send')
  lying = [[0, submitter]]
  tap(10)
  send(new SubmitEvent('submit', { submitter, bubbles: true }), form, 400)
  // Sets the clock back to 200 ms after the first click, which makes this a double tap although
  // the first sending came at 400.
  tap(10, -200)
  send(new SubmitEvent('submit', { submitter, bubbles: true }), form, 400)
  tap(10)
  send(new SubmitEvent('submit', { submitter, bubbles: true }), form, 0)
  const [first] = sent
  expect(sent.map(taps => taps === first)).toEqual([true, true, false])
})
