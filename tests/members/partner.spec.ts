/*
 * Follows the purchase of a partner grade from the choice of region and payment method to the paid
 * order. The sheet first creates an order and then asks for its payment, so the tests hold or fake
 * one of the two requests and look at what the other does. `gradeOf` and `regionsIn` ask the
 * service directly whether a grade or district was really granted, whatever the screen says. In
 * the browser the payment goes through a form supplied by the provider, which has tests of its
 * own.
 */
import { type App, expect, test } from '../app'

const partner = '/pages/group/user/partner'
const [order, pay] = ['Distribution/CreateGradeOrder', 'Distribution/UserUpgradePay']
const member = 'shared/group/api.php?s='

const gradeOf = async (app: App) => (await app.call<{ grade_name: string }>(`${member}user/tokenuserinfo`)).grade_name
const regionsIn = (app: App, pid: number) =>
  app.call<{ id: number, name: string, disable: boolean }[]>(`${member}Distribution/RegionData`, { pid })

async function apply(app: App, grade: string) {
  await app.page.getByRole('tab', { name: grade }).dispatchEvent('click') // the strip may be on the move
  await app.tap(`申请${grade}`)
}

/**
 * The order of the keys matters: the province has to come before the city and the city before the
 * district. The search box must be gone before the next level is tapped.
 */
async function pick(app: App, picks: Record<string, string>) {
  for (const [level, region] of Object.entries(picks)) {
    await app.tap(level)
    await app.page.getByRole('listitem').getByText(region, { exact: true }).click()
    await expect(app.page.getByRole('searchbox')).toHaveCount(0)
  }
}

test('a grade with a district is the member\'s once it is paid, and the district nobody else\'s', async ({ app }) => {
  // Takes a district that is still free, since a paid order uses one up for good.
  const district = (await regionsIn(app, 130600)).find(({ disable }) => !disable)!
  await app.open(partner, { member: true, platform: 'android' })
  await apply(app, '区县合伙人')
  await pick(app, { 省份: '河北省' })
  await app.tap('确定')
  await app.sees('请选择城市')
  await pick(app, { 城市: '保定市', 区县: district.name })
  await app.hasSent('Distribution/RegionData', { id: '3', pid: '130600' })
  await app.tap('确定')
  await app.tap('支付宝')

  // The second click comes while the first order is unanswered, and must lead to no further order
  // or payment request.
  const release = await app.hold(order)
  const buy = app.find('立即购买')
  await buy.click()
  await buy.dispatchEvent('click')
  release()
  await expect(app.find('支付')).toBeVisible()
  expect(app.sent(order)).toMatchObject([{ id: 3, number: 1, payment_id: 2, region_id: district.id }])
  expect(app.sent(pay)).toMatchObject([{ payment_id: '2', application_client_type: 'android' }])
  // An order alone grants nothing; the grade is there only after the payment below.
  expect(await gradeOf(app)).toBe('')

  await app.tap('支付')
  await app.sees('订单支付已成功')
  expect(await gradeOf(app)).toBe('区县合伙人')
  expect(await regionsIn(app, 130600)).toContainEqual({ ...district, disable: true })
})

test('a cancelled payment buys nothing, and no grade is ordered with the region or method of another', async ({ app }) => {
  await app.open(partner, { member: true, platform: 'android' })
  await apply(app, '省级合伙人')
  await pick(app, { 省份: '青海省' })
  await app.tap('确定')
  await app.tap('支付宝')
  await app.back()
  await app.seesNo('立即购买')

  await apply(app, '金牌合伙人')
  await app.tap('立即购买')
  await app.tap('取消')
  await app.sees('订单支付失败')
  // The province and the second payment method were chosen for the other grade. Here the order
  // must start afresh, with region 0 and method 1.
  expect(app.sent(order)).toMatchObject([{ id: 2, payment_id: 1, region_id: 0 }])
  expect(await gradeOf(app)).toBe('')
})

test('who closes the sheet before the order is made is asked for no money, not even from the balance', async ({ app }) => {
  await app.open(partner, { member: true, platform: 'android' })
  await apply(app, '金牌合伙人')
  await app.tap('消费券余额')
  const release = await app.hold(order)
  await app.tap('立即购买')
  await app.hasSent(order)
  await app.back()
  await app.seesNo('立即购买')
  // Waiting begins before the release, or the reply could arrive unnoticed and the test would
  // hang.
  const answered = app.page.waitForResponse(/CreateGradeOrder/)
  release()
  await answered
  await app.quiet()
  expect(app.sent(pay)).toEqual([])
})

test('the sheet stays through a refusal, and closes on an order that is settled at once', async ({ app }) => {
  await app.open('/pages/partnership/index?id=2', { member: true })
  await app.tap('申请金牌合伙人')
  await app.tap('消费券余额')
  await app.tap('立即购买')
  await app.sees('余额不足')
  expect(app.sent(order)[0]).not.toHaveProperty('region_id')

  // Fakes a payment that is settled without a cashier, so the sheet that stayed open through the
  // refusal now has to close by itself.
  await app.answer(pay, { is_success: 1, data: {} })
  await app.tap('立即购买')
  await app.sees('订单支付成功')
  await app.seesNo('立即购买')
  await app.tap('等级详情')
  await app.sees('金牌合伙人权益')
})

async function buyInBrowser(app: App) {
  await app.open(partner, { member: true })
  // Runs after the page has loaded, because `veldra` is a global of the page, and before the
  // payment that depends on it.
  await app.page.evaluate(() => veldra.usePhone(veldra.browserPhone))
  await apply(app, '金牌合伙人')
  await app.tap('支付宝')
  await app.tap('立即购买')
}

test('a browser pays on the provider\'s own page, and nothing stays in doubt', async ({ app }) => {
  await buyInBrowser(app)
  await app.sees('收银台')
  await app.tap('支付')
  await app.sees('订单支付已成功') // the app is loaded anew, and can't be asked for its route before
  await app.isOn(partner)
  expect(await gradeOf(app)).toBe('金牌合伙人')
  expect(await app.stored(`doubt_${partner}`)).toBeNull()
})

test('of a pay form only the address and the fields are used', async ({ app }) => {
  const posted: string[] = []
  // Records whatever the page requests from this host, so loading the picture or sending the first
  // form would show up in the list too.
  await app.page.route('https://pay.test/**', route => {
    posted.push(`${route.request().method()} ${route.request().url()} ${route.request().postData()}`)
    return route.fulfill({ contentType: 'text/html', body: 'cashier' })
  })
  const run = 'console.error(\'it ran\')'
  const html = `<img src="https://pay.test/seen" onerror="${run}"><form action="https://pay.test/first"></form>
    <form action="https://pay.test/gateway?a=1" method="POST" onsubmit="${run}" onformdata="${run}">
      <input type="hidden" name="method" value="trade.pay"><input name="submit" value="a&amp;b" autofocus onfocus="${run}">
    </form><script>${run}</script>`
  await app.answer(pay, { is_success: 0, data: { html } })
  await buyInBrowser(app)
  await app.sees('cashier')
  expect(posted).toEqual(['POST https://pay.test/gateway?a=1 method=trade.pay&submit=a%26b'])
})

test('a pay form that leads to a script is not sent', async ({ app }) => {
  // URL parsing strips the leading space, so the address still has the script scheme and the
  // payment must end as failed.
  await app.answer(pay, { is_success: 0, data: { html: '<form action=" javascript:console.error(1)"></form>' } })
  await buyInBrowser(app)
  await app.sees('订单支付失败')
})
