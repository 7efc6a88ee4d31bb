/*
 * Checks the share code with its sheet, and the adverts that open from a named list. Both tests
 * compare the screen with the parameters sent to the service.
 */
import { expect, test } from '../app'

test('the share code is the member\'s own, and the back key closes its sheet first', async ({ app }) => {
  await app.open('/pages/group/user/index', { member: '13800138000' })
  await app.tap('专属分享码')
  await app.hasSent('user/shareqrcode', { referrer: '10001' })
  await app.tap('分享')
  await app.sees('微信朋友圈')
  // The first step back closes only the sheet, and the screen's own text is still there; the
  // second leaves the screen.
  await app.back()
  await app.seesNo('微信朋友圈')
  await app.sees('如何分享')
  await app.back()
  await app.isOn('/pages/group/user/index')
})

test('an advert of the named list opens the viewer; no other list is shown', async ({ app }) => {
  await app.open('/pages/group/user/pinxuan?func=study_video')
  await app.page.locator('.advert-tile button').first().click()
  await app.isOn('/components/advertisementpage?pinxuanvideoid=821&pagetype=home')

  await app.open('/pages/group/user/pinxuan?func=banner')
  await app.hasSent('banner/index', { func: 'banner' })
  // Without this wait the count of zero would pass before the reply had a chance to show anything.
  await app.quiet()
  await expect(app.page.locator('.advert-tile')).toHaveCount(0)
})
