/*
 * Checks the region wheels: a confirmation without a turn keeps the chosen region, and a turned
 * province wheel shows other cities.
 */
import { test } from '../app'
import { swipe } from './paging'

for (const [route, row] of [
  ['/pages/loginAndRegister/loginfilldata', '地区'],
  ['/pages/livebroadcast/addteammember', '所在地区*'],
  ['/pages/engineering/projectsettled', '所在地区*'],
  ['/pages/home/settle', '省-市-区'],
] as const) {
  test(`"确定" alone changes no region on ${route}`, async ({ app, page }) => {
    const chosen = /^广东省.?深圳市/
    await app.open(route, { member: true })
    for (const text of [row, '广东省', '深圳市', '确定']) await app.tap(text)
    await app.seesNo('确定')
    // After the reload the wheels open from the stored region, so they have to start at it, not at
    // their first row.
    await page.reload()
    await app.tap(chosen)
    await app.sees(/^广东省$/)
    await app.tap('确定')
    await app.seesNo('确定')
    await app.sees(chosen)
  })
}

test('a wheel that is drawn brings its own cities, with less motion too', async ({ app }) => {
  await app.open('/pages/home/settle', { member: true })
  await app.tap('省-市-区')
  await app.sees('北京辖区')
  await swipe(app, 'up', undefined, [780, 760, 740, 720, 700])
  await app.seesNo('北京辖区')
})
