import { expect, type Locator } from '@playwright/test'

declare global {
  /** The page's latest, by finger or mouse. */
  var latestClick: MouseEvent | undefined
}

/** Runs in the page before all else. */
export const noteClicks = () => addEventListener('click', click => {
  if (click.detail) globalThis.latestClick = click
}, true)

/** The first sign that an element reads, or its middle where it reads nothing, seen from its corner. */
function wordsOf(element: Element) {
  const corner = element.getBoundingClientRect()
  let sign = corner
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  while (sign === corner && texts.nextNode()) {
    const start = texts.currentNode.textContent!.search(/\S/)
    if (start < 0) continue
    const first = document.createRange()
    first.setStart(texts.currentNode, start)
    first.setEnd(texts.currentNode, start + 1)
    if (first.getBoundingClientRect().width) sign = first.getBoundingClientRect()
  }
  const [x, y] = [sign.x + sign.width / 2, sign.y + sign.height / 2]
  const { clientX, clientY, timeStamp } = globalThis.latestClick ?? { clientX: NaN, clientY: NaN, timeStamp: 0 }
  const isNear = Math.hypot(x - clientX, y - clientY) < 50
  return { position: { x: x - corner.x, y: y - corner.y }, isSoon: isNear && performance.now() - timeStamp < 400 }
}

/** A finger's tap on the words. Who taps a place again has read what stands there, as no double tap does. */
export async function tap(target: Locator) {
  // It may be drawn afresh in that moment.
  await expect(() => target.scrollIntoViewIfNeeded({ timeout: 15_000 })).toPass({ timeout: 15_000 })
  if ((await target.evaluate(wordsOf)).isSoon) await target.page().waitForTimeout(400)
  const { position } = await target.evaluate(wordsOf)
  await target.tap({ position })
}

/** Both halves of a finger's double tap on the words, so many ms apart however busy the machine is. */
export async function doubleTap(target: Locator, pause = 150) {
  const page = target.page()
  await tap(target)
  const { x, y, time } = await page.evaluate(() => {
    const { clientX: x, clientY: y, timeStamp } = globalThis.latestClick!
    return { x, y, time: performance.timeOrigin + timeStamp }
  })
  await page.waitForTimeout(pause)
  const devtools = await page.context().newCDPSession(page)
  for (const [type, touchPoints] of [['touchStart', [{ x, y }]], ['touchEnd', []]] as const) {
    await devtools.send('Input.dispatchTouchEvent', { type, touchPoints: [...touchPoints], timestamp: (time + pause) / 1000 })
  }
  await devtools.detach()
}

/** Taps the first of some buttons, and what lies there as soon as its row is gone. */
export async function tapTwice(buttons: Locator) {
  await expect(buttons.nth(1)).toBeVisible()
  await buttons.first().scrollIntoViewIfNeeded()
  await buttons.evaluateAll(async ([first]) => {
    const list = first!.closest('[role=dialog], .screen-body')!
    const count = () => list.querySelectorAll('button').length
    const before = count()
    const { x, y, width, height } = first!.getBoundingClientRect()
    const [clientX, clientY] = [x + width / 2, y + height / 2]
    const start = performance.now()
    const tap = (after: number) => {
      const click = new MouseEvent('click', { detail: 1, clientX, clientY, bubbles: true, cancelable: true })
      // However long the page takes.
      Object.defineProperty(click, 'timeStamp', { value: start + after })
      document.elementFromPoint(clientX, clientY)!.dispatchEvent(click)
    }
    tap(0)
    while (count() >= before) await new Promise(requestAnimationFrame)
    tap(200)
  })
}
