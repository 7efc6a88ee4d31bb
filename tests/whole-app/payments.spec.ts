/*
 * Each purchase is paid while the notice of its payment is held back, and the member returns to
 * the screen beneath before it is let through. That screen must first show the old state, then the
 * new one without being opened again.
 */
import { test } from '../app'
import { delayNotice } from '../provider'

for (const { bought, beneath, taps, before, after } of [
  {
    bought: 'coins',
    beneath: '/pages/top/user/wallet',
    taps: ['充值Veldra币', '12.00元', '支付宝'],
    before: 'Veldra币(累计收益)：0.00',
    after: 'Veldra币(累计收益)：120.00',
  },
  {
    bought: 'studio points',
    beneath: '/pages/AIvideo/aivideomy',
    taps: [/可用算力/, '300算力', '支付宝'],
    before: '可用算力200',
    after: '可用算力500',
  },
  {
    bought: 'a partner grade',
    beneath: '/pages/group/user/index',
    taps: ['升级金牌', '申请金牌合伙人', '支付宝', '立即购买'],
    before: '会员中心',
    after: '金牌合伙人',
  },
]) {
  test(`${bought}: a payment whose notice comes after the step back shows on the screen beneath`, async ({ app }) => {
    await app.open(beneath, { member: true, platform: 'android' })
    await app.sees(before)
    for (const text of taps) await app.tap(text)
    // Must come before the tap on 支付, or the notice could arrive before the step back.
    const tellTheService = await delayNotice(app)
    await app.tap('支付')
    await app.sees(/支付(已)?成功/)
    await app.back()
    await app.isOn(beneath)
    await app.quiet()
    await app.sees(before)
    await tellTheService()
    await app.sees(after)
  })
}
