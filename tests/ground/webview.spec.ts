/*
 * Opens web addresses inside the app's web page screens and holds what the framed page may do
 * against the app's token, route and visible text. An address goes into the hash through show, the
 * screen puts it into an iframe, and the page talks back with parent.postMessage. Most foreign
 * pages are made up by route handlers, which have to be registered before show, or the frame would
 * ask the real network. The token before and after a message tells whether the page was obeyed.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../app'

/** Opens a screen above the others, as an address typed by hand does. */
const go = (page: Page, route: string) => page.evaluate(url => void (location.hash = url), route)

/**
 * The address travels as a single query value. Unencoded, its own ?, & or # would be read as part
 * of the app's route, as with the shop address below that has both # and ?.
 */
const show = (page: Page, url: string, host = '/pages/webview/index') => go(page, `${host}?url=${encodeURIComponent(url)}`)

test('a page of the services signs the member in, shares, opens a screen and lets go', async ({ app, page }) => {
  await app.open()
  await show(page, `${new URL(page.url()).origin}/services/shop/index.html#/?token=null`)
  const mall = page.frameLocator('iframe')
  // The app's own service pages carry no line with a host name; foreign pages and uploads do.
  await expect(page.locator('.web-page-host')).toHaveCount(0)

  await mall.getByPlaceholder('手机号码').fill(app.phone)
  await mall.getByText('发送验证码').click()
  // The code arrives some time after the tap, so this waits before the next step reads it.
  await expect.poll(() => app.sms).not.toBe('')
  await mall.getByPlaceholder('验证码').fill(app.sms)
  await mall.getByText('登录商城').click()
  await app.sees(`网页请求以账号 ${app.phone} 登录，是否同意？`)
  await app.tap('同意')
  await expect.poll(() => app.stored('token')).toBeTruthy()

  await mall.getByText('分享').first().click()
  await app.sees('微信好友')
  await app.back()
  await app.seesNo('微信好友')
  await mall.getByText('分享').first().click()
  await app.tap('微信朋友圈')
  await app.sees('/services/shop/index.html?goods=手冲咖啡礼盒')
  await app.tap('发表')

  await mall.getByText('会员中心').click()
  await app.isOn('/pages/group/user/index')
  await app.back()
  await app.isOn('/pages/webview/index')

  // The steps that the page has taken by itself must not hold the member back.
  await mall.getByText('更多商品').click()
  // Seeing the new text proves that the frame has moved on. Without this wait the tap on back
  // could come first and show nothing about the frame's own steps.
  await expect(mall.getByText('新品正在上架')).toBeVisible()
  await app.tap('返回')
  await app.isOn('/pages/home/index')
  // One more screen and one step back must end at home again, so the closed web page has left no
  // step behind in the browser's history.
  await go(page, '/pages/home/settle')
  await app.isOn('/pages/home/settle')
  await app.back()
  await app.isOn('/pages/home/index')
})

/** Serves a page or file that posts these messages once it is tapped. */
const serve = (page: Page, url: string, ...messages: string[]) => page.route(url, route => {
  // JSON.stringify turns the messages into an array literal, and one tap posts them in the order
  // given. The target '*' lets them reach the app from any origin.
  const script = `<script>onclick = () => ${JSON.stringify(messages)}.forEach(text => parent.postMessage(text, '*'))</script>`
  // An SVG runs its script only as a document of its own type and namespace, while a browser
  // accepts a bare script as HTML.
  return route.fulfill(url.endsWith('.svg')
    ? { contentType: 'image/svg+xml', body: `<svg xmlns="http://www.w3.org/2000/svg">${script}</svg>` }
    : { contentType: 'text/html', body: script })
})

async function tapFrame(page: Page) {
  // The last frame is taken to be the one just opened. Its tap handler exists only once the
  // document has loaded, so an earlier click would post nothing.
  await page.frames().at(-1)!.waitForLoadState()
  await page.locator('iframe').click()
}

test('pages of others and files are shown under their host\'s name, but steer nothing', async ({ app, other, page }) => {
  // The demands carry a session that really exists, so a refusal can't be put down to a bad token.
  await other.open('', { member: true })
  const demands = [`setapptoken=${await other.stored('token') as string}`, 'sharePath=/pages/home/settle', 'goBack']
  await app.open('/pages/home/index', { member: true })
  const token = await app.stored('token')
  const { origin, host } = new URL(page.url())
  // The upload shares the app's origin and the services path, yet has to be treated like a foreign
  // page: the origin alone gives no rights.
  const upload = `${origin}/services/shop/upload/card.svg`
  await serve(page, 'https://elsewhere.example/', ...demands)
  await serve(page, upload, ...demands)
  await page.route('https://detour.example/', route =>
    route.fulfill({ contentType: 'text/html', body: `<script>location = '${upload}'</script>` }))

  for (const [address, name, shown] of [
    ['https://elsewhere.example/', 'elsewhere.example', 'https://elsewhere.example/'],
    [upload, host, upload],
    ['https://detour.example/', host, upload],
  ] as const) {
    await show(page, address)
    await expect(page.locator('.web-page-host')).toHaveText(name)
    // The detour first shows its own address and then moves to the upload. Polling waits for that
    // move, as the page before it has no tap handler.
    await expect.poll(() => page.frames().at(-1)!.url()).toBe(shown)
    await tapFrame(page)
    // Home is reached because goBack is obeyed even from such pages. The settle screen that
    // sharePath names must not come up, and the token must stay as it was.
    await app.isOn('/pages/home/index')
    expect(await app.stored('token'), address).toBe(token)
  }
})

test('a page that leads on to another site doesn\'t lend it its name', async ({ app, page }) => {
  await app.open()
  const own = `${new URL(page.url()).origin}/services/shop/offer.html`
  for (const address of [own, 'https://elsewhere.example/']) {
    await page.route(address, route =>
      route.fulfill({ contentType: 'text/html', body: '<a href="https://another.example/">offers</a>' }))
    await page.route('https://another.example/', route => route.fulfill({ contentType: 'text/html', body: 'password?' }))
    await show(page, address)
    // The web page of the first round stays open below the second, so both locators leave out
    // covered screens. Otherwise they would match two frames and fail.
    const line = page.locator('.screen:not(.covered) .web-page-host')
    const frame = page.frameLocator('.screen:not(.covered) iframe')
    await expect(frame.getByText('offers')).toBeVisible()
    // An empty list asserts that no such line exists, which holds for the app's own page. The
    // foreign page has exactly one line, with its host.
    await expect(line).toHaveText(address === own ? [] : ['elsewhere.example'])
    await frame.getByText('offers').click()
    await expect(frame.getByText('password?')).toBeVisible()
    // After the link neither the old name nor none at all would be true, so both rounds end with
    // the same notice that the page has moved on.
    await expect(line).toHaveText('网页已跳转')
  }
})

test('a page of the services that brings another member\'s session asks first', async ({ app, other, page }) => {
  await other.open('', { member: true })
  const token = await other.stored('token') as string
  await app.open('/pages/home/index', { member: true })
  const own = await app.stored('token')
  const address = `${new URL(page.url()).origin}/services/shop/login.html`
  // The order matters: the sign-out works at once, the new token waits for consent, and the screen
  // named last has to wait behind it.
  await serve(page, address, 'removeapptoken', `setapptoken=${token}`, 'sharePath=/pages/group/user/index')
  await show(page, address)
  await tapFrame(page)
  await app.sees(`网页请求以账号 ${other.phone} 登录，是否同意？`)
  // The question is still open here: the old session is gone, the new one isn't stored, and the
  // next line shows that no screen has opened yet.
  expect(await app.stored('token')).toBeNull()
  await app.isOn('/pages/webview/index')
  await app.tap('同意')
  await app.isOn('/pages/group/user/index')
  expect(await app.stored('token')).toBe(token)
  // If both members had the same token, the line above would prove nothing.
  expect(own).not.toBe(token)
})

test('the browser\'s address keeps the session to itself, and a reload still has it', async ({ app, page }) => {
  await app.open('/pages/alliance/user/company/index', { member: true })
  const token = await app.stored('token') as string
  await app.tap('联系客服')
  await app.isOn('/pages/webview/index')
  // The first round looks at the screen as opened and the second after a reload. The second reload
  // leads to the sign-out below.
  for (let reloads = 0; reloads < 2; reloads++) {
    await expect(page.locator('iframe')).toHaveAttribute('src', new RegExp(`/token/${token}$`))
    expect(page.url()).toContain('/pages/webview/index?')
    expect(page.url()).not.toContain(token)
    await page.reload()
  }
  // Nor does it show once the page has signed the member out.
  await page.frameLocator('iframe').getByText('请问有什么可以帮您').evaluate(() => parent.postMessage('removeapptoken', '*'))
  await expect.poll(() => app.stored('token')).toBeNull()
  await app.quiet()
  expect(page.url()).not.toContain(token)
})

test('a page is shown even if its server answers no other question', async ({ app, page }) => {
  const fulfilled = { contentType: 'text/html', body: 'here I am' }
  // The app's own fetch fails while the frame's document loads, as with a server that answers
  // navigations alone.
  await page.route(/^https:\/\/strict\.example/, route =>
    route.request().resourceType() === 'fetch' ? route.abort() : route.fulfill(fulfilled))
  await app.open()
  for (const host of ['/pages/webview/index', '/pages/announcementPage/webView']) {
    // The wait starts before the page is shown, since the request may fail before a later wait
    // could begin.
    const refused = page.waitForEvent('requestfailed', request => request.method() === 'HEAD')
    await show(page, 'https://strict.example/', host)
    await refused
    await expect(page.frameLocator('.screen:not(.covered) iframe').getByText('here I am')).toBeVisible()
    // A message that comes late would be missed by an immediate look, so its absence is judged
    // after a pause.
    await page.waitForTimeout(300)
    await app.seesNo('页面正在维护，或是链接有误')
  }
})

test('a page that does not answer, or is none, says so', async ({ app, page }) => {
  await page.route(/^https:\/\/silent\.example/, route => route.abort())
  await app.open()
  await show(page, 'https://silent.example/')
  await app.sees('页面正在维护，或是链接有误')
  await app.sees('重新加载')
  await app.tap('返回')
  await app.isOn('/pages/home/index')

  // In a frame this address would run as script with the app's origin and clear its storage. It
  // has to end in the same message as a dead address.
  await show(page, 'javascript:parent.localStorage.clear()')
  await app.sees('页面正在维护，或是链接有误')
  await app.tap('返回')

  await show(page, 'https://silent.example/', '/pages/announcementPage/webView')
  await app.sees('页面正在维护，或是链接有误')
  // Nobody taps back here: this screen closes by itself, and the message is seen with home below
  // it.
  await app.isOn('/pages/home/index')
})

test('a page can\'t take the app\'s place', async ({ app, page }) => {
  await page.route(/^https:\/\/elsewhere\.example/, route => route.fulfill({
    contentType: 'text/html',
    body: `<button onclick="try { top.location = '/fake' } catch { this.textContent = 'refused' }">go</button>`,
  }))
  await app.open()
  await show(page, 'https://elsewhere.example/')
  // The attempt is made within a click because browsers allow a frame more right after the user
  // has acted in it. The button's text turns to 'refused' only if the assignment throws.
  await page.frameLocator('iframe').getByText('go').click()
  await expect(page.frameLocator('iframe').getByText('refused')).toBeVisible()
  await app.isOn('/pages/webview/index')
  app.faults.length = 0 // the browser reports the attempt
})
