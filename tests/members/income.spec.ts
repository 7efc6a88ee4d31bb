/*
 * Checks the screens for a member's team, income and cashback against the sample member's data or
 * faked replies. Filters are verified both by what is shown and by what was requested.
 */
import { expect, test } from '../app'

const user = '/pages/group/user'
const sample = { member: '13800138000' }

test('a team is seen by level, and ranked by the points it has brought', async ({ app }) => {
  await app.open(`${user}/myTeam`, sample)
  await app.sees('苏慧敏')
  // With no level chosen the parameter is left out altogether.
  expect(app.sent('Userintegral/TeamRank')[0]).not.toHaveProperty('level')
  await app.tap('星星天使')
  await app.sees('许建平')
  await app.seesNo('苏慧敏')
  await app.tap('贡献积分')
  await app.sees(/总积分：\d+/)
  await expect(app.page.getByText('领导奖')).toHaveCount(1)
  await app.hasSent('Userintegral/TeamRank', { level: '2', type: '2', page: '1' })
})

test('income comes page by page, and a late reply to another tab is dropped', async ({ app }) => {
  await app.open(`${user}/incomeDetails`, sample)
  const rows = app.page.getByText(/ 购买/)
  await expect(rows).toHaveCount(20)
  await app.page.locator('.list-end').scrollIntoViewIfNeeded()
  await app.sees('没有更多了...')

  // The expected count comes from the service itself, so the test doesn't depend on how many
  // entries the sample holds.
  const { total } = await app.call<{ total: number }>('shared/group/api.php?s=Distribution/IncomeDetails', { tab: 5 }, sample.member)
  // Holds the first tab's request alone. The second tab is answered at once, and the first reply,
  // released later, must not replace its rows.
  const release = await app.hold('Distribution/IncomeDetails', { once: true })
  await app.tap('已打款')
  await app.tap('失效')
  await expect(rows).toHaveCount(total)
  release()
  await app.quiet()
  await expect(rows).toHaveCount(total)
})

test('the eye hides the total on every screen, also of a list that has ended', async ({ app }) => {
  await app.open(`${user}/income`, { member: true })
  // The first tap is refused and must leave the total visible, so the second tap still hides it.
  await app.refuse('Distribution/IsDisplay', { once: true })
  await app.tap('隐藏金额')
  await app.sees('服务繁忙')
  await app.tap('隐藏金额')
  await app.sees('****')

  await app.open(`${user}/shareOrders`)
  await app.sees('暂无相关数据')
  await app.sees('****')
  await app.tap('显示金额')
  await app.sees('0.00')
})

// The check's status decides the way: 0 leads to the identity check first, 1 straight to the
// withdrawal.
for (const [check_status, screen] of [[0, 'identityverification'], [1, 'withdraw']] as const) {
  test(`cashback leads to ${screen}`, async ({ app }) => {
    await app.answer('wallet/cash/CashAuthCheck', { check_status })
    await app.open(`${user}/cashback`, sample)
    await app.sees(/返现[\d.]+元/)
    await app.tap('提券')
    await app.isOn(`${user}/${screen}`)
  })
}
