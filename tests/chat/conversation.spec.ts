/*
 * Checks that a conversation neither loses, doubles nor misplaces a message, whatever happens to
 * its line. Messages reach the screen by two ways, the socket's pushes and the pages of
 * `bizgroup/chatlist`, and the tests hold, drop or fake one way to see that the other fills in.
 * The socket watchers are set up before a chat is opened, and most steps wait for an open socket
 * and a quiet app before they disturb anything. The order of bubbles and the number of requests
 * are the usual proof.
 */
import { type App, expect, test } from '../app'
import { watchSockets } from '../sockets'
import { ask, befriend, chatMember, chatWith, groupChat, newGroup, say, twoFriends } from './chat'

const numbered = Array.from({ length: 50 }, (_, at) => `第${at + 1}条`)
const field = ({ page }: App) => page.getByLabel('消息', { exact: true })
/**
 * With `/./` this passes over a bubble that has no text, such as a picture's, which is why the
 * lists of expected texts have no entry for the photo sent between them.
 */
const bubbles = ({ page }: App, text: string | RegExp) => page.locator('.bubble').filter({ hasText: text })
const scroll = ({ page }: App, top: number) => page.locator('.conversation .area').evaluate((area, to) => area.scrollTo(0, to), top)
/** The history's pages above and below the first. */
const pagesAsked = (app: App) => app.sent('bizgroup/chatlist').filter(({ page_type }) => page_type)
/**
 * Rounded, so that a fraction of a pixel isn't taken for a jump of the list.
 */
const topOf = async (app: App, text: string) => Math.round((await app.find(text).boundingBox())!.y)

async function write(app: App, text: string) {
  await field(app).fill(text)
  await field(app).press('Enter')
}

test('two members talk, and a dropped socket loses nothing', async ({ app, other }) => {
  const [me, friend] = await twoFriends(app)
  const [mine, theirs] = [await watchSockets(app), await watchSockets(other)]
  // Gathered from before the chat opens, to show at the end that what members say is not written
  // to the console.
  const logged: string[] = []
  app.page.on('console', line => logged.push(line.text()))
  // Installed before the page opens so that its timers run on this clock, and the waits for a
  // reconnect and a ping can be skipped.
  await app.page.clock.install()
  await app.open(chatWith(friend.id), { member: true })
  await other.open(chatWith(me.id), { member: friend.phone })
  await Promise.all([mine.areOpen(1), theirs.areOpen(1), app.quiet(), other.quiet()])
  const token = await app.stored('token')
  expect(mine.addresses[0]).toContain(`/9505/wss?type=init&token=${token}`)

  await field(app).fill('<b>周三见</b>')
  await app.tap('表情')
  await expect(app.page.getByRole('group', { name: '全部表情' }).getByRole('button')).toHaveCount(120)
  await app.tap('🤝')
  await field(app).press('Enter')
  await other.sees('<b>周三见</b>🤝')
  await expect(field(app)).toHaveValue('')
  expect(mine.sent.find(({ type }) => type === 'chat')).toMatchObject({
    msg_data: { is_self: 1, msg_type: 1, msg_id: expect.stringMatching(/^\d{14,16}$/) },
    token,
    chat_type: '1',
    to_user_id: String(friend.id),
  })
  await write(other, '好的')
  await app.sees('好的')
  await app.tap('更多')
  await app.pick('照片', 'a.png')
  await expect(other.page.getByAltText('图片')).toHaveAttribute('src', /\/services\/files\//)

  // With the line down, the friend's text has no socket to come by and must be fetched after the
  // reconnect. The member's own text is handed back to the field without a bubble, so pressing
  // Enter later sends it once.
  const mend = await mine.drop()
  await write(other, '还在吗')
  await write(app, '在的')
  await app.sees('连接已断开，请稍后再试')
  await expect(field(app)).toHaveValue('在的')
  await app.seesNo('在的')
  mend()
  await app.page.clock.fastForward(3000)
  await app.sees('还在吗')
  await mine.areOpen(1)
  await field(app).press('Enter')
  await other.sees('在的')
  await write(other, '那就好')
  await app.sees('那就好')
  const talk = ['你好', '<b>周三见</b>🤝', '好的', '还在吗', '在的', '那就好']
  await expect(bubbles(app, /./)).toHaveText(talk)
  await app.page.clock.fastForward(10_000)
  await expect.poll(() => mine.sent).toContainEqual({ type: 'ping', token })

  // The service has kept it all, and a return replaces the socket.
  const attempts = mine.addresses.length
  await app.tap('聊天设置')
  await app.isOn('/pages/quotientgroup/chatsettings')
  await app.back()
  await expect.poll(() => mine.addresses).toHaveLength(attempts + 1)
  await mine.areOpen(1)
  await app.quiet()
  await expect(bubbles(app, /./)).toHaveText(talk)
  expect(logged.join()).not.toMatch(/周三见|好的/)
  await app.tap('返回')
  await mine.areOpen(0)
})

test('a text that a dead line has swallowed is sent again, and a refused one says why', async ({ app, other }) => {
  const [me, friend] = await twoFriends(app)
  const sockets = await watchSockets(app)
  await app.page.clock.install()
  await app.open(chatWith(friend.id), { member: true })
  await other.open(chatWith(me.id), { member: friend.phone })
  await Promise.all([sockets.areOpen(1), app.quiet(), other.quiet()])

  // Unlike a dropped line, a dead one isn't noticed at once: the text gets its bubble and waits as
  // 发送中. After ten seconds without an answer it turns to 未送达 and a new socket is opened.
  sockets.die()
  await write(app, ' ')
  await write(app, '听得到吗')
  await app.sees('发送中')
  await app.page.clock.fastForward(10_000)
  await app.sees('未送达')
  await expect.poll(() => sockets.addresses.length).toBeGreaterThan(1)
  await sockets.areOpen(1)
  await app.tap('重新发送')
  await other.sees('听得到吗')
  await app.seesNo(/发送中|未送达/)
  await expect(bubbles(other, /./)).toHaveText(['你好', '听得到吗'])

  // The friend ends the friendship from their side, so the next text is refused with a reason.
  // Deleting its bubble later leaves the two texts that were delivered.
  await ask(app, 'bizgroup/contactsdel', { user_id: me.id }, friend.phone)
  await write(app, '还在吗')
  await app.sees('对方还不是你的好友')
  await app.tap('聊天设置')
  await app.isOn('/pages/quotientgroup/chatsettings')
  const asked = app.sent('bizgroup/chatlist').length
  // `runFor` fires a repeating timer as often as it falls due, where `fastForward` would fire it
  // once at most, so a chat that went on polling beneath the settings would show in the count.
  await app.page.clock.runFor(60_000)
  expect(app.sent('bizgroup/chatlist'), 'a covered chat asks for nothing').toHaveLength(asked)
  await app.back()
  await app.tap('删除')
  await expect(bubbles(app, /./)).toHaveText(['你好', '听得到吗'])
})

test('what has not arrived stands in its chat again, and a picture goes out although its sender has left', async ({ app, other }) => {
  const [me, friend] = await twoFriends(app)
  const sockets = await watchSockets(app)
  await other.open(chatWith(me.id), { member: friend.phone })
  await app.open(chatWith(friend.id), { member: true })
  await Promise.all([sockets.areOpen(1), app.quiet(), other.quiet()])

  // The upload is held until the chat has been left, so sending the picture can't depend on its
  // screen. The socket has to outlast the screen too, and is expected to close after the picture
  // has arrived.
  const release = await app.hold('ueditor/index')
  await app.tap('更多')
  await app.pick('照片', 'a.png')
  await app.sees('发送中')
  await app.tap('返回')
  await app.seesNo('发送中')
  release()
  await expect(other.page.getByAltText('图片')).toHaveAttribute('src', /\/services\/files\//)
  await sockets.areOpen(0)

  await app.open(chatWith(friend.id))
  await sockets.areOpen(1)
  await expect(app.page.getByAltText('图片')).toHaveCount(1)
  await app.seesNo(/发送中|未送达/)
  sockets.die()
  await write(app, '听得到吗')
  await app.sees('发送中')
  await field(app).fill('我再试')
  // The reload must keep two things apart: the draft returns to the field, and the text that was
  // still under way returns as a bubble marked 未送达, ready to be sent again.
  await app.page.reload()
  await expect(field(app)).toHaveValue('我再试')
  await app.sees('听得到吗')
  await app.sees('未送达')
  await sockets.areOpen(1)
  await app.tap('重新发送')
  await other.sees('听得到吗')
  await app.seesNo(/发送中|未送达/)
  await expect(bubbles(app, /./)).toHaveText(['你好', '听得到吗'])
})

test('the history is paged to its start, and a new message is followed only from its end', async ({ app }) => {
  const [me, friend] = await twoFriends(app)
  // Sent one after another, since the tests below rely on this order. A page holds twenty
  // messages, so the first one shows 第31条 to 第50条.
  for (const text of numbered) await say(app, friend, { user_id: me.id }, text)
  await app.open(chatWith(friend.id), { member: true })
  await expect(app.find('第50条')).toBeInViewport()
  // The latest page comes once more when the socket is open.
  await expect.poll(() => app.sent('bizgroup/chatlist')).toHaveLength(2)
  await app.quiet()

  await app.drop('bizgroup/chatlist', { once: true })
  await scroll(app, 0)
  await app.sees('加载失败，点击重试')
  const release = await app.hold('bizgroup/chatlist')
  await app.tap('加载失败，点击重试')
  // Leaving the top and coming back while a page is on its way must not ask for it again. That
  // leaves two requests so far, the dropped one and its retry.
  for (const top of [200, 0]) {
    await scroll(app, top)
    await app.quiet()
  }
  // 第31条 heads the first page, so the older messages go in right above it. Its place is taken
  // before the release to show that the reader's view stays where it was.
  const place = await topOf(app, '第31条')
  release()
  await app.sees('第30条')
  await expect.poll(() => topOf(app, '第31条')).toBe(place)
  expect(pagesAsked(app)).toHaveLength(2)

  // The third page brings the beginning of the talk. Another scroll to the top then asks for
  // nothing, which keeps the count at three.
  await scroll(app, 0)
  await expect(bubbles(app, /^第/)).toHaveText(numbered)
  await scroll(app, 0)
  await app.quiet()
  expect(pagesAsked(app)).toHaveLength(3)

  // Someone reading at the top must not be moved by a new message; once the list stands at its
  // end, the next message is followed.
  const first = await topOf(app, '第1条')
  await say(app, friend, { user_id: me.id }, '新消息')
  await expect(bubbles(app, '新消息')).toHaveCount(1)
  expect(await topOf(app, '第1条')).toBe(first)
  await scroll(app, 1e6)
  await expect(app.find('新消息')).toBeInViewport()
  await say(app, friend, { user_id: me.id }, '又一条新消息')
  await expect(app.find('又一条新消息')).toBeInViewport()
  // As a keyboard does.
  await app.page.setViewportSize({ width: 390, height: 480 })
  await expect(field(app)).toBeInViewport({ ratio: 1 })
  await expect(app.find('又一条新消息')).toBeInViewport({ ratio: 1 })

  // Opened at an old message, the list goes on downwards, and a new one comes after all that lies between.
  const hits = await ask<{ data_list: { url: string }[] }>(app, 'bizgroup/chatsearch', { search: '第5条' })
  await app.open(hits.data_list[0]!.url, { member: true })
  await expect(app.find('第5条')).toBeInViewport()
  await app.seesNo('第50条')
  await app.quiet()
  await say(app, friend, { user_id: me.id }, '最新消息')
  await app.quiet()
  await expect(app.find('第5条')).toBeInViewport()
  // Each scroll to the end may only bring the next page, so it is repeated until the newest
  // message is in view. The short timeout keeps a round that hasn't got there from using up the
  // time.
  await expect(async () => {
    await scroll(app, 1e6)
    await expect(app.find('最新消息')).toBeInViewport({ timeout: 500 })
  }).toPass()
  // The pattern takes 第30条 to 第50条, hence `slice(29)`, and its second half takes the three later
  // messages. A gap or a wrong order between the old pages and the new message would show here.
  await expect(bubbles(app, /^第[3-5]\d|新消息/)).toHaveText([...numbered.slice(29), '新消息', '又一条新消息', '最新消息'])

  // An answer leads to the end, without the pages between.
  await app.open(hits.data_list[0]!.url, { member: true })
  await expect(app.find('第5条')).toBeInViewport()
  await app.quiet()
  const pages = pagesAsked(app).length
  await write(app, '回一句')
  // The latest page again holds twenty: 第35条 to 第50条 make sixteen, and the four later messages
  // fill it up.
  await expect(bubbles(app, /./)).toHaveText([...numbered.slice(34), '新消息', '又一条新消息', '最新消息', '回一句'])
  await expect(app.find('回一句')).toBeInViewport()
  await app.quiet()
  expect(pagesAsked(app)).toHaveLength(pages)
})

test('a history that brings nothing new has come to its end', async ({ app }) => {
  const [, friend] = await twoFriends(app)
  const said = { msg_id: 7, msg_type: 1, msg: '总是这一句', is_self: 0, user_id: friend.id }
  // The same answer goes to each request, so the ids never move on. A list that trusted a
  // non-empty page to mean there is more would ask without end, and the second of waiting gives it
  // time to show that.
  await app.answer('bizgroup/chatlist', { data_list: [said], start_id: 7, end_id: 7 })
  await app.open(chatWith(friend.id), { member: true })
  await app.sees('总是这一句')
  await new Promise(resolve => setTimeout(resolve, 1000))
  // One to each side.
  expect(pagesAsked(app)).toHaveLength(2)
})

test('a history without a list is an empty one', async ({ app }) => {
  const [, friend] = await twoFriends(app)
  await app.answer('bizgroup/chatlist', { data_list: null })
  const sockets = await watchSockets(app)
  await app.open(chatWith(friend.id), { member: true })
  await Promise.all([sockets.areOpen(1), app.quiet()])
  await write(app, '在吗')
  await app.sees('在吗')
})

test('what is said before the socket opens is there', async ({ app }) => {
  const [me, friend] = await twoFriends(app)
  const release = await app.hold('bizgroup/chatmain')
  await app.open(chatWith(friend.id), { member: true })
  await app.sees('你好')
  // Said after the first page is on screen and before `chatmain` is answered, this text has to
  // come with the page that is fetched again when the socket opens.
  await say(app, friend, { user_id: me.id }, '你在看吗')
  release()
  await app.sees('你在看吗')
})

test('a pushed message shows once, and only in its own conversation', async ({ app, other }) => {
  const [me, friend] = await twoFriends(app)
  const third = await chatMember(app, '陈曦', other.phone)
  await befriend(app, me, third)
  const group = await newGroup(app, '周三茶会', [friend.id, third.id])
  const [sockets, inGroup] = [await watchSockets(app), await watchSockets(other)]
  // Puts a message on the socket without telling the service, so the history never contains it.
  // The sender is the friend unless another id is given.
  const push = (msg_id: string, msg: string, user_id = friend.id) =>
    sockets.push({ code: '0', data: { type: 'chat', data: { msg_id, msg, user_id, msg_type: 1, is_self: 0 } } })

  const release = await app.hold('bizgroup/chatlist')
  await app.open(chatWith(friend.id), { member: true })
  await other.open(groupChat(group), { member: third.phone })
  await Promise.all([sockets.areOpen(1), inGroup.areOpen(1), other.quiet()])
  // Both messages come while the first page is held. When that page arrives late, it must neither
  // wipe out the one that was just pushed nor repeat the one it contains itself.
  push('1', '只在推送里')
  await say(app, friend, { user_id: me.id }, '也在记录里')
  await app.sees('也在记录里')
  release()
  await app.quiet()

  // The same `msg_id` once more must not add a bubble. The third member's push and the group's
  // message belong to other conversations, and the bare `pong` isn't a message at all.
  push('1', '只在推送里')
  push('2', '别人的推送', third.id)
  sockets.push('pong')
  await say(app, friend, { bizgroup_id: group }, '群里的话')
  await say(app, friend, { user_id: me.id }, '最后一句')
  await app.sees('最后一句')
  for (const text of ['只在推送里', '也在记录里']) await expect(bubbles(app, text)).toHaveCount(1)
  await app.seesNo(/别人的推送|群里的话/)

  await say(app, me, { user_id: third.id }, '私下的话')
  await write(other, '大家好')
  await other.sees('大家好')
  // Waits until the text has gone through before the friend answers, so that the order checked
  // below is settled.
  await other.seesNo('发送中')
  await say(app, friend, { bizgroup_id: group }, '欢迎')
  await other.sees('欢迎')
  await expect(bubbles(other, /./)).toHaveText(['群里的话', '大家好', '欢迎'])
})
