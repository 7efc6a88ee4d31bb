/*
 * Covers the member centre for guests, members and partners, and its behaviour when a part of its
 * data can't be loaded. Faked replies set the figures, entries and grade a case needs, and the
 * tests then follow the taps to the screens they open. The partner's case goes on through the
 * region picker up to the claim that is sent.
 */
import { expect, test } from '../app'

const centre = '/pages/group/user/index'

test('a guest sees what there is, and is led to the sign-in', async ({ app }) => {
  await app.open(`${centre}?referrer=123`)
  await app.sees('￥0.00')
  await app.sees('请绑定手机号成为会员')
  expect(await app.stored('referrer')).toBe('123')

  for (const control of ['每日签到', '消费券']) {
    await app.page.getByText(control, { exact: true }).first().click()
    await app.sees('请登录')
    // Waits until the notice has gone, or the next control could pass on the one left from this
    // tap.
    await app.seesNo('请登录')
  }
  // A guest has no account to load, so the centre must not even ask for it.
  expect(app.sent('user/tokenuserinfo')).toEqual([])
  await app.tap('立即登录')
  await app.isOn(`/pages/loginAndRegister/login?pagename=group&tourl=${centre}?referrer=123`)
  await app.back()
  await app.tap('设置')
  await app.isOn(`/pages/group/user/seeversion?entranceurl=${centre}`)
  await app.tap('关于我们')
  await app.isOn('/pages/group/user/aboutwe')
})

test('a member\'s figures and entries open their screens', async ({ app }) => {
  // The type decides what a tap does: 1 opens a route, 0 a web page, and 2 does nothing here. It
  // comes as a string or a number, hence `unknown`.
  const entry = (name: string, event_type: unknown, event_value: string) => ({ name, images_url: '', event_type, event_value })
  await app.answer('navigation/quick', {
    member: [
      entry('路由', '1', '/pages/group/user/setup?pagetitle=a'),
      entry('网页', 0, 'https://a.test/?b=1&c=2'),
      entry('其他', 2, '/pages/group/user/setup'),
    ],
  })
  await app.open(centre, { member: '13800138000' })
  await app.sees('林静怡')
  await app.sees('我的邀请码：10001')

  // The web address travels inside the query of another page, so it is fully encoded; a bare "&"
  // would cut off `c=2`.
  const targets = {
    消费券: '/pages/group/user/balance/bill',
    贡献值: '/pages/group/user/balance/contribute',
    兑换: '/pages/group/user/pointsexchange',
    编辑: '/pages/group/user/setup',
    路由: '/pages/group/user/setup?pagetitle=a',
    网页: '/pages/webview/index?url=https%3A%2F%2Fa.test%2F%3Fb%3D1%26c%3D2',
  }
  for (const [control, target] of Object.entries(targets)) {
    await app.tap(control)
    await app.isOn(target)
    await app.back()
    await app.isOn(centre)
  }
  await app.tap('其他')
  await app.quiet()
  await app.isOn(centre)
})

test('a long amount stays whole on a narrow phone', async ({ app, page }) => {
  await page.setViewportSize({ width: 320, height: 568 })
  await app.answer('user/tokenuserinfo', { balance: '￥100,000.00', contribute: '1,000,000.00', integral: 8 })
  await app.open('/pages/group/user/index', { member: true })
  const amount = app.find('￥100,000.00')
  await expect(amount).toHaveCSS('white-space', 'nowrap')
  // Text wider than its box has a larger `scrollWidth` than `clientWidth`. Returning the texts
  // lets a failure name the amounts that don't fit.
  const tooWide = () => page.locator('.member-summary b').evaluateAll(amounts =>
    amounts.filter(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth).map(({ textContent }) => textContent))
  expect(await tooWide()).toEqual([])
})

test('a partner is asked for a region until one is claimed', async ({ app }) => {
  await app.answer('user/tokenuserinfo', {
    nickname: '黄嘉伟',
    grade_name: '区县合伙人',
    grade_info: { agent_type: '3' },
    grade_status: '-1',
    grade_prop_data: { icon_l: '', icon_r: '', title: '恭喜您升级成功', icon: '', tips: '', btn: { background: '', text: '立即选择' } },
    select_area_btn: { background: '', text: '选择我的区域' },
  })
  await app.answer('User/UserGradeRegionSave', {})
  await app.open(centre, { member: true })
  await app.tap('关闭')
  await app.seesNo('恭喜您升级成功')
  // Closing the prompt holds just for this visit: after a look at another screen it is back, and
  // its button can be tapped.
  await app.tap('设置')
  await app.back()
  await app.tap('立即选择')

  const list = (level: string) => app.page.getByPlaceholder(`请输入${level}`)
  const pick = async (level: string, region: string) => {
    await app.tap(level)
    await expect(list(level)).toBeVisible()
    await app.tap(region)
  }
  // Without a province there are no cities to offer, so the tap must open no list.
  await app.tap('城市')
  await app.quiet()
  await expect(list('城市')).toHaveCount(0)
  await pick('省份', '广东省')
  await app.tap('确定')
  await app.sees('请选择城市')
  await pick('城市', '广州市')
  await pick('区县', '天河区')
  await app.sees('该区域已被占领了，请选择其他区域')
  // Choosing the taken district left the list open, so another can be picked from it directly.
  await app.tap('越秀区')
  await expect(list('区县')).toHaveCount(0)

  // Another province leaves nothing of the places below the former one.
  await pick('省份', '浙江省')
  // Two fields are back at their placeholder, the city and the district, while the province shows
  // the new choice.
  await expect(app.page.getByText('请选择', { exact: true })).toHaveCount(2)
  await pick('城市', '杭州市')
  await pick('区县', '西湖区')
  await app.tap('确定')
  await app.seesNo('选择区域')
  await app.seesNo('恭喜您升级成功')
  const claims = app.calls.filter(({ path }) => path === 'User/UserGradeRegionSave')
  // One claim with the district's id alone. The body is compared as parsed JSON, so the id has to
  // be a number.
  expect(claims.map(({ request }) => request.postDataJSON())).toEqual([{ region_id: 330106 }])
})

for (const path of ['user/tokenuserinfo', 'base/config']) {
  test(`without ${path} the centre says so and can be asked again`, async ({ app, page }) => {
    const mend = await app.drop(path)
    await app.open(centre, { member: true })
    await app.sees('部分内容加载失败')
    await app.sees('每日签到')
    // The failed part must not go on looking as if it were loading, while the rest of the centre
    // stays usable.
    await expect(page.locator('[aria-busy="true"]')).toHaveCount(0)
    await mend()
    await app.tap('重新加载')
    await app.sees(/我的邀请码：\w+/)
    await app.sees('贡献值')
    await app.seesNo('部分内容加载失败')
  })
}
