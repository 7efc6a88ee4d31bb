/** The main roads through the app, in the iPhone's engine. */
import { chatWith, twoFriends } from '../chat/chat'
import { enter, expect, test } from './iphone'

// Opening without a member stores no session, so the app starts as a guest. The last step back
// from 我的 must reach home, which fails if the sign-in screen is still in the history.
test('a guest signs in and goes on, and the way back leads past the sign-in', async ({ iphone }) => {
  await iphone.open()
  await iphone.tap('登录 / 注册')
  await iphone.isOn('/pages/loginAndRegister/login')
  await iphone.signIn('13800138000')
  await iphone.isOn('/pages/home/index')
  await iphone.tap('我的')
  await iphone.isOn('/pages/group/user/index')
  await iphone.back()
  await iphone.isOn('/pages/home/index')
})

test('the links followed in a web page don\'t hold the member back', async ({ iphone }) => {
  await iphone.open()
  await iphone.tap('商城')
  await iphone.isOn('/pages/webview/index')
  await iphone.within(async () => {
    await iphone.tap('更多商品')
    await iphone.sees('新品正在上架')
  })
  // `within` has switched back to the app's own document by now, so this finds the app's button
  // and not one in the web page.
  await iphone.tap('返回')
  await iphone.isOn('/pages/home/index')
  await iphone.tap('登录 / 注册')
  await iphone.isOn('/pages/loginAndRegister/login')
  // Links followed in a frame add entries to the history that the frame shares with the app. Had
  // they stayed, one step back from the sign-in wouldn't reach home.
  await iphone.back()
  await iphone.isOn('/pages/home/index')
})

test('two members talk', async ({ iphone, other }) => {
  // `me` is the member on `other` and `friend` the one on the iPhone, so each phone opens the chat
  // with the opposite one.
  const [me, friend] = await twoFriends(other, iphone.phone)
  await other.open(chatWith(friend.id), { member: true })
  await iphone.open(chatWith(me.id), { member: true })
  await iphone.type('消息', `周三见${enter}`)
  await other.sees('周三见')
  await other.type('消息', '好的')
  await other.page.keyboard.press('Enter')
  await iphone.sees('好的', '.bubble')
})

test('a swipe brings the next video of the feed', async ({ iphone }) => {
  /** What plays; a video with sound may wait for a tap. */
  async function playing() {
    if (await iphone.has({ text: '播放' })) await iphone.tap('播放')
    // A video about to start is no longer paused but still stands at 0, so its time counts too.
    return iphone.webkit.evaluate(() => [...document.querySelectorAll('video')]
      .filter(({ paused, currentTime }) => !paused && currentTime > 0).map(({ src }) => src))
  }
  await iphone.open('/pages/KRvideo/videoHome/videoHome')
  await expect.poll(playing).toHaveLength(1)
  const [first] = await playing()
  await iphone.swipeUp()
  // Exactly one video may play, and not the first: an empty list, or old and new together, is
  // polled again.
  await expect.poll(playing).toEqual([expect.not.stringContaining(first!)])
})

test('a text is written and set in bold', async ({ iphone }) => {
  await iphone.open('/gallery?section=editor&html=')
  // An empty text fits every element, so the selector alone finds the editor.
  await iphone.type('', '公司', '.ql-editor')
  await iphone.tap('加粗')
  await iphone.type('', '简介', '.ql-editor')
  await iphone.sees('<p>公司<strong>简介</strong></p>', '.gallery-written')
})

test('a long list is scrolled to its end and back', async ({ iphone }) => {
  const scroll = (top: number) =>
    iphone.webkit.evaluate(top => document.querySelector('.screen-body')!.scrollTo(0, top), top)
  await iphone.open('/gallery?section=lists&list=long')
  await iphone.sees('第 1 行')
  // Far beyond the end: the browser stops at the last possible position, whatever the height of
  // the rows.
  await scroll(1e7)
  await iphone.sees('第 5000 行')
  await scroll(0)
  await iphone.sees('第 1 行')
})
