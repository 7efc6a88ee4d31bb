/** A pushed message in a long conversation of the business chat, against one in a short conversation. */
import { keep, signIn } from '../sign-in.mjs'
import { median, openPage, report, serveApp } from './page.mjs'

/**
 * The short one comes first: the results are taken apart in this order.
 */
const lengths = [20, 5000]
/**
 * Each push also lengthens its conversation, so the short one grows by 41 messages while it is
 * measured.
 */
const pushes = 41

/**
 * Times each frame of the socket until its bubble is painted. The frame is held back until the screen is about to be
 * drawn: the wait for that moment would hide the app's own work.
 */
function addStopwatch() {
  // The browser's own method is kept to do the real listening. Other kinds of events pass through
  // unchanged.
  const listen = WebSocket.prototype.addEventListener
  WebSocket.prototype.addEventListener = function (kind, hear) {
    listen.call(this, kind, kind !== 'message' ? hear : frame => requestAnimationFrame(() => {
      const start = performance.now()
      hear(frame)
      // A message posted during an animation frame is handled as a task of its own, after that
      // frame's layout and paint. So the time covers the listener and the drawing that follows.
      const { port1, port2 } = new MessageChannel()
      port1.onmessage = () => {
        const time = performance.now() - start
        const { type, data } = JSON.parse(frame.data).data
        if (type === 'chat') globalThis.painted(time, data.msg_id)
      }
      port2.postMessage(0)
    }))
  }
}

/**
 * Prepares the promise that the next chat frame settles. A bubble that is absent counts as
 * infinitely far down, so it is rejected like one below the window's edge.
 */
function awaitBubble() {
  globalThis.took = new Promise((resolve, reject) => globalThis.painted = (time, id) => {
    const { top = Infinity } = document.getElementById(`item${id}`)?.getBoundingClientRect() ?? {}
    top < innerHeight ? resolve(time) : reject(new Error('The pushed message is not in sight'))
  })
}

/**
 * Scrolls to the top again and again until all bubbles are loaded, giving up after 400 turns for a
 * length of 20. Then it returns to the bottom, where a pushed message comes into sight.
 */
async function pageToStart(length) {
  const area = document.querySelector('.conversation .area')
  for (let turns = 0; document.querySelectorAll('.bubble').length < length; turns++) {
    if (turns > 20 * length) throw new Error('The history does not reach its start')
    area.scrollTop = 0
    await new Promise(requestAnimationFrame)
  }
  area.scrollTop = area.scrollHeight
}

/**
 * Signs a member in and returns `ask`, which calls the service directly with that member's token,
 * without a page. Any code but 0 throws, so a failed preparation ends the measure.
 */
async function chatMember(address, phone) {
  const session = await signIn(address, phone)
  async function ask(path, fields) {
    const query = new URLSearchParams({ s: `bizgroup/${path}`, ...fields })
    const reply = await fetch(`${address}/services/bizgroup/api.php?${query}`, { headers: { token: session.token } })
    const { code, msg, data } = await reply.json()
    if (code !== 0) throw new Error(`${path} was refused: ${msg}`)
    return data
  }
  return { session, ask, id: (await ask('myqrcode')).user_info.user_id }
}

async function openConversation(address, length, at) {
  // The position in `lengths` ends both phone numbers, so each conversation has a pair of members
  // to itself.
  const reader = await chatMember(address, `1370000010${at}`)
  const writer = await chatMember(address, `1370000020${at}`)
  await writer.ask('addfriend', { user_id: reader.id, source: 1, msg: '你好' })
  await reader.ask('addfriendconfirm', { user_id: writer.id, status: 1 })
  const push = number => writer.ask('share', { user_id: reader.id, input_content: `第${number}条` })
  // Sends one message fewer than `length`, 19 for 20, although `pageToStart` waits for 20 bubbles:
  // one has to come from elsewhere than this loop.
  for (let number = 1; number < length; number++) await push(number)

  const { page, devtools } = await openPage(`${address}/manifest.webmanifest`)
  await page.addInitScript(addStopwatch)
  await page.evaluate(keep, reader.session)
  await page.goto(`${address}/#/pages/quotientgroup/businessgroup_chat?type=1&user_id=${writer.id}`)
  await page.locator('.bubble').first().waitFor()
  await page.evaluate(pageToStart, length)
  // The processor is slowed to a quarter only now, so that loading the history runs at full speed.
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  return { page, push, times: [] }
}

export async function measureConversation() {
  const { address } = await serveApp()
  const conversations = []
  for (const [at, length] of lengths.entries()) conversations.push(await openConversation(address, length, at))
  // In turns, so that both meet the same machine.
  for (let number = 1; number <= pushes; number++) {
    for (const { page, push, times } of conversations) {
      // The promise has to be there before the push, or a quick frame would find no one waiting
      // for it.
      await page.evaluate(awaitBubble)
      await push(number)
      times.push(await page.evaluate(() => globalThis.took))
    }
  }
  await Promise.all(conversations.map(({ page }) => page.close()))
  const [short, long] = conversations.map(({ times }) => median(times))
  report(`frame to bubble among ${lengths[1]}, ${long.toFixed(1)} ms, to among ${lengths[0]}, ${short.toFixed(1)} ms`, (long / short).toFixed(2), 'under 1.5')
}
