/*
 * Covers the screens where a member changes number, profile and settings, closes the account or
 * signs out. Much of it is about replies that fail: app.refuse answers with an error, app.drop
 * lets the request fail, and app.loseReply loses only the answer, so the change may have been
 * made. The app must then look at the record instead of guessing. The functions returned by hold,
 * refuse and drop end the disturbance, and the rest of the test shows the recovery.
 */
import { type App, expect, newPhone, test } from '../app'

const user = '/pages/group/user'
/**
 * The query belongs to the address, so isOn(settings) also checks that the way back keeps it.
 */
const settings = `${user}/seeversion?entranceurl=${user}/index`
/**
 * Prefix for direct calls to the service, completed with a name such as personal/save.
 */
const member = 'shared/group/api.php?s='

async function enterCode(app: App) {
  // Emptied first, so that the poll waits for the new code. A change of number needs two codes,
  // and the second round would otherwise type the first one again.
  app.sms = ''
  await app.tap('获取验证码')
  await expect.poll(() => app.sms).not.toBe('')
  await app.type('请输入验证码', app.sms)
  await app.tap('确定')
}

test('the phone number is changed once the bound one is proven', async ({ app }) => {
  const next = newPhone()
  await app.open(settings, { member: true })
  await app.tap('手机号')
  await app.tap('更改绑定手机号')
  await app.refuse('user/verifySend', { once: true })
  await app.tap('获取验证码')
  await app.sees('服务繁忙')
  // A send that failed leaves the form usable: confirming without a code only asks for one.
  await app.tap('确定')
  await app.sees('请输入验证码')
  await enterCode(app)
  // The code goes to the bound number, which has to be proven before a new one can be entered.
  await app.hasSent('user/verifySend', { accounts: app.phone, type: 'edit_mobile' })
  await app.hasSent('user/smscheckmobile', { accounts: app.phone, type: 'edit_accounts' })

  // Without its first digit the number is one too short and is turned down before any code is
  // asked for.
  await app.type('请输入新手机号', next.slice(1))
  await app.tap('确定')
  await app.sees('请输入正确的手机号码')
  await app.type('请输入新手机号', next)
  await enterCode(app)
  await app.sees(`您手机号+86 ${next}`)
  await app.tap('我知道了')
  await app.isOn(settings)
  await app.tap('手机号')
  // Three digits, four stars and the rest: 13800138000 would read 138****8000. slice(7) gives what
  // follows the hidden part.
  await app.sees(`已绑定手机号：137****${next.slice(7)}`)
})

test('a changed number is told as such, though neither the reply nor the first look at the record came', async ({ app }) => {
  const next = newPhone()
  await app.open(`${user}/phonenum`, { member: true })
  await app.tap('更改绑定手机号')
  await enterCode(app)
  await app.type('请输入新手机号', next)
  // First a plain refusal, which the app can report as a failure because the service has answered.
  await app.refuse('user/editMobile', { once: true })
  await enterCode(app)
  await app.sees('服务繁忙')
  // Now the change is made but its reply is lost, and the first look at the record fails as well.
  // The app can't know the outcome, so it says that the result is unknown.
  await app.loseReply('user/editMobile', { once: true })
  await app.drop('user/mobileinfo', { once: true })
  await app.tap('确定')
  await app.sees('结果未知')
  // The second attempt finds the new number in place and has to report success, not an error about
  // a number already changed.
  await app.tap('确定')
  await app.sees(`您手机号+86 ${next}`)
  expect(await app.stored('holder')).toBe(next)
})

test('who has stepped back hears that her number has changed', async ({ app }) => {
  const next = newPhone()
  await app.open(`${user}/phonenum`, { member: true })
  await app.tap('更改绑定手机号')
  await enterCode(app)
  await app.type('请输入新手机号', next)
  const release = await app.hold('user/editMobile')
  await enterCode(app)
  // The change must be on its way before the member steps back; otherwise there would be nothing
  // left to hear about.
  await app.hasSent('user/editMobile')
  await app.back()
  await release()
  await app.sees('绑定成功')
  await app.back()
  await app.sees(`已绑定手机号：137****${next.slice(7)}`)
})

test('an account counts as closed only once it is, also without a reply', async ({ app }) => {
  await app.open(`${user}/logoffaccount`, { member: true, stored: { holder: app.phone } })
  await app.tap('申请注销')
  // The request itself fails, so the account still exists: the question stays open and no success
  // is shown.
  await app.drop('safety/logout', { once: true })
  await app.tap('确认')
  await app.sees('请求失败')
  await app.sees('确定注销此账号吗？')
  // Lets the follow-up requests end, so that the refusal set next doesn't meet one of them.
  await app.quiet()

  // A session that was over before tells nothing.
  const renew = await app.refuse('user/mobileinfo', { code: -400 })
  await app.seesNo('请求失败')
  // A second failed attempt, now with a record that answers as if the session were over. That is
  // no proof of a closed account, so the question must stay.
  await app.drop('safety/logout', { once: true })
  await app.tap('确认')
  await app.sees('请求失败')
  await app.sees('确定注销此账号吗？')
  renew()
  await app.quiet()

  // This time the account is closed and only the answer is lost, so the app has to find out by
  // itself that it worked.
  await app.loseReply('safety/logout', { once: true })
  await app.tap('确认')
  await app.sees('注销成功')
  await app.isOn(`${user}/index`)
  expect(await app.stored('holder')).toBeNull()
})

test('a profile is saved once, with an avatar that was still on its way', async ({ app }) => {
  await app.open(`${user}/index`, { member: true })
  await app.tap('编辑')
  await app.type('昵称', '方小禾')
  await app.type('所在城市', '杭州市')
  // The upload is held while the save is tapped twice. The save has to wait for the picture, and
  // the second tap must not add another save.
  const release = await app.hold('ueditor/index')
  await app.pick('头像')
  await app.doubleTap('保存')
  release()
  await app.sees('操作成功')
  await app.isOn(`${user}/index`)
  await app.sees('方小禾')
  expect(app.sent('personal/save')).toHaveLength(1)
  // Read back from the service: the stored avatar is the uploaded file, so the save did not go out
  // with the old picture.
  expect(await app.call(`${member}user/tokenuserinfo`)).toMatchObject({ city: '杭州市', avatar: expect.stringContaining('/files/') })
})

test('a profile is not saved before it has loaded, and outlasts a failed save', async ({ app, page }) => {
  await app.call(`${member}personal/save`, { nickname: '方小禾', city: '杭州市' })
  const mend = await app.drop('user/tokenuserinfo')
  await app.open(`${user}/setup`, { member: true })
  await app.sees('加载失败')
  // Saving a form that has not been filled from the record could replace the stored name and city
  // with nothing.
  await app.seesNo('保存')
  mend()
  await app.tap('重新加载')
  await expect(page.getByLabel('昵称')).toHaveValue('方小禾')
  await app.type('所在城市', '苏州市')

  await app.refuse('personal/save', { once: true })
  await app.tap('保存')
  await app.sees('服务繁忙')
  await app.tap('保存')
  await app.sees('操作成功')
  // The name was not touched on the screen but goes along with the new city, as it was loaded.
  await app.hasSent('personal/save', { nickname: '方小禾', city: '苏州市' })
})

test('feedback keeps each picture in its place', async ({ app, page }) => {
  await app.open(settings, { member: true })
  await app.tap('意见反馈')
  await app.tap('提交反馈')
  await app.sees('请填写意见说明！')
  await app.type('意见说明', '签到 & 积分没有到账')
  // Two characters, a space, the sign, a space and six characters make 11. The & also has to reach
  // the service unharmed, as the last check shows.
  await app.sees('11/200')

  const slots = page.getByRole('button', { name: '添加图片' })
  // The first slot's upload fails and only the last one's succeeds, which leaves gaps in front of
  // the picture.
  await app.refuse('ueditor/index', { once: true })
  await app.pick(slots.first())
  await app.sees('服务繁忙')
  await app.pick(slots.last())
  await app.tap('提交反馈')
  await app.sees('感谢您的反馈')
  await app.isOn(settings)
  // Two commas before the address mean that the first and second places are empty and the picture
  // is third. The single entry also shows that the empty form submitted earlier was never sent.
  expect(app.sent('feedback/index')).toMatchObject([{ content: '签到 & 积分没有到账', img: expect.stringMatching(/^,,http[^,]+$/) }])
})

test('signing out leaves nothing of the member on the phone', async ({ app, page }) => {
  const own = { nickname: '方小禾' }
  // Records of several parts of the app are filled with the same name, so that one search finds
  // whichever is left behind.
  const records = ['group_userinfo', 'union_userinfo', 'school_userinfo', 'userInfo', 'userResume', 'companyUserResume', 'broadcaster', 'seemyvideo']
  const stored = { ...Object.fromEntries(records.map(key => [key, own])), openid: 'wx-方小禾', phoneNumber: app.phone }
  await app.open(settings, { member: true, stored })
  const token = String(await app.stored('token'))
  await app.tap('退出登录')
  await app.tap('取消')
  // Cancelling must leave the session untouched.
  expect(await app.stored('token')).toBe(token)

  await app.tap('退出登录')
  await app.tap('确认')
  await app.sees('退出成功')
  await app.isOn(`${user}/index`)
  // All of the storage is searched as one text, so a trace is found under whatever key it lies,
  // also in its masked form.
  const kept = await page.evaluate(() => JSON.stringify({ ...localStorage }))
  for (const trace of [token, own.nickname, app.phone.slice(0, 3) + '****', app.phone]) expect(kept).not.toContain(trace)
  // Not everything may be wiped: this mark does not belong to the member and has to outlast the
  // sign-out.
  expect(await app.stored('guidePage')).toBe(true)
})

test('the mode for the young is switched, and never offered the wrong way round', async ({ app }) => {
  await app.open(`${user}/adolescent`, { member: true })
  await app.tap('开启青少年模式')
  await app.sees('关闭青少年模式')
  // The switch is made but its reply is lost, and the state can't be read either. The screen must
  // then show a failed load instead of a button that may point the wrong way.
  await app.loseReply('user/youngset', { once: true })
  const mend = await app.drop('user/youngmain')
  await app.tap('关闭青少年模式')
  await app.sees('加载失败')
  await app.sees('返回')
  mend()
  await app.tap('重新加载')
  // Once the state can be read, it shows that the switch had worked.
  await app.sees('青少年模式未开启')
})

test('the version check offers version 10 over version 5', async ({ app }) => {
  // Compared as text, 10.0.0 would come before a version that starts with 5; the parts have to be
  // compared as numbers. The bottom text labels the button that puts the offer off.
  await app.answer('version/update', { version: '10.0.0', update_title: '全新版本', is_force: '0', bottom: '以后再说' })
  await app.open(`${user}/versioninspect`, { platform: 'android' })
  await app.tap('更新到最新版本')
  await app.sees('全新版本')
  await app.tap('以后再说')
  await app.seesNo('全新版本')
})

test('the about screen says that the app is up to date, or installs what is offered', async ({ app }) => {
  await app.open(`${user}/aboutwe`, { member: true })
  await app.tap('检查新版本')
  await app.sees('当前已是最新版本')

  // The second visit runs as Android, where the offered version can be installed.
  await app.open(`${user}/aboutwe`, { member: '13800138006', platform: 'android' })
  await app.tap('检查新版本')
  await app.sees('版本 5.1.0')
  await app.tap('立刻更新')
  await app.sees('要安装此更新吗？')
})

test('the application centre opens routes and web pages', async ({ app }) => {
  await app.open(`${user}/application`)
  // This entry opens inside the web view, while the one further down leads to a screen of the app.
  await app.tap('商城')
  await app.isOn('/pages/webview/index')
  await app.back()
  await app.tap('商号联盟')
  await app.isOn('/pages/alliance/KRalliance')
})

test('the settle-in portal shows the modules of the chosen kind', async ({ app, page }) => {
  await app.open('/pages/settleinall/settleinall?userid=10001')
  await app.sees('商户入驻')
  await app.hasSent('index/SettleIn', { referrer: '10001' })
  await page.getByRole('tab').last().click()
  // The other tab replaces the modules instead of adding to them.
  await app.seesNo('商户入驻')
  await app.tap('合作伙伴')
  await app.isOn(`${user}/partner`)
})
