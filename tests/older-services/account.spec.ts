/** The older sign-in, the member centre and the account's forms. */
import { type App, expect, newPhone, test } from '../app'
import { asLegacyMember, bindNumber, ownPassword, signInWithPassword } from './session'

const login = '/pages/login/login'
const centre = '/pages/memberCenter/memberCenter'
const settings = '/pages/memberCenter/accountSetting'

/**
 * Empties app.sms before asking, so that the wait ends only with a new code. Otherwise a second
 * call within one test, as when the newcomer changes her number, would find the former five digits
 * and type those.
 */
async function takeCode(app: App, field: string) {
  app.sms = ''
  await app.tap('获取验证码')
  await expect.poll(() => app.sms).toHaveLength(5)
  await app.type(field, app.sms)
}

test('a 401 leads to the older sign-in, and that back to the screen with its query', async ({ app }) => {
  const statistics = '/pages/KRvideo/my/statisticalData?uid=10001&pichOn=3'
  await app.open(statistics, { member: '13800138000' })
  await app.isOn(login)
  await app.sees('该功能需要登录后才能使用')
  await app.tap('立即登录')
  await app.sees('请阅读并同意《用户协议》和《隐私政策》')
  await app.tap('《用户协议》')
  await app.isOn('/pages/group/user/PrivacyAgreement?pageid=203')
  await app.back()

  // Three attempts in turn: a number refused for its form, a wrong password, and the right pair.
  // The first two must leave the member on the form, ready for the next.
  await signInWithPassword(app, '15400138000')
  await app.sees('手机号输入错误')
  await signInWithPassword(app, '13800138000', 'short')
  await app.sees('手机号或密码错误')
  await signInWithPassword(app, '13800138000', 'veldra123')
  await app.isOn(statistics)
  await app.sees('赞了你的视频')
  // The remembered screen is used up by the sign-in. If it stayed, a later sign-in would lead back
  // to these statistics.
  expect([await app.stored('previousPage'), await app.stored('previousQuery')]).toEqual([null, null])

  await app.open('/pages/KRvideo/my/createCo')
  await app.sees('合集内作品')
  await app.open('/pages/group/user/index')
  await app.tap('会员服务')
  await app.sees('广告位管理')
  await app.sees('林静怡')
  await app.seesNo('绑定手机号')
})

test('a newcomer registers, changes password and number, and signs out whole', async ({ app }) => {
  test.slow()
  // The query has to travel through registration: tid and type are expected in the submitted data
  // further down. The stored previousPage, kept without its leading slash, decides where the
  // sign-in ends.
  await app.open(`${login}?tid=99&type=year`, { platform: 'android', stored: { previousPage: centre.slice(1) } })
  await app.tap('立即注册')
  await app.type('请输入您的手机号码', app.phone)
  await takeCode(app, '5位短信验证码')
  // While the countdown runs, the button shows the seconds instead of its name, so it is found by
  // them; tapping it answers with the wait that is left.
  await app.tap(/^\d+秒$/)
  await app.sees(/\d+秒后重试！/)
  await app.page.getByRole('checkbox').check()
  await app.type('请输入您的登录密码', ownPassword)
  await app.type('请重新输入您的登录密码', 'other1')
  await app.tap('立即注册')
  await app.sees('两次密码不一致')
  await app.type('请重新输入您的登录密码', ownPassword)
  await app.tap('立即注册')
  await app.sees('注册成功')
  await app.hasSent('member.register.submit', { uniappData: { mobile: app.phone, tid: '99', type: 'year' } })
  // The empty field shows that the filled registration form is out of the way. Without this wait
  // the sign-in could type into the form just submitted.
  await expect(app.page.getByPlaceholder('请输入您的登录密码')).toHaveValue('')
  await signInWithPassword(app)

  await app.tap('账号设置')
  await app.tap('密码修改')
  // The new password is the same in each attempt; only the old one and the expected outcome vary.
  // All three fields are typed again, so no attempt relies on what the former left behind.
  const changePassword = async (old: string, outcome: string) => {
    await app.type('原密码', old)
    await app.type('新密码', 'second2')
    await app.type('确认密码', 'second2')
    await app.tap('确认')
    await app.sees(outcome)
  }
  await changePassword('wrong1', '原密码错误')
  // The wrong password was judged by the backend and not by the form: one request has gone out.
  expect(app.sent('member.register.chpwd')).toHaveLength(1)
  const answer = await app.loseReply('member.register.chpwd')
  await changePassword(ownPassword, '结果未知')
  answer()
  // The same change is sent again with the original password after an attempt whose outcome stayed
  // unknown. It must end in success, not in a complaint about the old password.
  await changePassword(ownPassword, '修改成功')
  await app.back()

  // The new number is another account's, so the backend asks first.
  const taken = newPhone()
  await app.call('legacy/app/krn_api.php?r=member', {}, taken)
  await app.tap('手机换绑')
  await app.type('新手机号', taken)
  await app.type('登录密码', 'second2')
  await takeCode(app, '验证码')
  await app.tap('获取验证码')
  await app.sees(/请稍等\d+s,重新获取/)
  await app.tap('立即换绑')
  await app.sees('继续将与原账号解绑')
  // Set between the question and its confirmation, so it strikes the confirmed request and not the
  // first one, which brought the question. Although that reply is lost, the member centre must
  // open and the new number be stored.
  await app.loseReply('member.bind.submit', { once: true })
  await app.tap('确定')
  await app.isOn(centre)
  expect(await app.stored('phoneNumber')).toBe(taken)

  await app.tap('账号设置')
  // Kept for comparison: neither clearing the cache nor opening the screen for closing the account
  // may touch the sign-in. Only signing out removes it.
  const token = await app.stored('token')
  await app.tap('清除缓存')
  await app.sees('缓存清理完成')
  await app.tap('注销账号')
  await app.tap('确定')
  await app.isOn('/pages/group/user/logoffaccount')
  expect(await app.stored('token')).toBe(token)
  await app.back()
  await app.tap('退出登录')
  await app.tap('确定')
  await app.isOn('/pages/KRvideo/videoHome/videoHome')
  // All three keys have to go. After that the member centre asks for a sign-in again, which takes
  // the new number with the second password.
  expect(await Promise.all(['token', 'openid', 'phoneNumber'].map(app.stored))).toEqual([null, null, null])

  await app.open(centre)
  await app.isOn(login)
  await signInWithPassword(app, taken, 'second2')
  await app.isOn(centre)
})

test('a forgotten password is replaced, and the wait for a code outlasts the screen', async ({ app }) => {
  await bindNumber(app)
  await app.open(login)
  await app.tap('忘记密码')
  await app.type('请输入您的手机号码', app.phone)
  await takeCode(app, '5位短信验证码')
  // Opening the sign-in afresh discards the form. The countdown must still run on the new one, and
  // the code already received is typed there without asking for another.
  await app.open(login)
  await app.tap('忘记密码')
  await app.sees(/^\d+秒$/)
  await app.type('请输入您的手机号码', app.phone)
  await app.type('5位短信验证码', app.sms)
  await app.type('请输入您的登录密码', 'second2')
  await app.type('请重新输入您的登录密码', 'second2')
  await app.page.getByRole('checkbox').check()
  await app.tap('确认修改')
  await app.sees('修改成功')
  // The former password has to fail first; the success of the new one alone wouldn't show that the
  // old one was replaced.
  await signInWithPassword(app)
  await app.sees('手机号或密码错误')
  await signInWithPassword(app, app.phone, 'second2')
  await app.isOn('/pages/home/index')
})

test('a member without a password binds her number from the member centre', async ({ app }) => {
  await app.open(centre, asLegacyMember(app))
  await app.tap('绑定手机号')
  await app.type('手机号', app.phone)
  await takeCode(app, '验证码')
  await app.type('登录密码', ownPassword)
  await app.type('确认密码', ownPassword)
  await app.doubleTap('立即绑定')
  await app.isOn(centre)
  await app.seesNo('绑定手机号')
  // Two quick taps, one request.
  expect(app.sent('member.bind.submit')).toHaveLength(1)

  await app.open(settings)
  await app.sees('积分说明')
  await app.seesNo(/密码修改|退出登录/)
})

test('the profile takes a new avatar behind its notice, and nothing is sent when the upload fails', async ({ app }) => {
  await app.open('/pages/memberCenter/changeInformation', asLegacyMember(app))
  await app.tap('更换头像')
  await app.tap('取消')
  // Declining the notice is stored as false but isn't final: the next tap brings the notice again,
  // and it can then be accepted.
  expect(await app.stored('camera')).toBe(false)
  await app.tap('更换头像')
  await app.tap('已知晓')

  await app.tap('删除图片')
  await app.type('真实姓名', '方小禾')
  await app.tap('确认修改')
  // With the picture deleted the form still sends an avatar, one whose path contains
  // /images/avatar.png.
  await app.hasSent('member.info.update', { uniappData: { nickname: '', avatar: expect.stringContaining('/images/avatar.png') } })
  await app.sees('修改成功')

  await expect(async () => { // a second deletion right after the first counts as a double tap
    await app.tap('删除图片')
    // The limit of 300 milliseconds is short on purpose: a tap that did nothing is soon repeated
    // instead of using up the usual wait.
    await expect(app.find('选择头像')).toBeVisible({ timeout: 300 })
  }).toPass()
  await app.pick('选择头像')
  await app.refuse('util.uploader.upload', { once: true })
  await app.tap('确认修改')
  await app.sees('修改头像失败')
  // The one request is the earlier save. The refused upload has kept the second from going out,
  // and the next tap uploads the picture again and saves.
  expect(app.sent('member.info.update')).toHaveLength(1)
  await app.tap('确认修改')
  await app.sees('修改成功')
  expect(await app.call('legacy/app/krn_api.php?r=member.info'))
    .toMatchObject({ member: { realname: '方小禾', avatar: expect.stringContaining('/files/') } })
})

// `silence` is what the member reads when no reply comes. Feedback and profile might have been
// saved, so by default the outcome is called unknown; asking for a code is simply reported as
// failed.
for (const { route, path, fill, button, silence = '结果未知' } of [
  { route: 'functionPage/feedback', path: 'feedback.main', fill: { 问题描述: '凭证打不开' }, button: '确认提交' },
  { route: 'changeInformation', path: 'member.info.update', fill: { 真实姓名: '方小禾' }, button: '确认修改' },
  { route: 'bindPhone', path: 'sms.changemobile', fill: { 手机号: newPhone() }, button: '获取验证码', silence: '请求失败' },
]) {
  test(`${path}: the member reads why it was refused, and that no reply came`, async ({ app }) => {
    await app.open(`/pages/memberCenter/${route}`, asLegacyMember(app))
    for (const [field, text] of Object.entries(fill)) await app.type(field, text)
    await app.refuse(path, { once: true })
    await app.tap(button)
    await app.sees('服务繁忙')
    await app.drop(path, { once: true })
    await app.tap(button)
    await app.sees(silence)
    // The last two requests are the refused one and the unanswered one. Equal contents show that
    // neither failure emptied or changed a field.
    const [refused, unanswered] = app.sent(path).slice(-2)
    expect(unanswered, 'the form stays as it was').toEqual(refused)
  })
}

test('feedback outlasts a spell without network, and waits for its pictures', async ({ app }) => {
  await app.open('/pages/memberCenter/functionPage/feedback', asLegacyMember(app, { evidence: true }))
  await app.tap('确认提交')
  await app.sees('请填写描述信息')
  await app.type('问题描述', '凭证打不开')

  await app.page.context().setOffline(true)
  await app.tap('确认提交')
  await app.sees('请检查网络连接')
  await app.page.context().setOffline(false)
  await expect(app.page.getByLabel('问题描述')).toHaveValue('凭证打不开')

  const release = await app.hold('util.uploader.upload')
  await app.pick('上传图片', 'a.png', 'b.png')
  await app.tap('确认提交')
  // Both uploads are still held, so the feedback must not have gone out yet; sent now, it would
  // lack the stored addresses checked below.
  expect(app.sent('feedback.main')).toHaveLength(0)
  await release()
  await app.sees('提交成功,感谢您的反馈')
  const stored = expect.stringContaining('/services/files/')
  await app.hasSent('feedback.main', { uniappData: { content: '凭证打不开', images: [stored, stored] } })
  // The text is cleared only after success. The attempt without network has left it in place.
  await expect(app.page.getByLabel('问题描述')).toHaveValue('')
})
