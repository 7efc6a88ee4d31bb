/** What every screen stands on: the guard before the members' screens, the link that opens the app, and bad input. */
import { type App, expect, test } from '../app'

const home = '/pages/home/index'
const feed = '/pages/KRvideo/videoHome/videoHome'

/** Routes of the open screens, from the bottom. */
const isStack = ({ page }: App, ...routes: string[]) => expect.poll(() =>
  page.locator('.screen').evaluateAll(screens => screens.map(({ dataset }) => `/${dataset.route}`))).toEqual(routes)

/**
 * Goes by the scanner's field for typed text, so no camera is needed; the route follows the host
 * directly.
 */
async function scan(app: App, route: string) {
  await app.tap('扫一扫')
  await app.type('码里的文字', `https://veldra.example${route}`)
  await app.tap('扫到了')
}

test('a guest is kept from a member\'s own screens, a member isn\'t', async ({ app }) => {
  const route = '/pages/memberCenter/functionPage/setPwd'
  // Lets transitions run, so that the second of the two taps below may fall while the dialog is
  // still leaving.
  await app.page.emulateMedia({ reducedMotion: 'no-preference' })
  await app.open()
  // Either answer has to leave home alone on the stack, which is also where the next round scans
  // from.
  for (const answer of ['去登录', '暂不登录']) {
    await scan(app, route)
    await app.sees('该功能需要登录才可使用')
    await app.doubleTap(answer)
    await app.seesNo('该功能需要登录才可使用')
    await isStack(app, home)
  }
  await app.open('', { member: true })
  await scan(app, route)
  await isStack(app, home, route)
})

// `launch` is what the link carries, `opens` the expected screens from the bottom, and `keeps`
// what storage must hold afterwards. Home alone stands for a kind that opens nothing further:
// diypage only leaves its id behind, as the text '12' though it came as a number.
for (const { launch, opens, keeps = {} } of [
  {
    launch: { view_type: 'ip', temid: 3, id: '7', is_write: 1, is_diy: 0 },
    opens: [home, '/pages/ip/ipShow?tmpid=3&id=7&is_write=1&is_diy=0'],
  },
  {
    launch: { view_type: 'dsp_show', tid: 5, uid: '8', classid: 2 },
    opens: [`${feed}?tid=5&uid=8&classid=2`],
  },
  { launch: { view_type: 'dsp_show_year', tid: 5, uid: 8, index: 1 }, opens: [home, `${feed}?tid=5&uid=8&is_year=1&index=1`] },
  { launch: { view_type: 'diypage', id: 12 }, opens: [home], keeps: { tabberData: { pageid: '12' } } },
  { launch: { view_type: 'other', id: 12 }, opens: [home] },
]) {
  test(`a link of the kind "${launch.view_type}" opens its screen, once`, async ({ app }) => {
    await app.open('', { platform: 'android', launch })
    // The stack is compared by route alone, so the query is cut off here; isOn then checks it for
    // the top screen.
    await isStack(app, ...opens.map(url => url.split('?')[0]!))
    await app.isOn(opens.at(-1)!)
    for (const [key, value] of Object.entries(keeps)) expect(await app.stored(key)).toEqual(value)
    await app.page.reload()
    // A reload draws just the top screen, so one route is expected even where home lay beneath.
    // Launch data taken a second time would show as a further screen.
    await isStack(app, opens.at(-1)!.split('?')[0]!)
  })
}

test('the link of a shared video is kept whole until the feed has taken it', async ({ app, page }) => {
  const launch = { view_type: 'dsp_show', tid: 5, uid: '8', classid: 2 }
  let kept: unknown
  // The request for the feed's code waits until the handler lets it go on, so storage is read at
  // the last moment before the feed can run. `??=` keeps the first value found if several requests
  // match.
  await page.route(/\/videoHome\/videoHome\.(vue|js)/, async code => {
    kept ??= await app.stored('dsp_show')
    await code.fallback()
  })
  await app.open('', { platform: 'android', launch })
  expect(kept).toEqual(launch)
  // The link's classid 2 arrives at the service as the category '2'; after that the stored link
  // has to be gone.
  await expect.poll(() => app.sent('video/list').map(({ category }) => category)).toContain('2')
  expect(await app.stored('dsp_show')).toBeNull()
})

test('a value of a link adds no field to the route', async ({ app }) => {
  // Put in as it is, 3&is_write=1 would set a second field. The & has to come out as %26, and
  // is_write stays empty because the link has none.
  await app.open('', { platform: 'android', launch: { view_type: 'ip', temid: '3&is_write=1', id: 7 } })
  await app.isOn('/pages/ip/ipShow?tmpid=3%26is_write=1&id=7&is_write=&is_diy=')
})

test('a browser pays no heed to the link', async ({ app }) => {
  await app.open('', { platform: 'devtools', launch: { view_type: 'dsp_show_year', tid: 5 } })
  await app.sees('扫一扫')
  await isStack(app, home)
})

test('stored values that can\'t be read count as none', async ({ app }) => {
  await app.open()
  // The text breaks off within a JSON string, so parsing it throws. The reload makes the app start
  // with these values in place.
  await app.page.evaluate(() => ['token', 'userinfo', 'group_userinfo', 'refreshTime', 'broadcaster', 'userResume']
    .forEach(key => localStorage.setItem(key, '{"half')))
  await app.page.reload()
  await scan(app, '/pages/memberCenter/changeInformation')
  await app.sees('该功能需要登录才可使用')
})

test('a service that answers with an error page is told as a failure', async ({ app }) => {
  // Set before the app opens, so that its very first requests get the error page too, whose body
  // is no JSON.
  await app.page.route(/api\.php/, route => route.fulfill({ status: 502, body: '<h1>Bad Gateway</h1>' }))
  await app.open()
  await app.sees('加载失败')
  await app.sees('扫一扫')
})

test('an address without a screen leads home', async ({ app }) => {
  await app.open('/pages/nowhere?id=1')
  await app.sees('页面不存在')
  await app.tap('回到首页')
  await app.sees('扫一扫')
  // Home takes the place of the unknown address and doesn't lie on top of it.
  await isStack(app, home)
})
