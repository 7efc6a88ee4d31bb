/** Opens every declared screen with the sandbox, and with services that fail. With AREA, only that area's screens. */
import { areaOf, sampleFiles } from '../scripts/areas.mjs'
import { type App, expect, test } from './app'
import type { Samples } from './samples'
import { type Condition, conditions, Inspector } from './screens/inspect'

const samples: Samples = {}
// The routes are keys, so a route given in two files keeps the sample of the file read last.
for (const file of sampleFiles) Object.assign(samples, (await import(`../${file}`) as { default: Samples }).default)

const { AREA } = process.env
const isAsked = (route: string) => !AREA || areaOf(`src/${route}.vue`) === AREA

const declaredScreens = ({ page }: App) => page.evaluate(() => Object.keys(veldra.routes))

test('every sample names a declared screen', async ({ app }) => {
  await app.open()
  const declared = await declaredScreens(app)
  // The tests below go by the declared routes and would pass over a misspelt sample in silence.
  expect(Object.keys(samples).filter(route => !declared.includes(route))).toEqual([])
  console.log(`${declared.filter(isAsked).length} screens to open`)
})

const parts = AREA ? 1 : 6
for (const condition of Object.keys(conditions) as Condition[]) {
  for (let part = 0; part < parts; part++) {
    test(`every screen opens with ${condition}, part ${part + 1} of ${parts}`, async ({ app }) => {
      test.setTimeout(600_000)
      await app.open()
      // The index is taken after the area filter, so each asked screen falls into exactly one
      // part. With six parts, index 7 gives 7 % 6 = 1, which is the part titled 2 of 6.
      const routes = (await declaredScreens(app)).filter(isAsked).filter((_, at) => at % parts === part)
      // What the home screen does wrong is told when its turn comes.
      await app.page.goto('about:blank')
      app.faults.length = app.sandboxFaults.length = 0

      // Set only now, so that the list of routes is read before the services are disturbed.
      await conditions[condition](app)
      const inspector = new Inspector(app, condition)
      const problems: string[] = []
      for (const route of routes) {
        const sample = samples[route]
        // A screen that throws becomes one problem and the rest are still opened. The inspector no
        // longer counts the app as clean by then, so the next screen gets a full start.
        problems.push(...await inspector.problemsOf(route, typeof sample === 'string' ? { query: sample } : sample)
          .catch((error: Error) => [`${route}: ${error.message}`]))
      }
      expect(problems, 'a screen that needs a query finds it in tests/<area>/samples.ts').toEqual([])
    })
  }
}
