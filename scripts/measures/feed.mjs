/** The feed of short videos, swiped by a finger through the sandbox's posts. */
import { signIn } from '../sign-in.mjs'
import { heapOf, median, openPage, report, serveApp } from './page.mjs'

const swipes = 200
/** Those of the sample's first two pages, which hold only videos. */
const timedSwipes = 19
/** The engine compiles much of what a swipe runs during these, which takes memory once. */
const warmUp = 20

/** Makes the feed so long that every swipe brings a new post. */
async function publishPosts(address) {
  const { token } = await signIn(address, '13700000000')
  for (let post = 1; post <= swipes; post++) {
    const file = `sandbox://videos/bench-${post}`
    const reply = await fetch(`${address}/services/video/api.php?s=video/issue`, {
      method: 'POST',
      headers: { token, 'content-type': 'application/json' },
      body: JSON.stringify({
        dsp_type: '0',
        video: `${file}.mp4`,
        image: `${file}.jpg`,
        classid: 2,
        classid_sub: 21,
        title: `作品 ${post}`,
        browse_type: 0,
      }),
    })
    const { code, msg } = await reply.json()
    if (code !== 0) throw new Error(`Publishing was refused: ${msg}`)
  }
}

/** A waiting video shows its opening picture already, so a start counts with the frame after that one. */
function addStopwatch() {
  globalThis.firstMovingFrame = video => new Promise(resolve => {
    const look = (_, { mediaTime, presentationTime }) =>
      mediaTime > 0 ? resolve(presentationTime) : video.requestVideoFrameCallback(look)
    video.requestVideoFrameCallback(look)
  })
}

async function openFeed(address, throttle) {
  const feed = await openPage(`${address}/#/pages/KRvideo/videoHome/videoHome`, { throttle, reducedMotion: 'no-preference' })
  // Waited for in the page: the test tool's own waiting would put its scripts into the heap that is measured.
  await feed.page.evaluate(async () => {
    for (let frames = 0; !(document.querySelector('video')?.readyState > 2); frames++) {
      if (frames > 3000) throw new Error('The feed shows no video')
      await new Promise(requestAnimationFrame)
    }
  })
  await feed.page.waitForTimeout(1000)
  return feed
}

async function swipe({ devtools }) {
  for (const [at, y] of [560, 480, 380, 260].entries()) {
    await devtools.send('Input.dispatchTouchEvent', { type: at ? 'touchMove' : 'touchStart', touchPoints: [{ x: 120, y }] })
  }
  await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

/** From the lifting of the finger. */
function awaitNextVideo() {
  const cells = [...document.querySelectorAll('.pager-cell')]
  const video = cells.sort((a, b) => a.offsetTop - b.offsetTop).at(-1).querySelector('video')
  const lifted = new Promise(resolve => addEventListener('pointerup', resolve, { capture: true, once: true }))
  globalThis.started = Promise.all([lifted, globalThis.firstMovingFrame(video)])
    .then(([{ timeStamp }, at]) => at - timeStamp)
  return video.src
}

async function startBare({ file, isLoaded }) {
  const video = Object.assign(document.createElement('video'), { preload: 'auto', width: innerWidth })
  document.body.replaceChildren(video)
  if (isLoaded) {
    video.src = file
    await new Promise(resolve => video.oncanplaythrough = resolve)
    await new Promise(resolve => setTimeout(resolve, 200))
  }
  const start = performance.now()
  if (!isLoaded) video.src = file
  const [at] = await Promise.all([globalThis.firstMovingFrame(video), video.play()])
  video.removeAttribute('src')
  video.load()
  return at - start
}

/** Median times in ms, slowed down to a phone's pace. In turns, so that all three meet the same machine. */
async function timeStarts(address) {
  const feed = await openFeed(address, 4)
  const { page: bare } = await openPage(`${address}/manifest.webmanifest`, { throttle: 4 })
  for (const page of [feed.page, bare]) await page.evaluate(addStopwatch)
  const times = { swiped: [], fresh: [], loaded: [] }
  for (let round = 0; round < timedSwipes; round++) {
    const file = await feed.page.evaluate(awaitNextVideo)
    await swipe(feed)
    times.swiped.push(await feed.page.evaluate(() => globalThis.started))
    await feed.page.waitForTimeout(600)
    // The bare video has the machine to itself.
    await feed.page.evaluate(() => document.querySelectorAll('video').forEach(video => video.pause()))
    times.fresh.push(await bare.evaluate(startBare, { file, isLoaded: false }))
    times.loaded.push(await bare.evaluate(startBare, { file, isLoaded: true }))
    await feed.page.evaluate(() => document.querySelector('.pager-cell:not([inert]) video').play())
  }
  await Promise.all([feed.page.close(), bare.close()])
  return Object.values(times).map(median)
}

/** The most video elements at any time, and how the heap of scripts and elements has grown since the first video. */
async function swipeFar(address) {
  const feed = await openFeed(address, 1)
  const used = async () => {
    const { usedSize, embedderHeapUsedSize = 0 } = await heapOf(feed.devtools)
    return usedSize + embedderHeapUsedSize
  }
  const state = () => feed.page.evaluate(() => ({
    videos: document.querySelectorAll('video').length,
    position: parseInt(document.querySelector('.pager-cell:not([inert])').style.top) / 100,
  }))
  const before = await used()
  let warm
  let elements = 0
  for (let turns = 0, position = 0; position < swipes; turns++) {
    if (turns > 2 * swipes) throw new Error(`The feed went no further than to post ${position}`)
    await swipe(feed)
    await feed.page.waitForTimeout(300)
    const now = await state()
    elements = Math.max(elements, now.videos)
    position = now.position
    if (position >= warmUp) warm ??= await used()
  }
  const after = await used()
  await feed.page.close()
  return { elements, before, warm, after }
}

export async function measureFeed() {
  const { address } = await serveApp()
  const [swiped, fresh, loaded] = await timeStarts(address)
  report(`swipe to moving video, ${swiped.toFixed()} ms, to a bare video, ${fresh.toFixed()} ms`, (swiped / fresh).toFixed(2), 'under 1.2')
  report(`the same to a bare video that has loaded its file, ${loaded.toFixed()} ms`, (swiped / loaded).toFixed(2))

  await publishPosts(address)
  const { elements, before, warm, after } = await swipeFar(address)
  const [from, to] = [before, after].map(bytes => (bytes / 1e6).toFixed(1))
  report(`video elements during ${swipes} swipes`, String(elements), 'at most 3')
  report(`heap after them, ${to} MB, to that at the first video, ${from} MB`, (after / before).toFixed(2), 'under 1.2')
  report(`the same to that after the first ${warmUp} swipes`, (after / warm).toFixed(2))
}
