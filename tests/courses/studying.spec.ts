/*
 * Drives the course pages as a member would, from finding a course to paying, studying, evaluating
 * and collecting it. Steps on the screen alternate with checks of the requests that were sent, so
 * a double tap or a late reply shows up as a wrong count or a wrong screen. Replies are held, lost
 * or dropped just before the tap that causes the request, and a held one is let go by the function
 * that hold gave. The first journey runs once for each entry of platforms; the others open fixed
 * course pages.
 */
import { expect, test } from '../app'
import { delayNotice } from '../provider'
import { platforms } from './platforms'

// The word goes into the title, which keeps the titles of the generated tests apart.
for (const { word, home, centre, orders, menu, category, course } of platforms) {
  test(`${word}: a course is found, bought, studied and evaluated`, async ({ app, page }) => {
    await app.open(home, { member: true, platform: 'android' })
    await app.tap('全部分类')
    await app.tap(category[2]!)
    await app.tap(course)
    await app.sees('5节/￥99.00')
    await app.tap('立即购买')

    // The same label stands on the course and on the order form. This tap comes before a way to
    // pay is chosen, so it must bring the reminder and no order.
    await app.tap('立即购买')
    await app.sees('请选择支付方式')
    await app.tap('支付宝')
    await app.type('留言...', '开票')
    // The exact comparison with a one-element list below fails if the two taps place two orders.
    await app.doubleTap('立即购买')
    await app.tap('去支付')
    await app.tap('支付')
    await app.sees('订单支付已成功')
    await app.isOn(orders)
    // Screens that lie under the current one stay in the document, so the covered ones are left
    // out.
    await expect(page.locator('.screen:not(.covered) .text-tag')).toHaveText(['已支付'])
    expect(app.sent('buy/add')).toEqual([expect.objectContaining({
      buy_type: 'goods',
      goods_data: 'W3siZ29vZHNfaWQiOjEsInN0b2NrIjoxLCJzcGVjIjpbXX1d',
      address_id: '-1',
      memo: '开票',
    })])
    // What is paid for is not offered again.
    await app.back()
    await app.sees('课程简介')

    await app.open(centre)
    await app.tap(menu.study)
    await app.tap(course)
    await app.hasSent('goods/study', { section_id: 10, duration: 0, goods_id: '1' })
    // The next section follows by itself, with the sound that the member turned on, and is told from its own beginning.
    const video = page.locator('video')
    await video.evaluate((video: HTMLVideoElement) => {
      video.muted = false
      // Half a second is left to play, so the video reaches its end by itself and the change of
      // section is not forced.
      video.currentTime = video.duration - 0.5
    })
    await app.hasSent('goods/study', { section_id: 11, duration: 0 })
    await expect(video).toHaveJSProperty('muted', false)
    // The fifth section has the second one's file.
    await video.evaluate((video: HTMLVideoElement) => video.currentTime = 20)
    await app.tap('播放回去就做的三件事')
    await app.hasSent('goods/study', { section_id: 14, duration: 0 })
    expect(await video.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeLessThan(20)
    await app.tap('课程公告')
    await app.sees('每周四晚答疑')

    await app.open(centre)
    await app.tap('我的评价')
    await app.tap('去评价')
    await app.tap('去发布')
    await app.sees('请填写评论内容')
    await app.type('请输入您对课程的想法', '很有收获')
    // nth counts from 0, so this is the fourth radio, which is sent as rating 4.
    await page.getByRole('radio').nth(3).click()
    await app.tap('匿名')
    await app.doubleTap('去发布')
    await app.sees('已评价')
    await app.sees('很有收获')
    expect(app.sent('order/commentssave'))
      .toEqual([expect.objectContaining({ goods_id: [1], content: ['很有收获'], rating: [4], is_anonymous: '1' })])
  })
}

test('what is paid for and not booked yet is paid again only on the member\'s word, and the records renew', async ({ app }) => {
  await app.open('/pages/college/collegeDetails?id=12', { member: true, platform: 'android' })
  await app.tap('立即购买')
  await app.tap('支付宝')
  await app.tap('立即购买')
  // Until the provider is asked a lost reply is a plain failure.
  await app.loseReply('order/pay', { once: true })
  await app.tap('去支付')
  await app.sees('请求失败')
  await app.tap('去支付')
  // This must come before the payment, as the order is expected to stay unbooked until the
  // returned function is called.
  const tellTheService = await delayNotice(app)
  await app.tap('支付')
  await app.sees('已付款，稍后生效')
  await app.isOn('/pages/college/user/order')
  await app.tap('去支付')
  await app.sees('合计：')
  await app.tap('去支付')
  // The first payment went through but is not booked, so another attempt must ask first.
  // Cancelling leaves the order as it is.
  await app.sees('上一次可能已经成功，仍要再次提交吗？')
  await app.tap('取消')
  await app.tap('关闭')
  await tellTheService()
  await app.sees('已支付')
  await app.seesNo('去支付')
})

test('a payment that ends after its sheet was closed has bought the course', async ({ app }) => {
  await app.open('/pages/college/collegeDetails?id=12', { member: true, platform: 'android' })
  await app.tap('立即购买')
  await app.tap('支付宝')
  await app.tap('立即购买')
  const release = await app.hold('payment/confirm')
  await app.tap('去支付')
  await app.tap('支付')
  // Waiting for the request makes sure that the sheet is closed while the reply is still held, not
  // before anything was sent.
  await app.hasSent('payment/confirm')
  await app.tap('关闭')
  await app.seesNo('订单支付')
  await release()
  await app.isOn('/pages/college/user/order')
  await app.sees('已支付')
  await app.seesNo('去支付')
  await app.back()
  await app.isOn('/pages/college/collegeDetails')
  // The course page beneath was opened before the purchase, so it must have learnt of it by the
  // time it shows again.
  await app.seesNo('立即购买')
})

test('an order that was left unpaid is paid from the records, and its lines keep their escapes', async ({ app, page }) => {
  await app.open('/pages/college/collegeDetails?id=12', { member: true, platform: 'android' })
  await app.tap('立即购买')
  await app.tap('花呗分期')
  await app.tap('立即购买')
  // The value ends in percent escapes. Were they decoded or escaped once more on the way, this
  // comparison would fail.
  await app.hasSent('buy/add', { goods_data: 'W3siZ29vZHNfaWQiOjEyLCJzdG9jayI6MSwic3BlYyI6W119XQ%3D%3D' })
  await app.tap('去支付')
  await app.tap('取消')
  await app.sees('订单支付失败')

  await app.open('/pages/college/user/order', { platform: 'android' })
  await page.getByRole('tab', { name: '未支付' }).click()
  // Only the first request for the details is dropped, so the reload that follows gets through.
  await app.drop('order/detail', { once: true })
  await app.tap('去支付')
  await app.tap('重新加载')
  await app.sees('合计：')
  // A sheet that is closed before the service has answered pays nothing.
  const release = await app.hold('order/pay', { once: true })
  await app.tap('去支付')
  await app.hasSent('order/pay', { payment_id: '3' })
  await app.back()
  await app.seesNo('合计：')
  await release()
  await app.tap('去支付')
  await app.sees('合计：')
  await app.tap('去支付')
  await app.tap('支付')
  // The tab lists unpaid orders only, so the paid one leaves it empty.
  await app.sees('暂无订单')
  // The cancelled attempt and this one.
  expect(app.sent('payment/info')).toHaveLength(2)
})

test('the college is searched and narrowed; courses are collected, and found again in the history', async ({ app, page }) => {
  await app.open('/pages/college/college', { member: true })
  // The keyword holds characters with a meaning in a query. Sent unescaped, its &id=3 would become
  // a parameter of its own.
  await app.type('搜索你想要的课程', '50%&id=3')
  await page.keyboard.press('Enter')
  await app.hasSent('shop/goods/list', { keywords: '50%&id=3', category_id: '0' })
  await app.sees('暂无课程')

  await app.open('/pages/college/coursepage?id=11')
  await app.tap('最热')
  await page.getByRole('button', { name: '全部', exact: true }).click()
  await app.tap('个人')
  await app.hasSent('shop/goods/list', { order_by: 'access', type: '0', category_id: '11' })
  await app.tap('把年度目标拆到每一周')
  await app.tap('收藏')
  await app.sees('收藏成功')
  await app.open('/pages/college/collegeDetails?id=4')
  await app.doubleTap('收藏')
  await app.sees('收藏成功')
  // One request for the first course and one for the double tap on the second make two.
  expect(app.sent('goods/favor')).toHaveLength(2)

  await app.open('/pages/college/user/browse')
  await app.sees('把年度目标拆到每一周')
  await app.open('/pages/college/user/collect')
  // The replies overlap, the later one first.
  const release = await app.hold('goods/favor', { once: true })
  const buttons = page.getByRole('button', { name: '取消收藏' })
  await buttons.last().click()
  await buttons.first().click()
  await app.seesNo('三十分钟看准一个人')
  await app.sees('把年度目标拆到每一周')
  await release()
  await app.sees('暂无收藏课程')
})
