/*
 * Opens the listed routes one after another as a signed-in member and runs axe on each. Findings
 * are gathered over the whole walk and compared once at the end, so one failure names the barriers
 * of all routes.
 */
import axe from 'axe-core'
import { expect, test } from '../app'

const firstScreens = [
  '/pages/home/index',
  '/pages/loginAndRegister/login',
  '/pages/group/user/index',
  '/pages/quotientgroup/index',
  '/pages/KRvideo/videoHome/videoHome',
  '/pages/livebroadcast/livelist',
  '/pages/alliance/KRalliance',
  '/pages/ipmake/index',
  '/pages/recruitment/jobhunt/index',
  '/pages/recruitment/recruit/index',
  '/pages/AIbrain/homepage',
  '/pages/brain/index',
  '/pages/AIvideo/index',
  '/pages/top/index',
  '/pages/engineering/index',
  '/pages/college/college',
  '/pages/legalaffairs/legalaffairs_index',
  '/pages/ZodevoDadarud/ZodevoDadarud_index',
  '/pages/memberCenter/memberCenter',
  '/pages/KRdelicate/signup_registration',
  '/pages/shop/index',
]

test('the first screen of each area has no serious barrier', async ({ app, page }) => {
  // All routes share a single test, so it gets four minutes.
  test.setTimeout(240_000)
  const barriers: string[] = []
  for (const route of firstScreens) {
    await app.open(route, { member: '13800138000', stored: { openid: 'o-13800138000' } })
    await app.quiet()
    // A page that still loads or shows a failure has little to examine and would pass too easily.
    await expect(page.locator('.screen-notice, .spinner').filter({ visible: true }), route).toHaveCount(0)
    // Running the library's source in the page defines the global axe that the next step calls.
    await page.evaluate(axe.source)
    const { violations } = await page.evaluate(() => (globalThis as unknown as { axe: typeof axe }).axe.run())
    // Findings of lesser impact are let through. The markup is cut to 120 characters to keep the
    // report readable.
    barriers.push(...violations.filter(({ impact }) => impact === 'serious' || impact === 'critical')
      .flatMap(({ id, nodes }) => nodes.map(({ html, any }) => `${route} ${id}: ${html.slice(0, 120)} ${any[0]?.message ?? ''}`)))
  }
  expect(barriers).toEqual([])
})
