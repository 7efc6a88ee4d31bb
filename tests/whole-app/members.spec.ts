/** One phone, several members: none finds anything of another. */
import { type App, expect, newPhone, test } from '../app'
import { bindNumber, signInWithPassword } from '../older-services/session'

/** Stands in everything that the first member writes. */
const trace = '甲的痕迹'
const member = 'shared/group/api.php?s='
const editor = '/pages/brain/HotTopic/addHot'
const drafts = '/pages/brain/HotTopic/drafts'
const signIn = '/pages/loginAndRegister/login'
/** What is written in a chat and hasn't arrived. */
const unsent = 'unsent_bizgroup_1_10002'

/** On top of what is open, without a restart: what the app holds in memory stays. */
const open = ({ page }: App, url: string) => page.evaluate(url => veldra.openScreen(url), url)

/**
 * Waits until nothing on the screen is loading any more. Otherwise a check that no trace is left
 * could pass merely because the records hadn't come yet.
 */
async function visit(app: App, url: string) {
  await open(app, url)
  await app.isOn(url)
  await expect(app.page.locator('.screen-wait')).toHaveCount(0)
  await app.quiet()
}

/** Every screen of the stack, covered or not, what is typed in, the store, and storage but for the shelved drafts. */
const everything = ({ page }: App) => page.evaluate(() => JSON.stringify([
  document.body.innerHTML,
  [...document.querySelectorAll<HTMLInputElement>('input, textarea')].map(field => field.value),
  veldra.state,
  Object.entries(localStorage).filter(([key]) => !key.startsWith('shelf_')),
]))

/**
 * Saves the nickname under this number before its member signs in, and hands the number back so
 * that the call can stand inside `signIn`.
 */
async function join(app: App, phone: string, nickname: string) {
  await app.call(`${member}personal/save`, { nickname }, phone)
  return phone
}

/** Leaves the screens open. Gives what finds the traces that are left. */
async function leaveTraces(app: App) {
  await join(app, app.phone, trace)
  const stored = {
    layoutMode: 2,
    settledobj: trace,
    shareData: { title: trace },
    keyOfTomorrow: trace,
    [unsent]: [{ message: { msg: trace } }],
  }
  // The only restart in here, as it fills the storage. Everything after it goes through `visit`,
  // so the screens pile up and keep what was typed.
  await app.open(signIn, { stored })
  await app.signIn()
  await app.sees(trace)
  await visit(app, '/pages/alliance/user/company/index')
  await visit(app, '/pages/recruitment/jobhunt/user/resume/createvita')
  await app.type('你的姓名', trace)
  await app.tap('出生年月')
  await app.tap('确定')
  await app.tap('下一步')
  // Waits until the résumé has reached the storage, since later checks look for it there.
  await expect.poll(() => app.stored('userResume')).toMatchObject({ name: trace })
  await visit(app, '/pages/AIvideo/inputcopywriting')
  await app.type('文案', trace)
  await app.tap('完成')
  await app.isOn('/pages/recruitment/jobhunt/user/resume/createvitaidentity')
  await visit(app, editor)
  await app.type('标题', trace)

  // Her nickname, her number, the number as screens mask it (13800138000 becomes 138****8000) and
  // her token. The list is fixed here, so `left` goes on looking for the first member's token
  // after another has signed in.
  const traces = [trace, app.phone, `${app.phone.slice(0, 3)}****${app.phone.slice(7)}`, String(await app.stored('token'))]
  const left = async () => {
    const found = await everything(app)
    return traces.filter(text => found.includes(text))
  }
  // Each trace must be found once while she is signed in, or an empty list later would prove
  // nothing.
  expect(await left()).toEqual(traces)
  return left
}

test('after a sign-out the next member finds nothing, and the first one finds her drafts again', async ({ app }) => {
  test.slow()
  const left = await leaveTraces(app)
  await visit(app, '/pages/college/user/setup')
  await app.tap('退出登录')
  await expect.poll(left).toEqual([])
  await app.back()
  await app.isOn('/pages/home/index')

  await visit(app, signIn)
  await app.signIn(await join(app, newPhone(), '后来的乙'))
  await app.sees('后来的乙')
  // These screens are opened on top of each other without a restart, so the check after them
  // searches all that are still in the stack.
  for (const route of [
    'group/user/signIn/index',
    'alliance/user/company/index',
    'recruitment/jobhunt/user/index',
    'recruitment/jobhunt/user/edit/basic',
    'AIvideo/synthesisdigitvideo',
    'brain/my',
    'top/user/index',
    'KRvideo/my/my',
    'livebroadcast/my',
    'quotientgroup/index',
  ]) await visit(app, `/pages/${route}`)
  await visit(app, drafts)
  await app.sees('没有相关数据')
  expect(await left()).toEqual([])
  // The layout and the guide already seen belong to the phone, not to a member, and must outlast
  // the change.
  expect([await app.stored('layoutMode'), await app.stored('guidePage')]).toEqual([2, true])

  await visit(app, editor)
  await app.type('标题', '乙的草稿')
  await visit(app, signIn)
  await app.signIn()
  await visit(app, drafts)
  await expect(app.page.locator('.screen').last()).toContainText(trace)
  // Her unsent message must return with her, though `left` didn't find it while the second member
  // was signed in.
  expect(await app.stored(unsent)).toMatchObject([{ message: { msg: trace } }])
  expect(await everything(app)).not.toMatch(/后来的乙|乙的草稿/)
})

test('after an expiry the same member goes on where she was, and another starts afresh', async ({ app }) => {
  test.slow()
  const left = await leaveTraces(app)
  async function expire() {
    // Refused only once, so that the sign-in that follows gets its answer.
    await app.refuse('user/tokenuserinfo', { code: -400, once: true })
    await visit(app, '/pages/group/user/index')
    await app.isOn(signIn)
  }
  await expire()
  await app.signIn()
  // The editor was left open with this title typed in, and the same member must find it as it was.
  await expect(app.page.getByPlaceholder('标题')).toHaveValue(trace)
  expect(await app.stored('userResume')).toMatchObject({ name: trace })

  await expire()
  await app.signIn(await join(app, newPhone(), '后来的乙'))
  await app.sees('后来的乙')
  expect(await left()).toEqual([])
})

test('the older sign-in hands the phone over too, and returns to the screen that asked for it', async ({ app, other }) => {
  const left = await leaveTraces(app)
  await bindNumber(other)
  const asking = '/pages/knowledgeBase/my?pagetitle=知识'
  // `visit` would wait for this screen's own route, but a sign-in comes up in its place.
  await open(app, asking)
  await app.isOn('/pages/login/login')
  await signInWithPassword(app, other.phone)
  await app.isOn(asking)
  await app.quiet()
  expect(await left()).toEqual([])
})
