/*
 * Walks through the user screens under /pages/top/user as a member, a guest and someone with an
 * expired session. Steps go by visible text through the app fixture, and results are read from the
 * screen, the route, the stored values and the requests sent. What a test needs beforehand, such
 * as an article or a bank account, is made with direct calls before the screen opens. Steps within
 * a test build on each other, so their order counts.
 */
import { type App, expect, newPhone, test } from '../app'

const user = '/pages/top/user'
const top = 'top/api.php?s='
const group = 'shared/group/api.php?s='
/**
 * Counts only the boxes in sight, since those of another list may remain in the page.
 */
const ticks = (app: App) => app.page.getByRole('checkbox').filter({ visible: true })

test('a recharge credits the coins once it is paid, and an earlier amount is never charged', async ({ app }) => {
  const orders = () => app.sent('wallet/recharge/create')
  await app.open(`${user}/index`, { member: true })
  await app.tap('我的钱包')
  await app.tap('最热')
  await app.hasSent('goods/datalist', { page: '1', is_top: '0', is_hot: '1' })
  await app.tap('充值Veldra币')
  await app.tap('30.00元')
  await app.tap('充值明细')
  await app.sees('没有数据或者返回重试')
  await app.back()
  await app.tap('支付宝')
  await app.quiet()
  // The 30.00 was chosen before the visit to the details, so the payment method tapped afterwards
  // must not charge it.
  expect(orders()).toHaveLength(0)

  await app.tap('12.00元')
  await app.tap('取消')
  await app.sees('支付失败')
  await app.loseReply('wallet/recharge/create', { once: true })
  await app.tap('支付宝')
  await app.sees('请求失败')
  await app.tap('支付宝')
  await app.tap('取消')
  await app.quiet()
  // While the reply is held, the second tap falls into the time of the first order and must not
  // make another.
  const release = await app.hold('wallet/recharge/create')
  await app.doubleTap('6.00元')
  release()
  await app.tap('支付')
  await app.sees('支付成功')
  // Of all the orders only the one of 6.00 was paid, and it gives 60.00 coins; the cancelled ones
  // add nothing.
  await app.sees('60.00')
  // In order: 12.00 cancelled, 12.00 with its reply lost, 12.00 tried again and cancelled, then
  // the double tap on 6.00 as a single order. The lengths must match too, so a fifth order would
  // fail here.
  expect(orders()).toMatchObject([{ money: '12.00', checked: 'true' }, { money: '12.00' }, { money: '12.00' }, { money: '6.00' }])
  await app.hasSent('wallet/recharge/pay', { payment_id: '2', application_client_type: 'android' })

  await app.tap('充值明细')
  await app.sees('充值：6.00')
  await app.tap(/\d+ 年 \d+ 月/)
  await app.seesNo('充值：')
  await app.back()
  await app.isOn(`${user}/recharge`)
  await app.back()
  await app.sees('Veldra币(累计收益)：60.00')
  await app.tap('隐藏金额')
  await app.sees('Veldra币(累计收益)：****')
  expect(await app.stored('user_amount_status')).toBe(false)
})

test('a sale is ordered, told, earned and cashed out', async ({ app }) => {
  // The article belongs to the app's own member, so the purchase needs somebody else.
  const buyer = newPhone()
  const { id } = await app.call<{ id: number }>(`${top}article/mysave`, {
    is_draft: 0,
    article_category_id: 51,
    title: '门店租赁合同',
    content: '范本',
    price: '8.50',
    cover: 'sandbox://images/cover-1.png',
    video: ['sandbox://documents/501.pdf'],
  })
  await app.open(`/pages/top/fileDetail?id=${id}`, { member: buyer })
  await app.tap('立刻购买')
  await app.tap('支付宝')
  await app.tap(/确认购买/)
  await app.tap('支付')
  await app.sees('支付成功')
  await app.open(`${user}/order`)
  await app.sees('门店租赁合同')
  // The only order is paid, so the list of unpaid ones has to be empty.
  await app.tap('未付款')
  await app.sees('没有数据或者返回重试')

  await app.call(`${group}userbankaccount/save`, {
    account_name: '王小明',
    card_sn: '44010619900101123X',
    bank_name: '招商银行',
    account_sn: '6225880200001234',
    mobile: app.phone,
  })
  // Back to the seller, whose messages tell of the sale.
  await app.open(`${user}/message`, { member: true })
  await app.tap('互动消息')
  await app.tap('购买了你的作品')
  await app.isOn(`/pages/top/fileDetail?id=${id}`)
  await app.open(`${user}/wallet`)
  await app.tap('提现Veldra币')
  await app.sees('当前零钱余额8.50元')
  await app.tap(/^到账银行卡/)
  await app.tap('招商银行（尾号 1234）')
  await app.tap('全部提现')
  await app.tap('提交')
  await app.sees('提现申请已提交')

  await app.open(`${user}/creator`)
  // The cash-out took the whole 8.50: the total earned stays, while what can be withdrawn falls to
  // 0.00.
  await app.sees('累计收益（元）：8.50')
  await app.sees('可提现（元）：0.00')
  await app.tap('提现记录')
  await app.sees('已提现总金额（元）8.50')
  await app.sees('提现：8.50')
})

test('history and favourites are cleared', async ({ app }) => {
  // Each article is both viewed and made a favourite, which fills the two lists cleared below. 101
  // and 102 are articles, 301 is a video.
  for (const id of [101, 102, 301]) {
    await app.call(`${top}article/detail`, { id })
    await app.call(`${top}article/favor`, { id })
  }
  await app.open(`${user}/index`, { member: true })
  await app.tap('我的收藏')
  await app.tap('管理')
  // A tick set before the change of tab must not survive it: the delete button then asks for a
  // choice, though two boxes are in sight.
  await ticks(app).first().click()
  await app.tap('文章')
  await expect(ticks(app)).toHaveCount(2)
  await app.tap('删除')
  await app.sees('请选择要删除的数据！')

  for (const tick of await ticks(app).all()) await tick.click()
  // With every box ticked by hand, this button clears them all, and the next tap ticks them again.
  await app.tap('全选')
  await expect(app.page.getByRole('checkbox', { checked: true })).toHaveCount(0)
  await app.tap('全选')
  await app.tap('删除')
  await app.tap('确定')
  // The ids may come in either order, but 301 must not be among them.
  await app.hasSent('article/favordelete', { id: expect.stringMatching(/^(101,102|102,101)$/) })
  await app.sees('没有数据或者返回重试')
  await app.tap('全部')
  await app.tap('取消')
  await app.tap(/^评论\d+/)
  await app.isOn('/pages/top/videoDetail?id=301')
  await app.tap('已收藏')
  await app.seesNo('已收藏')
  await app.back()
  await app.sees('没有数据或者返回重试')

  await app.open(`${user}/history`)
  await app.sees('今天')
  await app.tap('管理')
  await app.tap('全选')
  await app.refuse('articlebrowse/delete', { once: true })
  await app.tap('删除')
  await app.tap('确定')
  await app.sees('服务繁忙')
  // A refused deletion keeps all three ticks, so it can be repeated without choosing again.
  await expect(app.page.getByRole('checkbox', { checked: true })).toHaveCount(3)
  await app.tap('删除')
  await app.tap('确定')
  await app.sees('删除成功')
  await app.sees('没有数据或者返回重试')
})

test('a guest is asked to sign in, and her lists ask nothing', async ({ app }) => {
  await app.open(`${user}/wallet`)
  await app.sees('积分(总积分)：0')
  await app.sees('没有数据或者返回重试')
  await app.open(`${user}/order`)
  await app.tap('未付款')
  await app.sees('没有数据或者返回重试')
  await app.open(`${user}/index`)
  await app.tap('我的订单')
  await app.tap('去登陆')
  await app.isOn('/pages/loginAndRegister/login?pagename=top&tourl=/pages/top/user/index')
  // Looked at last, so it covers all the screens above: not one of these requests may go out for a
  // guest.
  expect([...app.sent('goods/datalist'), ...app.sent('user/tokenuserinfo'), ...app.sent('order/index')]).toEqual([])
})

test('a guest signs in from the cash-out, and goes on there', async ({ app }) => {
  await app.call(`${group}personal/save`, { nickname: '林晓' })
  await app.open(`${user}/cashout`)
  await app.type('提现金额', '5')
  await app.seesNo('当前零钱余额')
  await app.tap('立刻登录')
  await app.signIn()
  await app.isOn(`${user}/cashout`)
  await app.sees(/当前零钱余额\d/)
  await app.seesNo('立刻登录')
  // The amount typed as a guest must still be there after signing in.
  await expect(app.find('提现金额')).toHaveValue('5')
})

test('a member whose session has expired is no one without points', async ({ app }) => {
  await app.call(`${group}personal/save`, { nickname: '林晓' })
  await app.open(`${user}/wallet`, { member: true, stored: { token: 'expired' } })
  await app.sees('获取验证码')
  await app.back()
  // The dashes say that the points are unknown. A guest sees 0 instead, which would be false for a
  // member whose session has ended.
  await app.sees('积分(总积分)：--')
  await app.tap('登录失效，点击重试')
  await app.signIn()
  await app.isOn(`${user}/wallet`)
  await app.sees(/积分\(总积分\)：\d/)
})
