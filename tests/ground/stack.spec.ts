/*
 * Takes the app's screen stack through its own calls and through the browser's back, forward,
 * reload and typed addresses, and compares what then lies on it. A script put into the page swaps
 * some routes for small screens whose hooks write to `heard`; `Stack` drives them from the test's
 * side and reads that list and `veldra.stack` back. A test has to start the app before it makes
 * calls. The browser's history follows the stack with a delay, so calls and comparisons wait for
 * `veldra.settled()`.
 */
import type { Page } from '@playwright/test'
import { expect, test as base } from '../app'

/**
 * Only a `var` becomes a property of globalThis, which the page's script and the tests' evaluated
 * functions both use.
 */
declare global {
  /** What the screens have heard. */
  var heard: string[]
}

type Call = 'openScreen' | 'redirectTo' | 'proceedTo' | 'relaunch' | 'closeScreensBeneath' | 'goBack' | 'switchTab'

/** Runs in the page: a home screen and some more that write down what they hear. */
function declareScreens() {
  // Playwright sends this function to the page as text, so it can use nothing from the module
  // around it. It runs again with each load, which also empties the list.
  globalThis.heard = []
  // The app's global isn't there yet when this script runs; the event tells that it can be used.
  addEventListener('veldra', () => {
    const { h, ref, routes, ...screens } = veldra
    const screen = {
      setup() {
        const { route, query } = screens.useScreen()
        // Shortens pages/home/index to home and pages/list to list, the names that the expected
        // lists use.
        const name = route.replace(/^pages\/|\/index$/g, '')
        const tell = (what: string) => () => void heard.push(`${name} ${what}`)
        screens.onReady(tell('ready'))
        screens.onShow(tell('show'))
        screens.onLoad(given => heard.push(`${name} load ${JSON.stringify(given)}`))
        screens.onHide(tell('hide'))
        screens.onUnload(tell('unload'))
        screens.onReachBottom(tell('bottom'))
        screens.onTitleButton(tell('button'))
        // True keeps the screen open: ?stays=1 holds it, while without the field it may close.
        screens.onBackPress(from => {
          heard.push(`${name} back by ${from}`)
          return !!query.stays
        })
        const isOpen = ref(!!query.popup)
        screens.closeOnBack(isOpen, () => isOpen.value = false)
        // The height makes the screen scroll. A click on the button inside bubbles up here, so
        // opening a screen is heard as a tap too.
        return () => h('div', { style: 'height: 3000px', onClick: tell('tap') }, [
          h('button', { style: 'width: 100%', onClick: () => screens.openScreen('/pages/list') }, 'open'),
          h('p', name),
          h('input', { 'aria-label': `${name} input` }),
          isOpen.value && h('p', 'pop-up'),
        ])
      },
    }
    /** Its page follows links by itself: `frames[0].location = …`. */
    const web = { render: () => h('iframe', { src: '/icons/veldra.svg' }) }
    const load = async () => ({ default: screen })
    const broken = { setup() { throw new Error('broken') } }
    // The screens differ in what they lack: ipShow has no title, lost never loads, and broken
    // throws as soon as it is set up.
    Object.assign(routes, {
      'pages/home/index': { title: '首页', quitOnBack: true, load },
      'pages/list': { title: '列表', load, button: { text: '完成', color: '#191919' } },
      'pages/ip/ipShow': { load }, // a link that opens the app leads there
      'pages/web': { title: '网页', load: async () => ({ default: web }) },
      'pages/lost': { title: '失联', load: () => Promise.reject(new Error('offline')) },
      'pages/broken': { title: '出错', load: async () => ({ default: broken }) },
    })
  })
}

/** The screen stack, with those screens. */
class Stack {
  constructor(readonly page: Page) {}

  /**
   * If the app is already open and the address differs only after the #, the browser loads nothing
   * anew, and the screen comes on top of those there.
   */
  async start(address = '') {
    await this.page.goto(`${process.env.APP_ADDRESS}/${address}`)
    await this.isDrawn()
  }

  async reload() {
    await this.page.reload()
    await this.isDrawn()
  }

  private isDrawn = () => this.page.locator('.screen-content').last().waitFor()

  /** `on` counts from the bottom of the stack, for what takes a screen. */
  call = (name: Call, value?: string | number, on?: number) => this.page.evaluate(async ([name, value, on]) => {
    const run = veldra[name] as (value: unknown, screen: unknown) => Promise<unknown>
    // Without `on` no screen is passed, and the call isn't tied to a certain one.
    const outcome = await run(value, on === undefined ? undefined : veldra.stack[on])
    // Without this wait the next step could meet a browser that is still moving through its
    // history.
    await veldra.settled()
    return outcome
  }, [name, value, on] as const)

  /** Opens screens named by their query, above home. */
  async has(...names: string[]) {
    await this.start()
    for (const name of names) await this.call('openScreen', `/pages/list?${name}`)
  }

  /** Opens a web page and follows links in it. */
  async browse(links: number) {
    await this.call('openScreen', '/pages/web')
    const frame = this.page.frameLocator('iframe')
    await frame.locator('svg').waitFor()
    for (let link = 1; link <= links; link++) {
      // Each link loads the frame anew and adds an entry to the browser's history that the app
      // didn't make. The next link waits for it, so that three links leave three entries.
      await frame.locator(':root').evaluate((_, link) => void (location.search = String(link)), link)
      await this.shows(link)
    }
  }

  /** The link that the web page has followed last. */
  shows = (link: number) => expect.poll(() => this.page.evaluate(() => frames[0]!.location.search)).toBe(`?${link}`)

  /** Waits until the browser's address names a screen too. */
  isAt = (url: string) => expect(this.page).toHaveURL(new RegExp(`#/pages/${url.replace('?', '\\?')}(/index)?$`))

  /** The routes on the stack, from the bottom. */
  is = (...routes: string[]) => expect.poll(() => this.page.evaluate(async () => {
    await veldra.settled() // the browser's history follows a moment later
    // Cuts /pages/home/index to home, while /pages/list?a keeps its query as list?a.
    return veldra.stack.map(({ url }) => url.replace(/^\/pages\/|\/index$/g, ''))
  })).toEqual(routes)

  /** What the screens have heard since the last time. */
  heard = () => this.page.evaluate(() => heard.splice(0))
}

const test = base.extend<{ stack: Stack }>({ stack: async ({ page }, use) => {
  // The script has to be registered before the first page loads, so the fixture hands over a stack
  // that hasn't started yet.
  await page.addInitScript(declareScreens)
  await use(new Stack(page))
} })

test('a screen hears what happens to it, in order', async ({ stack }) => {
  await stack.start()
  expect(await stack.heard()).toEqual(['home load {}', 'home show', 'home ready'])
  await stack.call('openScreen', '/pages/list?id=1')
  // The covered screen hides before the new one loads.
  await expect.poll(stack.heard).toEqual(['home hide', 'list load {"id":"1"}', 'list show', 'list ready'])
  await stack.page.getByText('完成').click()
  await stack.call('goBack')
  // The screen is asked before it is unloaded, and home only shows again: it was never gone, so it
  // doesn't load twice.
  expect(await stack.heard()).toEqual(['list button', 'list back by app', 'list unload', 'home show'])
})

test('opens declared routes only, and says how it went', async ({ stack }) => {
  await stack.start()
  expect(await stack.call('openScreen', '/pages/list')).toBe('opened')
  expect(await stack.call('openScreen', '/pages/list?again')).toBe('opened')
  for (const call of ['openScreen', 'redirectTo', 'relaunch'] as const) {
    expect(await stack.call(call, '/pages/constructor')).toBe('failed')
    // Routes are matched to the letter: neither a slash too many nor a missing one at the start is
    // forgiven.
    expect(await stack.call(call, '/pages/list/')).toBe('failed')
    expect(await stack.call(call, 'pages/list')).toBe('failed')
  }
  // The route is declared and opens by other calls, but it is no tab.
  expect(await stack.call('switchTab', '/pages/list')).toBe('failed')
  await stack.is('home', 'list', 'list?again')
  // Replaces the top screen, so three screens remain three; the two steps back then leave one.
  await stack.call('redirectTo', '/pages/home/index')
  await stack.is('home', 'list', 'home')
  await stack.call('goBack', 2)
  await stack.is('home')
  await stack.call('relaunch', '/pages/list')
  await stack.is('list')
})

test('a link names only what has no title of its own', async ({ stack }) => {
  // The list declares its own title, so pagetitle is ignored there; ipShow has none and takes it
  // from the link.
  for (const [route, title] of [['list', '列表'], ['ip/ipShow', '领取退款']]) {
    await stack.start(`#/pages/${route}?pagetitle=领取退款`)
    await expect(stack.page.locator('.title-bar').last()).toContainText(title!)
    await expect(stack.page).toHaveTitle(title!)
  }
})

test('a covered screen keeps its place and what was typed', async ({ stack }) => {
  await stack.start()
  const body = stack.page.locator('.screen-body').first()
  await stack.page.getByLabel('home input').fill('林晓')
  await body.evaluate(element => element.scrollTop = 700)
  await stack.call('openScreen', '/pages/list')
  await expect(stack.page.getByText('list')).toBeVisible()
  await stack.page.goBack()
  await stack.is('home')
  expect(await body.evaluate(element => element.scrollTop)).toBe(700)
  // The input is bound to no state, so its text lasts only as long as the element: the covered
  // screen stayed in the page.
  await expect(stack.page.getByLabel('home input')).toHaveValue('林晓')
})

test('a query arrives exactly as written, also after a reload', async ({ stack }) => {
  // The value holds = and ? and / itself, an %26 that must not be decoded, and a lone %2 on which
  // decodeURIComponent would throw.
  const query = 'url=https://a.test/?s=b/c=d&name=林%26%2&empty='
  const expected = 'list load {"url":"https://a.test/?s=b/c=d","name":"林%26%2","empty":""}'
  await stack.start()
  await stack.call('openScreen', `/pages/list?${query}`)
  await expect.poll(async () => (await stack.heard()).join()).toContain(expected)
  await stack.reload()
  await expect.poll(async () => (await stack.heard()).join()).toContain(expected)
  await stack.start(`#/pages/list?${query}`)
  await expect.poll(async () => (await stack.heard()).join()).toContain(expected)
})

test('after a reload, back leads through the screens that were beneath', async ({ stack }) => {
  await stack.has('a', 'b', 'c', 'd')
  await stack.reload()
  await stack.is('home', 'list?a', 'list?b', 'list?c', 'list?d')
  // The reload brings back all five addresses but loads only the top screen; the others load when
  // the way back reaches them, as c does below.
  expect((await stack.heard()).filter(what => what.includes('load'))).toEqual(['list load {"d":""}'])
  await stack.page.goBack()
  await stack.is('home', 'list?a', 'list?b', 'list?c')
  await expect.poll(stack.heard).toContain('list load {"c":""}')
  await stack.reload()
  await stack.call('goBack', 2)
  await stack.is('home', 'list?a')
  await stack.isAt('list?a')
  await stack.page.getByLabel('返回').click()
  await stack.is('home')
  // The arrow has closed the screen for good, so the browser's forward must not bring it back.
  await stack.page.goForward()
  await stack.is('home')
})

test('an address opened from outside leads home, also after a reload', async ({ stack }) => {
  await stack.start('#/pages/list?a')
  await stack.reload()
  await stack.is('list?a')
  // Nothing of the app lies beneath an address from outside, so home is put there for the way
  // back.
  await stack.page.goBack()
  await stack.is('home')
  await stack.call('openScreen', '/pages/list?b')
  await stack.page.goBack()
  await stack.is('home')
  // After the browser's own back, unlike after the arrow, forward opens the screen again.
  await stack.page.goForward()
  await stack.is('home', 'list?b')
})

test('links followed in a web page don\'t hold back its screen, nor those beneath', async ({ stack }) => {
  await stack.has('a')
  await stack.browse(3)
  await stack.call('openScreen', '/pages/list?b')
  await stack.call('goBack')
  await stack.shows(3)
  // The three links have left entries above the screen's own, yet this one step has to close the
  // screen and land on list?a.
  await stack.call('goBack')
  await stack.is('home', 'list?a')
  await stack.isAt('list?a')

  await stack.browse(3)
  await stack.call('redirectTo', '/pages/list?c')
  await stack.page.goBack()
  await stack.is('home', 'list?a')
  await stack.page.goBack()
  await stack.is('home')
  await stack.isAt('home')
})

test('nor do they where the browser\'s history is full', async ({ stack }) => {
  await stack.page.goto(`${process.env.APP_ADDRESS}/icons/veldra.svg`)
  await stack.page.evaluate(() => {
    // Chromium keeps 50 entries in a tab. Once they are full, each new one drops the oldest and
    // history.length stays the same, so it can't tell how far to go back.
    for (let page = 0; page < 60; page++) history.pushState(null, '')
  })
  await stack.has('a', 'b')
  await stack.browse(3)
  await stack.call('goBack')
  await stack.is('home', 'list?a', 'list?b')
  await stack.isAt('list?b')
  await stack.page.goBack()
  await stack.is('home', 'list?a')
  await stack.reload()
  await stack.is('home', 'list?a')

  await stack.browse(3)
  await stack.call('redirectTo', '/pages/list?c')
  await stack.page.goBack()
  await stack.is('home', 'list?a')
  await stack.call('goBack')
  await stack.is('home')
  await stack.browse(3)
  await stack.call('goBack')
  await stack.is('home')
  // Entries of what has been closed still lie beneath: the way out of the app leads past them.
  for (let steps = 0; stack.page.url().includes('#'); steps++) {
    // Ends the loop with a failure if the way out never leaves the app.
    expect(steps).toBeLessThan(30)
    // The timeout lets evaluate return before the page may be gone.
    await stack.page.evaluate(() => void setTimeout(() => history.back()))
    await stack.page.waitForTimeout(150)
    // No step on the way out may bring a closed screen back above another.
    await expect(stack.page.locator('.screen:nth-child(2)')).toHaveCount(0)
  }
})

for (const call of ['closeScreensBeneath', 'relaunch'] as const) {
  test(`${call} leaves nothing to go back or forward to`, async ({ stack }) => {
    await stack.has('a')
    await stack.browse(2)
    await stack.call('openScreen', '/pages/list?b')
    // Leaves list?b ahead in the browser's history, which the next call has to get rid of as well.
    await stack.page.goBack()
    await stack.call(call, '/pages/web')
    await stack.is('web')
    // Here the web page that was already open stays, still at its second link; relaunch opens a
    // new one.
    if (call === 'closeScreensBeneath') await stack.shows(2)
    await stack.page.goForward()
    await stack.is('web')
    await stack.reload()
    await stack.is('web')
    await stack.page.goBack()
    await stack.is('home')
    await stack.page.goForward()
    await stack.is('home')
  })
}

test('a saved form lies neither behind what follows nor ahead of it', async ({ stack }) => {
  await stack.has('a', 'between', 'form')
  // The address already lies at place 1, so the stack goes back to it from four screens to two and
  // doesn't get a second list?a.
  expect(await stack.call('proceedTo', '/pages/list?a', 3)).toBe('opened')
  await stack.is('home', 'list?a')
  await stack.page.goForward()
  await stack.is('home', 'list?a')

  await stack.call('openScreen', '/pages/list?form')
  // This address isn't on the stack, so it takes the place of the form at 2.
  expect(await stack.call('proceedTo', '/pages/list?new', 2)).toBe('opened')
  await stack.is('home', 'list?a', 'list?new')
  await stack.page.goBack()
  await stack.is('home', 'list?a')
  await stack.page.goForward()
  await stack.is('home', 'list?a', 'list?new')
  expect(await stack.call('proceedTo', '/pages/nowhere', 2)).toBe('failed')
})

test('a step that belongs to a screen leaves those above it alone', async ({ stack }) => {
  await stack.has('a', 'form', 'b', 'form', 'c')
  // Counted from the bottom: home 0, a 1, form 2, b 3, form 4, c 5. The step closes the form at 4
  // and leaves c on top; the next call replaces the form at 2.
  await stack.call('goBack', 1, 4)
  await stack.is('home', 'list?a', 'list?form', 'list?b', 'list?c')
  await stack.call('proceedTo', '/pages/list?new', 2)
  await stack.is('home', 'list?a', 'list?new', 'list?b', 'list?c')
  await stack.page.goBack()
  await stack.is('home', 'list?a', 'list?new', 'list?b')
  await stack.page.goForward()
  await stack.is('home', 'list?a', 'list?new', 'list?b')
  await stack.call('goBack')
  await stack.isAt('list?new')
  await stack.reload()
  await stack.is('home', 'list?a', 'list?new')

  const outcome = await stack.page.evaluate(async () => {
    const closed = veldra.topScreen.value!
    await veldra.goBack()
    // The screen is closed already, so a step in its name must not close the one beneath, and
    // proceeding from it is refused.
    await veldra.goBack(1, closed)
    return veldra.proceedTo('/pages/list?late', closed)
  })
  expect(outcome).toBe('refused')
  await stack.is('home', 'list?a')
})

test('the phone\'s back key closes a pop-up first, and a screen may hold it', async ({ stack }) => {
  await stack.start()
  await stack.call('openScreen', '/pages/list?popup=1&stays=1')
  await expect(stack.page.getByText('pop-up')).toBeVisible()
  await stack.page.goBack()
  await expect(stack.page.getByText('pop-up')).toBeHidden()
  // Clears the list, so that what follows holds only the second press: the first closed the
  // pop-up, the second asks the screen, which stays.
  await stack.heard()
  await stack.page.goBack()
  await expect.poll(stack.heard).toEqual(['list back by phone'])
  await stack.is('home', 'list?popup=1&stays=1')
})

test('back on the home screen leaves the app', async ({ stack }) => {
  // Gives the tab a page before the app, so there is something to leave to.
  await stack.page.goto(`${process.env.APP_ADDRESS}/icons/veldra.svg`)
  await stack.start()
  // Counts as a user's action; Chromium's back may skip entries of a page that nobody has touched.
  await stack.page.getByLabel('home input').click()
  await stack.page.goBack()
  await expect(stack.page).toHaveURL(/veldra\.svg$/)
})

test('a double tap opens one screen, and taps nothing on it', async ({ stack }) => {
  await stack.page.emulateMedia({ reducedMotion: 'no-preference' })
  await stack.start()
  await stack.page.getByText('open').dblclick({ position: { x: 300, y: 5 } })
  await stack.page.getByText('list').click() // waits until the screen has come to rest
  await stack.is('home', 'list')
  // One tap of home shows that the second half of the double tap reached neither screen; the tap
  // of the list is the click above.
  expect((await stack.heard()).filter(what => what.endsWith('tap'))).toEqual(['home tap', 'list tap'])
})

test('a double tap on the arrow closes one screen', async ({ stack }) => {
  await stack.start()
  for (const name of ['a', 'b', 'c']) await stack.call('openScreen', `/pages/list?${name}`)
  await stack.page.getByLabel('返回').last().dblclick()
  await stack.is('home', 'list?a', 'list?b')
  await stack.page.waitForTimeout(500) // from then on a tap is one of its own
  // Taps at bare coordinates don't wait for the arrow as a click would, so the second falls 80 ms
  // after the first wherever the arrow is by then.
  for (const pause of [80, 0]) {
    await stack.page.touchscreen.tap(26, 22)
    await stack.page.waitForTimeout(pause)
  }
  await stack.is('home', 'list?a')
  await stack.page.waitForTimeout(300)
  // Looks again after a while, in case the second tap takes effect late.
  await stack.is('home', 'list?a')
})

test('keeps step with the browser, however fast the member goes', async ({ stack }) => {
  await stack.start()
  for (const name of ['a', 'b', 'c', 'd']) await stack.call('openScreen', `/pages/list?${name}`)
  await stack.page.evaluate(() => {
    history.back()
    // The second step starts while the first may still be under way; both count, so c and d are
    // closed.
    setTimeout(() => history.back(), 5)
  })
  await stack.is('home', 'list?a', 'list?b')
  await stack.page.evaluate(() => {
    // None of the four calls is awaited, so they have to queue: b closes, c opens, d opens and
    // closes again, which leaves home, a and c.
    void veldra.goBack(new Event('click')) // as the listener of a button: no number of steps
    void veldra.openScreen('/pages/list?c')
    void veldra.openScreen('/pages/list?d')
    void veldra.goBack()
  })
  await stack.is('home', 'list?a', 'list?c')
  await stack.page.goBack()
  await stack.is('home', 'list?a')
})

test('goes home from a relaunched screen, also past more screens than the browser remembers', async ({ stack }) => {
  await stack.start()
  // 55 screens exceed the 50 entries that Chromium keeps, so the entry of home has dropped out and
  // back has to lead there without it.
  for (let count = 0; count < 55; count++) await stack.call('openScreen', '/pages/list')
  await stack.call('relaunch', '/pages/list?new')
  await stack.is('list?new')
  await stack.page.goBack()
  await stack.is('home')
})

test('an address typed by hand opens on top, and an empty one is home', async ({ stack }) => {
  await stack.start('#/pages/list')
  const type = (hash: string) => stack.page.evaluate(hash => location.hash = hash, hash)
  await type('/pages/list?words={"a": 1}')
  // The browser writes the space and the quotation marks in a hash as %20 and %22; the stack has
  // to hold them as typed.
  await stack.is('list', 'list?words={"a": 1}')
  await type('')
  // The empty address opens a new home on top and leaves the screens beneath, so back returns to
  // them.
  await stack.is('list', 'list?words={"a": 1}', 'home')
  await stack.page.goBack()
  await stack.is('list', 'list?words={"a": 1}')
})

test('what the app\'s show hook opens lies above the entry screen', async ({ stack }) => {
  await stack.start(`?platform=android&launch=${encodeURIComponent('{"view_type":"ip","id":7}')}`)
  // The link brings only the id, and the fields it lacks stay empty in the query.
  await stack.is('home', 'ip/ipShow?tmpid=&id=7&is_write=&is_diy=')
})

test('asks for more near the end, once for each length', async ({ stack }) => {
  await stack.start()
  await stack.heard()
  const body = stack.page.locator('.screen-body')
  // 500 is too far from the end to ask. The other two lie past the 3000 pixels and stop at the
  // same end, so with the length unchanged only one request is heard.
  for (const place of [500, 9999, 9990]) await body.evaluate((element, top) => element.scrollTo(0, top), place)
  await expect.poll(stack.heard).toEqual(['home bottom'])
})

// Three ways to fail: a route that isn't declared, code that can't be fetched, and a screen that
// throws in its setup.
for (const [route, text] of [
  ['/pages/nowhere', '页面不存在'],
  ['/pages/lost', '页面加载失败，请检查网络'],
  ['/pages/broken', '页面出错了'],
]) {
  test(`${route} ends in a notice with a way on`, async ({ stack }) => {
    await stack.page.goto(`${process.env.APP_ADDRESS}/#${route}`)
    await expect(stack.page.getByText(text!)).toBeVisible()
    await expect(stack.page.locator('.screen-notice button')).toBeVisible()
  })
}
