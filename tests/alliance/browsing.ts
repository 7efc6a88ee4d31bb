/** What the journeys through the alliance's lists share. */
import { type App, expect } from '../app'

export const shoplist = 'shop/index/shoplist'

export const onTop = (app: App) => app.page.locator('.screen:not(.covered)')
export const rows = (app: App) => onTop(app).locator('.picture-row')
export const tab = (app: App, name: string) => onTop(app).getByRole('tab', { name })
export const pagesAsked = (app: App) => app.sent(shoplist).map(({ page }) => Number(page))

export const scrollTo = (app: App, top: number) =>
  onTop(app).locator('.screen-body').evaluate((body, to) => body.scrollTo(0, to), top)

/** Leaves the end of the screen and comes back to it. */
export async function reachBottom(app: App) {
  for (const top of [0, 1e6]) {
    await scrollTo(app, top)
    await app.page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))))
  }
}

/** Scrolls on until something holds. */
export const scrollUntil = (app: App, holds: () => unknown) => expect.poll(async () => {
  await reachBottom(app)
  return !!await holds()
}, { timeout: 20_000 }).toBe(true)
