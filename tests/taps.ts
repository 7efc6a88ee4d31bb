import { expect, type Locator } from '@playwright/test'

/** Taps the first of some buttons and, as soon as its row is gone, the one that has taken its place. */
export async function tapTwice(buttons: Locator) {
  await expect(buttons.nth(1)).toBeVisible()
  await buttons.evaluateAll(async ([first]) => {
    const list = first!.closest('[role=dialog], .screen-body')!
    // Asked anew each time: a list may draw its remaining rows afresh.
    const all = () => [...list.querySelectorAll('button')]
    const { length } = all()
    const place = all().indexOf(first as HTMLButtonElement)
    const tap = (detail: number) =>
      all()[place]!.dispatchEvent(new MouseEvent('click', { detail, bubbles: true, cancelable: true }))
    tap(1)
    while (all().length >= length) await new Promise(requestAnimationFrame)
    tap(2)
  })
}

/** The second half of a double tap, which falls on what the first half has brought up. */
export const secondTapOn = (target: Locator) => target.dispatchEvent('click', { detail: 2 })
