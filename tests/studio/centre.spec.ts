/*
 * Walks through the studio's centre: its portal and chat, the buying of points, and the profile.
 * The tests hold or refuse a service before the tap that calls it, then check both what the screen
 * shows and what was sent. The record of requests grows throughout a test and counts refused ones
 * too, so later checks must allow for earlier orders.
 */
import { expect, test } from '../app'

const studio = '/pages/AIvideo'

test('from the home portal through the studio\'s portal and news to its chat', async ({ app, page }) => {
  await app.open('/pages/home/index')
  await app.tap('AI数字人')
  await app.isOn(`${studio}/index`)

  await app.tap('使用帮助')
  await expect.poll(app.route).toContain('/pages/webview/index')
  await app.back()
  await app.tap('工具包')
  await app.sees('视频文案提取')
  await app.tap('返回')

  await app.tap('动态')
  await app.sees('春茶上新')
  await app.seesNo(/期待与您一起品尝/)
  await page.getByRole('button', { name: '展开全文' }).first().click()
  await app.sees(/期待与您一起品尝/)
  await app.tap('系统动态')
  await app.hasSent('digitai/digitlist', { page: '1', pagenum: '20', type: '3' })
  await app.seesNo('春茶上新')

  await app.tap('咨询')
  await expect(page.frameLocator('iframe').getByText('在线咨询')).toBeVisible()
})

test('points bought: one order at a time, booked only once paid', async ({ app, page }) => {
  const balance = page.locator('.figure')
  await app.open(`${studio}/aivideomy`, { member: true })
  await app.tap(/可用算力/)
  await expect(balance).toHaveText('200')

  await app.tap('支付宝')
  // Choosing a way to pay orders nothing; the order goes out once an amount is chosen as well.
  expect(app.sent('buy/add')).toHaveLength(0)
  // The first order for 100 is refused and the second is cancelled at payment. Both stay on
  // record, and neither may change the balance of 200.
  await app.refuse('buy/add', { once: true })
  await app.tap('100算力')
  await app.quiet()
  await app.tap('100算力')
  await app.tap('取消')
  await app.sees('支付失败')
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0)
  await expect(balance).toHaveText('200')

  const release = await app.hold('buy/add')
  await app.tap('300算力')
  await app.tap('微信支付')
  await app.hasSent('buy/add')
  // Forced clicks skip Playwright's check that an element can be clicked, so they land even while
  // the held order blocks the choices.
  for (const other of ['支付宝', '500算力']) await app.find(other).click({ force: true })
  release()
  await app.tap('支付')
  await app.sees('支付成功')
  // Skips the two orders for 100. A match against an array also compares its length, so this
  // proves that the forced clicks neither added an order nor changed the goods.
  expect(app.sent('buy/add').slice(2)).toMatchObject([
    { payment_id: 1, buy_type: 'goods', goods_data: btoa('[{"goods_id":112,"stock":1,"spec":[]}]') },
  ])
  await app.hasSent('order/pay', { payment_id: '1', application_client_type: 'android' })
  await expect(balance).toHaveText('500')

  await app.tap('算力明细')
  await app.sees('+300算力')
  await app.seesNo('+100算力')
  await app.back()
  await app.isOn(`${studio}/rechargepage`)
  await app.back()
  await app.sees('可用算力500')

  // What is spent on another phone shows on the next return, too.
  await app.tap(/可用算力/)
  // Spends points without the screens taking part. The total goes from 500 to 492, which the
  // centre can show only by asking again on return.
  await app.call('aivideo/api.php?s=digitai/virtualimg', { content: '茶山', img: [], ratio: '1:1', style: '' })
  await app.back()
  await app.sees('可用算力492')
})

test('who leaves during an order is asked for no money, and orders again only once it has ended', async ({ app }) => {
  const recharge = `${studio}/rechargepage`
  await app.open(`${studio}/aivideomy`, { member: true })
  const release = await app.hold('buy/add')
  const order = async () => {
    await app.tap(/可用算力/)
    await app.tap('300算力')
    await app.tap('支付宝')
  }
  await order()
  await app.hasSent('buy/add')
  await app.back()
  await order()
  await app.sees('上一笔还在处理，请稍候')
  expect(app.sent('buy/add')).toHaveLength(1)

  release()
  // Gives a request for payment time to go out before the next line counts none.
  await app.quiet()
  expect(app.sent('payment/info')).toHaveLength(0)
  await app.isOn(recharge)
  // The way to pay is still chosen from the second attempt, so the amount alone starts the new
  // order.
  await app.tap('300算力')
  await app.tap('支付')
  await app.sees('支付成功')
  expect(app.sent('buy/add')).toHaveLength(2)
})

test('a browser says that it can\'t pay before anything is ordered', async ({ app }) => {
  await app.open(`${studio}/rechargepage`, { member: true })
  // Done after opening, since `veldra` exists only in the loaded page, and before the first tap
  // that could order.
  await app.page.evaluate(() => veldra.usePhone(veldra.browserPhone))
  await app.tap('300算力')
  await app.tap('支付宝')
  await app.sees('此处无法支付，请在手机App中购买')
  expect(app.sent('buy/add')).toEqual([])
})

test('the centre asks a guest to sign in, and a member edits her profile', async ({ app, page }) => {
  await app.open(`${studio}/aivideomy`)
  await app.tap('立刻登录')
  await app.isOn(`/pages/loginAndRegister/login?pagename=digit&tourl=${studio}/aivideomy`)

  // With the member's data held back, the screen must show a spinner and not the guest's
  // invitation to sign in.
  const showCentre = await app.hold('digitai/my')
  await app.open(`${studio}/aivideomy`, { member: true })
  await expect(page.locator('.spinner')).toBeVisible()
  await app.seesNo('立刻登录')
  showCentre()
  await app.tap('修改资料')
  await app.type('昵称', '小满 & 茶')
  await app.tap('保密')
  await app.tap('女')
  // Holds the upload of the picture, so that saving has to wait for it: the profile may be sent
  // only after the release. The ampersand in the name shows that the text is encoded on its way.
  const release = await app.hold('ueditor/index')
  await app.pick('头像')
  await app.tap('保存')
  expect(app.sent('user/updateuserinfo')).toHaveLength(0)
  release()
  await app.sees('保存成功')
  await app.hasSent('user/updateuserinfo', { nickname: '小满 & 茶', gender: '1' })
  await app.isOn(`${studio}/aivideomy`)
  await app.sees('小满 & 茶')
  await expect(page.locator('header img[src*="/files/"]')).toBeVisible()
})
