/** What an iPhone does in its own way. */
import { expect, test } from './iphone'

/**
 * The scripts run in the page set this as a property of globalThis, and only a var declaration
 * gives such a property its type.
 */
declare global {
  /** The names of the files that each sheet has offered. */
  var offered: string[][]
}

test('picked pictures and videos arrive', async ({ iphone }) => {
  await iphone.open('/gallery?section=uploads', { member: true })
  await iphone.pick('添加图片', 'public/icons/veldra-touch-180.png', 'sandbox/data/clips/tea.jpg')
  await iphone.sees('', '[aria-label="预览图片1"]')
  await iphone.sees('', '[aria-label="预览图片2"]')
  await iphone.pick('上传视频', 'sandbox/data/clips/tea.mp4')
  await iphone.sees('', '[aria-label="预览视频"]')
  await iphone.tap('保存')
  await iphone.sees('.mp4', 'pre')
  // The inputs made for choosing files must be gone from the document once the picks are done.
  expect(await iphone.webkit.evaluate(() => document.querySelectorAll('input[type="file"]').length)).toBe(0)
})

test('no field is so small that the phone would zoom in on it', async ({ iphone }) => {
  for (const route of [
    'AIbrain/brain_discover',
    'AIbrain/chatconsulting',
    'AIvideo/customizedvideo?tab=1',
    'alliance/KRalliance',
    'engineering/findpage',
  ]) {
    await iphone.open(`/pages/${route}`, { member: '13800138000' })
    // A field has to be there before the sizes are read: the minimum of an empty list is Infinity,
    // which would pass.
    await iphone.sees('', 'input, textarea')
    const sizes = await iphone.webkit.evaluate(() => {
      // The rules for an iPhone alone count here too, in their place among the others.
      for (const sheet of document.styleSheets) {
        for (const [at, rule] of [...sheet.cssRules].entries()) {
          // The engine under test does not apply the block meant for iPhones. Its rules are put
          // into a block that always applies, at the same index, so the cascade keeps its order
          // and the indexes of the copied list stay right.
          if (!(rule instanceof CSSSupportsRule) || !rule.conditionText.includes('touch-callout')) continue
          sheet.deleteRule(at)
          sheet.insertRule(`@media all { ${[...rule.cssRules].map(({ cssText }) => cssText).join(' ')} }`, at)
        }
      }
      return [...document.querySelectorAll('input:not([type="checkbox"]), textarea')]
        .map(field => parseFloat(getComputedStyle(field).fontSize))
    })
    // Safari on an iPhone zooms in on a focused field whose text is smaller than 16 pixels, so the
    // smallest one decides.
    expect(Math.min(...sizes), route).toBeGreaterThanOrEqual(16)
  }
})

test('a video that a tap opens starts with its sound, in that tap\'s own turn', async ({ iphone }) => {
  await iphone.open('/gallery?section=content')
  await iphone.webkit.evaluate(() => {
    const { play } = HTMLMediaElement.prototype
    let isTapped = false
    // The listener runs in the capture phase on the window, ahead of the handlers on the page's
    // elements. The timer takes the permission back once the tap's own turn is over, so a start
    // that waits for the network is refused.
    addEventListener('click', () => {
      isTapped = true
      setTimeout(() => isTapped = false)
    }, true)
    // An iPhone refuses any later start; the same engine elsewhere is more patient.
    HTMLMediaElement.prototype.play = function () {
      return isTapped ? play.call(this) : Promise.reject(new DOMException('', 'NotAllowedError'))
    }
  })
  await iphone.tap('播放视频')
  await expect.poll(() => iphone.webkit.evaluate(() => {
    // The video must have moved with its sound on, and without the autoplay attribute, which would
    // start it by another way than the tap.
    const { autoplay, muted, currentTime } = document.querySelector('video')!
    return !autoplay && !muted && currentTime > 0
  })).toBe(true)
})

test('a live waits for a tap where the phone starts no video by itself, and says which phone it needs', async ({ iphone }) => {
  const room = '/pages/livebroadcast/audiencelive?room_id=101&broadcaster_id=10008'
  await iphone.open('', { member: true })
  // The app is opened first and the room is entered by the hash alone. A full load would throw the
  // replaced play method away.
  await iphone.webkit.evaluate(room => {
    const { play } = HTMLMediaElement.prototype
    HTMLMediaElement.prototype.play = function () {
      // The global event is set only while a handler is being run, so a start outside a click is
      // rejected.
      return event?.type === 'click' ? play.call(this) : Promise.reject(new DOMException('', 'NotAllowedError'))
    }
    location.hash = room
  }, room)
  await iphone.tap('播放')
  await expect.poll(() => iphone.webkit.evaluate(() => {
    const { muted, currentTime } = document.querySelector('video')!
    return !muted && currentTime > 0
  })).toBe(true)

  await iphone.open('', { member: true })
  await iphone.webkit.evaluate(room => {
    // Without either media source the page has to act as on a phone that cannot play the stream
    // through a script. The reply is rewritten to offer an FLV address, and keeps its status and
    // headers.
    Object.assign(globalThis, { MediaSource: undefined, ManagedMediaSource: undefined })
    const { fetch } = globalThis
    globalThis.fetch = async (...request) => {
      const reply = await fetch(...request)
      return new Response((await reply.text()).replace(/"play_url":"[^"]*"/, '"play_url":"/live.flv"'), reply)
    }
    location.hash = room
  }, room)
  await iphone.sees('观看这场直播需要 iOS 17.1 或更高版本')
})

test('what is kept in the album goes through the phone\'s own sheet', async ({ iphone }) => {
  await iphone.open('/pages/quotientgroup/businessgroup_mycode', { member: true })
  await iphone.webkit.evaluate(() => {
    globalThis.offered = []
    navigator.canShare = () => true
    navigator.share = async ({ files = [] } = {}) => {
      // As after a download that took longer than a tap counts for.
      if (offered.push(files.map(({ name }) => name)) === 1) throw new DOMException('', 'NotAllowedError')
    }
  })
  await iphone.tap('保存')
  await iphone.tap('保存', '.modal button')
  await iphone.sees('保存成功')
  const [first, second] = await iphone.webkit.evaluate(() => offered)
  expect(second).toEqual([expect.stringMatching(/^veldra-.*\.\w{3}$/)])
  expect(second).toEqual(first)
})

test('who refuses the terms finds them again, as no page can close the app', async ({ iphone }) => {
  await iphone.open('', { platform: 'ios', stored: { guidePage: false } })
  // The phone is exchanged before the terms are refused, so that the refusal already meets one on
  // which the app cannot be closed.
  await iphone.webkit.evaluate(() => veldra.usePhone(veldra.browserPhone))
  await iphone.tap('不同意')
  await iphone.tap('确定')
  await iphone.seesNo('不同意将退出应用')
  await iphone.tap('同意')
  await iphone.seesNo('服务协议和隐私政策')
})

test('a live room\'s chat goes on after the phone has cut its line in the background', async ({ iphone }) => {
  /** Everybody in the room gets a text, also who wrote it. The field keeps it while there is no line. */
  async function say(text: string) {
    await iphone.tap('说点什么...')
    await iphone.type('说点什么...', text)
    // While there is no line, a tap on the send button leaves the text in its field, so the whole
    // step is tried again. Once the text has gone the button may be missing, and the tap is
    // skipped.
    await expect(async () => {
      if (await iphone.has({ text: '发送' })) await iphone.tap('发送')
      expect(await iphone.has({ text, within: true, css: '[role="log"] p' })).toBe(true)
    }).toPass({ timeout: 15_000 })
  }
  await iphone.open('', { member: true })
  await iphone.webkit.evaluate(() => {
    // A line that was cut goes on looking open.
    globalThis.WebSocket = class extends WebSocket {
      constructor(url: string | URL) {
        super(url)
        let isCut = false
        // Once hidden, a line stays cut even after the page is visible again. Its message listener
        // is added in the constructor, before the app can add one, and so can stop each frame.
        // Only a newly opened line delivers again.
        document.addEventListener('visibilitychange', () => isCut ||= document.hidden)
        this.addEventListener('message', frame => isCut && frame.stopImmediatePropagation())
      }
    }
    location.hash = '/pages/livebroadcast/audiencelive?room_id=101&broadcaster_id=10008'
  })
  await say(`大家好${iphone.phone}`)
  for (const hidden of [true, false]) {
    await iphone.webkit.evaluate(value => {
      // The property is set on the document itself and must be configurable, or the second round
      // could not change it back to false.
      Object.defineProperty(document, 'hidden', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, hidden)
  }
  await say(`还在吗${iphone.phone}`)
})
