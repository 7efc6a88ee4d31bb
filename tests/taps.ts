import { expect, type Locator, type Page } from '@playwright/test'

declare global {
  /** The page's latest, by finger or mouse. */
  var latestClick: MouseEvent | undefined
}

/** Runs in the page before all else. */
export const noteClicks = () => addEventListener('click', click => {
  if (click.detail) globalThis.latestClick = click
}, true)

/** The first sign that an element reads, or its middle where it is a picture, seen from its corner. */
function wordsOf(element: Element) {
  const corner = element.getBoundingClientRect()
  const words = document.createRange()
  words.selectNode(element)
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  while (texts.nextNode()) {
    const start = texts.currentNode.textContent!.search(/\S/)
    if (start < 0) continue
    words.setStart(texts.currentNode, start)
    words.setEnd(texts.currentNode, start + 1)
    break
  }
  const sign = words.getBoundingClientRect()
  const [x, y] = [sign.x + sign.width / 2, sign.y + sign.height / 2]
  const { clientX, clientY, timeStamp } = latestClick ?? { clientX: NaN, clientY: NaN, timeStamp: 0 }
  const isNear = Math.hypot(x - clientX, y - clientY) < 50
  return { position: { x: x - corner.x, y: y - corner.y }, isSoon: isNear && performance.now() - timeStamp < 550 }
}

/** A finger's tap on the words. Who taps a place again has read what stands there, as no double tap does. */
export async function tap(page: Page, target: Locator) {
  if ((await target.evaluate(wordsOf)).isSoon) await page.waitForTimeout(550)
  const { position } = await target.evaluate(wordsOf)
  await target.tap({ position })
}

/** Both halves of a finger's double tap on the words. */
export async function doubleTap(page: Page, target: Locator, pause = 150) {
  await tap(page, target)
  const [x, y] = await page.evaluate(() => [latestClick!.clientX, latestClick!.clientY] as const)
  await page.waitForTimeout(pause)
  await page.touchscreen.tap(x, y)
  await page.waitForTimeout(500)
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
