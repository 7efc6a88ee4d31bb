/*
 * Follows members from the home portal to the ledger, and through buying credits, editing a
 * profile and signing out. `families` holds two sets of screens that must behave alike, so the
 * loop declares the payment and the profile journey for both. With `member: true` a journey runs
 * as a member with a new number, which is why the payment can count from 20 credits. Steps build
 * on one another within a test: requests counted at its end include those of earlier attempts.
 */
import { expect, test } from '../app'

const centre = '/pages/brain/my'
/**
 * `word` is the `pagename` expected when signing in from `my`. That way leads to `centre` for both
 * sets, whereas signing in from the recharge screen leads back to the set's own `my`.
 */
const families = [
  { my: centre, word: 'video', editor: '/pages/brain/userUpdate', recharge: '/pages/brain/Pay/index', ledger: '/pages/brain/Pay/ini' },
  {
    my: '/pages/AIbrain/brainmy',
    word: 'seek',
    editor: '/pages/AIbrain/braineditdata',
    recharge: '/pages/AIbrain/brain_recharge',
    ledger: '/pages/AIbrain/brain_calculatedetails',
  },
]

test('a row of the portal opens a web address, too', async ({ app }) => {
  await app.answer('seek/home', { func_menu: [{ id: 1, title: '使用帮助', url: 'https://help.example/a?b=1' }] })
  await app.open('/pages/brain/index', { member: true })
  await app.tap('使用帮助')
  // The address is encoded as a whole, so its own `?b=1` becomes `%3Fb%3D1` and stays inside the
  // `url` parameter.
  await app.isOn('/pages/webview/index?url=https%3A%2F%2Fhelp.example%2Fa%3Fb%3D1')
})

test('from the home portal through both of the assistant\'s portals to a long ledger', async ({ app, page }) => {
  await app.open('/pages/home/index', { member: '13800138000' })
  await app.tap('AI大脑')
  await app.sees('智能制片体验')
  await app.back()

  // Refuses until `mend` is called, which has to come before the retry. Meanwhile sharing has
  // nothing to work with and says so.
  const mend = await app.refuse('seek/home')
  await app.tap('AI咨询')
  await app.isOn('/pages/brain/index')
  await app.tap('分享')
  await app.sees('分享参数缺失')
  await mend()
  await app.tap('服务繁忙，点击重试')
  await app.sees('行业咨询')
  await app.tap('分享')
  await app.tap('取消分享')

  const header = page.locator('.screen:not(.covered) .nav-bar header')
  await expect(header).toHaveCSS('background-color', 'rgba(0, 0, 0, 0)')
  await app.find('算力充值').scrollIntoViewIfNeeded()
  await expect(header).toHaveCSS('background-color', 'rgb(255, 255, 255)')

  await app.tap('我的')
  await app.sees('林静怡')
  await app.tap('我的算力')
  // Scrolls to the end again and again, as more entries load there, until the one for 新用户赠送 shows.
  // The short timeout makes a try give up early and scroll on.
  await expect(async () => {
    await page.locator('.screen:not(.covered) .screen-body').evaluate(body => body.scrollTo(0, body.scrollHeight))
    await expect(app.find('新用户赠送')).toBeVisible({ timeout: 300 })
  }).toPass()
  await expect(page.getByRole('heading', { name: /^\d{4}年$/ })).not.toHaveCount(1)
  expect(app.sent('seek/hashrateaccountdetail').slice(0, 3).map(({ page }) => page)).toEqual(['1', '2', '3'])
})

for (const { my, word, editor, recharge, ledger } of families) {
  test(`credits bought on ${recharge}: only what was picked, once, and booked when paid`, async ({ app, page }) => {
    const balance = page.locator('.figure')
    await app.open(recharge)
    await app.isOn(`/pages/loginAndRegister/login?pagename=seek&tourl=${my}`)

    await app.open(recharge, { member: true })
    await expect(balance).toHaveText('20')
    await app.tap('支付宝')
    await app.sees('请选择充值金额')
    await app.tap('100算力')
    expect(app.sent('buy/add')).toHaveLength(0)

    await app.refuse('order/pay', { once: true })
    await app.tap('支付宝')
    await app.sees('服务繁忙')
    await app.tap('支付宝')
    await app.tap('取消')
    await app.sees('支付失败')
    await expect(balance).toHaveText('20')
    await expect(page.getByRole('radio', { checked: true })).toHaveCount(0)

    const release = await app.hold('buy/add')
    await app.tap('300算力')
    await app.tap('微信支付')
    // A dispatched click skips the checks that a real tap waits for, so it reaches the app while
    // the first order is still held. It must not start a second one.
    await app.find('支付宝').dispatchEvent('click')
    release()
    await app.tap('支付')
    await app.sees('支付成功')
    // The first two orders belong to the refused and the cancelled payment. A list in
    // `toMatchObject` must match in length too, so exactly one order may follow them.
    expect(app.sent('buy/add').slice(2)).toMatchObject([
      { s: '/buy/add', payment_id: 1, buy_type: 'goods', goods_data: btoa('[{"goods_id":112,"stock":1,"spec":[]}]') },
    ])
    await app.hasSent('order/pay', { payment_id: '1' })
    // 20 + 300 = 320: neither attempt at 100 was booked.
    await expect(balance).toHaveText('320')

    await app.tap('算力明细')
    await app.isOn(ledger)
    await app.sees('+300算力')
    await app.seesNo('+100算力')
  })

  test(`a member edits her profile from ${my}, and signs out`, async ({ app, page }) => {
    await app.open(my)
    await app.tap('立即登录')
    await app.isOn(`/pages/loginAndRegister/login?pagename=${word}&tourl=${centre}`)

    await app.open(my, { member: true })
    await app.tap('编辑')
    await app.isOn(editor)
    await app.type('请输入昵称', '')
    await app.tap('保存')
    await app.sees('请填写昵称')

    await app.refuse('ueditor/index', { once: true })
    await app.pick('头像')
    await app.sees('服务繁忙')
    // The profile is saved while the picture is still uploading. The single update must wait for
    // the upload, since it has to carry the new picture's address.
    const release = await app.hold('ueditor/index')
    await app.pick('头像')
    await app.type('请输入昵称', '一二三四五六七八九')
    await app.tap('保存')
    release()
    await app.sees('提交成功')
    expect(app.sent('user/updateuserinfo')).toMatchObject([
      { avatar: expect.stringContaining('/files/'), mobile: app.phone, token: await app.stored('token') },
    ])

    await app.tap('返回')
    await app.isOn(centre)
    // Nine characters are cut to the first eight and three dots.
    await app.sees('一二三四五六七八...')

    // Must be installed before signing out, so that `runFor` can advance the timers started there
    // by two seconds without waiting for them.
    await page.clock.install()
    await app.tap('退出登录')
    await app.sees('退出成功')
    expect(await app.stored('token')).toBeNull()
    await page.clock.runFor(2000)
    await app.sees('立即登录')
    await app.seesNo('退出登录')
  })
}
