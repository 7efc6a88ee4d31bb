/*
 * Takes members through the ways of signing in: by code, with a WeChat account, by registration,
 * after a new password and after an expired session. A wanted screen travels along as tourl,
 * through the profile form where one is needed, and opens at the end with its own query. The other
 * tests disturb this path with late or lost replies, a full storage or a step back, and check what
 * is stored and sent. Waits for a request or reply start before the tap or release that causes it,
 * so that it can't be missed.
 */
import { expect, test } from '../app'

const login = '/pages/loginAndRegister/login'
/**
 * It has two parameters of its own, so an & left unescaped would cut the address short when it is
 * handed on.
 */
const wanted = '/pages/KRvideo/my/my?tab=2&from=card'
const query = `tourl=${encodeURIComponent(wanted)}`
/** As the screens hand it on: what would end the value is escaped, the rest reads as it is. */
const handedOn = 'tourl=/pages/KRvideo/my/my?tab=2%26from=card'

test('a guarded screen waits for the sign-in and then opens with its query', async ({ app }) => {
  await app.open('/pages/home/index')
  await app.tap('扫一扫')
  // The scanned text is a full web address; its path and query are what has to open after the
  // sign-in.
  await app.type('码里的文字', `https://veldra.example${wanted}`)
  await app.tap('扫到了')
  await app.tap('去登录')
  await app.signIn('13900139002')
  await app.isOn(wanted)
})

test('a newcomer fills in a first profile on the way', async ({ app }) => {
  await app.open(`${login}?${query}`)
  await app.signIn()
  // The form names what is missing one at a time: first the name, then the gender.
  await app.tap('保存')
  await app.sees('昵称不能为空！')
  await app.tap('请填写')
  await app.tap('确定')
  // The name dialog's message ends in a plain exclamation mark and the form's in a full-width one,
  // which tells the two apart.
  await app.sees('昵称不能为空!')
  await app.type('设置昵称', '林晓')
  await app.page.keyboard.press('Enter')
  await app.tap('保存')
  await app.sees('性别不能为空！')
  await app.tap('男')
  await app.tap('请选择')
  // Confirmed without a choice, the picker takes the place it already shows.
  await app.tap('确定')
  await app.seesNo('请选择')
  await app.tap('保存')
  // Any text but an empty one will do, so the test doesn't depend on which place the picker lists
  // first.
  const named = expect.stringMatching(/./)
  await app.hasSent('personal/save', { nickname: '林晓', gender: 2, province: named, city: named })
  await app.isOn(wanted)
})

test('a first profile is not saved before the stored one has come', async ({ app }) => {
  await app.call('shared/group/api.php?s=personal/save', { nickname: '方小禾', province: '浙江省', city: '杭州市' })
  const mend = await app.drop('user/tokenuserinfo')
  await app.open('/pages/loginAndRegister/loginfilldata', { member: true })
  await app.sees('加载失败')
  // Chosen before the stored profile has come. The late load must fill in the name and the city
  // without undoing this, as the saved values show.
  await app.tap('男')
  await app.seesNo('保存')
  mend()
  await app.tap('加载失败，点击重试')
  await app.tap('保存')
  await app.hasSent('personal/save', { nickname: '方小禾', gender: 2, city: '杭州市' })
})

test('a sign-in that was left before its reply signs nobody in', async ({ app }) => {
  await app.open('/pages/home/index')
  await app.tap('未绑定')
  const release = await app.hold('user/login')
  await app.sendPhoneForm('立即登录')
  // The request has to be out before the screen is left, or no late reply would exist.
  await app.hasSent('user/login')
  await app.back()
  await app.isOn('/pages/home/index')
  // The reply really arrives, and only then is it checked that it signed nobody in.
  const reply = app.page.waitForResponse(/s=user\/login&/)
  release()
  await reply
  await app.quiet()
  await app.sees('未绑定')
  await app.seesNo('登录成功')
  expect(await app.stored('token')).toBeNull()
})

test('a profile is saved with the picture that was still on its way', async ({ app }) => {
  // Held from the start, so that the upload is still running when the profile is saved.
  const arrive = await app.hold('ueditor/index')
  await app.open('/pages/loginAndRegister/loginfilldata', { member: '13900139007' })
  await app.pick('更换')

  let choosers = 0
  // Counting starts after the first picture was picked, so zero means that the second tap opened
  // no chooser during the upload.
  app.page.on('filechooser', () => choosers++)
  await app.tap('更换')
  await app.tap('保存')
  arrive()
  await app.hasSent('personal/save', { nickname: '冯国强', avatar: expect.stringContaining('/files/') })
  expect(choosers, 'one picture at a time').toBe(0)
})

// The code may come as a number or as text, and both have to count as an expired session.
for (const [code, phone, name] of [[-400, '13900139000', '苏慧敏'], ['-400', '13900139001', '郑浩然']] as const) {
  test(`an expired session (${typeof code}) leads through the sign-in back to where the member was`, async ({ app }) => {
    const expired = /user\/tokenuserinfo/
    await app.page.route(expired, route => route.fulfill({ json: { code, msg: '请重新登录' } }))
    await app.open('/pages/group/user/index', { member: phone })
    await app.sees('登录失效')
    await app.isOn(login)
    // The token goes as soon as the session has expired, before the new sign-in.
    expect(await app.stored('token')).toBeNull()
    // The route must be lifted first; the new session would otherwise be reported as expired at
    // once.
    await app.page.unroute(expired)
    await app.signIn(phone)
    await app.isOn('/pages/group/user/index')
    await app.sees(name)
  })
}

test('an account of the other type switches, or goes on as it was', async ({ app }) => {
  await app.open(`${login}?${query}`, { member: true })
  await app.tap('企业版')
  await app.sendPhoneForm('立即登录')
  await app.sees('您上次登录为个人版，现切换企业版，原ID号不变')
  // Declining the switch still signs the member in with the account as it was, and the wanted
  // screen is handed on.
  await app.tap('取消')
  await app.isOn(`/pages/loginAndRegister/loginfilldata?${handedOn}`)
  // The sign-in is done: it doesn't lie beneath what follows.
  await app.back()
  await app.isOn('/pages/home/index')

  // The declined switch has changed nothing at the service, so the same choice comes up again and
  // can now be accepted.
  await app.open(`${login}?${query}`)
  await app.tap('企业版')
  await app.sendPhoneForm('立即登录')
  await app.tap('切换企业版')
  await app.isOn(`/pages/loginAndRegister/createenterprise?${handedOn}`)
})

test('a link to no screen of the app leads on to the member centre', async ({ app }) => {
  // An address outside the app is not followed; the member centre takes its place.
  await app.open(`/pages/loginAndRegister/login?tourl=${encodeURIComponent('https://elsewhere.example/')}`)
  await app.signIn('13800138000')
  await app.isOn('/pages/group/user/index')
})

test('a WeChat account goes with the sign-in', async ({ app }) => {
  await app.open(login)
  await app.tap('绑定微信')
  // Refusing is no dead end: the binding can be started again right after it.
  await app.tap('拒绝')
  await app.tap('绑定微信')
  await app.tap('林知夏')
  await app.sees('已绑定微信')
  const call = app.page.waitForRequest(/s=user\/login&/)
  await app.sendPhoneForm('立即登录')
  expect((await call).url()).toMatch(/openid=o-linzhixia.*user_type=person/)
})

test('the web page of WeChat sends the member back, who binds the account that she knows', async ({ app }) => {
  // The code stands before the # and the route behind it, so the app has to read both parts of the
  // address.
  const back = `${process.env.APP_ADDRESS}/?code=wx-o-linzhixia&state=1#/pages/loginAndRegister/authorizelogin?${query}`
  await app.page.goto(back)
  await app.sees('是否绑定微信“林知夏”？')
  await app.tap('不绑定')
  await app.sees('未绑定微信')
  await app.signIn('13900139005')
  // Declined, the identity must not go along: both ids are sent empty.
  await app.hasSent('user/login', { openid: '', unionid: '' })
  await app.isOn(wanted)

  // The blank page forces a full load. Addresses that differ only behind the # would otherwise be
  // changed within the same document, and the app would not start anew.
  await app.page.goto('about:blank')
  await app.page.goto(back)
  await app.tap('绑定')
  await app.sees('已绑定微信“林知夏”')
  await app.signIn('13900139005')
  await app.hasSent('user/login', { openid: 'o-linzhixia' })

  // A name of spaces counts as none, and one of 300 characters is cut to 20 and an ellipsis, so
  // the question stays readable.
  for (const [nickname, question] of [[' ', '是否绑定没有昵称的微信？'], ['长'.repeat(300), `是否绑定微信“${'长'.repeat(20)}…”？`]]) {
    await app.answer('user/fromCodeGetWxInfo', { openid: 'o-1', unionid: 'u-1', nickname, headimgurl: '' })
    await app.page.goto('about:blank')
    await app.page.goto(back)
    await app.sees(question!)
  }
})

test('an invited member registers and is signed in', async ({ app }) => {
  await app.open('/pages/loginAndRegister/Distribucion_Registro?pagename=school&tourl=/pages/college/user/index', {
    stored: { referrer: '10001' },
  })
  await app.type('请输入您的手机号码', app.phone)
  // Three digits are turned down on the screen, before the registration is sent.
  await app.type('4位短信验证码', '123')
  await app.tap('注册')
  await app.sees('请输入正确的验证码')
  const registration = app.page.waitForRequest(/s=user\/reg&/)
  await app.sendPhoneForm('注册')
  // The inviting member comes from storage, not from the address.
  expect((await registration).url()).toContain('referrer=10001')
  // Registration ends at the member centre although the address names another screen.
  await app.isOn('/pages/group/user/index')
  expect(await app.stored('token')).toBeTruthy()
  // The same token is kept under both keys.
  expect(await app.stored('boss_token')).toBe(await app.stored('token'))
})

test('a new password needs to be typed, and leads back to the sign-in', async ({ app }) => {
  await app.open(`/pages/loginAndRegister/forgot-password?pagename=video&${query}`)
  // With the code in place but no password, the form asks for one instead of sending.
  await app.sendPhoneForm('确认', '13900139003')
  await app.sees('请输入新密码')
  // These characters have a meaning in an address. Unescaped they would split or cut off the
  // password, so it is read back from the parsed request.
  await app.type('请输入新密码', 'a&b=c#1')
  const reset = app.page.waitForRequest(/s=user\/forgetpwd&/)
  await app.tap('确认')
  expect(new URL((await reset).url()).searchParams.get('pwd')).toBe('a&b=c#1')
  await app.isOn(`${login}?pagename=video&${handedOn}`)
})

test('a refused code and a lost network leave the form as it was', async ({ app }) => {
  await app.open(login)
  // Both apply to the same request: it is held first, so that a second tap can fall into the wait,
  // and fails once released.
  const mend = await app.drop('user/login')
  const release = await app.hold('user/login')
  // The number is accepted with country code and spaces.
  await app.sendPhoneForm('立即登录', '+86 139 0013 9004')
  // Forced, because an ordinary click would wait for a busy button to become ready and so never
  // test the tap in between.
  await app.find('立即登录').click({ force: true })
  release()
  await expect(app.find('立即登录')).toHaveAttribute('aria-busy', 'false')
  expect(app.sent('user/login'), 'one tap until the answer').toHaveLength(1)
  await app.sees('获取验证码') // the first may be used up
  mend()

  await app.tap('《用户协议》')
  await app.sees('用户注册协议')
  await app.back()
  // A wrong code that can't happen to be the right one: 1000, or 1001 if 1000 was sent.
  await app.type('4位短信验证码', app.sms === '1000' ? '1001' : '1000')
  await app.tap('立即登录')
  await app.sees('验证码错误')
  // The wrong attempt does not use up the code; the right one still works.
  await app.type('4位短信验证码', app.sms)
  await app.tap('立即登录')
  await app.isOn('/pages/group/user/index')
})

test('the keyboard leaves the button in sight', async ({ app }) => {
  await app.open(login)
  const code = app.page.getByPlaceholder('4位短信验证码')
  await code.focus()
  // A shorter window stands in for the keyboard. Button and field must both be fully in view,
  // which is what the ratio of 1 asks for.
  await app.page.setViewportSize({ width: 390, height: 420 })
  await expect(app.find('立即登录')).toBeInViewport({ ratio: 1 })
  await expect(code).toBeInViewport({ ratio: 1 })
})

test('a closed account leaves nothing signed in', async ({ app }) => {
  await app.open('/pages/group/user/logoffaccount?entranceurl=/pages/group/user/index', { member: true })
  await app.tap('申请注销')
  // Stepping back closes the question and not the screen, so the closing can be started again.
  await app.back()
  await app.seesNo('确定注销此账号吗？')
  await app.tap('申请注销')
  await app.tap('确认')
  await app.sees('注销成功')
  await app.isOn('/pages/group/user/index')
  for (const key of ['token', 'boss_token', 'userinfo']) expect(await app.stored(key), key).toBeNull()
})

test('the warnings before closing an account are not silently missing', async ({ app }) => {
  await app.drop('safety/logoutmain', { once: true })
  await app.open('/pages/group/user/logoffaccount', { member: true })
  await app.sees('申请注销')
  // The button is there even though the warnings failed to load, so the gap has to be announced
  // with a way to retry.
  await app.tap('加载失败，点击重试')
  await app.sees('注销后，您将无法再使用')
})

test('the plain sign-in leaves the judgement to the service, which also sets the countdown', async ({ app }) => {
  await app.open('/pages/group/login')
  await app.tap('获取验证码')
  await app.sees('手机号不能为空！')
  await app.tap('登录')
  await app.sees('请输入手机号码')
  await app.type('请输入手机号', '13900139006')
  await app.tap('获取验证码')
  // Matches 50 to 59 seconds, which leaves room for the time between the reply and the check.
  await app.sees(/^5\d秒$/)
  await app.type('请输入验证码', app.sms)
  await app.tap('登录')
  await app.isOn('/pages/group/user/index')
  await app.sees('邓诗涵')
})

test('of WeChat\'s reply only the four fields of the identity go with the sign-in', async ({ app }) => {
  const identity = { openid: 'o-1', unionid: 'u-1', nickname: '知夏', headimgurl: 'a.png' }
  // The two extra fields would do harm if the reply were passed on whole: the type would replace
  // the form's own sms, and the access_token would be sent along.
  await app.answer('user/fromCodeGetWxInfo', { ...identity, access_token: 'secret', type: 'wechat' })
  await app.refuse('user/login')
  await app.open(login)
  await app.tap('绑定微信')
  await app.tap('林知夏')
  await app.sees('已绑定微信')
  await app.sendPhoneForm('立即登录')
  await app.hasSent('user/login', { ...identity, type: 'sms' })
  expect(app.sent('user/login')[0]).not.toHaveProperty('access_token')
})

test('a sign-in holds although storage is full', async ({ app, page }) => {
  await app.open(login)
  await page.evaluate(() => {
    // Replaced once the page has loaded, so from here on whatever is written to storage throws as
    // if it were full.
    Storage.prototype.setItem = () => { throw new DOMException('full', 'QuotaExceededError') }
  })
  await app.signIn('13800138000')
  // A change of hash keeps the page. A reload would lose the session held in memory and put the
  // real setItem back.
  await page.evaluate(() => void (location.hash = '/pages/group/user/index'))
  await app.sees(/我的邀请码：\w+/)
})
