/** A session that ends, is renewed, begins or changes hands while screens are open. */
import { App, expect, newPhone, test } from '../app'
import { bindNumber, signInWithPassword } from '../older-services/session'

const signIn = '/pages/loginAndRegister/login'
const profile = '/pages/group/user/setup'
const centre = '/pages/group/user/index'
/** Invites a guest to register, and has a field to search with. */
const portal = '/pages/legalaffairs/legalaffairs_index'
/**
 * Only visible matches count, so that one on a covered screen can't keep the count above zero.
 */
const invitation = (app: App) => app.page.getByLabel('注册入驻').filter({ visible: true })

/** Opens a screen above the others, as an address typed by hand does. */
async function go(app: App, route: string) {
  // A new hash changes the route without loading the page anew, so the screens beneath keep their
  // state. The void keeps evaluate from handing the address back.
  await app.page.evaluate(url => void (location.hash = url), route)
  await app.isOn(route)
}

/**
 * Several open screens can have such a field, and the last one is taken. The exact match leaves
 * out longer labels that contain the same word.
 */
const nickname = (app: App) => app.page.getByLabel('昵称', { exact: true }).last()

/** A second tab of the same browser. */
async function newTab(app: App, route: string) {
  // A page of the same context shares its storage with the first one, which is how a sign-in or
  // sign-out reaches the other tab. The phone is passed on so that both tabs can act for the same
  // member.
  const tab = new App(await app.page.context().newPage(), app.phone)
  await tab.open(route)
  return tab
}

test('an expired session is renewed above the form, which then is as it was and can be saved', async ({ app }) => {
  await app.open(centre, { member: true })
  await go(app, profile)
  await app.type('昵称', '写到一半')
  // Refused once only, so that the save after the new sign-in goes through.
  await app.refuse('personal/save', { code: -400, once: true })
  await app.tap('保存')
  await app.isOn(signIn)

  // One who steps back has lost nothing either, and the next tap leads to the sign-in again.
  await app.tap('返回')
  await app.isOn(profile)
  await expect(nickname(app)).toHaveValue('写到一半')
  // The single refusal is used up by now, so it is the ended session that leads to the sign-in
  // this time.
  await app.tap('保存')
  await app.isOn(signIn)
  await app.signIn()
  await app.isOn(profile)
  await expect(nickname(app)).toHaveValue('写到一半')
  await app.tap('保存')
  await app.hasSent('personal/save', { nickname: '写到一半' })
  await app.isOn(centre)
  await app.sees('写到一半')
})

test('the older sign-in, too, steps back to what it has interrupted', async ({ app }) => {
  const feedback = '/pages/memberCenter/functionPage/feedback'
  await bindNumber(app)
  await app.open(feedback, { member: true })
  await app.type('问题描述', '写到一半')
  // This service reports the end of a session with 401 instead of -400, and the app answers with
  // the older sign-in screen.
  await app.refuse('feedback.main', { code: 401, once: true })
  await app.tap('确认提交')
  await app.isOn('/pages/login/login')
  await signInWithPassword(app)
  await app.isOn(feedback)
  await expect(app.page.getByLabel('问题描述')).toHaveValue('写到一半')
  // One step back reaches home, so the sign-in has not stayed in the history beneath the form.
  await app.back()
  await app.isOn('/pages/home/index')
})

test('what an expired session could not load says so, and loads after one sign-in', async ({ app }) => {
  // Written to the service before the app opens, so that the name at the end can only come from a
  // load that worked.
  await app.call('shared/group/api.php?s=personal/save', { nickname: '林晓' })
  await app.open('/pages/home/index', { member: true })
  // Every request is refused until renew is called. Home is opened before that, so the session
  // ends under the profile screen and not at the start.
  const renew = await app.refuse('*', { code: -400 })
  await go(app, profile)
  await app.isOn(signIn)
  await app.back()
  await app.isOn(profile)
  await app.sees('登录失效')
  // The service answers again from here, but the session is gone: the reload still has to pass
  // through the sign-in.
  renew()
  await app.tap('重新加载')
  await app.isOn(signIn)
  await app.signIn()
  await app.isOn(profile)
  await expect(nickname(app)).toHaveValue('林晓')
  await app.back()
  await app.isOn('/pages/home/index')
})

test('who steps back from an expired session\'s sign-in sees what a guest does', async ({ app }) => {
  // The app starts with a token that it takes for a session until the service turns it down.
  await app.open('/pages/home/index', { stored: { token: 'expired' } })
  await app.isOn(signIn)
  await app.back()
  await app.isOn('/pages/home/index')
  // After stepping back, the guest's content must show in place of an error about the session. The
  // same holds below for a screen opened directly by its address.
  await app.sees('商号联盟')
  await app.sees('登录 / 注册')
  await app.seesNo('登录失效')

  await app.open('/pages/recruitment/jobhunt/list/jobDetail?id=1', { stored: { token: 'expired' } })
  await app.isOn(signIn)
  await app.back()
  await app.sees('岗位职责')
})

test('after a first sign-in no screen beneath shows the guest, and what a guest has typed stays', async ({ app }) => {
  await app.call('shared/group/api.php?s=personal/save', { nickname: '林晓', gender: 2 })
  // Three screens are stacked as a guest: the company page, the portal and the member centre. The
  // sign-in happens on the top one, and the two beneath are then checked on the way back.
  await app.open('/pages/alliance/user/company/index')
  await app.sees('立即登录')
  await go(app, portal)
  await expect(invitation(app)).toBeVisible()
  await app.type('搜索你想要的', '写到一半')
  await go(app, centre)
  await app.tap('立即登录')
  await app.signIn()
  await app.isOn(centre)
  await app.sees('林晓')

  await app.back()
  await app.isOn(portal)
  // The portal has to take over the new member without being built anew, since that would empty
  // this field.
  await expect(app.page.getByPlaceholder('搜索你想要的')).toHaveValue('写到一半')
  await expect(invitation(app)).toHaveCount(0)
  await app.back()
  await app.isOn('/pages/alliance/user/company/index')
  await app.sees('林晓')
  await app.seesNo('立即登录')
})

test('a newcomer who is asked to sign in comes back to the tab where she was', async ({ app }) => {
  const studio = '/pages/AIvideo/customizedvideo'
  await app.open(studio)
  await app.tap('定制自己的AI视频')
  await app.tap('立即登录')
  await app.signIn()
  await app.isOn('/pages/loginAndRegister/loginfilldata')
  // A new number has no profile yet, so the first profile comes between the sign-in and the
  // return.
  await app.tap('请填写')
  await app.type('设置昵称', '林晓')
  await app.page.keyboard.press('Enter')
  await app.tap('男')
  await app.tap('保存')
  await app.isOn(studio)
  // The route alone doesn't prove the return: the tab that was open before the sign-in has to be
  // selected again.
  await expect(app.page.getByRole('tab', { name: '定制自己的AI视频', selected: true })).toBeVisible()
  await app.seesNo('立即登录')
  await app.back()
  await app.isOn('/pages/home/index')
})

test('a record that comes after the sign-out brings nobody back', async ({ app }) => {
  await app.open('/pages/college/user/setup', { member: true })
  // Lets this screen's own requests finish, so that the hold catches the one from the member
  // centre.
  await app.quiet()
  const release = await app.hold('user/tokenuserinfo')
  await go(app, centre)
  // The request must be under way before the screen is left; otherwise there would be no late
  // record to test.
  await app.hasSent('user/tokenuserinfo')
  await app.back()
  await app.tap('退出登录')
  // The record arrives after the sign-out, and the keys checked below must stay empty all the
  // same.
  release()
  await app.isOn('/pages/college/user/index')
  await app.quiet()
  for (const key of ['token', 'group_userinfo', 'holder']) expect(await app.stored(key), key).toBeNull()
})

test('a sign-out in another tab leaves nothing of the member in this one', async ({ app }) => {
  await app.open(centre, { member: true })
  await go(app, profile)
  await app.type('昵称', '甲的名字')
  const other = await newTab(app, '/pages/college/user/setup')
  // The wait starts before the tap, because the reload may be over by the time the tap returns.
  const restarted = app.page.waitForEvent('load')
  await other.tap('退出登录')
  await restarted
  await app.isOn('/pages/home/index')
  await app.sees('未绑定')
  expect(await app.page.content()).not.toContain('甲的名字')
  // Going forward must not bring back a screen of the member who has left.
  await app.page.goForward()
  await app.isOn('/pages/home/index')

  // A guest's tab follows the sign-in in the other one.
  await go(app, portal)
  await app.type('搜索你想要的', '写到一半')
  await other.open(signIn)
  await other.signIn(newPhone())
  await expect(invitation(app)).toHaveCount(0)
  // The text survives, so a guest's tab takes over the sign-in without a restart, unlike the
  // sign-out above.
  await expect(app.page.getByPlaceholder('搜索你想要的')).toHaveValue('写到一半')
  // The second App is created by hand in this test, so its faults are checked here.
  expect(other.faults).toEqual([])
})

test('another member\'s sign-in in another tab starts this one anew, and a renewal disturbs nothing', async ({ app }) => {
  await app.open(profile, { member: true })
  await app.type('昵称', '甲的名字')
  const other = await newTab(app, signIn)
  // The same member signs in again, which counts as a renewal: the half-typed name in the first
  // tab stays.
  await other.signIn()
  await other.quiet()
  await expect(nickname(app)).toHaveValue('甲的名字')

  await other.open(signIn)
  const restarted = app.page.waitForEvent('load')
  await other.signIn(newPhone())
  await restarted
  await app.isOn('/pages/home/index')
  // The name typed for the first member must not be saved to the account of the second.
  expect(app.sent('personal/save')).toEqual([])
  expect(other.faults).toEqual([])
})

// Each case pairs the words for the test's title with the steps that end the session and the
// screen they end on.
for (const [way, leave] of [
  ['a sign-out', async (app: App) => {
    await go(app, '/pages/college/user/setup')
    await app.tap('退出登录')
    await app.isOn('/pages/college/user/index')
  }],
  ['the account\'s closing', async (app: App) => {
    await go(app, '/pages/group/user/logoffaccount')
    await app.tap('申请注销')
    await app.tap('确认')
    await app.isOn(centre)
  }],
] as const) {
  test(`behind ${way} the history holds nothing that can be opened`, async ({ app }) => {
    await app.open(centre, { member: true })
    await go(app, profile)
    await go(app, '/pages/group/user/feedback')
    await app.back()
    await leave(app)
    const end = await app.route()
    await app.page.goForward()
    await app.quiet()
    expect(await app.route()).toBe(end)
    // Six steps are more than the screens opened above, so the walk goes back past all of them. A
    // step that fails because the history has run out is ignored.
    for (let step = 0; step < 6; step++) {
      await app.back().catch(() => undefined)
      await app.quiet()
      expect([end, '/pages/home/index', '']).toContain(await app.route())
    }
  })
}
