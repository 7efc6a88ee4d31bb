/** Opening screens, what they leave behind, and long lists. */
import { runnerImport } from 'vite'
import { sampleFiles } from '../areas.mjs'
import { Network } from '../network.mjs'
import { keep, signIn } from '../sign-in.mjs'
import { heapOf, median, openPage, report, serveApp } from './page.mjs'
import { watchLeftovers } from './leftovers.mjs'

/** Screens that draw their content without waiting for a service, from the lightest to the heaviest kind. */
const tapped = [
  '/pages/group/user/setup',
  '/pages/loginAndRegister/login',
  '/pages/home/settle',
  '/pages/college/user/coursepage_from',
  '/pages/engineering/releaseproject',
  '/pages/legalaffairs/index',
  '/pages/recruitment/jobhunt/user/resume/throughvip',
]

/** Runs in the page before the app: a plain screen to start from, and ways to open others. */
function addBench() {
  addEventListener('veldra', () => {
    const { h, routes } = veldra
    routes['pages/bench'] = { title: '开始', load: async () => ({ default: { render: () => h('p', '开始') } }) }
  })
  const nextFrame = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))

  globalThis.bench = {
    /** Past the guard that would send to the sign-in, and with whatever the screen before has opened gone. */
    async show(url) {
      await veldra.relaunch(url)
      await veldra.settled()
      while (document.querySelector('.screen-wait')) await nextFrame()
    },
    /** The ms from the tap to the frame that shows the screen, and how to leave it. */
    async inApp(url) {
      const start = performance.now()
      await veldra.openScreen(url)
      await veldra.settled()
      await nextFrame()
      return { time: performance.now() - start, leave: veldra.goBack }
    },
    /** The same where the framework alone mounts it. */
    async bare(url) {
      const { createApp, globals, reactive, readAddress, registerControls, routes, screenKey } = veldra
      const { route, query } = readAddress(url)
      const declared = routes[route]
      const { default: content } = await declared.load()
      const start = performance.now()
      const place = document.getElementById('app').appendChild(document.createElement('div'))
      place.id = 'screen-0'
      place.style.cssText = 'position: absolute; inset: 0; overflow: auto; background: var(--page)'
      const lists = { layers: [], backPress: [], loads: [], reachBottom: [], scroll: [], pageEnd: [], titleButton: [] }
      const app = createApp(content, declared.props)
      const address = { id: 0, position: 1, route, url, shownUrl: url, query, taps: 0 }
      app.provide(screenKey, reactive({ ...address, declared, title: declared.title ?? '', ...lists }))
      registerControls(app)
      Object.assign(app.config.globalProperties, globals)
      app.mount(place)
      await nextFrame()
      return { time: performance.now() - start, leave: () => (app.unmount(), place.remove()) }
    },
  }
}

async function openAsMember(options) {
  const { address } = await serveApp('journeys')
  const session = await signIn(address, '13800138000')
  const opened = await openPage(`${address}/#/pages/bench`, {
    ...options,
    async prepare(page) {
      await page.addInitScript(watchLeftovers)
      await page.addInitScript(keep, session)
      await page.addInitScript(addBench)
    },
  })
  await opened.page.getByText('开始').last().waitFor()
  return opened
}

/** The address of every screen, with the query that it needs. */
async function everyScreen(page) {
  const samples = {}
  for (const file of sampleFiles) Object.assign(samples, (await runnerImport(`./${file}`)).module.default)
  const routes = await page.evaluate(() => Object.keys(veldra.routes).filter(route => route !== 'pages/bench'))
  return routes.map(route => {
    const sample = samples[route]
    return `/${route}?${(typeof sample === 'string' ? sample : sample?.query) ?? ''}`
  })
}

/** For each screen the median time from a tap to the frame that shows it, in the app and of the framework alone. */
async function timeTaps() {
  // Slowed down to a phone's pace, or both would be done within a frame.
  const { page } = await openAsMember({ throttle: 4 })
  const medians = []
  for (const url of tapped) {
    const times = { inApp: [], bare: [] }
    for (let round = 0; round < 24; round++) {
      for (const way in times) {
        times[way].push(await page.evaluate(async ([way, url]) => {
          const pause = () => new Promise(resolve => setTimeout(resolve, 60 + Math.random() * 17))
          const { time, leave } = await globalThis.bench[way](url)
          await pause()
          await leave()
          await pause()
          return time
        }, [way, url]))
      }
    }
    medians.push({ url, tap: median(times.inApp.slice(3)), bare: median(times.bare.slice(3)) })
  }
  await page.close()
  return medians
}

/** Opens and leaves every screen, twice: the memory in use after each round, and what is still running at the end. */
async function visitAll() {
  const { page, devtools } = await openAsMember()
  const screens = await everyScreen(page)
  async function round() {
    for (const url of screens) {
      await page.evaluate(url => globalThis.leftovers.during(url, () => globalThis.bench.show(url)), url)
    }
    await page.evaluate(() => globalThis.bench.show('/pages/bench'))
    // A toast, and a step that follows one, are over by then.
    await page.waitForTimeout(5000)
    await page.evaluate(() => globalThis.bench.show('/pages/bench'))
    return (await heapOf(devtools)).usedSize
  }
  const [first, second] = [await round(), await round()]
  const running = await page.evaluate(() => globalThis.leftovers.running())
  await page.close()
  return { count: screens.length, first, second, running }
}

/** Frames over 50 ms while a list grows to 5,000 rows under the finger, and while it is then scrolled back. */
async function countSlowFrames() {
  const { page } = await openAsMember()
  const data = Array.from({ length: 20 }, (_, at) =>
    ({ id: at, add_time: `2026-01-${at + 1} 09:00`, status_name: '已打款', money: `${at * 13}.00`, cash_no: `${at}` }))
  await new Network(page).answer(/cash.*index/i, { data, total: 5000 })
  await page.evaluate(() => globalThis.bench.show('/pages/group/user/withdrawrecord'))
  await page.getByText('提现金额').first().waitFor()
  const counts = await page.evaluate(async () => {
    const body = document.querySelector('.screen-body')
    async function scroll(step, hasArrived) {
      let slow = 0
      for (let last = await new Promise(requestAnimationFrame); !hasArrived();) {
        body.scrollTop += step
        const now = await new Promise(requestAnimationFrame)
        if (now - last > 51) slow++ // three frames of 60 in a second are 50 ms, and a bit
        last = now
      }
      return slow
    }
    const growing = await scroll(400, () => document.querySelector('.list-end')?.textContent === '没有更多了')
    return { growing, scrolling: await scroll(-400, () => body.scrollTop === 0) }
  })
  await page.close()
  return counts
}

export async function measureTaps() {
  const times = await timeTaps()
  for (const { url, tap, bare } of times) report(`  ${url}`, `${tap.toFixed()} : ${bare.toFixed()} ms`)
  report('tap to drawn screen, to a bare mount: median', median(times.map(({ tap, bare }) => tap / bare)).toFixed(2), 'under 1.3')
}

export async function measureMemory() {
  const { count, first, second, running } = await visitAll()
  const MB = bytes => `${(bytes / 1e6).toFixed(1)} MB`
  report(`memory after ${count} screens, ${MB(second)}, to the round before, ${MB(first)}`, (second / first).toFixed(2), 'under 1.1')
  report('timers, sockets, cameras and sounds left running', String(running.length), 'none')
  running.forEach(what => console.log(`  ${what}`))
}

export async function measureList() {
  const { growing, scrolling } = await countSlowFrames()
  report('frames over 50 ms while scrolling 5000 rows', String(scrolling), 'none')
  report('the same while the list grows to that', String(growing), 'none')
}
