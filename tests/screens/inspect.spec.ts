/** The check of every screen is worth something only while it notices these. */
import { type App, expect, test } from '../app'
import { type Condition, conditions, Inspector } from './inspect'

const route = 'pages/group/user/PrivacyAgreement'
/**
 * The script runs before the document is parsed, when there may be no head yet, hence the wait. It
 * runs in the page and can't reach this closure, so the text is handed over as an argument.
 */
const styled = (content: string) => (app: App) => app.page.addInitScript(content => addEventListener('DOMContentLoaded', () =>
  document.head?.insertAdjacentHTML('beforeend', `<style>${content}</style>`)), content)
const throwing = (app: App) => app.page.addInitScript(() => {
  const send = fetch
  // `finally` reports after a failed call as well as after an answered one, so the same cause
  // serves both conditions. The caller still gets the outcome of its own call.
  window.fetch = (...call) => send(...call).finally(() => reportError(new Error('out of order')))
})

const cases: [fault: string, condition: Condition, cause: (app: App) => unknown, told: RegExp][] = [
  ['a path without a stand-in', 'the sandbox', app => app.page.route(/api\.php/, call =>
    call.fallback({ url: call.request().url().replace('?s=', '?s=no') })), /no stand-in for .*api\.php no/],
  ['a failed state', 'the sandbox', app => app.refuse('*'), /服务繁忙|重新加载/],
  ['an empty screen', 'the sandbox', styled('.screen-content { display: none }'), /nothing to see/],
  ['a text too faint to read', 'the sandbox', styled('.screen-content { color: #aaa }'), /color-contrast/],
  ['a spinner that stays', 'no service answering', app => app.hold('*'), /keeps loading/],
  ['a spinner that stays', 'replies without data', app => app.hold('*'), /keeps loading/],
  ['a page error', 'no service answering', throwing, /out of order/],
  ['a page error', 'replies without data', throwing, /out of order/],
]

for (const [fault, condition, cause, told] of cases) {
  test(`${fault} is noticed with ${condition}`, async ({ app }) => {
    // Condition and cause both come before problemsOf, which loads the page: an init script acts
    // only on later loads.
    await conditions[condition](app)
    await cause(app)
    // A spinner that stays keeps setting the count of calm looks back to 0, so those rows use up
    // the whole patience, here 4 seconds in place of 8.
    const problems = await new Inspector(app, condition, 4000).problemsOf(route, { query: 'pageid=203' })
    expect(problems.join('\n')).toMatch(told)
    app.faults.length = 0
  })
}
