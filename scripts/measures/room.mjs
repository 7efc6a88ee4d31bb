/** A live room that gets chat frames without a pause, over the sandbox's socket, on a phone's processor. */
import { WebSocket } from 'ws'
import { keep, signIn } from '../sign-in.mjs'
import { openPage, report, serveApp } from './page.mjs'

const perSecond = 50
const seconds = 60
const room = { id: 101, anchor: 10008 }

/** Notes the time from each drawn frame to the next. */
function watchFrames() {
  globalThis.gaps = []
  let last
  requestAnimationFrame(function note(time) {
    if (last) globalThis.gaps.push(time - last)
    last = time
    requestAnimationFrame(note)
  })
}

/** Keeps its pace by the clock, however late a timer is. */
async function chatter(address) {
  const socket = new WebSocket(`${address.replace('http', 'ws')}/services/live/9902?roomid=${room.id}&uid=10002`)
  await new Promise((resolve, reject) => socket.on('open', resolve).on('error', reject))
  const start = performance.now()
  for (let number = 1; number <= perSecond * seconds; number++) {
    await new Promise(resolve => setTimeout(resolve, start + number * 1000 / perSecond - performance.now()))
    socket.send(JSON.stringify({ type: 'chat', data: { msg: { text: `第${number}条${'，讲得真好'.repeat(number % 5)}`, type: 'text' } } }))
  }
  socket.close()
}

export async function measureRoom() {
  const { address } = await serveApp()
  const { page, devtools } = await openPage(`${address}/manifest.webmanifest`)
  await page.evaluate(keep, await signIn(address, '13700000300'))
  await page.goto(`${address}/#/pages/livebroadcast/audiencelive?room_id=${room.id}&broadcaster_id=${room.anchor}`)
  await page.waitForFunction(() => document.querySelector('video')?.currentTime > 1)
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })

  await page.evaluate(watchFrames)
  await chatter(address)
  const gaps = await page.evaluate(() => globalThis.gaps)
  await page.waitForFunction(last => document.querySelector('.room-chat p:last-child')?.textContent.includes(last), `第${perSecond * seconds}条`)
  await page.close()
  const long = gaps.filter(gap => gap > 51) // three frames of the screen are 50 ms, give or take a rounding
  report(`frames longer than 50 ms among ${gaps.length}, at ${perSecond} chat frames a second`, String(long.length), 'none')
  report('the longest of all', `${Math.max(...gaps).toFixed()} ms`)
}
