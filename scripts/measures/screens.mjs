/** The app as a whole: its weight, opening screens, and long lists. */
import { cpSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { heapOf, openPage, report, root, serve, serveApp } from './copy.mjs'

/** Five hundred screens as an area would write them. */
function addScreens(area, count) {
  const folder = join(root, 'src/pages', area)
  mkdirSync(folder, { recursive: true })
  const names = Array.from({ length: count }, (_, at) => `${['order', 'record', 'detail', 'member', 'setting'][at % 5]}${at}`)
  writeFileSync(join(folder, 'screens.ts'), `import { screens } from '@/platform/screens'
export default screens('pages/${area}', {
${names.map((name, at) => `  ${name}: { title: '${['订单', '记录', '详情', '成员', '设置'][at % 5]}${at}', pullDown: ${at % 3 === 0} },`).join('\n')}
})`)
  for (const name of names) {
    writeFileSync(join(folder, `${name}.vue`), `<script setup lang="ts">
import { ref } from 'vue'
import MainButton from '@/components/forms/MainButton.vue'
import { onLoad } from '@/platform/screens'
const id = ref('')
onLoad(query => id.value = query.id ?? '${name}')
</script>
<template><div class="${name}"><h2>{{ id }}</h2><MainButton @click="id = ''">提交</MainButton></div></template>
<style>.${name} { padding: 24px }</style>`)
  }
  return names.map(name => `/pages/${area}/${name}`)
}

const kB = bytes => `${(bytes / 1000).toFixed(1)} kB`

/** Compressed scripts and styles that the page has asked for until the home portal was drawn. */
async function weigh({ address, outDir }) {
  const { page } = await openPage(address)
  await page.waitForFunction(() => performance.getEntriesByName('drawn').length)
  const files = await page.evaluate(() => {
    const { startTime: drawn } = performance.getEntriesByName('drawn')[0]
    return performance.getEntriesByType('resource').filter(({ startTime }) => startTime < drawn)
      .map(({ name }) => new URL(name).pathname).filter(path => /\.(js|css)$/.test(path))
  })
  await page.close()
  return [...new Set(files)].reduce((sum, path) => sum + gzipSync(readFileSync(join(outDir, path))).length, 0)
}

/** Median times from a tap to the frame that shows the card, in ms: of the app and of the framework alone. */
async function timeTaps(urls) {
  const runs = []
  for (const url of urls) {
    // Slowed down to a phone's pace, or both would be done within a frame.
    const { page } = await openPage(url, { throttle: 4 })
    await page.locator('#open').waitFor()
    runs.push({ page, times: [] })
  }
  for (let round = 0; round < 30; round++) {
    for (const { page, times } of runs) {
      await page.bringToFront()
      times.push(await page.evaluate(tapAndWait))
      await page.evaluate(() => globalThis.leave())
      await page.waitForTimeout(50)
    }
  }
  await Promise.all(runs.map(({ page }) => page.close()))
  return runs.map(({ times }) => times.slice(5).sort((a, b) => a - b)[12])
}

const tapAndWait = () => new Promise(resolve => {
  const start = performance.now()
  const observer = new MutationObserver(() => {
    if (!document.querySelector('.bench-card')) return
    observer.disconnect()
    requestAnimationFrame(() => setTimeout(() => resolve(performance.now() - start)))
  })
  observer.observe(document.body, { childList: true, subtree: true })
  document.getElementById('open').click()
})

/** Memory in use after opening and leaving 200 screens, as a multiple of that before. */
async function compareMemory(address, screens) {
  const { page, devtools } = await openPage(`${address}/#/pages/bench/start`)
  await page.locator('#open').waitFor()
  const visit = list => page.evaluate(async list => {
    for (const url of list) await globalThis.visit(url)
  }, list)
  const used = async () => (await heapOf(devtools)).usedSize
  const rounds = Array.from({ length: 10 }, () => screens).flat()
  await visit(rounds) // loads the screens' code, and has the engine compile what runs often
  const before = await used()
  await visit(rounds)
  const after = await used()
  await page.close()
  return after / before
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

export async function measureScreens() {
  const weight = await weigh(await serveApp())
  report('scripts and styles until the first screen, compressed', kB(weight), 'under 120 kB')

  const screens = addScreens('further', 500)
  report('what 500 further screens add', kB(await weigh(await serve('dist-further')) - weight), 'under 15 kB')

  cpSync('scripts/bench', join(root, 'src/pages/bench'), { recursive: true })
  cpSync('scripts/bench/empty.html', join(root, 'empty.html'))
  const app = await serve('dist-bench')
  const empty = await serve('dist-empty', 'empty.html')
  const [tap, bare] = await timeTaps([`${app.address}/#/pages/bench/start`, `${empty.address}/empty.html`])
  report(`tap to drawn screen, ${tap.toFixed()} ms, to a bare mount, ${bare.toFixed()} ms`, (tap / bare).toFixed(2), 'under 1.5')

  const growth = await compareMemory(app.address, screens.slice(0, 20))
  report('memory after 200 screens to before', growth.toFixed(2), 'under 1.1')

  const { growing, scrolling } = await countSlowFrames(app.address)
  report('frames over 50 ms while scrolling 5000 rows', String(scrolling), 'none')
  report('the same while the list grows to that', String(growing), 'none')
}
