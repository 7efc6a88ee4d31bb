/** The app as a member uses it: what a journey does and sees. */
import { randomInt } from 'node:crypto'
import { test as base, expect, type Locator, type Page } from '@playwright/test'
import { chooseFiles } from '../scripts/files.mjs'
import { Network } from '../scripts/network.mjs'
import { codeIn, keep, signIn } from '../scripts/sign-in.mjs'
import { doubleTap, noteClicks, tap } from './taps'

export { expect }

export interface Opening {
  /** Stands in for the phone's platform: "android", "ios" … */
  platform?: string
  /** What the link that opens the app carries. */
  launch?: object
  /** Phone number of the member who is signed in already; `true` takes the test's own. */
  member?: string | true
  /** What storage holds beforehand. */
  stored?: Record<string, unknown>
}

const address = process.env.APP_ADDRESS ?? ''
/**
 * A request that fails is for the app to tell; the server tells every page what went wrong for one of them. The bundled
 * build's policy reports what would run or lead elsewhere also in a text that is only read, before it is cleaned.
 */
const notFaults = /^(Failed to load resource|WebSocket connection to|\[vite\]|Executing inline event handler|Setting the document's base URI)/

/** The number of a member yet unknown, also to a sandbox that other runs share. */
export const newPhone = () => `137${randomInt(1e7, 1e8)}`

/** `refuse`, `drop`, `loseReply`, `hold`, `answer` and `sent` come with the network. */
export class App extends Network {
  /** What the page reported as faults; a journey that provokes one takes it out. */
  readonly faults: string[] = []
  /** The code of the latest text message. */
  sms = ''
  private readonly tokens = new Map<string, string>()

  constructor(page: Page, /** This test's own number, of a member yet unknown. */ readonly phone = newPhone()) {
    super(page)
    void page.addInitScript(noteClicks)
    page.on('pageerror', error => this.faults.push(error.stack ?? error.message))
    page.on('console', message => {
      if (message.type() === 'error' && !notFaults.test(message.text())) this.faults.push(message.text())
    })
    page.on('response', response => {
      this.sms = codeIn(response.headers()['x-sandbox-sms'] ?? null) ?? this.sms
    })
  }

  /** Starts the app on a screen, such as "/pages/home/settle?id=1". What was stored before is still there. */
  async open(route = '', { platform, launch, member, stored = {} }: Opening = {}) {
    const session = member ? await signIn(address, member === true ? this.phone : member) : {}
    await this.page.goto(`${address}/icons/veldra.svg`)
    await this.page.evaluate(keep, { guidePage: true, ...session, ...stored })
    const link = launch && `&launch=${encodeURIComponent(JSON.stringify(launch))}`
    await this.page.goto(`${address}/${platform ? `?platform=${platform}${link ?? ''}` : ''}${route && `#${route}`}`)
    await this.page.locator('.screen:not(.covered)').waitFor()
  }

  /** Taps with a finger on what reads so, or is labelled so. A box is tapped on the words of its label. */
  tap = (text: string | RegExp | Locator) => tap(this.words(text))

  /** Taps there twice, with so many ms between. */
  doubleTap = (text: string | RegExp | Locator, pause?: number) => doubleTap(this.words(text), pause)

  /** Fills the field with this placeholder or label. */
  type = (field: string | RegExp, text: string) => this.uppermost(
    this.page.getByPlaceholder(field, { exact: true }).or(this.page.getByLabel(field, { exact: true })),
  ).fill(text)

  /** Waits until a text can be seen anywhere on the screen, also as part of a longer one. */
  sees = (text: string | RegExp) => expect(this.uppermost(this.page.getByText(text))).toBeVisible()

  /** Waits until a text can't be seen any more. */
  seesNo = (text: string | RegExp) => expect(this.page.getByText(text).filter({ visible: true })).toHaveCount(0)

  /** Taps what opens the file chooser and picks sample files there, of the kinds that their names end with. */
  pick = (text: string | RegExp | Locator, ...names: string[]) =>
    chooseFiles(this.page, () => this.tap(text), names)

  /** Waits until the latest request to a path has these fields, among others. Those of an address are texts. */
  hasSent = (path: string | RegExp, fields: Record<string, unknown> = {}) =>
    expect.poll(() => this.sent(path).slice(-1), `the latest request to ${path}`).toMatchObject([fields])

  /**
   * Asks a stand-in past the app, such as "shared/group/api.php?s=user/center", and gives the reply's `data`. It asks
   * as the member named, this test's own unless told; a refusal fails the journey.
   */
  async call<T = unknown>(path: string, data: object = {}, member = this.phone): Promise<T> {
    if (!this.tokens.has(member)) this.tokens.set(member, String((await signIn(address, member)).token))
    const headers = { 'token': this.tokens.get(member)!, 'content-type': 'application/json' }
    const reply = await (await fetch(`${address}/services/${path}`, { method: 'POST', headers, body: JSON.stringify(data) })).json()
    if (Number(reply.code ?? reply.error) !== 0) throw new Error(`${path} refused: ${reply.msg ?? reply.message}`)
    return reply.data ?? reply
  }

  /** Steps back as the phone's key does. */
  back = async () => void await this.page.goBack()

  /** Fills in a phone number, its code and the consent, and taps the button below. */
  async sendPhoneForm(button: string, phone = this.phone) {
    await this.type('请输入您的手机号码', phone)
    this.sms = ''
    await this.tap('获取验证码')
    await expect.poll(() => this.sms, 'no text message came').not.toBe('')
    await this.type('4位短信验证码', this.sms)
    if (!await this.page.getByRole('checkbox').isChecked()) await this.tap('我已知晓并同意')
    await this.tap(button)
  }

  /** Signs in on the sign-in screen, which must be open. */
  async signIn(phone?: string) {
    await this.sendPhoneForm('立即登录', phone)
    await expect.poll(this.route).not.toMatch(/^\/pages\/loginAndRegister\/login(\?|$)/)
  }

  /** Address of the screen on top, exactly as it was opened. After a tap, wait for it with `isOn`. */
  route = () => this.page.evaluate(() => (history.state as { url?: string } | null)?.url ?? '')

  /** Waits until a screen is on top; its query counts only where one is given. */
  isOn = (url: string) => expect.poll(async () => {
    const route = await this.route().catch(() => '') // the app may be restarting
    return url.includes('?') ? route : route.split('?')[0]
  }).toBe(url)

  /** The value that the app keeps under a key. */
  stored = (key: string): Promise<unknown> =>
    this.page.evaluate(name => JSON.parse(localStorage.getItem(name) ?? 'null'), key)

  /** What can be seen and reads or is labelled so, the uppermost where a pop-up repeats a text of the screen. */
  find = (text: string | RegExp) => this.uppermost(this.reading(text).or(this.labelled(text)))

  private reading = (text: string | RegExp) => this.page.getByText(text, { exact: true })
  private labelled = (text: string | RegExp) => this.page.getByLabel(text, { exact: true })
  private words = (text: string | RegExp | Locator) => typeof text === 'string' || text instanceof RegExp
    ? this.uppermost(this.reading(text).or(this.labelled(text).and(this.page.locator(':not(label *)'))))
    : text

  private uppermost = (found: Locator) => found.filter({ visible: true }).last()
}

export const test = base.extend<{ app: App, other: App }>({
  app: async ({ page }, use) => {
    const app = new App(page)
    await use(app)
    expect(app.faults, 'faults that the page reported').toEqual([])
  },
  /** A second member's phone. */
  other: async ({ browser }, use) => {
    const context = await browser.newContext()
    const other = new App(await context.newPage())
    await use(other)
    await context.close()
    expect(other.faults, 'faults that the other page reported').toEqual([])
  },
})
