/*
 * Drives private messages between two phones at once, from the friend list through the chat to the
 * list of conversations. The journeys apply and follow by service calls first, because a chat
 * needs a member to write to. Socket and device watchers start before the chat opens, so they see
 * what it opens and closes. The bubbles helper reads the chat in front, and say types and sends.
 */
import { type App, expect, newPhone, test } from '../app'
import { watchDevices } from '../devices'
import { watchSockets } from '../sockets'
import { secondTapOn } from '../taps'
import { apply, live, path } from './live'

/**
 * Covered screens stay in the document, so they are left out. The second argument is a piece of
 * selector that narrows the messages to one side, such as .own.
 */
const bubbles = ({ page }: App, whose = '') => page.locator(`.screen:not(.covered) .message${whose} .bubble`)

async function say(app: App, text: string) {
  await app.type('消息', text)
  await app.page.keyboard.press('Enter')
}

test('a fan and an anchor write to each other, also over a drop, and she keeps her list in order', async ({ app, other }) => {
  test.slow()
  const anchor = await apply(other, '沈青')
  await app.call(path('live/attention'), { broadcaster_id: anchor })
  const [sockets, herSockets] = [await watchSockets(app), await watchSockets(other)]
  await app.open(`${live}/messagepage`, { member: true })
  await app.tap('好友列表')
  await app.tap('新会员')
  await sockets.areOpen(1)
  // The room and member ids are only known at run time, so they are set aside and the other
  // parameters compared exactly.
  const { roomid, uid, ...rest } = Object.fromEntries(new URL(sockets.addresses[0]!).searchParams)
  expect(rest).toEqual({ touid: String(anchor), token: await app.stored('token') })
  await app.type('消息', '你好')
  await app.tap('表情')
  await app.tap('😊')
  await app.find('消息').press('Enter')
  await expect(bubbles(app, '.own')).toHaveText(['你好😊'])
  expect(sockets.sent).toContainEqual({ uid: Number(uid), model: 'live', type: 'chat', roomid, data: { msg: { text: '你好😊', type: 'text' } } })
  // A member who isn't part of the conversation can't read it, even with the right room id.
  await expect(app.call(path('chat/chatmessages'), { roomid }, '13800138003')).rejects.toThrow('会话不存在')

  await other.open(`${live}/messagepage`, { member: true })
  await other.tap('1条未读')
  await herSockets.areOpen(1)
  await say(other, '<b>欢迎</b>')
  await expect(bubbles(app, ':not(.own)')).toHaveText(['<b>欢迎</b>'])

  const mend = await sockets.drop()
  await say(app, '还在吗')
  // The unsent text stays in the field, which lets a bare press of Enter send it again after the
  // connection is back.
  await app.sees('连接已断开，请稍后再试')
  await say(other, '今晚八点见')
  await expect(bubbles(other)).toHaveCount(3)
  mend()
  // Her message was written during the drop, so it has to be fetched on reconnecting; the longer
  // limit leaves time for that.
  await expect(bubbles(app)).toHaveText(['你好😊', '<b>欢迎</b>', '今晚八点见'], { timeout: 15_000 })
  await app.find('消息').press('Enter')
  // The repeated message comes last on both phones, after the one written in the meantime, and
  // appears once.
  for (const phone of [app, other]) await expect(bubbles(phone)).toHaveText(['你好😊', '<b>欢迎</b>', '今晚八点见', '还在吗'])
  await expect(app.find('消息')).toHaveValue('')

  await other.tap('返回')
  // Leaving the chat must close its socket.
  await herSockets.areOpen(0)
  await expect(other.find('1条未读')).toBeHidden()
  async function choose(entry: string) {
    await other.tap('新会员的更多操作')
    await other.tap(entry)
  }
  await choose('置顶')
  await secondTapOn(other.find('系统消息'))
  await expect(other.page.locator('.pinned')).toContainText('还在吗')
  await choose('取消置顶')
  await expect(other.page.locator('.pinned')).toHaveCount(0)
  // The setting is refused once; the request is still checked below, and the menu has to stay
  // usable.
  await other.refuse('chat/setdisturb', { code: 1, message: '暂时不能设置', once: true })
  await choose('免打扰')
  await other.sees('暂时不能设置')
  await other.hasSent('chat/setdisturb', { disturb: '1', room_id: roomid })
  await expect.poll(() => other.sent('chat/index')).toHaveLength(5)
  await choose('不显示')
  await other.seesNo('新会员')
  // A new message brings the hidden conversation back, so there is an entry to delete.
  await say(app, '再问一句')
  await expect(bubbles(app)).toHaveCount(5)
  await other.open(`${live}/messagepage`)
  await choose('删除')
  await other.seesNo('新会员')
  // Deleting also empties the history for the member who deleted it.
  expect(await other.call(path('chat/chatmessages'), { roomid })).toMatchObject({ datas: [] })
})

test('a chat opens its socket only after its history, bears odd messages, uploads and records', async ({ app, page }) => {
  const sockets = await watchSockets(app)
  const devicesOn = await watchDevices(page)
  await app.call(path('live/attention'), { broadcaster_id: await apply(app, '沈青', undefined, newPhone()) })
  const { datas: [friend] } = await app.call<{ datas: { room_id: number }[] }>(path('chat/friendlist'))
  const history = await app.call<object>(path('chat/chatmessages'), { roomid: friend!.room_id })
  // The history fails first, to show that no socket is opened without it.
  await app.drop('chat/chatmessages', { once: true })
  await app.open(`${live}/chatpage?room_id=${friend!.room_id}`, { member: true })
  await app.sees('加载失败')
  expect(sockets.addresses).toEqual([])
  // One content isn't JSON and is shown as it stands; the other is JSON of an unknown shape and
  // gets a placeholder.
  await app.answer('chat/chatmessages', { ...history, datas: ['只是文字', '{"img":"a.png"}'].map(content => ({ uid: 1, content })) })
  await app.tap('重新加载')
  await expect(bubbles(app)).toHaveText(['只是文字', '[暂不支持的消息]'])
  await sockets.areOpen(1)

  await app.tap('更多')
  await app.pick('视频', 'a.mp4')
  await app.hasSent('ueditor/index', { path_type: 'live/msg', action: 'uploadvideo' })
  await app.sees('私信暂不支持发送照片和视频')
  await app.tap('语音')
  await app.find('按住说话').hover()
  // Recording lasts as long as the button is held, so press and release are separate, and the
  // device must be off again after the release.
  await page.mouse.down()
  await app.sees('松开发送')
  await expect.poll(devicesOn).toBe(1)
  await page.mouse.up()
  await expect.poll(devicesOn).toBe(0)

  await app.tap('聊天设置')
  await app.sees('置顶（系统消息默认首位）')
})

test('friends are searched, and the system messages lead to an applicant', async ({ app, page }) => {
  await app.open(`${live}/Friendlist`, { member: '13800138000' })
  const names = page.locator('.picture-row b')
  // Read from the second row, so the search can't pass by simply keeping the top of the list.
  const name = await names.nth(1).innerText()
  await app.type('搜索', name)
  await page.keyboard.press('Enter')
  await expect(names).toHaveText([name])
  // The list asks for one page more than its total fills.
  await expect.poll(() => app.sent('chat/friendlist').filter(({ keyword }) => keyword === name))
    .toMatchObject([{ page: '1', pagenum: '20' }, { page: '2' }])

  const team = await apply(app, '沈青')
  const uid = await apply(app, '陆远', { pid: team }, newPhone())
  await app.open(`${live}/messagepage`, { member: true })
  await app.tap('系统消息')
  await app.sees('陆远申请加入您的直播团队')
  await app.tap('去审核')
  await app.isOn(`${live}/toexamineunionteam?uid=${uid}&team_id=${team}`)
})
