/** The app in the iPhone's engine. Its journeys read as the others do, with fewer words: Playwright can't drive it. */
import { writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { codeIn, signIn } from '../../scripts/sign-in.mjs'
import { hasWebKit, openWebKit, type WebKit } from '../../scripts/webkit.mjs'
import { expect, newPhone, type Opening, test as base } from '../app'

export { expect }

/** The keyboard's enter key, in what is typed. */
export const enter = '\uE007'

interface Wanted {
  /** What it reads, is labelled, or asks for in an empty field. */
  text?: string
  /** Also as a part of more. */
  within?: boolean
  css?: string
}

/** The uppermost one that can be seen. Runs in the page. */
function find({ text = '', within, css = '*' }: Wanted) {
  const fits = (found?: string | null) => {
    const words = found?.replace(/\s+/g, ' ').trim() ?? ''
    return !text || (within ? words.includes(text) : words === text)
  }
  const found = [...document.body.querySelectorAll<HTMLElement>(css)].filter(element =>
    !element.closest('[inert]') && element.checkVisibility({ visibilityProperty: true })
    && [element.textContent, element.ariaLabel, element.getAttribute('placeholder')].some(fits)).at(-1)
  return found instanceof HTMLLabelElement ? found.control ?? found : found
}

export class IPhone {
  constructor(readonly webkit: WebKit, /** Of a member yet unknown. */ readonly phone = newPhone()) {}

  /** Starts the app on a screen, signed in as this member; `true` takes the phone's own. */
  async open(route = '', { member, platform, stored = {} }: Opening = {}) {
    const address = process.env.APP_ADDRESS!
    const session = member ? await signIn(address, member === true ? this.phone : member) : {}
    const url = `${address}/${platform ? `?platform=${platform}` : ''}${route && `#${route}`}`
    await this.webkit.start(url, { guidePage: true, ...session, ...stored })
    await this.sees('', '.screen:not(.covered) .screen-content')
  }

  /** Taps what reads or is labelled so. */
  tap = (text: string, css?: string) => this.use({ text, css }, element => this.webkit.click(element))

  /** Types into the field with this placeholder or label. */
  type = (field: string, text: string, css = 'input, textarea, label') =>
    this.use({ text: field, css }, element => this.webkit.type(element, text))

  /** Waits until a text can be seen, also as part of a longer one. */
  sees = (text: string, css?: string) => this.waits({ text, css }, true)
  seesNo = (text: string, css?: string) => this.waits({ text, css }, false)

  /**
   * Taps what opens the file chooser, and picks files of the project there. WebDriver can't use a chooser: it stays
   * shut, and its field waits for the files as it does while a member chooses.
   */
  async pick(text: string, ...files: string[]) {
    await this.webkit.evaluate(() => void (HTMLInputElement.prototype.click = () => undefined))
    await this.tap(text)
    const field = await this.webkit.evaluate(() => document.querySelector('input[type="file"]'))
    await this.webkit.type(field, files.map(file => resolve(file)).join('\n'))
  }

  /** A finger's stroke up the middle of the screen. */
  async swipeUp() {
    const move = (y: number, duration = 0) => ({ type: 'pointerMove', x: 120, y, duration })
    const actions = [move(560), { type: 'pointerDown', button: 0 }, move(400, 60), move(240, 60), { type: 'pointerUp', button: 0 }]
    await this.webkit.command('POST', '/actions', { actions: [{ type: 'pointer', id: 'finger', actions }] })
  }

  /** Steps back as a swipe from the screen's edge does. */
  back = () => this.webkit.command('POST', '/back', {})

  /** What the steps do happens in the frame on the screen, a web page. */
  async within(steps: () => Promise<unknown>) {
    // A tap misses what is still sliding in.
    await expect.poll(() => this.webkit.evaluate(() => document.querySelector('iframe')?.getBoundingClientRect().x)).toBe(0)
    await this.use({ css: 'iframe' }, id => this.webkit.command('POST', '/frame', { id }))
    await steps()
    await this.webkit.command('POST', '/frame', { id: null })
  }

  /** Waits until a screen is on top. */
  isOn = (route: string) => expect.poll(() => this.webkit.evaluate(() =>
    `/${document.querySelector<HTMLElement>('.screen:not(.covered)')?.dataset.route}`)).toBe(route)

  /** Signs in on the sign-in screen, which must be open. */
  async signIn(phone = this.phone) {
    await this.type('请输入您的手机号码', phone)
    await this.tap('获取验证码')
    await this.sees('验证码', '.phone-message')
    const message = await this.webkit.evaluate(() => document.querySelector('.phone-message')!.textContent)
    await this.type('4位短信验证码', codeIn(message)!)
    await this.tap('', 'input[type="checkbox"]')
    await this.tap('立即登录')
  }

  /** Whether it can be seen at this moment. No handle is made for it, as it may go in that moment. */
  has = (wanted: Wanted): Promise<boolean> =>
    this.webkit.command('POST', '/execute/sync', { script: `return !!(${find})(...arguments)`, args: [wanted] })

  private waits = ({ text, css }: Wanted, isSeen: boolean) =>
    expect.poll(() => this.has({ text, css, within: true }), `${css ?? ''} "${text}" is seen`).toBe(isSeen)

  /** What is still on its way, or lies under something, is tried again. */
  private use = (wanted: Wanted, act: (element: Element) => Promise<unknown>) => expect(async () => {
    const element = await this.webkit.evaluate(find, wanted)
    if (!element) throw new Error(`Nothing to be seen is ${JSON.stringify(wanted)}`)
    await act(element)
  }).toPass({ timeout: 15_000, intervals: [50] })
}

export const test = base.extend<{ iphone: IPhone }>({
  iphone: async ({}, use, info) => {
    test.skip(!hasWebKit(), 'WebKit is not installed')
    const webkit = await openWebKit()
    try {
      await use(new IPhone(webkit))
      if (info.errors.length) writeFileSync(info.outputPath('iphone.png'), await webkit.screenshot())
      expect(await webkit.faults(), 'faults that the page reported').toEqual([])
    } finally {
      await webkit.close()
    }
  },
})
