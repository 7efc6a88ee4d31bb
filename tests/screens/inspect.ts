/** Opens screens one after the other and tells what is wrong with them. */
import axe from 'axe-core'
import type { App } from '../app'
import type { Sample } from '../samples'

/** What the services do meanwhile. */
export const conditions = {
  'the sandbox': () => undefined,
  'no service answering': (app: App) => app.drop('*'),
  'replies without data': (app: App) => app.answer('*', null),
}
export type Condition = keyof typeof conditions

/** What stands on the screen on top. */
const look = ({ page }: App) => page.evaluate(() => {
  const body = document.querySelector<HTMLElement>('.screen:not(.covered) .screen-body')
  const shows = (selector: string, within: ParentNode | null) => [...within?.querySelectorAll(selector) ?? []]
    .some(element => element.checkVisibility({ visibilityProperty: true }))
  const text = body?.innerText.trim() ?? ''
  return {
    notice: body?.querySelector<HTMLElement>('.screen-notice p')?.innerText,
    // Its reason stands above the button.
    failure: /(.*\n+)?.*(加载失败|请求失败|重新加载|点击重试).*/.exec(text)?.[0].replace(/\n+/g, ' '),
    isBlank: !text && !shows('img, svg, canvas, video, iframe, input, textarea', body),
    isWaiting: text.includes('加载中') || shows('.spinner, .van-loading, [aria-busy=true], [aria-label^=加载中]', document),
  }
})

/** What keeps a member from it who sees little, hears a screen reader or uses keys. */
async function barriers({ page }: App) {
  if (!await page.evaluate(() => 'axe' in globalThis)) await page.evaluate(axe.source)
  const { violations } = await page.evaluate(() =>
    (globalThis as unknown as { axe: typeof axe }).axe.run({ resultTypes: ['violations'], iframes: false }))
  return violations.filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ html, any }) => `${id}: ${html.slice(0, 120)} ${any[0]?.message ?? ''}`))
}

export class Inspector {
  /** Whether the running app is the usual member's, with nothing left over from a screen before. */
  private isClean = false

  constructor(private readonly app: App, private readonly condition: Condition, private readonly patience = 8000) {}

  async problemsOf(route: string, { query, onlyBars, ...opening }: Sample = {}) {
    const { app } = this
    const isUsual = opening.member === undefined && !opening.stored
    const url = `/${route}${query ? `?${query}` : ''}`
    const goesOn = this.isClean && isUsual
    this.isClean = false
    await (goesOn ? this.relaunch(url) : this.start(url, opening))

    const { notice, failure, isBlank, isWaiting } = await this.finalLook(onlyBars)
    const problems = [
      ...app.faults.splice(0),
      isWaiting && 'it keeps loading',
      ...this.condition === 'the sandbox'
        ? [
            ...await barriers(app),
            ...new Set(app.sandboxFaults.splice(0)),
            notice ?? failure,
            isBlank && !onlyBars && !isWaiting && 'nothing to see',
          ]
        : [],
    ].filter(Boolean)
    this.isClean = isUsual && !problems.length && !!await app.stored('token')
    return problems.map(problem => `${route}: ${problem}`)
  }

  private async start(url: string, { member = '13800138000', stored }: Sample) {
    await this.app.page.goto(`${process.env.APP_ADDRESS}/icons/veldra.svg`)
    await this.app.page.evaluate(() => localStorage.clear())
    await this.app.open(url, { member: member || undefined, stored })
  }

  /** Takes a fraction of the time of a start. */
  private relaunch = (url: string) => this.app.page.evaluate(async url => {
    await veldra.relaunch(url)
    await veldra.settled()
  }, url)

  private async finalLook(onlyBars?: boolean) {
    const end = Date.now() + this.patience
    // The screen's code comes first, and asks the services only then.
    for (let calm = 0; ;) {
      await this.app.quiet()
      const seen = await look(this.app)
      calm = seen.isWaiting || seen.isBlank && !onlyBars && this.condition === 'the sandbox' ? 0 : calm + 1
      if (calm === 2 || Date.now() > end) return seen
    }
  }
}
