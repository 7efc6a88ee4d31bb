/** Opening screens, what they leave behind, and long lists. */
import { cpSync } from 'node:fs'
import { join } from 'node:path'
import { signIn } from '../sign-in.mjs'
import { heapOf, median, openPage, report, root, serve } from './copy.mjs'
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

async function openAsMember(address, options) {
  const session = await signIn(address, '13800138000')
  const opened = await openPage(`${address}/#/pages/bench/start`, {
    ...options,
    async prepare(page) {
      await page.addInitScript(watchLeftovers)
      await page.addInitScript(values => Object.entries(values)
        .forEach(([key, value]) => localStorage.setItem(key, JSON.stringify(value))), session)
    },
  })
  await opened.page.locator('#ready').waitFor()
  return opened
}

/** For each screen the median time from a tap to the frame that shows it, in the app and of the framework alone. */
async function timeTaps(address) {
  // Slowed down to a phone's pace, or both would be done within a frame.
  const { page } = await openAsMember(address, { throttle: 4 })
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
async function visitAll(address) {
  const { page, devtools } = await openAsMember(address)
  const screens = await page.evaluate(() => globalThis.bench.everyScreen)
  async function round() {
    for (const url of screens) {
      await page.evaluate(url => globalThis.leftovers.during(url, () => globalThis.bench.show(url)), url)
    }
    await page.evaluate(() => globalThis.bench.show('/pages/bench/start'))
    // A toast, and a step that follows one, are over by then.
    await page.waitForTimeout(5000)
    await page.evaluate(() => globalThis.bench.show('/pages/bench/start'))
    return (await heapOf(devtools)).usedSize
  }
  const [first, second] = [await round(), await round()]
  const running = await page.evaluate(() => globalThis.leftovers.running())
  await page.close()
  return { count: screens.length, first, second, running }
}

/** Frames over 50 ms while a list grows to 5,000 rows under the finger, and while it is then scrolled back. */
async function countSlowFrames(address) {
  const { page } = await openPage(`${address}/#/pages/bench/list`)
  await page.locator('.bench-row').first().waitFor()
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
    const growing = await scroll(400, () => globalThis.list.state === 'ended')
    return { growing, scrolling: await scroll(-400, () => body.scrollTop === 0) }
  })
  await page.close()
  return counts
}

let built
function serveBench() {
  if (!built) cpSync('scripts/bench', join(root, 'src/pages/bench'), { recursive: true })
  return built ??= serve('dist-bench')
}

export async function measureTaps() {
  const times = await timeTaps((await serveBench()).address)
  for (const { url, tap, bare } of times) report(`  ${url}`, `${tap.toFixed()} : ${bare.toFixed()} ms`)
  report('tap to drawn screen, to a bare mount: median', median(times.map(({ tap, bare }) => tap / bare)).toFixed(2), 'under 1.3')
}

export async function measureMemory() {
  const { count, first, second, running } = await visitAll((await serveBench()).address)
  const MB = bytes => `${(bytes / 1e6).toFixed(1)} MB`
  report(`memory after ${count} screens, ${MB(second)}, to the round before, ${MB(first)}`, (second / first).toFixed(2), 'under 1.1')
  report('timers, sockets, cameras and sounds left running', String(running.length), 'none')
  running.forEach(what => console.log(`  ${what}`))
}

export async function measureList() {
  const { growing, scrolling } = await countSlowFrames((await serveBench()).address)
  report('frames over 50 ms while scrolling 5000 rows', String(scrolling), 'none')
  report('the same while the list grows to that', String(growing), 'none')
}
