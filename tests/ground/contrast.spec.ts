/*
 * Measures how far a text's colour stands out from what lies behind it, as the contrast ratio of
 * WCAG, and expects at least 4.5. Colours come from the computed styles and are painted on a
 * canvas of one pixel, so that each notation ends as plain RGB bytes.
 */
import type { Locator } from '@playwright/test'
import { expect, test } from '../app'

/** Between a text and the nearest colour behind it; of a gradient, the worst. */
const contrast = (text: Locator) => text.evaluate(element => {
  const brush = new OffscreenCanvas(1, 1).getContext('2d')!
  const light = (colour: string) => {
    brush.fillStyle = colour
    brush.fillRect(0, 0, 1, 1)
    const { data } = brush.getImageData(0, 0, 1, 1)
    // The sum starts at the 0.05 that the ratio adds to both sides: black gives 0.05, white 1.05,
    // and the two together 21.
    return [0.2126, 0.7152, 0.0722].reduce((sum, weight, at) => {
      const share = data[at]! / 255
      return sum + weight * (share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4)
    }, 0.05)
  }
  // An unset background computes to rgba(0, 0, 0, 0), which the pattern passes over because it
  // wants the bracket right after rgb, so the search climbs to the parent.
  const behind = (place: Element): string[] =>
    getComputedStyle(place).background.match(/(rgb|color)\([^)]*\)/g) ?? behind(place.parentElement!)
  const ink = light(getComputedStyle(element).color)
  return Math.min(...behind(element).map(light).map(ground => Math.max(ink / ground, ground / ink)))
})

test('the faintest text can be read', async ({ app }) => {
  await app.drop('menulist/set')
  await app.open('/pages/group/user/seeversion')
  expect(await contrast(app.find('加载失败'))).toBeGreaterThanOrEqual(4.5)
})

for (const [route, texts] of Object.entries({
  '/pages/home/index': ['未绑定'],
  '/pages/group/user/index': ['设置', '绑定'],
})) {
  test(`what has the brand's colour on ${route} can be read`, async ({ app }) => {
    await app.open(route)
    for (const text of texts) expect(await contrast(app.find(text)), text).toBeGreaterThanOrEqual(4.5)
  })
}
