/*
 * Plays a member through the points screens: the sign-in for the day with its calendar, the
 * exchange of points, the goods, the points screen and the ranking. The tests drive the app
 * through the app fixture and judge it on two sides, by what the screen shows and by the requests
 * that app.sent and app.hasSent report. Where something may happen only once, a reply is held
 * back, the button tapped twice and the reply then released. Refusals marked once let the retry in
 * the same test succeed.
 */
import { type App, expect, test } from '../app'

const user = '/pages/group/user'
const exchangeButton = (app: App) => app.page.getByRole('button', { name: '立即兑换' })

test('a member signs in for the day, once, and finds it in the records', async ({ app }) => {
  await app.open(`${user}/index`, { member: true })
  await app.tap('每日签到')
  await app.sees('我的积分：100积分')

  // The reply is held until both taps have landed. Without that, the first sign-in could be over
  // before the second tap, and the count of one request below would prove nothing about a double
  // tap.
  const release = await app.hold('usersignin/add')
  await app.doubleTap('点击签到')
  release()
  await app.sees('签到成功')
  // The sign-in is worth 10 points: 100 before, 110 after, and the record at the end names the
  // same +10.
  await app.sees('我的积分：110积分')
  await app.sees('连续签到1天')
  await app.sees('总签到1 天')
  await expect(app.page.locator('[aria-current="date"]').getByLabel('已签到')).toBeVisible()
  expect(app.sent('usersignin/add')).toHaveLength(1)

  // This later tap comes after the requests were counted, so it may ask the service again without
  // upsetting that count.
  await app.tap('点击签到')
  await app.sees('今天已经签到过了')
  await app.tap('详细记录')
  await expect(app.page.getByRole('article')).toHaveText([/签到获得\+10 积分/])
})

// Weeks begin on Monday and the grid has six rows. December 2024 starts on a Sunday: 6 blanks, 31
// days and 5 blanks make 42. February 2021 starts on a Monday: 0, 28 and 14 make 42 too.
for (const { today, days, before, after } of [
  { today: '2024-12-05', days: 31, before: 6, after: 5 },
  { today: '2021-02-15', days: 28, before: 0, after: 14 },
]) {
  test(`the calendar of ${today} begins on the right weekday and marks today`, async ({ app }) => {
    // The clock is fixed before the screen opens, so that its first look at the date already gets
    // this day. Noon keeps the date the same even if the browser's time zone is some hours from
    // the runner's.
    await app.page.clock.setFixedTime(`${today}T12:00:00`)
    await app.open(`${user}/signIn/index`, { member: true })
    await expect(app.page.locator('[aria-current="date"]')).toHaveText(String(Number(today.slice(8))))
    // allInnerTexts doesn't wait for anything, so the waiting check of today's cell has to come
    // first. Blanks and days are read together, in document order.
    const cells = await app.page.locator('.rili > :is(i, time)').allInnerTexts()
    const blanks = (count: number) => Array<string>(count).fill('')
    expect(cells.map(text => text.trim()))
      .toEqual([...blanks(before), ...Array.from({ length: days }, (_, at) => String(at + 1)), ...blanks(after)])
  })
}

test('another month is picked, and a return shows the current one again', async ({ app }) => {
  await app.page.clock.setFixedTime('2024-07-05T12:00:00')
  await app.open(`${user}/signIn/index`, { member: true })
  await expect(app.page.locator('time')).toHaveCount(31)
  // Set up after July has loaded, so that the single refusal meets the request for June.
  await app.refuse('usersignin/index', { once: true })
  await app.tap('2024年07月')
  await app.tap('06月')
  await app.tap('确定')
  await app.sees('2024年06月')
  // A month that failed must not leave July's days standing under June's heading.
  await expect(app.page.locator('time')).toHaveCount(0)
  await app.tap('服务繁忙，点击重试')
  await expect(app.page.locator('time')).toHaveCount(30)
  await app.hasSent('usersignin/index', { date: '2024-06' })

  await app.tap('详细记录')
  await app.back()
  await app.sees('2024年07月')
})

// Both exchanges turn 100 points into ￥1.00; they differ in the service called and in the ledger
// that shows the gain.
for (const { screen, path, ledger, line } of [
  { screen: 'exchangebalance', path: 'userbalance/change', ledger: 'bill', line: '剩余消费券：￥1.00' },
  { screen: 'exchangecontribute', path: 'usercontribute/change', ledger: 'contribute', line: '剩余贡献值：￥1.00' },
]) {
  test(`${screen}: points are exchanged once and show in both ledgers`, async ({ app }) => {
    await app.open(`${user}/${screen}`, { member: true })
    await app.sees('可兑换积分：100')
    await expect(exchangeButton(app)).toBeDisabled()
    await app.type('使用积分', '50')
    await app.tap('立即兑换')
    await app.sees('请输入100的倍数')
    // The message has to go before the next input, or a later check could see the old one.
    await app.seesNo('请输入100的倍数')
    // More than the member owns is cut down to what she has: 1500 becomes 100.
    await app.type('使用积分', '1500')
    await expect(app.find('使用积分')).toHaveValue('100')
    // Characters other than digits are dropped, not read as a number: 1e1 becomes 11, not 10.
    await app.type('使用积分', '1e1')
    await expect(app.find('使用积分')).toHaveValue('11')
    await app.type('使用积分', '100')

    const release = await app.hold(path)
    await app.doubleTap(exchangeButton(app))
    release()
    await app.sees('兑换成功')
    await app.sees('可兑换积分：0')
    // Matching against an array of one also proves that the double tap sent a single request.
    expect(app.sent(path)).toMatchObject([{ integral: '100' }])
    await app.tap('全部兑换')
    await expect(exchangeButton(app)).toBeDisabled()

    await app.open(`${user}/balance/${ledger}`)
    await app.sees('+￥1.00')
    await app.sees(line)
    await app.open(`${user}/signIn/particulars`)
    // The newest record comes first: the 100 spent stand above the 100 gained earlier.
    await expect(app.page.getByRole('article')).toHaveText([/-100 积分/, /\+100 积分/])
  })
}

test('the points goods come page by page, and anew for another tab', async ({ app }) => {
  await app.open(`${user}/pointsexchange`, { member: true })
  await app.sees('100积分')
  // The end of the list moves down as pages arrive, so scrolling is repeated until the item
  // appears. The short timeouts keep one failed round from using up the time for the others.
  await expect(async () => {
    await app.page.locator('.list-end').scrollIntoViewIfNeeded({ timeout: 500 })
    await expect(app.page.getByText('帆布环保袋')).toHaveCount(1, { timeout: 300 })
  }).toPass()
  expect(app.sent('goods/datalist').map(({ page }) => page)).toEqual(['1', '2', '3'])

  await app.tap('最热')
  // Another tab starts again at page 1 instead of going on from page 3.
  await app.hasSent('goods/datalist', { page: '1', page_size: '5', is_top: '0', is_new: '0', is_hot: '1' })
  await app.sees('护眼阅读台灯')
  await app.seesNo('帆布环保袋')
})

test('the points screen stops at a list that fails, and goes on from there', async ({ app }) => {
  const asked = () => app.sent('banner/index').map(({ func }) => func)
  await app.refuse(/func=integral_icon/, { once: true })
  await app.open(`${user}/points`, { member: true })
  await app.sees('服务繁忙，点击重试')
  // integral_foot has not been asked for: the lists load in turn, and the failed one stops the
  // row.
  expect(asked()).toEqual(['integral_banner', 'integral_icon'])
  await app.tap('服务繁忙，点击重试')
  await app.tap('签到排行')
  await app.isOn(`${user}/signIn/rankingList`)
  // The first two requests are skipped. The retry asks for the failed list again and then the
  // next, but not for the banner, which had already come.
  expect(asked().slice(2)).toEqual(['integral_icon', 'integral_foot'])
})

test('the sign-in ranking shows a member once, also when two pages name them', async ({ app }) => {
  // The numbers follow from the id, so member 1 has 9 - 1 = 8 days in a row and 20 + 1 = 21 in
  // total, as the two headings below expect.
  const row = (id: number) => ({ id, avatar: '', nickname: `会员${id}`, orderday: 9 - id, sum: 20 + id })
  await app.page.route(/zy\.sign\.getRank/, route => {
    // Member 2 stands on both pages, as happens when a ranking shifts between two requests.
    const ids = new URL(route.request().url()).searchParams.get('page') === '1' ? [1, 2] : [2, 3]
    return route.fulfill({ json: { error: 0, total: 3, list: ids.map(row) } })
  })
  await app.open(`${user}/signIn/rankingList`)
  await expect(app.page.getByText(/^会员\d$/)).toHaveText(['会员1', '会员2', '会员3'])
  await app.sees('当前连续签到8天')
  await app.tap('总签到排行')
  await app.sees('当前总签到21天')
  await app.hasSent('zy.sign.getRank', { type: 'sum' })
})
