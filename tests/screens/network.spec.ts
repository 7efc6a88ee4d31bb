/** What the other journeys count on when they disturb a service or ask what was sent. */
import { expect, test } from '../app'

test('a path is refused once, held and let go, and each request is noted', async ({ app }) => {
  await app.refuse('agreement/index', { once: true })
  await app.open('/pages/group/user/PrivacyAgreement?pageid=203')
  await app.sees('服务繁忙')

  const release = await app.hold('agreement/index')
  await app.tap('重新加载')
  await app.quiet()
  await expect(app.find('加载中')).toBeVisible()
  release()
  await expect(app.find('加载中')).toBeHidden()
  await app.seesNo('服务繁忙')
  expect(app.sent('agreement/index')).toHaveLength(2)
  await app.hasSent('agreement/index', { document: expect.any(String) })
})
