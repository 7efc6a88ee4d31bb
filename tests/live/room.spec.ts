/*
 * Drives live broadcasting as people with phones would: an anchor starts and ends a live, viewers
 * watch, chat and leave. Tests that start one as its anchor first call `apply`, and where sockets
 * are counted, `watchSockets` runs before the room opens. A live's room number is read back from
 * its socket's address or from the request that ended it, then used to ask the service whether the
 * live is over. Held, dropped and faked replies give the tests time to act between a request and
 * its answer.
 */
import { type App, expect, test } from '../app'
import { refuseDevices, watchDevices } from '../devices'
import { watchSockets } from '../sockets'
import { apply, live, path } from './live'

const anchorRoom = `${live}/anchortranscribelive`
const sampleRoom = `${live}/audiencelive?room_id=101&broadcaster_id=10008`

const lines = ({ page }: App) => page.getByRole('log').locator('p')
/**
 * Without a `user` the room shows the line with a bare colon in front, which the pattern for
 * pushed lines relies on.
 */
const chatFrame = (text: string, user?: object) => ({ data: { type: 'chat', user, msg: { text } } })

/** Waits until the picture has looked different three times. */
async function seesMovingPictures({ page }: App) {
  // A set keeps equal snapshots once, so a frozen picture stays at size 1 however often it is
  // polled. The poll ends at the fourth distinct one, which is the third change.
  const looks = new Set<string>()
  await expect.poll(async () => looks.add(await page.locator('.screen:not(.covered) video').evaluate((video: HTMLVideoElement) => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 48, height: 48 })
    canvas.getContext('2d')!.drawImage(video, 0, 0, 48, 48)
    return canvas.toDataURL()
  })).size, { message: 'different pictures', intervals: [150], timeout: 30_000 }).toBeGreaterThan(3)
}

/**
 * Confirming the picker without choosing is enough: it accepts the category that is preselected
 * there.
 */
async function fillIn(app: App, title: string) {
  await app.type('在此输入你想直播的主题', title)
  await app.tap('直播分类')
  await app.tap('完成')
}

/**
 * Fits a member's first start, when the agreement is asked. Once it has been accepted the dialog
 * stays away and the tap on the checkbox would wait in vain, so later starts use `fillIn` alone.
 */
async function goLive(app: App) {
  await fillIn(app, '新茶上市')
  await app.tap('开始视频直播')
  await app.page.getByRole('checkbox').check()
  await app.tap('同意')
}

/**
 * Needs an address that exists, so callers wait for an open socket first; `new URL` throws on a
 * missing one.
 */
const roomOf = (address = '') => new URL(address).searchParams.get('roomid')!

test('an anchor agrees and starts, a second member watches and chats, and she ends', async ({ app, other }) => {
  test.slow()
  const uid = await apply(app, '沈青')
  const sockets = await watchSockets(app)
  await app.open(anchorRoom, { member: true })
  await seesMovingPictures(app)
  await app.tap('开始视频直播')
  await app.sees('请填写直播主题！')
  await app.type('在此输入你想直播的主题', '新茶上市')
  await app.tap('直播分类')
  // Cancelling the picker must leave the category unset, which the refusal after the next start
  // shows.
  await app.tap('取消')
  await app.tap('开始视频直播')
  await app.sees('请选择直播分类！')
  await app.tap('直播分类')
  // Chooses a category, declines the agreement once, then agrees without ticking the box. Neither
  // way may send a start, as the empty list below confirms.
  for (const text of ['品宣', '内容互动', '完成', '开始视频直播', '不同意', '开始视频直播', '同意']) await app.tap(text)
  await app.sees('还未勾选同意开播协议！')
  expect(app.sent('live/start')).toEqual([])

  // Tapping the agreement's name counts as ticking its box: the same consent that was just refused
  // now goes through.
  await app.tap('《Veldra 开播协议》')
  // While the reply is held, the second tap meets a start that is still under way. The array match
  // below also checks the length, so a second request would fail it.
  const release = await app.hold('live/start')
  await app.tap('同意')
  await app.tap('同意')
  release()
  await app.sees('-直播中')
  await sockets.areOpen(1)
  expect(app.sent('live/start')).toMatchObject([{ title: '新茶上市', category: '[1,1]', is_agreement: '1' }])
  const room = roomOf(sockets.addresses[0])
  expect(sockets.addresses[0]).toContain(`9901?roomid=${room}&uid=${uid}`)

  await other.open(`${live}/audiencelive?room_id=${room}&broadcaster_id=${uid}`, { member: true })
  await other.sees('沈青')
  await seesMovingPictures(other)
  // Two people are in the room and both phones show 1, so one of them isn't counted.
  for (const phone of [app, other]) await expect(phone.find('在线人数')).toHaveText('1')
  await other.tap('关注')
  await other.sees('关注成功')
  await expect(other.page.getByRole('button', { name: '关注' })).toHaveCount(0)
  await other.tap('说点什么...')
  // The tags must come out as typed. Rendered as markup they would vanish from the text that is
  // compared below.
  await other.type('说点什么...', '<b>好茶</b>')
  await other.tap('表情')
  await other.tap('😀')
  await other.tap('发送')
  // A list with one pattern also demands exactly one line, so the sender must not see her own
  // message twice.
  for (const phone of [app, other]) await expect(lines(phone)).toHaveText([/.: <b>好茶<\/b>😀$/])

  for (const text of ['结束', '取消', '结束', '结束直播']) await app.tap(text)
  await app.hasSent('live/end', { room_id: room })
  await sockets.areOpen(0)
  await other.sees('直播已结束或信号中断')
  await other.tap('重新加载')
  await expect(other.page.locator('.room-notice p')).toHaveText('直播已结束')

  // The form is as she left it, and the agreement isn't asked again.
  await seesMovingPictures(app)
  await app.tap('开始视频直播')
  await expect(lines(app)).toHaveCount(1)
  expect(app.sent('live/start')[1]).toEqual(app.sent('live/start')[0])
})

test('the socket drops and comes back, and a text waits in its field meanwhile', async ({ app }) => {
  const sockets = await watchSockets(app)
  // Installed before the room opens, so that the page's timers run on this clock and the waits
  // below can be skipped.
  await app.page.clock.install()
  await app.open(sampleRoom, { member: true })
  await expect(app.find('在线人数')).toHaveText(/\d/)
  await app.tap('说点什么...')
  // Sending an empty field must put no chat on the socket; the exact list of sent chats below
  // would show it.
  await app.tap('发送')

  const mend = await sockets.drop()
  // The phone number makes the text unique, so it can't be mistaken for another line in the shared
  // room.
  await app.type('说点什么...', `还在吗${app.phone}`)
  await app.tap('发送')
  await app.sees('连接已断开')
  await expect(app.page.getByPlaceholder('说点什么...')).toHaveValue(`还在吗${app.phone}`)
  mend()
  await app.page.clock.fastForward(3000)
  await sockets.areOpen(1)
  await expect.poll(() => sockets.received.length).toBeGreaterThan(1)
  await app.tap('发送')
  await app.sees(`还在吗${app.phone}`)
  // One chat in total: the attempt during the break was neither sent nor queued for later, and the
  // member's second tap sent it.
  expect(sockets.sent.filter(({ type }) => type === 'chat')).toEqual([
    { uid: expect.any(Number), model: 'live', type: 'chat', roomid: '101', data: { msg: { text: `还在吗${app.phone}`, type: 'text' } } },
  ])

  // Frames that aren't JSON, lack data or have another type must be passed over without stopping
  // the chat lines that follow.
  for (const frame of ['no JSON', {}, { data: null }, { data: { type: 'gift' } }]) sockets.push(frame)
  for (let number = 1; number <= 620; number++) sockets.push(chatFrame(`第${number}条`))
  await expect(app.find(': 第620条')).toBeInViewport()
  // The log keeps the newest 500 lines. Of 620 pushed ones, 121 to 620 remain; if the own message
  // sits among them it takes one place, and the first is 122.
  await expect(lines(app)).toHaveCount(500)
  // The own message may come back behind the first of them.
  await expect(lines(app).first()).toHaveText(/^: 第12[12]条$/)

  // Unlike a drop, this connection gives no sign of its end. The message stays in sending until
  // ten seconds have passed, then is marked as doubtful, and a new socket takes over.
  sockets.die()
  await app.tap('说点什么...')
  await app.type('说点什么...', '听得到吗')
  await app.tap('发送')
  await app.sees('发送中')
  await app.page.clock.fastForward(10_000)
  await app.sees('可能未送达')
  await sockets.areOpen(1)
  await app.tap('重新发送')
  // Both ends of the pattern are anchored, so a leftover sending or doubt mark behind the text
  // would fail.
  await expect(lines(app).last()).toHaveText(/^\S+: 听得到吗$/)

  await app.tap('离开直播间')
  await sockets.areOpen(0)
})

test('a step back ends the writing, not the visit, and keeps the text', async ({ app }) => {
  await app.open(sampleRoom, { member: true })
  await app.tap('说点什么...')
  await app.type('说点什么...', '好茶')
  // Must close the writing field alone; had it left the room, the next tap would find no field to
  // open.
  await app.back()
  await app.tap('说点什么...')
  await expect(app.page.getByPlaceholder('说点什么...')).toHaveValue('好茶')
})

test('a live is shared under its name, and ends when the app is reloaded', async ({ app }) => {
  const uid = await apply(app, '沈青')
  const sockets = await watchSockets(app)
  await app.open(anchorRoom, { member: true })
  await goLive(app)
  await sockets.areOpen(1)
  const room_id = roomOf(sockets.addresses[0])
  await app.tap('分享')
  await app.tap('微信好友')
  await app.sees('沈青正在直播：新茶上市')
  await app.sees(`/#/pages/livebroadcast/audiencelive?room_id=${room_id}&broadcaster_id=${uid}`)

  await app.page.reload()
  // Joining succeeds while the live is on, which gives no message, and is refused once it has
  // ended. It is polled because the end reaches the service some time after the reload.
  const end = () => app.call(path('live/join'), { room_id }).then(() => '', (refusal: Error) => refusal.message)
  await expect.poll(end).toContain('直播已结束')
})

test('on a phone that lies, the form and the tools stand apart, and the start is within reach', async ({ app }) => {
  await app.page.setViewportSize({ width: 740, height: 340 })
  await app.open(anchorRoom, { member: '13800138000' })
  const [form, tool] = [await app.find('上传封面图').boundingBox(), await app.find('翻转').boundingBox()]
  // The tool's top edge has to lie below the form's bottom edge, its `y` plus its height, so the
  // two can't overlap.
  expect(tool!.y).toBeGreaterThan(form!.y + form!.height)
  await app.tap('开始视频直播')
  await app.sees('请填写直播主题！')
})

test('a live ends only when its anchor says so, or leaves while it starts', async ({ app }) => {
  await apply(app, '沈青')
  const sockets = await watchSockets(app)
  const devicesOn = await watchDevices(app.page)
  await app.open(`${live}/my`, { member: true })
  await app.tap('开始直播')
  await app.tap('翻转')
  await goLive(app)
  await sockets.areOpen(1)
  // Camera and microphone make 2. The camera was flipped before, so one left running from before
  // the flip would make 3.
  expect(await devicesOn()).toBe(2)
  await app.back()
  await app.sees('确定要结束此场直播吗？')
  // A step back while the question is open answers no: the question goes and the socket stays. It
  // takes another step back to ask again.
  await app.back()
  await app.seesNo('确定要结束此场直播吗？')
  await sockets.areOpen(1)
  await app.back()
  await app.tap('结束直播')
  await sockets.areOpen(0)
  await app.back()
  await app.isOn(`${live}/my`)
  await expect.poll(devicesOn).toBe(0)
  const room_id = roomOf(sockets.addresses[0])
  await app.hasSent('live/end', { room_id })
  await app.quiet()
  await expect(app.call(path('live/join'), { room_id })).rejects.toThrow('直播已结束')

  await app.tap('开始直播')
  await app.sees('翻转')
  await fillIn(app, '再来一场')
  const release = await app.hold('live/start')
  await app.tap('开始视频直播')
  // She leaves while the start is unanswered, so no room number is known yet. The end can be sent
  // only after the reply is released, and no second socket may be opened for that live.
  await app.back()
  await app.isOn(`${live}/my`)
  release()
  await expect.poll(() => app.sent('live/end')).toHaveLength(2)
  await expect.poll(devicesOn).toBe(0)
  expect(sockets.addresses).toHaveLength(1)
})

test('a refused camera says so, and leaves a way out and a way on', async ({ app }) => {
  const allow = await refuseDevices(app.page)
  await app.open(anchorRoom, { member: '13800138000' })
  await app.sees('没有相机或麦克风权限')
  await app.seesNo('开始视频直播')
  await app.tap('返回')
  await app.isOn('/pages/home/index')

  await app.open(anchorRoom)
  await app.sees('没有相机或麦克风权限')
  // Access is granted without loading the page again, so the retry itself must ask for the devices
  // anew.
  await allow()
  await app.tap('重试')
  await seesMovingPictures(app)
  await app.tap('权限')
  await app.tap('仅自己可见')
  await app.sees('暂不支持，直播对所有人公开')
  await expect(app.page.getByRole('radio', { checked: true })).toHaveText('公开')
  await app.tap('定位')
  await expect(app.page.getByRole('switch')).not.toBeChecked()
})

test('no live stays open when its stream can not be sent', async ({ app }) => {
  await apply(app, '沈青')
  const sockets = await watchSockets(app)
  // Starts a real live beside the page, so that the faked answer below names a room that the
  // service can truly end.
  const { room_id } = await app.call<{ room_id: number }>(path('live/start'), { title: '新茶', category: 1, is_agreement: 1 })
  // Used up by the first start. The second reaches the service, gets a usable address and then
  // fails on the dropped stream request, which gives the two reasons in the loop.
  await app.answer('live/start', { push_url: 'rtmp://live.veldra.example/room', room_id }, { once: true })
  await app.drop(/streams\/whip/)
  await app.open(anchorRoom, { member: true })
  await app.sees('翻转')
  await fillIn(app, '新茶上市')

  for (const [at, reason] of ['浏览器无法向这个推流地址发送直播', '无法连接直播服务器'].entries()) {
    await app.tap('开始视频直播')
    await app.sees(reason)
    await app.tap('知道了')
    await app.quiet()
    // The index pairs each failure with its own end request: 0 for the address a browser can't
    // use, 1 for the unreachable server.
    await expect(app.call(path('live/join'), { room_id: app.sent('live/end')[at]!.room_id })).rejects.toThrow('直播已结束')
    await sockets.areOpen(0)
  }
})

test('files, HLS and FLV play, and each library is fetched only for its own kind', async ({ app }) => {
  const fetched = new Set<string>()
  app.page.on('request', request => {
    // Addresses of other requests don't match, and the empty array then leaves `library` undefined
    // instead of failing the destructuring.
    const [, library] = /\/(hls|mpegts)[^/]*\.js/.exec(request.url()) ?? []
    if (library) fetched.add(library)
  })
  // The pattern stops at the question mark, so `/edge/stream.m3u8?key=1` is served from
  // `stream.m3u8`.
  await app.page.route('**/edge/*', route => route.fulfill({ path: `tests/live/streams/${/edge\/([\w.]+)/.exec(route.request().url())![1]}` }))

  // The query behind the extension checks that the kind is recognised from the path. A plain file
  // needs neither library.
  for (const [play_url, libraries] of [
    ['/services/videos/tea.mp4', []],
    ['/edge/stream.m3u8?key=1', ['hls']],
    ['/edge/stream.flv?key=1', ['mpegts']],
  ] as const) {
    fetched.clear()
    const joined = { play_url: process.env.APP_ADDRESS + play_url, uid: 10002, name: '沈青', is_follow: '1' }
    await app.answer('live/join', joined, { once: true })
    await app.open(`${live}/audiencelive?room_id=103&broadcaster_id=10012`, { member: true })
    await seesMovingPictures(app)
    expect([...fetched]).toEqual(libraries)
    await app.seesNo('关注')
    await app.tap('离开直播间')
    await app.isOn('/pages/home/index')
  }
})
