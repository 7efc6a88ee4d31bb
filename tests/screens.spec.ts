/** Opens every built screen, signed in, and looks whether something stands on it. */
import type * as Screens from '../src/platform/screens'
import type { routes as Routes } from '../src/routes'
import { type App, expect, test } from './app'

/** For screens that show nothing unless they are told what. */
const queries: Partial<Record<string, string>> = {}

/** Puts a question to a part of the running app, by the address under which the development server has it. */
const ask = <Module, Answer>({ page }: App, path: string, question: (module: Module, value: string) => Answer, value = '') =>
  page.evaluate(async ([path, question, value]) =>
    (0, eval)(question)(await import(path), value) as Answer, [path, String(question), value] as const)

const builtScreens = (app: App) => ask(app, '/src/routes.ts', ({ routes }: { routes: typeof Routes }) =>
  Object.keys(routes).filter(route => routes[route]!.load))

const relaunch = (app: App, url: string) => ask(app, '/src/platform/screens/index.ts', (screens: typeof Screens, url) =>
  screens.relaunch(url).then(screens.settled), url)

/** Resolves when no request of the page is under way. */
function watchRequests({ page }: App) {
  const open = new Set<unknown>()
  page.on('request', request => open.add(request))
  page.on('requestfinished', request => open.delete(request))
  page.on('requestfailed', request => open.delete(request))
  return async () => {
    for (let quiet = 0, tries = 0; quiet < 3 && tries < 100; tries++) {
      await page.waitForTimeout(40)
      quiet = open.size ? 0 : quiet + 1
    }
  }
}

/** What stands on the screen on top: its notice where it can't be shown, "" where there is nothing to see. */
const look = ({ page }: App) => page.locator('.screen:not(.covered) .screen-body').evaluate((body: HTMLElement) => {
  const notice = body.querySelector<HTMLElement>('.screen-notice p')?.innerText
  const seen = body.innerText.trim()
    || [...body.querySelectorAll('img, svg, canvas, video, iframe, input')].some(element => element.checkVisibility())
  return notice ?? (seen ? 'content' : '')
})

const parts = 4
for (let part = 0; part < parts; part++) {
  test(`every built screen opens, part ${part + 1} of ${parts}`, async ({ app }) => {
    test.setTimeout(300_000)
    await app.open('', { member: '13800138000' })
    const settled = watchRequests(app)
    const problems: string[] = []
    for (const route of (await builtScreens(app)).filter((_, at) => at % parts === part)) {
      const query = queries[route]
      await relaunch(app, `/${route}${query ? `?${query}` : ''}`)
      await expect.poll(() => look(app), { timeout: 5000, intervals: [50, 100, 200] }).not.toBe('').catch(() => undefined)
      await settled()
      const seen = await look(app)
      if (seen !== 'content') problems.push(`${route}: ${seen || 'nothing to see'}`)
      problems.push(...app.faults.splice(0).map(fault => `${route}: ${fault}`))
    }
    expect(problems).toEqual([])
  })
}
