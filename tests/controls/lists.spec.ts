/*
 * Drives long lists in a real page: loading by scrolling, retrying after a failure, drawing only
 * the rows near by, and asking anew on a pull. The gallery supplies the lists whose length and
 * failure are set, while real routes show the same behaviour beside a form and on record screens.
 * Requests are counted where the rows alone couldn't tell whether anything was asked.
 */
import { expect, test } from '../app'
import { swipe } from './paging'

const list = (kind: string) => `/gallery?section=lists&list=${kind}`

test('the next page comes as the end comes near, and a failed one can be asked again', async ({ app }) => {
  const toEnd = () => app.page.locator('.screen-body').evaluate(body => body.scrollTo(0, body.scrollHeight))
  await app.open(list('failing'))
  await app.sees('第 20 行')
  await app.seesNo('第 21 行')
  await toEnd()
  await app.tap('加载失败，点击重试')
  await app.sees('第 40 行')
  await toEnd()
  await app.sees('没有更多了')
})

test('what fails beside a form in use moves nothing in it', async ({ app }) => {
  await app.call('shared/group/api.php?s=Distribution/ShopSettingSave', { name: '小店', logo: 'logo.png' })
  await app.open('/pages/group/user/shopSetting', { member: true })
  const field = app.page.getByLabel('店铺名称')
  await expect(field).toHaveValue('小店')
  const { y } = (await field.boundingBox())!

  const mend = await app.drop('*')
  await app.tap('保存设置')
  await app.sees('加载失败，点击重试')
  // The position is compared exactly, so an error message that pushes the field down by a single
  // pixel fails.
  expect((await field.boundingBox())!.y).toBe(y)
  mend()
  await app.tap('加载失败，点击重试')
  await app.seesNo('加载失败，点击重试')
  await expect(field).toHaveValue('小店')
})

test('of a list of thousands only the rows near by are in the page', async ({ app }) => {
  const body = app.page.locator('.screen-body')
  await app.open(list('long'))
  await app.sees('第 1 行')
  await expect.poll(() => app.page.locator('.gallery-row').count()).toBeLessThan(200)
  const length = await body.evaluate(({ scrollHeight }) => scrollHeight)

  await body.evaluate((element, place) => element.scrollTo(0, place), length)
  await expect(app.page.getByText('第 5000 行')).toBeInViewport()
  await body.evaluate(element => element.scrollTo(0, 0))
  await expect(app.page.getByText('第 1 行', { exact: true })).toBeInViewport()
  // The height has to be the same whichever rows are drawn, or the place would jump while
  // scrolling.
  expect(await body.evaluate(({ scrollHeight }) => scrollHeight)).toBe(length)
})

for (const [route, path] of [
  ['/pages/group/user/withdrawrecord', /wallet/],
  ['/pages/engineering/browserecord', /eng\/api/],
] as const) {
  test(`a pull far below the rows of ${route} asks anew`, async ({ app }) => {
    await app.open(route, { member: true })
    await expect.poll(() => app.sent(path).length).toBeGreaterThan(0)
    await app.quiet()
    // Counted once the first load is over, so that a higher number can only come after the pull.
    const asked = app.sent(path).length
    // For "down" the heights run backwards, so the finger starts at 580 and ends at 820, a pull of
    // 240 pixels.
    await swipe(app, 'down', undefined, [820, 760, 700, 640, 580])
    await expect.poll(() => app.sent(path).length).toBeGreaterThan(asked)
  })
}
